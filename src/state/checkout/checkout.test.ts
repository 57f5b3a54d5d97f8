/*
 * Sends an order through a store with the fetch and checkout middleware against a mocked API, and
 * checks what follows a success and a failure. The helper prepares the store, waits for the order
 * to end, and returns the requests, the dispatched actions and the checkout state.
 */
import { navigationRef } from '@/navigation/navigationRef';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { mockApi, type Reply } from '@/testing/mockApi';
import { ask } from '../ask';
import { setDeliveryFromUser } from '../delivery/actions';
import { setUser } from '../user/actions';
import { placeCheckoutOrder } from './actions';
import { checkoutMiddleware } from './middleware';

async function order(reply: Reply) {
  const asked = mockApi({ 'POST /cart/1/checkout': [reply] });
  const user = aSubscriber({ carts: [aUserCart('2099-05-12', { id: 1 })] });
  const store = aStore(fetchMiddleware, checkoutMiddleware);
  // The user and the deliveries come first: the middleware takes the user's id and the selected
  // cart from the state when the order ends.
  store.dispatch(setUser(user));
  store.dispatch(setDeliveryFromUser(user));
  const { state } = await ask(store, placeCheckoutOrder(1));
  return { asked, actions: store.actions, checkout: state.checkoutReducer };
}

test('an order is confirmed, and the weeks are read again', async () => {
  // The middleware skips the confirmation unless navigation is ready. The other two methods are
  // stubbed because no navigator is mounted.
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => {});
  const navigate = jest.spyOn(navigationRef, 'navigate').mockImplementation(() => {});
  const { actions, checkout } = await order({ body: { delivery_date: '2099-05-12', order_id: 5 } });
  expect(checkout).toEqual({ state: 'SUCCESS', deliveryDate: '2099-05-12', orderId: 5 });
  // It must be the last navigation, as going home afterwards would close the confirmation.
  expect(navigate).toHaveBeenLastCalledWith('ConfirmationModal', { deliveryDate: '2099-05-12' });
  expect(actions.map(({ type }) => type)).toEqual(
    expect.arrayContaining([
      'user/DELIVER_DATES_FETCHING',
      'delivery/UPCOMING_DELIVERIES_FETCHING',
    ]),
  );
});

test('an order that fails is not sent again, and its cart is read past the cache', async () => {
  const body = { entityError: { errors: ['ITEM EXCEPTION'] } };
  const { asked, actions, checkout } = await order({ status: 500, body });
  // The order is marked as not idempotent, so even a 500 must leave it at one request.
  expect(asked).toHaveLength(1);
  expect(checkout).toMatchObject({ state: 'ERROR', errorInfo: { code: 'item_exception' } });
  // The pass-through makes the read go out even if the cart was read a moment ago.
  expect(actions.find(({ type }) => type === 'cart/FETCHING')).toMatchObject({
    cartId: 1,
    expiryOptions: { isPassThrough: true },
  });
});
