/*
 * Runs the redeeming of gift cards through the real expiry, fetch and gift card middleware against
 * a mocked service. The store starts with a subscriber who has two weekly carts, so that effects
 * on more than the selected week can be seen. Answers listed for one address are used up in order.
 */
import { expiryMiddleware } from '@/store/expiryMiddleware';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aCart } from '@/testing/aCart';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { mockApi } from '@/testing/mockApi';
import { ask } from '../ask';
import { fetchCart } from '../cart/actions';
import { setDeliveryFromUser } from '../delivery/actions';
import { setUser } from '../user/actions';
import { clearGiftCardError, fetchGiftCard } from './actions';
import { giftCardMiddleware } from './middleware';

/**
 * Far ahead, so that neither week is over on the day the tests run.
 */
const DATE = '2099-05-12';
const LATER = '2099-05-19';

function aCustomer() {
  const user = aSubscriber({ carts: [aUserCart(DATE, { id: 1 }), aUserCart(LATER, { id: 2 })] });
  const store = aStore(expiryMiddleware, fetchMiddleware, giftCardMiddleware);
  store.dispatch(setUser(user));
  store.dispatch(setDeliveryFromUser(user));
  return store;
}

test('a redeemed card shows in the credit and in every total, however fresh; a second time it is refused', async () => {
  // Each cart answers with 80.00 before the card is redeemed and with 0.00 afterwards.
  const totals = (id: number, delivery_date: string) =>
    ['80.00', '0.00'].map((grand_total) => ({
      body: aCart({ id, delivery_date, summary: { grand_total } }),
    }));
  mockApi({
    'POST /giftcard/GIFT-200/redeem': [{ body: { amount_redeemed: 200 } }, 404],
    'GET /user/7/credit': ['0.00', '200.00'].map((amount) => ({ body: { credit_amount: amount } })),
    'GET /cart/1': totals(1, DATE),
    'GET /cart/2': totals(2, LATER),
  });
  const store = aCustomer();
  const readLater = () => ask(store, fetchCart({ cartId: 2, deliveryDate: LATER }));
  await ask(store, fetchCart({ cartId: 1, deliveryDate: DATE }));
  await readLater();

  // The space at the end is trimmed, so this asks for the same address as the second attempt.
  await ask(store, fetchGiftCard('GIFT-200 ', 7));
  // The cart was read a moment ago. The new total arrives only if redeeming has ended its
  // freshness.
  await readLater();
  await ask(store, fetchGiftCard('GIFT-200', 7));

  const { cartReducer, userReducer, giftCardReducer } = store.getState();
  expect([DATE, LATER].map((date) => cartReducer[date]?.cart?.summary?.grandTotal)).toEqual([
    '0.00',
    '0.00',
  ]);
  expect(userReducer.storeCredit).toBe('200.00');
  // The refusal sets the state to ERROR but leaves the card that was redeemed before.
  expect(giftCardReducer).toMatchObject({ state: 'ERROR', giftCard: { amount_redeemed: 200 } });
});

test('a code is one segment of the path, and is not sent again after a server error', async () => {
  // The slash and the question mark are encoded, or they would split the path or begin a query.
  const asked = mockApi({ 'POST /giftcard/AB%2F1%3Fx/redeem': [502] });
  await ask(aCustomer(), fetchGiftCard('AB/1?x', 7));
  // One recorded body means one attempt.
  expect(asked.map(({ body }) => body)).toEqual([{ redeemer_user_id: 7 }]);
});

test('a new visit forgets the last outcome, but not a card that is being redeemed', async () => {
  mockApi({ 'POST /giftcard/GIFT-25/redeem': [{ body: { amount_redeemed: 25 } }] });
  const store = aCustomer();
  const visit = () => {
    store.dispatch(clearGiftCardError());
    return store.getState().giftCardReducer.state;
  };
  // Not awaited yet, so that the visit falls in the middle of the request.
  const redeemed = ask(store, fetchGiftCard('GIFT-25', 7));
  expect(visit()).toBe('FETCHING');
  await redeemed;
  expect(store.getState().giftCardReducer.state).toBe('SUCCESS');
  expect(visit()).toBe('DEFAULT');
});
