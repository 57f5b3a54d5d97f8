import { useSelector, useStore } from 'react-redux';
import type { AppAction, Dispatch, RootState, StoreAccess } from '@/state/contract';

/** A value of the store; the component draws again when it changes. */
export const useAppSelector = useSelector.withTypes<RootState>();

/** For a handler that reads the store when it runs, not when it is drawn. */
export const useAppStore = (): StoreAccess => useStore<RootState, AppAction>();

export const useAppDispatch = (): Dispatch => useAppStore().dispatch;
