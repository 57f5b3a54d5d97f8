import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    recommendationsReducer: RecommendationsState;
  }
}

/** Nothing writes this slice yet. */
export type RecommendationsState = Readonly<Record<string, never>>;

export const recommendationsReducer = createReducer<RecommendationsState>({}, {});
