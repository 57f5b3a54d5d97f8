/*
 * Tells whether any product waits for its stars; a missing order, null products and an empty list
 * all count as none.
 */
import type { RootState } from '../contract';

export const selectHasProductsToRate = ({ ratingReducer }: RootState): boolean =>
  !!ratingReducer.orderToRate?.products?.length;
