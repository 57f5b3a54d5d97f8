/*
 * Runs actions through a real store with the analytics middleware and compares the reports that
 * reach the mocked `sendReport`. Most tests go through `after`, which dispatches a list of actions
 * and returns the reports of the last one alone. The search service has a mock of its own, so what
 * it hears never shows up among those reports. Tests about timing or thrown errors build their
 * store themselves.
 */
import { crashReporter } from '@/services/crashReporter';
import { searchInsights } from '@/services/search/insights';
import { sendReport } from '@/services/sendReport';
import { errorMiddleware } from '@/store/errorMiddleware';
import { aCart, aCartLine } from '@/testing/aCart';
import { aStore } from '@/testing/aStore';
import { aGuest, anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { setCart } from '../cart/actions';
import { updateCartSuccess } from '../cart/changes/requests';
import { setCheckout, setCheckoutError } from '../checkout/actions';
import type { AppAction } from '../contract';
import { setDeliveryFromUser } from '../delivery/actions';
import { expirySet } from '../expiry/actions';
import { clearToken, setLogin, setTokenError } from '../login/actions';
import { setScreen } from '../navigation/actions';
import { clearUser, setUser } from '../user/actions';
import { analyticsMiddleware } from './middleware';

jest.mock('@/services/sendReport');
jest.mock('@/services/search/insights');
// A factory, since the tests need no more of the crash reporter than this one method.
jest.mock('@/services/crashReporter', () => ({ crashReporter: { recordError: jest.fn() } }));

const DATE = '2025-03-04';
const send = jest.mocked(sendReport);
/**
 * A timer fires only after the pending promise callbacks have run, so handlers that await several
 * mocked calls in a row are done by then.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
/**
 * The report is the second argument of `sendReport`; the first is not compared.
 */
const sent = () => send.mock.calls.map(([, report]) => report);
/**
 * Matches loosely: parameters that aren't named may be there too, and an empty object checks the
 * name alone.
 */
const told = (name: string, parameters: object) =>
  expect.objectContaining({ name, parameters: expect.objectContaining(parameters) });

/** What the services hear of the last action. The others set the scene. */
async function after(...actions: AppAction[]) {
  const store = aStore(analyticsMiddleware);
  for (const action of actions) {
    // Cleared before each dispatch, so that only the reports of the last action are left at the
    // end.
    send.mockClear();
    store.dispatch(action);
    await settle();
  }
  return sent();
}

beforeEach(() => {
  jest.clearAllMocks();
  // Clearing the mocks forgets their calls but not their implementations, so the answer has to be
  // set again for each test.
  send.mockResolvedValue();
});

const subscription = { id: 90, subscription_type: 'SCHEDULED', state: 'ACTIVE' };
/**
 * With a list of errors the checkout event below is expected to lose its status; without one the
 * label is "402".
 */
const refusal = (errors?: string[]) => ({
  message: 'Refused',
  response: { status: 402, data: errors ? { entityError: { errors } } : {} },
});
const wasSubscriber: AppAction = {
  type: 'upsell/UPSELL_PAST_SUBSCRIPTION_INFO',
  pastSubscriptionInfo: subscription,
};
const subscribed: AppAction = { type: 'upsell/FLEX_SUBSCRIPTION_SET', flex: subscription };
const notSubscribed: AppAction = { type: 'upsell/FLEX_SUBSCRIPTION_ERROR', error: refusal() };
const coupon = (fields: object): AppAction => ({
  type: 'coupon/SET_COUPON_SUCCESS',
  coupon: { origin: 'CURATED', ...fields },
});

// The columns are the event, its action, its label and the actions to dispatch. An earlier action
// changes the meaning of the last: the same subscription is a sign-up by itself and a reactivation
// after `wasSubscriber`.
test.each<[string, string, string, AppAction[]]>([
  ['flex_signup_new', 'flex-signup-success', '90', [subscribed]],
  ['flex_reactivate', 'flex-reactivate-success', '90', [wasSubscriber, subscribed]],
  ['flex_subscription_error', 'save-flex-subscription', 'Sign up Error', [notSubscribed]],
  [
    'flex_reactivate_error',
    'save-flex-subscription',
    'Reactivation Error',
    [wasSubscriber, notSubscribed],
  ],
  ['flex_upsell', 'flex-coupon-success', 'Coupon - Apply Success', [coupon({ is_valid: true })]],
  ['flex_upsell', 'flex-coupon-error', 'Coupon Error - expired', [coupon({ error: 'expired' })]],
  ['checkout_error', 'System', '402', [setCheckoutError(refusal())]],
  ['checkout_error', 'System', '', [setCheckoutError(refusal(['card_declined']))]],
  ['login_error', 'submit', 'wrongPassword', [setTokenError('wrongPassword')]],
  ['product_ratings', 'skip', '', [expirySet('rating', 1000, true)]],
])('%s is sent with "%s" and "%s"', async (name, event_action, event_label, actions) => {
  // The whole list is compared, so a second event would fail the test as well.
  expect(await after(...actions)).toEqual([told(name, { event_action, event_label })]);
});

test.each<[string, AppAction]>([
  ['a coupon of a cart', coupon({ origin: 'STANDARD', is_valid: true })],
  ['another answer that is kept', expirySet('products', 1000)],
  ['a cart that was merely read', setCart(aCart(), { deliveryDate: DATE })],
])('%s is no event', async (_, action) => {
  expect(await after(action)).toEqual([]);
});

test.each([
  ['apple.com', 'apple'],
  ['password', 'email'],
  [undefined, null],
])('a sign-in by %s has the method %s', async (provider, method) => {
  // Looks for one report among several, since a login is told to the advertiser too.
  expect(await after(setLogin(provider))).toContainEqual(told('login', { method }));
});

// Key and value are joined to find a label: "rewards_program" with "1" gives "rewards_program_1",
// which is "b-new-referral". Neither "rewards_program_2" nor "incremental_price_per_serving_true"
// is in the table, and without a label the data is "a".
test.each([
  [{ rewards_program: '1', incremental_price_per_serving: '1' }, /^b-new-referral\|b-incr/],
  [{ rewards_program: '2', incremental_price_per_serving: 'true' }, /^a$/],
])('the remote values %j give their trials', async (values, labels) => {
  const params = Object.fromEntries(
    Object.entries(values).map(([key, _value]) => [key, { _value }]),
  );
  expect(await after({ type: 'remoteConfig/SET_REMOTE_CONFIG_PARAMS', params })).toEqual([
    told('setUserProperties', { abTestData: expect.stringMatching(labels) }),
  ]);
});

test('a purchase is reported in dollars, as its beginning is', async () => {
  const cart = aCart({
    items: [aCartLine()],
    summary: { grandTotal: '64.10', taxTotal: '1.35' },
    serviceFees: [{ type: 'DELIVERY', amount: '8.99' }],
  });
  // The first action gives the store its delivery date, the second puts the cart under that date.
  // The amounts are found only with both.
  const scene: AppAction[] = [
    setDeliveryFromUser(aSubscriber({ carts: [aUserCart(DATE)] })),
    setCart(cart, { deliveryDate: DATE }),
  ];

  // The screen handler hands over 6410 cents, yet the event must say 64.1, just like the purchase
  // below.
  expect(
    await after(...scene, setScreen({ screenName: 'Checkout', previousScreenName: 'Cart' })),
  ).toContainEqual(told('begin_checkout', { value: 64.1 }));
  expect(await after(...scene, setCheckout({ order_id: 12 }))).toContainEqual(
    told('purchase', { value: 64.1, tax: 1.35, shipping: 8.99, transaction_id: '12' }),
  );
});

// The first product comes from the menu and has its price in the parameters. The second is a line
// of the cart, whose own price, the text "47.96", must arrive as a number.
test.each([
  ['the menu names', { price: 12.5 }, { sku: 'TACOS' }, 12.5],
  ['the cart leaves to its line', {}, aCartLine({ price: '47.96' }), 47.96],
])('a change of the cart has the price that %s', async (_, named, product, price) => {
  const params = { deliveryDate: DATE, cartId: 1, product_id: 5, product_sku: 'TACOS' };
  const change = {
    params: { ...params, ...named, quantity: 2 },
    details: { eventType: 'Increment' as const, product },
  };
  expect(await after(updateCartSuccess({}, change))).toContainEqual(
    told('add_to_cart', { value: price, items: [expect.objectContaining({ price })] }),
  );
});

test('a product page of the older catalogue is a view for the search service too', async () => {
  const product = { data: { id: 3, name: 'Tacos', price: { displayPrice: 12.5 } } };
  // The user is set first because the search service needs the token "7". What that action reports
  // is cleared before the product is shown.
  expect(
    await after(setUser(aUser()), {
      type: 'productDetail/SET_PRODUCT_DETAIL',
      product,
      productSKU: 'TACOS',
      query: { sku: 'TACOS' },
    }),
  ).toEqual([told('select_item', { items: [expect.objectContaining({ price: 12.5 })] })]);
  expect(searchInsights.send).toHaveBeenCalledWith(
    'viewedObjectIDs',
    expect.objectContaining({ userToken: '7', objectIDs: ['TACOS'] }),
  );
});

describe('who is there', () => {
  test('a customer is named by her number and her district, a guest not at all', async () => {
    // In lower case on purpose: the first three characters are kept and raised to "H2X".
    const addresses = [anAddress({ postal_code: 'h2x 1y4' })];
    // The start date is sent as text in milliseconds, here 1735689600000.
    const subscriptions = [{ ...subscription, started_at: '2025-01-01T00:00:00Z' }];
    expect(await after(setUser(aSubscriber({ addresses, subscriptions })))).toEqual(
      expect.arrayContaining([
        told('setUserProperties', { subscriptionStartDate: '1735689600000' }),
        told('setUserId', { userId: '7' }),
        told('setContactKey', { contactKey: '7' }),
        told('identify', { userId: '7', Email: 'ann@example.com' }),
        told('setUserProperties', { postalCode: 'H2X' }),
      ]),
    );

    const guest = await after(setUser(aGuest()));
    expect(guest).toContainEqual(told('setUserProperties', { membershipCode: 'guest' }));
    // Each report has to be a user property, which rules out an id, a contact key and a session
    // name for a guest.
    expect(guest).toEqual(guest.map(() => told('setUserProperties', {})));
  });

  test('after a sign-out the services know nobody, though one fails and one was slow', async () => {
    const store = aStore(analyticsMiddleware);
    let answer = () => {};
    // The first call of the introduction hangs until `answer` is called, which keeps the rest of
    // it waiting.
    send.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
    store.dispatch(setUser(aUser()));
    // Forgets the call that hangs and lets the next one fail, which is the first of the sign-out.
    send.mockClear().mockRejectedValueOnce(new Error('Down'));

    store.dispatch(clearToken());
    store.dispatch(clearUser());
    // Only now, with the user gone, does the introduction go on. It must notice the change and
    // stop.
    answer();
    await settle();

    // No call of the introduction may follow. The failed first call holds up none of the others,
    // and the contact key comes last because it waits for the device id.
    expect(sent()).toEqual([
      told('setUserId', { userId: null }),
      told('setUserProperties', { userId: null, postalCode: null }),
      told('anonymize', {}),
      told('setContactKey', { contactKey: expect.not.stringMatching(/^7$/) }),
    ]);
    expect(searchInsights.setUserToken).toHaveBeenLastCalledWith('');
  });
});

test('a service that throws is reported, and the action has taken effect all the same', () => {
  // It throws at once instead of rejecting, since the middleware swallows rejections and reports
  // only what is thrown.
  send.mockImplementation(() => {
    throw new Error('Broken');
  });
  const store = aStore(errorMiddleware, analyticsMiddleware);
  const params = { rewards_program: { _value: '1' } };

  store.dispatch({ type: 'remoteConfig/SET_REMOTE_CONFIG_PARAMS', params });

  // The reducer ran before the handler, so the values are kept. Nothing here is asynchronous, so
  // there is no need to settle.
  expect(store.getState().remoteConfigReducer.params).toEqual(params);
  expect(crashReporter.recordError).toHaveBeenCalledWith(new Error('Broken'), 'ERROR');
});
