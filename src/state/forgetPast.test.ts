/*
 * Fills the slices that hold something by delivery date for two weeks, refreshes the user, and
 * checks which dates are left anywhere in the state. The delivery middleware has to be in the
 * store, as the slices are to react to the refresh. Since the whole state is searched, a single
 * slice that keeps a past week makes the case fail.
 */
import { aCart } from '@/testing/aCart';
import { aStore } from '@/testing/aStore';
import { aGuest, aSubscriber } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { isRecord } from '@/utilities/records';
import { setCart } from './cart/actions';
import { fetchCategories } from './categories/actions';
import { setDeliveryFromUser } from './delivery/actions';
import { deliveryMiddleware } from './delivery/middleware';
import { fetchProductsV2 } from './products/actions';
import { setSearchKey } from './search/actions';
import { setUser, setUserDeliveryDate } from './user/actions';
import type { ApiUser } from './user/types';

const [FIRST, SECOND, THIRD] = ['2024-05-06', '2024-05-13', '2024-05-20'];

/** The dates under which anything is held, at any depth. */
const datesIn = (value: unknown): string[] =>
  isRecord(value)
    ? Object.entries(value).flatMap(([key, inner]) =>
        /^\d{4}-/.test(key) ? [key] : datesIn(inner),
      )
    : [];

// The subscriber's first week ends when the earliest date moves from the 6th to the 13th. For the
// guest it moves to the 7th, yet the 6th must stay.
test.each<[string, ApiUser, ApiUser, string[]]>([
  [
    'a week that is over',
    aSubscriber({
      earliest_delivery_date: FIRST,
      carts: [FIRST, SECOND].map((date) => aUserCart(date)),
    }),
    aSubscriber({
      earliest_delivery_date: SECOND,
      carts: [SECOND, THIRD].map((date) => aUserCart(date)),
    }),
    [SECOND],
  ],
  [
    'nothing that a guest may be looking at',
    aGuest({ earliest_delivery_date: FIRST }),
    aGuest({ earliest_delivery_date: '2024-05-07' }),
    [FIRST, SECOND],
  ],
])('a refresh forgets %s', (_, before, refreshed, kept) => {
  const { dispatch, getState } = aStore(deliveryMiddleware);
  dispatch(setUser(before));
  dispatch(setDeliveryFromUser(before));
  for (const deliveryDate of [FIRST, SECOND]) {
    dispatch(fetchCategories({ deliveryDate }));
    dispatch(setSearchKey({ key: 'key' }, deliveryDate));
    dispatch(setCart(aCart(), { deliveryDate }));
    dispatch(fetchProductsV2({ deliveryDate, L1CatCode: '3MKMain', categoryCode: '3MKMain' }));
  }
  dispatch(setUserDeliveryDate(refreshed));
  // Only the two dates filled above are compared, so the third can't disturb the result.
  const held = datesIn(getState());
  expect([FIRST, SECOND].filter((date) => held.includes(date))).toEqual(kept);
});
