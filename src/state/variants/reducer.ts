import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    variantsReducer: VariantsState;
  }
}

/** Nothing writes this slice yet. */
export type VariantsState = Readonly<Record<string, never>>;

export const variantsReducer = createReducer<VariantsState>({}, {});
