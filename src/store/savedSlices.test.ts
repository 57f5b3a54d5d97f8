import { aUser } from '@/testing/aUser';
import { soundFieldsOf } from './savedSlices';

test.each([
  ['deliveryReducer', { upcomingDeliveries: { orders: {} }, cartId: 7 }, { cartId: 7 }],
  ['userReducer', { user: '<html>', storeCredit: '4.00' }, { storeCredit: '4.00' }],
  ['userReducer', { user: aUser(), storeCredit: {} }, { user: aUser() }],
  ['expiryReducer', { rating: null }, {}],
  ['privacyReducer', [], {}],
])('of a damaged %s only the sound fields come back', (slice, saved, restored) => {
  expect(soundFieldsOf(slice, saved)).toEqual(restored);
});
