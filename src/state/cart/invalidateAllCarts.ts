import type { StoreAccess } from '../contract';
import { expiryClear } from '../expiry/actions';
import { isCartEntityOf } from './actions';

/**
 * The weeks share one credit and one discount, and what a box leaves goes to the next. So a change to
 * one of them makes the bill of every other one stale: the next read goes out, whoever asks for it.
 */
export function invalidateAllCarts({ dispatch, getState }: StoreAccess): void {
  const dates = Object.keys(getState().cartReducer);
  for (const entityName of Object.keys(getState().expiryReducer)) {
    if (dates.some((date) => isCartEntityOf(date, entityName))) {
      dispatch(expiryClear({ entityName }));
    }
  }
}
