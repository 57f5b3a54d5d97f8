import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    walkTheStoreReducer: WalkTheStoreState;
  }
}

/** Nothing writes this slice yet. */
export type WalkTheStoreState = Readonly<Record<string, never>>;

export const walkTheStoreReducer = createReducer<WalkTheStoreState>({}, {});
