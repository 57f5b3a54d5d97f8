import type { StoreAccess } from '../contract';
import { selectDeliveryDate } from '../delivery/selectors';
import { expiryClear } from '../expiry/actions';
import { isCartEntityOf } from './actions';
import { readSelectedCart } from './readSelectedCart';

/**
 * The weeks share one credit and one discount, and what a box leaves goes to the next. So a change to
 * one of them makes the bill of every other one stale: the next read goes out, whoever asks for it. That
 * of the selected week is on the screen, and read at once. Whoever changed a box reads that one.
 */
export function invalidateAllCarts(store: StoreAccess, changedDate?: string): void {
  const { dispatch, getState } = store;
  const dates = Object.keys(getState().cartReducer);
  for (const entityName of Object.keys(getState().expiryReducer)) {
    if (dates.some((date) => isCartEntityOf(date, entityName))) {
      dispatch(expiryClear({ entityName }));
    }
  }
  if (selectDeliveryDate(getState()) !== changedDate) readSelectedCart(store);
}
