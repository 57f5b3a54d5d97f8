import { createReducer } from '../contract';

declare module '../contract' {
  interface RootState {
    categoriesReducer: CategoriesState;
  }
}

/** Nothing writes this slice yet. */
export type CategoriesState = Readonly<Record<string, never>>;

export const categoriesReducer = createReducer<CategoriesState>(
  {},
  { 'categories/CLEAR': () => ({}) },
);
