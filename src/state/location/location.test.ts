/*
 * Checks which place is stored, when the user is read again for it, and how postal codes and names
 * lead to provinces. The store cases first replay the restart of the app, which puts the default
 * location in place.
 */
import { aStore } from '@/testing/aStore';
import { clearLocation, setLocation } from './actions';
import { DEFAULT_LOCATION } from './defaults';
import { locationMiddleware } from './middleware';
import { getProviceCodeFromPostalCode, PROVINCE_LIST_CODE } from './provinces';
import type { LocationModel } from './types';

const TORONTO: LocationModel = { postal: 'M5V 2T6', region_code: 'ON', country_code: 'CA' };

const started = () => {
  const store = aStore(locationMiddleware);
  store.dispatch({ type: 'persist/REHYDRATE' });
  return store;
};

test('the app is served in Montreal until it knows better, and stays where it was', () => {
  const { dispatch, getState, actions } = started();
  expect(getState().locationReducer).toEqual({ state: 'SUCCESS', location: DEFAULT_LOCATION });
  // `false` keeps the user from being read again, which the missing "user/FETCHING" below
  // confirms.
  dispatch(setLocation(TORONTO, false));
  dispatch({ type: 'persist/REHYDRATE' });
  expect(getState().locationReducer.location).toEqual(TORONTO);
  expect(actions.map(({ type }) => type)).not.toContain('user/FETCHING');

  dispatch(clearLocation());
  // Clearing leaves no location at all; it doesn't bring back the default.
  expect(getState().locationReducer).toEqual({ state: 'DEFAULT' });
});

// Without a postal code the user is asked for with the area "H4T". A place abroad is stored as the
// default location, yet the request still carries its own code.
test.each([
  ['a new place', TORONTO, TORONTO, 'M5V 2T6'],
  ['a place without a postal code', { ...TORONTO, postal: '' }, { ...TORONTO, postal: '' }, 'H4T'],
  ['a place abroad', { ...TORONTO, country_code: 'US' }, DEFAULT_LOCATION, 'M5V 2T6'],
])('%s forgets what was cached and reads the user for it', (_, place, stored, postalCode) => {
  const { dispatch, getState, actions } = started();
  dispatch(setLocation(place));
  expect(getState().locationReducer.location).toEqual(stored);
  // The order counts: the cached answers must be outdated before the user is asked for.
  expect(actions.slice(-2)).toMatchObject([
    { type: 'expiry/EXPIRY_CLEAR_ALL' },
    { type: 'user/FETCHING', fetch: { params: { postal_code: postalCode } } },
  ]);
});

// Case and length don't matter, and what can't be placed falls to Quebec.
test.each([
  ['h4t 1e5', 'QC'],
  ['M5V', 'ON'],
  ['X0A', 'NU'],
  ['A1B', 'NF'],
  ['Z9Z', 'QC'],
  ['9', 'QC'],
  ['', 'QC'],
  [undefined, 'QC'],
])('the postal code %p belongs to %s', (postalCode, province) => {
  expect(getProviceCodeFromPostalCode(postalCode)).toBe(province);
});

test('provinces are found by the name that the person sees', () => {
  // Ten provinces and three territories.
  expect(Object.keys(PROVINCE_LIST_CODE)).toHaveLength(13);
  expect(PROVINCE_LIST_CODE['British Columbia']).toBe('BC');
});
