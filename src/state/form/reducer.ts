import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    form: Readonly<Record<string, never>>;
  }
}

/** Forms keep their values in their own components; the key is part of the state's shape. */
export const formReducer = createReducer<Readonly<Record<string, never>>>({}, {});
