import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { setDeliveryFromUser, setUpcomingDeliveries } from '@/state/delivery/actions';
import { setUser } from '@/state/user/actions';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import { setPhoneZone } from '@/testing/phoneForTests';
import { useCartCutoffDate, useNextValidOrder, useWeekAction, useWeekDeliveryStatus } from '.';

const THURSDAY = '2024-05-09';
const CUTOFF = 'May 05, 11:59 p.m. EDT';

beforeEach(() => setPhoneZone('America/Toronto'));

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
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <Provider store={store}>{children}</Provider>
      ),
    },
  );
  expect(result.current).toEqual([status, text, 'ACTIVE', '', undefined]);
});
