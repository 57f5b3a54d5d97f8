import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    defaultReducer: Readonly<Record<string, never>>;
  }
}

/** Holds an empty record and never changes. */
export const defaultReducer = createReducer<Readonly<Record<string, never>>>({}, {});
