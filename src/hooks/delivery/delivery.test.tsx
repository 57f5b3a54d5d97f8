/*
 * Runs the delivery hooks against a store filled through its own actions, first the user, then the
 * delivery state drawn from that user. One table checks what the hooks answer for each order
 * status; the other checks which request a skip sends, judged by the last action the store
 * recorded.
 */
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { setDeliveryFromUser, setUpcomingDeliveries } from '@/state/delivery/actions';
import { setUser } from '@/state/user/actions';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import { setPhoneZone } from '@/testing/phoneForTests';
import {
  useCartCutoffDate,
  useNextValidOrder,
  useSkipping,
  useWeekAction,
  useWeekDeliveryStatus,
} from '.';

const THURSDAY = '2024-05-09';
const CUTOFF = 'May 05, 11:59 p.m. EDT';

const around =
  (store: ReturnType<typeof aStore>) =>
  ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;

// The expected cut-off ends in "EDT", so the result must not depend on the machine's own zone.
beforeEach(() => setPhoneZone('America/Toronto'));

// An order on its way shows its day instead of the cut-off, while a delivered or absent order
// gives no text at all.
test.each([
  ['ACTIVE', CUTOFF],
  ['INCOMPLETE', CUTOFF],
  ['CANCELLED', CUTOFF],
  ['ENROUTE', 'Thu., May. 9'],
  ['DELIVERED', undefined],
  [undefined, undefined],
])('for the order status %s the cut-off reads %s, whatever the week says', async (status, text) => {
  const store = aStore();
  const user = aSubscriber({ carts: [aUserCart(THURSDAY, { last_call_date: '2024-05-05' })] });
  store.dispatch(setUser(user));
  store.dispatch(setDeliveryFromUser(user));
  store.dispatch(
    setUpcomingDeliveries(status ? [anOrder({ delivery_date: THURSDAY, status })] : []),
  );
  const { result } = await renderHook(
    () => [
      useWeekDeliveryStatus(THURSDAY),
      useCartCutoffDate().cutoffDate,
      useWeekAction(THURSDAY),
      useWeekAction('2024-05-16'),
      useNextValidOrder(),
    ],
    { wrapper: around(store) },
  );
  // The week's own record stays 'ACTIVE' whatever the order says, and 2024-05-16 gives '' because
  // this user has no cart for it.
  expect(result.current).toEqual([status, text, 'ACTIVE', '', undefined]);
});

const subscriber = aSubscriber({ carts: [aUserCart(THURSDAY), aUserCart('2024-05-16')] });

// The choice hangs on whether the date is among the known weeks: 2024-05-16 is, 2024-05-23 is not.
// The last customer has no carts, yet the earliest delivery date alone makes that week known.
test.each([
  ['has a cart', subscriber, '2024-05-16', 'delivery/SKIP_WEEK_FETCHING'],
  ['is too far ahead for that', subscriber, '2024-05-23', 'delivery/SKIP_FUTURE_DELIVERY_FETCHING'],
  [
    'is the first one of a customer without weekly carts',
    aSubscriber({ carts: [], earliest_delivery_date: `${THURSDAY}T00:00:00Z` }),
    THURSDAY,
    'delivery/SKIP_WEEK_FETCHING',
  ],
])('skips a week that %s by its own request', async (_, user, date, request) => {
  const store = aStore();
  store.dispatch(setUser(user));
  store.dispatch(setDeliveryFromUser(user));
  const { result } = await renderHook(useSkipping, { wrapper: around(store) });
  result.current('skip', date);
  expect(store.actions.at(-1)?.type).toBe(request);
});
