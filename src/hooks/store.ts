import { useSelector, useStore } from 'react-redux';
import type { AppAction, Dispatch, RootState } from '@/state/contract';

/** A value of the store; the component draws again when it changes. */
export const useAppSelector = useSelector.withTypes<RootState>();

export const useAppDispatch = (): Dispatch => useStore<RootState, AppAction>().dispatch;
