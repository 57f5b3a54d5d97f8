/*
 * Pins down what is left of a saved state after a restart: `soundFieldsOf` drops single fields by
 * their shape, and `settle` resets the marks of requests that were running or had failed.
 */
import { aUser } from '@/testing/aUser';
import { settle } from './persistence';
import { soundFieldsOf } from './savedSlices';

// A null `orders` is refused, though a missing one would pass. `cartId` has no shape of its own,
// so it is kept as it is.
test.each([
  ['deliveryReducer', { upcomingDeliveries: { orders: {} }, cartId: 7 }, { cartId: 7 }],
  ['deliveryReducer', { pastOrders: { orders: null }, cartId: 7 }, { cartId: 7 }],
  ['userReducer', { user: '<html>', storeCredit: '4.00' }, { storeCredit: '4.00' }],
  ['userReducer', { user: aUser(), storeCredit: {} }, { user: aUser() }],
  // What was just saved counts for a minute, and not after a start.
  ['userReducer', { savedAt: 1_700_000_000_000, storeCredit: '4.00' }, { storeCredit: '4.00' }],
  ['expiryReducer', { rating: null }, {}],
  ['privacyReducer', [], {}],
])('of a saved %s only the sound fields come back', (slice, saved, restored) => {
  expect(soundFieldsOf(slice, saved)).toEqual(restored);
});

test('nothing is under way at a start, nor has anything failed before it was asked for', () => {
  const orders = { state: 'FETCHING', orders: [] };
  // The reset also reaches the nested `orders` object, whose list stays.
  expect(settle({ state: 'ERROR', isLoggingOut: true, orders })).toEqual({
    state: 'DEFAULT',
    isLoggingOut: false,
    orders: { state: 'DEFAULT', orders: [] },
  });
});
