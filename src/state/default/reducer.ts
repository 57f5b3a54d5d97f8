import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    defaultReducer: EmptySlice;
    /** Forms keep their values in their own components. */
    form: EmptySlice;
    pendingCartItem: EmptySlice;
  }
}

type EmptySlice = Readonly<Record<string, never>>;

/** Holds an empty record and never changes: the keys are part of the state's shape. */
export const defaultReducer = createReducer<EmptySlice>({}, {});
