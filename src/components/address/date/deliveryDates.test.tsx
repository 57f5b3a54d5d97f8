/*
 * Checks by tables which delivery date is offered, and which one the date field starts with. The
 * first table calls a plain function; the second fills a store and reads the hook's first result
 * through a Provider.
 */
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { setAvailableCycleDates, setDeliveryDay, setUser } from '@/state/user/actions';
import { aStore } from '@/testing/aStore';
import { aUser } from '@/testing/aUser';
import { offeredDate, useDefaultActivationDate } from './deliveryDates';

const MONDAY = '2024-05-06';
const TUESDAY = '2024-05-07';
/**
 * Both dates lie in one week, in ascending order, so a weekday name such as 'Tuesday' fits exactly
 * one of them.
 */
const CYCLES = [{ delivery_date: MONDAY }, { delivery_date: TUESDAY }];

// Columns are title, wanted date, cycles, earliest date and expected result. In the second row
// 2024-05-01 is not among the cycles, and the earliest date, Tuesday, is expected although Monday
// comes sooner. In the third, 2024-05-05 is no cycle either, so Monday is expected.
test.each([
  ['an offered date stays', TUESDAY, CYCLES, MONDAY, TUESDAY],
  ['another gives way to the earliest', '2024-05-01', CYCLES, TUESDAY, TUESDAY],
  ['an earliest date of another town is passed over', undefined, CYCLES, '2024-05-05', MONDAY],
  ['without cycles there is only the earliest', TUESDAY, [], MONDAY, MONDAY],
])('%s', (_, date, cycles, earliest, offered) => {
  expect(offeredDate(date, cycles, earliest)).toBe(offered);
});

test.each([
  ['the date chosen earlier', { date: TUESDAY, earliest: MONDAY }, TUESDAY],
  [
    'the earliest date, when a weekday was kept as a date',
    { date: 'TUESDAY', earliest: MONDAY },
    MONDAY,
  ],
  ['the old weekday of who comes back', { day: 'Tuesday', isReactivation: true }, TUESDAY],
  [
    'their weekday too when their date is long past',
    { date: '2024-01-09', day: 'Tuesday', earliest: MONDAY, isReactivation: true },
    TUESDAY,
  ],
  ['nothing, when nothing is known', { day: 'Tuesday' }, undefined],
])(
  'the field begins with %s',
  async (
    _,
    known: { date?: string; day?: string; earliest?: string; isReactivation?: boolean },
    start,
  ) => {
    // Everything is dispatched before the hook is rendered, so its first result already sees the
    // dates.
    const store = aStore();
    store.dispatch(setUser(aUser({ earliest_delivery_date: known.earliest })));
    store.dispatch(setAvailableCycleDates(CYCLES));
    store.dispatch(setDeliveryDay(known.date, known.day));
    const { result } = await renderHook(() => useDefaultActivationDate(known.isReactivation), {
      wrapper: ({ children }: { children: ReactNode }) => (
        <Provider store={store}>{children}</Provider>
      ),
    });
    expect(result.current.userDeliveryDate).toBe(start);
  },
);
