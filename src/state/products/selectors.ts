/*
 * Read the lists and visited categories from the store, allowing for both being absent at first
 * and again after the slice is emptied.
 */
import type { RootState } from '../contract';
import type { CategoryProductsEntry } from './reducer';

/** Absent until the list is asked for. */
export const selectCategoryProductsEntry = (
  state: RootState,
  L1CatCode: string,
  deliveryDate: string,
): CategoryProductsEntry | undefined => state.productsReducer.lists?.[L1CatCode]?.[deliveryDate];

export const selectIsCategoryVisited = (state: RootState, L1CatCode: string): boolean =>
  !!state.productsReducer.categoriesVisited?.includes(L1CatCode);
