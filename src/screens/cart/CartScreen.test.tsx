/*
 * Runs the cart screen against a test store that is filled by dispatching actions, then reads the
 * rendered page, the store or the page it leads to. Most cases go through `open`, which dispatches
 * a flex subscriber with one week, then the actions of the case in their given order. Two tests
 * build the store and the navigator themselves, because there the customer's record has to arrive
 * after the cart is mounted.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { CartButton } from '@/components/frames/CartButton';
import { fetchCart, setCart, setCartError } from '@/state/cart/actions';
import { updateCartSuccess } from '@/state/cart/changes/requests';
import type { ApiCart } from '@/state/cart/types';
import type { AppAction } from '@/state/contract';
import { setDeliveryFromUser } from '@/state/delivery/actions';
import { setUserCards } from '@/state/payment/actions';
import { setRemoteConfigParams } from '@/state/remoteConfig/actions';
import { setUser, setUserAnonymous } from '@/state/user/actions';
import type { ApiUser, UserCart } from '@/state/user/types';
import { AppAround, Screen } from '@/testing/AppAround';
import { aCart, aCartLine } from '@/testing/aCart';
import { aSubscribedPlan } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { aGuest, aSubscriber, aUser } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { openScreen } from '@/testing/openScreen';
import { CartScreen } from './CartScreen';

/**
 * A Tuesday: the titles expected below depend on it, "Order for Tue" for this day and "Wed" for
 * the 13th.
 */
const deliveryDate = '2099-05-12';
const tacos = aCartLine();
/**
 * With this dispatched the lines stand by kind under headings; without it they form one list.
 */
const PER_SERVING = setRemoteConfigParams({ incremental_price_per_serving: { _value: '1' } });

/**
 * What is passed in wins over the default line, so `{ items: [] }` gives an empty box, while
 * `lacking(…)` names no items and keeps the tacos.
 */
const arrives = (cart: ApiCart = {}) =>
  setCart(aCart({ items: [tacos], ...cart }), { deliveryDate });

/**
 * The user goes first and the delivery is taken from the same user, so the selected week exists
 * before a cart arrives for it. `more` is spread last and may replace any field, `carts` included.
 */
function open(after: AppAction[], week: Partial<UserCart> = {}, more: Partial<ApiUser> = {}) {
  const carts = [aUserCart(deliveryDate, week)];
  const user = aSubscriber({ membership: { code: 'flex' }, carts, ...more });
  return openScreen('Cart', CartScreen, {
    after: [setUser(user), setDeliveryFromUser(user), ...after],
    leadsTo: ['Checkout', 'Upsell'],
  });
}

/**
 * The subtotal is counted back from a minimum of 45: `lacking(10, 77)` gives "35.00" with 10
 * missing. The percentage is passed by hand and has to fit, as 35 of 45 is 77.
 */
const lacking = (missing: number, percent: number, message_id = ''): ApiCart => ({
  subtotal: (45 - missing).toFixed(2),
  requirements: { progression: { percent, missing_for_fulfillment: missing, message_id } },
});

/**
 * Looks the button up anew at each call, and throws when there is none, so `toBeDisabled` also
 * proves that it is on the page.
 */
const checkout = () => screen.getByRole('button', { name: 'Review delivery & payment' });
/**
 * Keeps the order of the page, so comparing the result with a list checks the sequence as well as
 * the words.
 */
const textsOf = (testID: RegExp) =>
  screen.getAllByTestId(testID).map(({ children }) => children[0]);

// The changed date wins over the week's own: the week is that of Tuesday the 12th, the title names
// Wednesday the 13th.
test('a box that can be sent leads to the checkout, under the day on which it arrives', async () => {
  await open([arrives(lacking(0, 100))], { changed_delivery_date: '2099-05-13 00:00:00' });
  expect(screen.getByText(/^Order for Wed.*13$/)).toBeOnTheScreen();
  await fireEvent.press(checkout());
  expect(await screen.findByText('Page Checkout')).toBeOnTheScreen();
});

// The rows reach the disabled button by different conditions. In the last one the order counts:
// the cart must have arrived before `fetchCart` marks it as being read, or the skeleton would
// stand there instead.
test.each<[string, AppAction[], Partial<UserCart>?]>([
  ['is empty', [arrives({ items: [] })]],
  ['is below its minimum', [arrives(lacking(10, 77))]],
  ['holds only what has sold out', [arrives({ items: [aCartLine({ is_available: false })] })]],
  ['is skipped', [arrives({ status: 'CANCELLED' })], { status: 'CANCELLED' }],
  ['is being read again', [arrives(), fetchCart({ cartId: 512, deliveryDate })]],
])('there is no checkout for a box that %s', async (_, after, week = {}) => {
  await open(after, week);
  // Shows that the contents are drawn, and not the skeleton.
  expect(screen.getByText('Your order summary')).toBeOnTheScreen();
  expect(checkout()).toBeDisabled();
});

