/*
 * Checks how setbackOf sorts a failed attempt into what the page offers next. Each case fills a
 * store through storeAfter, dispatches the error that such an attempt would leave, and passes the
 * state on with the outcome. The first table uses 'failed', which is read from the subscription
 * error; the second uses 'couponRefused', which is read from the coupon error.
 */
import { aStore } from '@/testing/aStore';
import { anAddress, aUser } from '@/testing/aUser';
import type { Failure } from '../contract';
import { setCouponError } from '../coupon/actions';
import { setAvailableCycleDates, setUser } from '../user/actions';
import { setSubscriptionError } from './actions';
import { setbackOf, type Setback } from './setback';

/**
 * The one delivery date in the store, so '2060-05-09' in the table counts as gone.
 */
const MONDAY = '2060-05-10';
/**
 * Shared by the address and the dates, because setbackOf looks up the dates by the postal code of
 * the address.
 */
const POSTAL_CODE = 'M5V 2T6';

const refusal = (code: string, status = 400): Failure => ({
  message: 'Refused',
  response: { status, data: { entityError: { errors: [code] } } },
});
/**
 * It has no response, so there is neither a code nor a status to go by.
 */
const OFFLINE: Failure = { message: 'Network request failed' };

function storeAfter(...actions: Parameters<ReturnType<typeof aStore>['dispatch']>[0][]) {
  const { dispatch, getState } = aStore();
  dispatch(setUser(aUser({ addresses: [anAddress({ postal_code: POSTAL_CODE })] })));
  dispatch(setAvailableCycleDates([{ delivery_date: MONDAY }], { postalCode: POSTAL_CODE }));
  actions.forEach(dispatch);
  return getState();
}

// The date code matches by its beginning, so a suffix such as '-for-today' makes no difference.
// The status counts only after the coupon, date and card codes have been ruled out.
test.each<[string, Failure, string, Setback]>([
  ['the date', refusal('delivery_date_unavailable'), '2060-05-09', { about: 'date' }],
  ['the date', refusal('delivery_date_unavailable-for-today'), '2060-05-09', { about: 'date' }],
  // Another date would change nothing.
  [
    'a date that is still offered',
    refusal('delivery_date_unavailable'),
    MONDAY,
    { about: 'nothingKnown' },
  ],
  ['the coupon', refusal('invalid-coupon'), MONDAY, { about: 'coupon', reason: 'invalid-coupon' }],
  [
    'a used coupon',
    refusal('dual-count-above-threshold'),
    MONDAY,
    { about: 'coupon', reason: 'dual-count-above-threshold' },
  ],
  ['the card', refusal('expired_card'), MONDAY, { about: 'card', code: 'expired_card' }],
  ['a conflict', refusal('already-subscribed', 409), MONDAY, { about: 'conflict' }],
  ['anything else', refusal('user-unknown'), MONDAY, { about: 'nothingKnown' }],
  ['a lost line', OFFLINE, MONDAY, { about: 'nothingKnown' }],
])('a subscription that failed for %s', (_, error, initial_cycle_date, setback) => {
  const state = storeAfter(setSubscriptionError(error));
  expect(setbackOf('failed', state, { initial_cycle_date })).toEqual(setback);
});

// A plain string is the app's own refusal and comes back unchanged as the reason; an object goes
// through the code lookup.
test.each<[string, Failure | string, Setback]>([
  ['was refused by the app', 'only-for-new', { about: 'coupon', reason: 'only-for-new' }],
  [
    'was refused by the service',
    refusal('invalid-coupon'),
    { about: 'coupon', reason: 'invalid-coupon' },
  ],
  ['could not be checked', OFFLINE, { about: 'nothingKnown' }],
])('a coupon that %s', (_, error, setback) => {
  // What an earlier attempt has left says nothing about this one.
  const state = storeAfter(setSubscriptionError(refusal('expired_card')), setCouponError(error));
  expect(setbackOf('couponRefused', state, {})).toEqual(setback);
});
