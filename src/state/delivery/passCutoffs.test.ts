import { aStore } from '@/testing/aStore';
import { aSubscriber, aUser } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import type { AppAction } from '../contract';
import { fetchUserDeliveryDate, setUser, setUserDeliveryDate } from '../user/actions';
import type { ApiUser } from '../user/types';
import { setDeliveryFromUser, setDeliveryStatusFromCart, setUpcomingDeliveries } from './actions';
import { selectDeliveryDatesWithPastOrders } from './carousel/carouselWeeks';
import { passCutoffs } from './passCutoffs';
import { selectWeekChange, selectWeekState } from './weekState';

/** Mondays. The first can be changed until the end of Wednesday, May 1, in Montréal. */
const [FIRST, SECOND] = ['2024-05-06', '2024-05-13'];
const LAST_MINUTE = '2024-05-01T23:59-04:00';
const MINUTE = 60_000;

const week = (date: string, last_call_date?: string, status = 'ACTIVE') =>
  aUserCart(date, { status, last_call_date });
const weeks = (status?: string) => [
  week(FIRST, '2024-05-01', status),
  week(SECOND, '2024-05-08', status),
];
const customer = (status?: string) => aSubscriber({ carts: weeks(status) });

beforeEach(() => jest.useFakeTimers({ now: new Date(LAST_MINUTE) }));
afterEach(() => jest.useRealTimers());

function open(user: ApiUser = customer(), orderStatus = 'ACTIVE') {
  const { dispatch, getState, actions } = aStore(passCutoffs);
  const order = anOrder({ delivery_date: FIRST, status: orderStatus });
  const read = () => {
    dispatch(setDeliveryFromUser(user));
    dispatch(setUpcomingDeliveries([order, anOrder({ delivery_date: SECOND })]));
  };
  dispatch(setUser(user));
  read();
  const stands = (date = FIRST) => [
    selectWeekState(getState(), date),
    selectWeekChange(getState(), date),
  ];
  const cards = () =>
    selectDeliveryDatesWithPastOrders(getState()).map(({ deliveryDate }) => deliveryDate);
  return { dispatch, read, stands, cards, actions };
}

test.each([
  ['that is full leaves', open, ['scheduled', 'skip'], 'onItsWay'],
  [
    'that is too small does not',
    () => open(customer(), 'INCOMPLETE'),
    ['incomplete', 'skip'],
    'closed',
  ],
  [
    'of a skipped week stays skipped',
    () => open(customer('CANCELLED')),
    ['skipped', 'unskip'],
    'closed',
  ],
  [
    'whose cart names no last day leaves with it',
    () => open(aSubscriber({ carts: [week(FIRST), week(SECOND)] })),
    ['scheduled', 'skip'],
    'onItsWay',
  ],
])('at its cut-off, a box %s, and it alone', (_, start, before, after) => {
  const { stands, cards } = start();
  const next = stands(SECOND);
  expect(stands()).toEqual(before);
  jest.advanceTimersByTime(MINUTE);
  expect(stands()).toEqual([after, undefined]);
  expect(stands(SECOND)).toEqual(next);
  expect(cards()).toEqual(['', FIRST, SECOND, '']);
});

test('a cut-off passes once, though the week stays listed', () => {
  const { actions } = open();
  jest.advanceTimersByTime(MINUTE + 1_000);
  expect(actions.filter(({ type }) => type === 'delivery/CUTOFF_PASSED')).toHaveLength(1);
});

test('a box that was moved has one card, under the day of its order', () => {
  const moved = { changed_delivery_date: '2024-05-07 00:00:00' };
  const carts = weeks().map((cart, place) => (place === 0 ? { ...cart, ...moved } : cart));
  const { dispatch, cards } = open(aSubscriber({ carts }));
  jest.advanceTimersByTime(MINUTE);
  dispatch(setUpcomingDeliveries([anOrder({ delivery_date: '2024-05-07', status: 'ENROUTE' })]));
  expect(cards()).toEqual(['', '2024-05-07', SECOND, '']);
});

test.each<[string, AppAction]>([
  ['somebody comes back', fetchUserDeliveryDate()],
  ['the app starts again', { type: 'persist/REHYDRATE' }],
])('a cut-off that passed while the phone slept counts when %s', (_, action) => {
  const { dispatch, stands } = open();
  jest.setSystemTime(new Date('2024-05-02T09:00-04:00'));
  dispatch(action);
  expect(stands()).toEqual(['onItsWay', undefined]);
});

test('a cart that was read just before its cut-off sends no box that stays', () => {
  const { dispatch, stands } = open(customer(), 'INCOMPLETE');
  jest.advanceTimersByTime(MINUTE);
  dispatch(setDeliveryStatusFromCart({ deliveryDate: FIRST, cart: { id: 506, item_count: 0 } }));
  expect(stands()).toEqual(['closed', undefined]);
});

test('weeks that were read just before a cut-off, and come after it, close all the same', () => {
  const { read, stands } = open();
  jest.advanceTimersByTime(MINUTE + 1_000);
  read();
  jest.advanceTimersByTime(1);
  expect(stands()).toEqual(['onItsWay', undefined]);
});

test('the word of the service counts more than a clock that is wrong', () => {
  const { dispatch, read, stands } = open();
  jest.advanceTimersByTime(2 * MINUTE);
  read();
  dispatch(fetchUserDeliveryDate());
  expect(stands()).toEqual(['scheduled', 'skip']);
});

test.each([
  ['has closed, though the phone’s clock is slow', SECOND, ['onItsWay', undefined]],
  ['is open still when its box now comes on another day', '2024-05-08', ['scheduled', 'skip']],
])('a week that the service lists no more %s', (_, first, expected) => {
  const { dispatch, stands } = open();
  dispatch(setUserDeliveryDate(aSubscriber({ carts: [week(first)] })));
  expect(stands()).toEqual(expected);
});

test('the open weeks stay open after a return, in whatever order the service lists them', () => {
  const { dispatch, stands } = open();
  dispatch(setUserDeliveryDate(aSubscriber({ carts: weeks().reverse() })));
  expect(stands()).toEqual(['scheduled', 'skip']);
});

test('the week that is shown without a subscription never becomes a box', () => {
  const { stands } = open(aUser({ earliest_delivery_date: FIRST }));
  jest.advanceTimersByTime(MINUTE);
  expect(stands()[0]).toBe('scheduled');
});