// Only the status is overridden here, so the cart still carries its tacos; it is the screen that
// leaves them out.
test('a skipped week has no dishes, even if the service leaves them in its cart', async () => {
  await open([arrives({ status: 'CANCELLED' })], { status: 'CANCELLED' });
  expect(screen.getByTestId('cart__empty')).toBeOnTheScreen();
  expect(screen.queryByText('Tacos')).toBeNull();
  expect(screen.queryByTestId('cart__order-totals')).toBeNull();
});

test('a card that has expired is warned of, and the box stays scheduled', async () => {
  const expired = setUserCards([{ id: 3, last4: '4242', exp_year: 2020, exp_month: 1 }]);
  await open([arrives(lacking(0, 100)), expired]);
  expect(screen.getByText(/^Your credit card has expired/)).toBeOnTheScreen();
  expect(screen.getByTestId('cart__order-status-pill')).toHaveTextContent('Scheduled');
  expect(checkout()).toBeEnabled();
});

// Same start, two ends: a record with a week leads to the box, a record without a plan gives the
// cart's place to the plans.
test.each([
  ['finds her box', aSubscriber({ carts: [aUserCart(deliveryDate)] }), /^Order for Tue/],
  ['is shown the plans when she has none', aUser({ id: 7 }), 'The plans'],
])('a customer who opens the cart before her record has come %s', async (_, user, text) => {
  const store = aStore();
  // Signed in, but with a guest's record: the plan counts as unknown, and the cart shows its
  // skeleton.
  store.dispatch(setUser(aGuest()));
  store.dispatch(setUserAnonymous(false));
  await render(
    <AppAround store={store}>
      <Screen name="MainTabs" component={CartButton} />
      <Screen name="Cart" component={CartScreen} />
      <Screen name="Upsell" component={Plans} />
    </AppAround>,
  );
  // The cart has to be mounted before the record comes, since it goes to the plans only if it has
  // itself seen the record missing.
  await fireEvent.press(screen.getByTestId('cart-button'));
  expect(await screen.findByTestId('cart-screen-skeleton')).toBeOnTheScreen();
  await act(async () => {
    store.dispatch(setUser(user));
    store.dispatch(setDeliveryFromUser(user));
  });
  expect(await screen.findByText(text)).toBeOnTheScreen();
});

// The cart lies beneath the dish and is not focused, yet it still reacts to the record. The
// replacement must hit the cart's own route and leave the top one alone.
test('what has opened over the cart stays when its place goes to the plans', async () => {
  const store = aStore();
  store.dispatch(setUserAnonymous(false));
  await render(
    <AppAround
      store={store}
      initialState={{ routes: [{ name: 'Cart' }, { name: 'ProductDetail' }] }}
    >
      <Screen name="Cart" component={CartScreen} />
      <Screen name="ProductDetail">{() => <Text>A dish</Text>}</Screen>
      <Screen name="Upsell" component={Plans} />
    </AppAround>,
  );
  await act(async () => store.dispatch(setUser(aUser({ id: 7 }))));
  expect(screen.getByText('A dish')).toBeOnTheScreen();
});

/**
 * Read only while a test runs, when the module has been evaluated, so the tests above may use it.
 */
const Plans = () => <Text>The plans</Text>;

/**
 * Must stand above the table, whose rows are built as the module loads. It has to equal the
 * constant of the same name in `MinimumAlert`.
 */
const NEEDS_RECIPES = 'cart.conditions.recipes.add-x-recipes-to-cart';

test.each<[string, ApiCart, string[]]>([
  ['empty', { items: [], ...lacking(45, 0) }, ['$45.00', '$45.00']],
  ['half full', lacking(19.5, 56, NEEDS_RECIPES), ['$45', '$19.50']],
  ['empty and in need of recipes', { items: [], ...lacking(45, 0, NEEDS_RECIPES) }, []],
  ['empty, of no known minimum', { items: [] }, []],
  ['full', lacking(0, 100), []],
])('a box that is %s says what is missing', async (_, cart, amounts) => {
  await open([arrives(cart)]);
  const said = screen.queryAllByText(/need a total of|more to your order/);
  // The match has to end in a digit, so a full stop after an amount is not taken with it. Without
  // an alert the list is empty.
  expect(said.map(({ children }) => /\$[\d.]*\d/.exec(String(children[0]))?.[0])).toEqual(amounts);
});

// The record calls the week active, but the cart's own figures decide: 35.00 is short of 45.00.
test('a box below its minimum is incomplete, also when her record was read after the cart', async () => {
  const small = { subtotal: '35.00', requirements: { cart_minumum: '45.00' } };
  await open([arrives(small)], { status: 'ACTIVE' });
  expect(screen.getByTestId('cart__order-status-pill')).toHaveTextContent('Incomplete');
});

