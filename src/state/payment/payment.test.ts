/*
 * Checks when a card counts as expired, as expiring soon and as good, with the clock fixed so that
 * the day of the run doesn't matter. The cards go through the store, whose reducer works out the
 * expiry, or straight into `getExpiryInfo`.
 */
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { setUserDeliveryDate } from '../user/actions';
import { setUserCardError, setUserCards } from './actions';
import { getExpiryInfo } from './getExpiryInfo';
import { selectHasGoodCard } from './selectors';

afterEach(() => jest.useRealTimers());

// The count runs to 1 January 2027 in calendar days: 2 December leaves 30, and 31 December at
// 23:00 still leaves 1. A card that expires soon is not a good one either.
test.each([
  [new Date(2026, 10, 15), { isExpired: false, isExpiringSoon: false }, true],
  [new Date(2026, 11, 2), { isExpired: false, isExpiringSoon: true, daysUntilExpiry: 30 }, false],
  [
    new Date(2026, 11, 31, 23),
    { isExpired: false, isExpiringSoon: true, daysUntilExpiry: 1 },
    false,
  ],
  [new Date(2027, 0, 1), { isExpired: true, isExpiringSoon: false }, false],
])(
  'a card of December 2026, read on %s, is kept through a failure as %j',
  (now, expiryInfo, isGood) => {
    jest.useFakeTimers({ now });
    const { dispatch, getState } = aStore();
    dispatch(setUserCards([{ id: 1, last4: '4242', exp_year: 2026, exp_month: 12 }]));
    dispatch(setUserCardError({ message: 'Offline' }));
    expect(getState().paymentReducer.paymentInfo).toMatchObject({
      last4digits: '4242',
      expiryInfo,
    });
    expect(selectHasGoodCard(getState())).toBe(isGood);
  },
);

test.each([
  ['29', '12', false],
  [29, 12, false],
  ['', '', false],
  [undefined, undefined, false],
  ['25', '12', true],
])('a card of year %j and month %j has expired in December 2026: %s', (year, month, isExpired) => {
  jest.useFakeTimers({ now: new Date(2026, 11, 15) });
  expect(getExpiryInfo(year, month)).toMatchObject({ isExpired, isExpiringSoon: false });
});

test('a card that expires while the app is kept is known to have expired', () => {
  jest.useFakeTimers({ now: new Date(2026, 11, 31) });
  const { dispatch, getState } = aStore();
  dispatch(setUserCards([{ id: 1, last4: '4242', exp_year: 2026, exp_month: 12 }]));
  jest.setSystemTime(new Date(2027, 0, 1));
  // The stored count still says 1 day. This has the reducer count again, which gives 0.
  dispatch(setUserDeliveryDate(aSubscriber()));
  expect(getState().paymentReducer.paymentInfo?.expiryInfo?.isExpired).toBe(true);
});
