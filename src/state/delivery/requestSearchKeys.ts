/*
 * Dispatches four search key requests, for the first delivery date and the same date one, two and
 * three weeks later. The first cart's date wins over the earliest possible one; without a date or
 * week number nothing is dispatched.
 */
import { getDateWeeksLater } from '@/formatting/weeks';
import type { StoreAccess } from '../contract';
import { searchKeyRequestOf } from '../search/keyRequest';

const WEEKS_ON_THE_MENU = [0, 1, 2, 3];

/** Each week's menu is searched with a key of its own. */
export function requestSearchKeys({ dispatch, getState }: StoreAccess): void {
  const { user } = getState().userReducer;
  const firstDate = user?.carts?.[0]?.delivery_date || user?.earliest_delivery_date;
  if (!user?.delivery_date_week_number || !firstDate) return;
  for (const count of WEEKS_ON_THE_MENU) {
    dispatch(searchKeyRequestOf(user, getDateWeeksLater(firstDate, count)));
  }
}
