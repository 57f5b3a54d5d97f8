import { useMemo, useSyncExternalStore } from 'react';
import { useStore } from 'react-redux';
import type { AppAction, Dispatch, RootState, StoreAccess } from '@/state/contract';
import { createSliceReader } from './sliceReaders';

/** A value of the store; the component draws again when it changes. */
export function useAppSelector<Value>(
  select: (state: RootState) => Value,
  isEqual: (one: NoInfer<Value>, other: NoInfer<Value>) => boolean = Object.is,
): Value {
  const store = useStore<RootState>();
  const reader = useMemo(() => createSliceReader(store), [store]);
  const read = useMemo(() => reader.reading(select, isEqual), [reader, select, isEqual]);
  return useSyncExternalStore(reader.subscribe, read);
}

/** For a handler that reads the store when it runs, not when it is drawn. */
export const useAppStore = (): StoreAccess => useStore<RootState, AppAction>();

export const useAppDispatch = (): Dispatch => useAppStore().dispatch;
