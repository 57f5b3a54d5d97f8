/*
 * Runs useWeekChoice against the real root reducer and checks which view, date and card come out
 * after presses, dispatched actions and new route params. openMenu fills a store from one user,
 * mounts the hook and returns helpers that act on that store and read the latest render. Many
 * tests compare the shown week with the selected one, because a detour to an order or to the past
 * ones changes only the first.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import type { MyMenuStackParams } from '@/navigation/routes';
import type { AppAction } from '@/state/contract';
import {
  setDeliveryDate,
  setDeliveryFromUser,
  setDeliveryStatusFromCart,
  setUpcomingDeliveries,
} from '@/state/delivery/actions';
import { setUser } from '@/state/user/actions';
import { rootReducer } from '@/store/rootReducer';
import { aSubscriber } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import { useWeekChoice } from './useWeekChoice';

/**
 * Jest lifts the mock below above the other statements, and lets its factory use an outer variable
 * only when the name begins with mock. It is read at each render, so a test can change it after
 * mounting, and the next dispatch brings it into effect.
 */
let mockIsInSight = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsInSight,
}));
beforeEach(() => (mockIsInSight = true));

const [FIRST, SECOND, THIRD] = ['2024-05-06', '2024-05-13', '2024-05-20'];
const ARRIVING = '2024-04-30';
/**
 * Gives card 1 to FIRST, card 2 to SECOND, which is skipped, and card 3 to THIRD; card 0 is the
 * past orders. Each order on its way moves the three up by one.
 */
const user = aSubscriber({
  carts: [aUserCart(FIRST), aUserCart(SECOND, { status: 'CANCELLED' }), aUserCart(THIRD)],
});
/**
 * All orders share one date, so only the index can tell their cards apart.
 */
const onTheirWay = (count: number) =>
  setUpcomingDeliveries(
    Array.from({ length: count }, () => anOrder({ delivery_date: ARRIVING, status: 'ENROUTE' })),
  );

async function openMenu(...before: AppAction[]) {
  const store = createStore(rootReducer);
  // The extra actions come last but before the hook mounts, so a date set there is already the
  // selected one at the first render.
  for (const action of [setUser(user), setDeliveryFromUser(user), ...before])
    store.dispatch(action);
  // No initial params are given, so the hook follows none until openWith passes some.
  const { result, rerender } = await renderHook(
    (params: MyMenuStackParams['MyMenu']) => useWeekChoice(params),
    {
      wrapper: ({ children }: { children: ReactNode }) => (
        <Provider store={store}>{children}</Provider>
      ),
    },
  );
  return {
    store,
    openWith: rerender,
    shown: () => `${result.current.view} ${result.current.date} card ${result.current.index}`,
    selected: () => store.getState().deliveryReducer.deliveryDate,
    dispatch: (action: AppAction) => act(async () => store.dispatch(action)),
    press: (index: number) =>
      act(async () =>
        result.current.choose(index, result.current.entries[index]?.deliveryDate ?? ''),
      ),
  };
}

test.each([0, 1, 2])(
  'Only weeks count for the week number, with %i orders on their way',
  async (count) => {
    const { store, press } = await openMenu(onTheirWay(count));
    const weeksAhead = () => {
      const record = store.getState().userReducer.user;
      return Number(record?.selectedWeekNumber) - Number(record?.delivery_date_week_number);
    };
    // This is THIRD. Before it stand the past orders, the orders on their way and two weeks, and
    // only those two count, whatever the count of orders.
    await press(count + 3);
    expect(weeksAhead()).toBe(2);
    await press(count + 1);
    expect(weeksAhead()).toBe(0);
  },
);

test('A skipped week is still skipped once its cart has been read', async () => {
  const { press, dispatch, shown } = await openMenu();
  await press(2);
  const cart = { id: 513, status: 'CANCELLED', type: 'CURATED' };
  await dispatch(setDeliveryStatusFromCart({ cart, deliveryDate: SECOND }));
  expect(shown()).toBe(`skipped ${SECOND} card 2`);
});

test('Orders on their way and past ones are looked at without selecting anything', async () => {
  const { press, dispatch, shown, selected } = await openMenu(onTheirWay(2));
  // Both orders arrive on one day, and a search by date alone would answer card 1.
  await press(2);
  expect([shown(), selected()]).toEqual([`arriving ${ARRIVING} card 2`, FIRST]);
  // With its order gone the detour no longer holds, and the selected week shows again without a
  // press.
  await dispatch(onTheirWay(0));
  expect(shown()).toBe(`active ${FIRST} card 1`);

  await press(0);
  expect([shown(), selected()]).toEqual([`pastOrders ${FIRST} card 0`, FIRST]);
  // FIRST is still among the weeks, so a new selection ends the detour instead of keeping it.
  await dispatch(setDeliveryDate(THIRD));
  expect(shown()).toBe(`active ${THIRD} card 3`);
});

test('The mark stays on the selected week when an order on its way turns up before it', async () => {
  const { press, dispatch, shown } = await openMenu();
  await press(3);
  // The index is found anew from the date: card 3 would now be the skipped week.
  await dispatch(onTheirWay(1));
  expect(shown()).toBe(`active ${THIRD} card 4`);
});

test('Another screen opens the menu at a date, as often as it likes', async () => {
  const { openWith, shown, selected } = await openMenu(onTheirWay(1));
  await openWith({ arrivingDeliveryDate: ARRIVING, selectedBoxIndex: 1 });
  expect(shown()).toBe(`arriving ${ARRIVING} card 1`);
  // Null and no index lead to no card, which only ends the detour.
  await openWith({ arrivingDeliveryDate: null });
  expect(shown()).toBe(`active ${FIRST} card 2`);
  // The date counts, where the caller's carousel was another.
  await openWith({ arrivingDeliveryDate: THIRD, selectedBoxIndex: 2 });
  expect([shown(), selected()]).toEqual([`active ${THIRD} card 4`, THIRD]);
});

test('A remembered week that is no longer there gives way to the first', async () => {
  // The date matches none of the user's weeks, so an effect selects the first one.
  const { shown, selected } = await openMenu(setDeliveryDate('2023-01-02'));
  expect([shown(), selected()]).toEqual([`active ${FIRST} card 1`, FIRST]);
});

test.each([
  ['stays while somebody looks at it', true, `arriving ${FIRST} card 1`],
  ['gives way to the next one while another page is open', false, `active ${THIRD} card 2`],
])('A box whose cut-off has passed %s', async (_, isInSight, view) => {
  const { dispatch, shown, press, selected } = await openMenu();
  mockIsInSight = isInSight;
  await dispatch(setUpcomingDeliveries([anOrder({ delivery_date: FIRST, status: 'ENROUTE' })]));
  // FIRST is no longer a week to choose, and the selection moves to THIRD in both rows. Only a
  // menu in sight keeps FIRST on show, as a detour without a pressed index.
  await dispatch(setDeliveryFromUser(aSubscriber({ carts: [aUserCart(THIRD)] })));
  expect([shown(), selected()]).toEqual([view, THIRD]);
  await press(2);
  expect(shown()).toBe(`active ${THIRD} card 2`);
});
