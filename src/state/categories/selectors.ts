import type { RequestState, RootState } from '../contract';
import type { CategoryModel } from './types';

const NONE: readonly CategoryModel[] = [];

export const selectCategories = (state: RootState, date: string): readonly CategoryModel[] =>
  state.categoriesReducer[date]?.categories ?? NONE;

/** Absent until the categories of the date are asked for. */
export const selectCategoriesState = (state: RootState, date: string): RequestState | undefined =>
  state.categoriesReducer[date]?.state;