test('a cart that could not be read says so, and is asked for again', async () => {
  const store = await open([]);
  expect(screen.getByTestId('cart-screen-skeleton')).toBeOnTheScreen();
  await act(() => store.dispatch(setCartError({ message: 'offline' }, { deliveryDate })));
  expect(screen.getByText('We couldn’t load your box')).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(store.getState().cartReducer[deliveryDate]?.state).toBe('FETCHING');
});

// The first failure is there before the screen opens, so mounting asks again. The second comes
// while it is open and starts no further read; the warning then takes the checkout button's place.
test('a cart is read again after a failure, and stays with a warning when that fails too', async () => {
  const store = await open([arrives(), setCartError({ message: 'offline' }, { deliveryDate })]);
  expect(store.getState().cartReducer[deliveryDate]?.state).toBe('FETCHING');
  await act(() => store.dispatch(setCartError({ message: 'offline' }, { deliveryDate })));
  expect(screen.getByText('Tacos')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: /We couldn’t refresh your box/ })).toBeOnTheScreen();
  expect(screen.queryByText('Review delivery & payment')).toBeNull();
});

// The change reports two units and no details, and the reading after it fails. The price must
// still follow the counter, to the same $95.92 that a line of two costs in the test of limits
// below.
test('after a change that could not be read, a line costs what its counter shows', async () => {
  const changed = {
    params: { cartId: 512, deliveryDate, product_id: 'TACOS', product_sku: 'TACOS', quantity: 2 },
    details: {},
  };
  await open([
    arrives(),
    updateCartSuccess({}, changed),
    setCartError({ message: 'offline' }, { deliveryDate }),
  ]);
  expect(screen.getByTestId('cart-item__counter-0-count')).toHaveTextContent('2');
  expect(screen.getByTestId('cart-item__price-text-0')).toHaveTextContent('$95.92');
});

describe('the lines', () => {
  const product = (name: string, product_detail_info: object, quantity = 1) =>
    aCartLine({
      quantity,
      product_type: 'product',
      product: { sku: name, name, product_detail_info },
    });
  // Deliberately mixed, so that grouping has to move lines. The type or the attribute in
  // `product_detail_info` decides the kind.
  const items = [
    product('Milk', { type: 'PL' }),
    product('Stew', { type: 'H&E' }, 2),
    tacos,
    product('Soup', { attributes: [{ code: 'is_ready_to_eat', value: '1' }] }),
  ];
  const readyToEat = {
    subscriptions: [
      { state: 'ACTIVE', subscription_type: 'SCHEDULED', product: aSubscribedPlan('heatneat_1_6') },
    ],
  };
  // The heading counts units, not lines: two of Stew and one of Soup make 3.
  const READY = ['3 Vozu & Vuz meals', 'Stew', 'Soup'];

  test.each<[string, AppAction[], Partial<ApiUser>, string[]]>([
    ['in one list', [], {}, ['Milk', 'Stew', 'Tacos', 'Soup']],
    ['by kind', [PER_SERVING], {}, ['1 Recipe', 'Tacos', ...READY, '1 Add-on', 'Milk']],
    [
      'ready meals first',
      [PER_SERVING],
      readyToEat,
      [...READY, '1 Recipe', 'Tacos', '1 Add-on', 'Milk'],
    ],
  ])('each stand once: %s', async (_, settings, user, shown) => {
    await open([...settings, arrives({ items })], {}, user);
    // One pattern covers headings and dish titles, so a line that stood in two sections, or under
    // the wrong heading, would show.
    expect(textsOf(/^cart__item-summary|^cart-item__title/)).toEqual(shown);
  });

  // The first line has reached its limit of 2 and can't grow; the second has none. A discounted
  // price of "0.00" reads as FREE.
  test('name what they hold and cost, and stop at their limit', async () => {
    const protein = [{ sku: 'PR-SHRIMP', name: 'Shrimp' }];
    const two = aCartLine({ quantity: 2, product: { purchase_limit: 2, protein } });
    const gift = { ...product('Milk', { type: 'PL' }), discounted_price: '0.00' };
    await open([arrives({ items: [two, gift] })]);
    expect(textsOf(/(serving|protein)-text/)).toEqual(['8 servings', 'Shrimp', '4 units']);
    expect(screen.getByTestId('cart-item__price-text-0')).toHaveTextContent('$95.92');
    expect(screen.getByTestId('cart-item__price-text-1')).toHaveTextContent('FREE');
    expect(screen.getByTestId('cart-item__counter-0-add-button')).toBeDisabled();
    expect(screen.getByTestId('cart-item__counter-1-add-button')).toBeEnabled();
  });
});

test.each([
  ['sees the way to one', {}, true],
  ['does not, where groceries come on demand', { qel_enabled: true }, false],
])('a customer without a plan %s', async (_, fields, isShown) => {
  await openScreen('Cart', CartScreen, { after: [setUser(aUser(fields))] });
  expect(screen.queryByRole('link', { name: 'here.' }) !== null).toBe(isShown);
});
