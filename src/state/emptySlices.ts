import { createReducer } from './contract';

declare module './contract' {
  interface RootState {
    accountReducer: EmptySlice;
    pendingCartItem: EmptySlice;
  }
}

type EmptySlice = Readonly<Record<string, never>>;

/** Of slices that nobody writes: their keys are part of the state's shape. */
export const emptySlice = createReducer<EmptySlice>({}, {});
