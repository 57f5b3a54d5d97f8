import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    searchReducer: SearchState;
  }
}

/** Nothing writes this slice yet. */
export type SearchState = Readonly<Record<string, never>>;

export const searchReducer = createReducer<SearchState>({}, {});
