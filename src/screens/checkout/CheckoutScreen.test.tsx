/*
 * Opens the checkout with a prepared store and checks what the page shows, which actions it
 * dispatches and what is left in the state. `open` lays down a subscriber with one box and then
 * dispatches the test's own actions, so those come last and can replace the defaults. Tests that
 * need real answers pass `fetchMiddleware` together with `mockApi`; the others read the recorded
 * actions or the state directly. The coupon group uses the same set-up, while the last test opens
 * the confirmation modal without the checkout.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { setCart, setCartError } from '@/state/cart/actions';
import type { ApiCart } from '@/state/cart/types';
import type { AppAction, AppMiddleware } from '@/state/contract';
import { setCoupon, setDefaultCoupon } from '@/state/coupon/actions';
import { setCutoffPassed, setDeliveryDate, setDeliveryFromUser } from '@/state/delivery/actions';
import { keepBoxAddresses } from '@/state/delivery/boxAddresses';
import { setUserCards } from '@/state/payment/actions';
import { setPastSubscriptionInfo } from '@/state/upsell/actions';
import { saveUserAddress, setUser } from '@/state/user/actions';
import type { ApiUser } from '@/state/user/types';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aCart } from '@/testing/aCart';
import { anAddress, aSubscriber, aUser } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { openScreen } from '@/testing/openScreen';
import { mockApi } from '@/testing/mockApi';
import { CheckoutScreen } from './CheckoutScreen';
import { ConfirmationModal } from './ConfirmationModal';

// With fake timers a timeout fires only when the clock is advanced; `waitFor` and the `findBy`
// queries do that themselves while they poll.
jest.useFakeTimers();

/**
 * Far ahead of the real date from which the fake clock starts, so the delivery is still to come.
 * It is a Tuesday, which the title tests rely on.
 */
const DATE = '2099-05-12';
const HOME = saveUserAddress(anAddress());
/**
 * Expires in 2099, so it counts as valid here; the test of an expired card passes its own record
 * instead of this one.
 */
const CARD = setUserCards([{ id: 3, last4: '4242', exp_year: 2099, exp_month: 1 }]);

/**
 * `cart` and `contact` are spread over the defaults, so a test names only the fields it cares
 * about. `after` holds what the defaults lack, such as an address or a card: neither is there
 * unless it is passed.
 */
function open(
  after: AppAction[],
  cart: ApiCart = {},
  contact: Partial<ApiUser> = {},
  middlewares: AppMiddleware[] = [],
) {
  // The user's cart and the box share id 1 and `DATE`, so the delivery and the cart entry speak of
  // the same week.
  const user = aSubscriber({ carts: [aUserCart(DATE, { id: 1 })], ...contact });
  const box = aCart({ id: 1, delivery_date: DATE, type: 'CURATED', ...cart });
  return openScreen('Checkout', CheckoutScreen, {
    middlewares,
    after: [
      setUser(user),
      setDeliveryFromUser(user),
      setCart(box, { deliveryDate: DATE }),
      ...after,
    ],
  });
}

// Leaving `HOME` out is what brings up the form; a card on file does not stand in for the address.
test('without an address its form comes first, above the card on file', async () => {
  await open([CARD]);
  expect(screen.getByText('Profile & Delivery')).toBeOnTheScreen();
  expect(screen.getByText('**** **** **** 4242')).toBeOnTheScreen();
});

test('the page goes by the day of the delivery, also when that changes under it', async () => {
  const { dispatch } = await open([HOME, CARD]);
  expect(screen.getByText(/^Order for Tue\.,\sMay\.\s12$/)).toBeOnTheScreen();
  // The same box, id 1, with only its day changed from May 12 to May 14. The title has to follow
  // the state, not the text it had on opening.
  const moved = aSubscriber({ carts: [aUserCart('2099-05-14', { id: 1 })] });
  await act(() => dispatch(setDeliveryFromUser(moved)));
  expect(screen.getByText(/^Order for Thu\.,\sMay\.\s14$/)).toBeOnTheScreen();
});

test('a record that is loaded anew puts no other week in the place of the reviewed one', async () => {
  const LATER = '2099-05-19';
  const user = aSubscriber({ carts: [aUserCart(DATE, { id: 1 }), aUserCart(LATER, { id: 2 })] });
  const { dispatch, getState } = await open([
    setDeliveryFromUser(user),
    setDeliveryDate(LATER),
    HOME,
    CARD,
  ]);
  // Dispatches the very record that is already in the state. If loading it went back to the first
  // cart, the date would drop from May 19 to May 12.
  await act(() => dispatch(setDeliveryFromUser(user)));
  expect(getState().deliveryReducer.deliveryDate).toBe(LATER);
  expect(screen.getByText(/^Order for Tue\.,\sMay\.\s19$/)).toBeOnTheScreen();
});

// `keepBoxAddresses` has to be among the middlewares here, as the test is about the address a box
// keeps when the customer's own address moves on.
test('an address that is saved after the cut-off is not given for the box that has left', async () => {
  const { dispatch } = await open([HOME, CARD], { item_count: 3 }, {}, [keepBoxAddresses]);
  const moves = (address_line_1: string) =>
    dispatch(saveUserAddress(anAddress({ address_line_1 })));
  await act(() => moves('2 Oak Street'));
  expect(screen.getByText(/2 Oak Street, Toronto, ON/)).toBeOnTheScreen();
  // From here on the box for `DATE` has left. The first move came before this and still counts for
  // it; the second must change only the customer.
  await act(() => dispatch(setCutoffPassed([DATE], [DATE])));
  await act(() => moves('3 Ash Street'));
  // The pattern ends at the street: the box that has left is shown with 2 Oak Street and no city,
  // where the earlier text went on to Toronto.
  expect(screen.getByText(/2 Oak Street$/)).toBeOnTheScreen();
});

/**
 * Shared by two tests, one that needs the sentence and one that needs it gone, so both look for
 * the same wording.
 */
const PROMISE = /^This order will be automatically placed/;

test('a card that has expired is warned of, and the order is placed all the same', async () => {
  const expired = setUserCards([{ id: 3, last4: '4242', exp_year: 2020, exp_month: 1 }]);
  await open([HOME, expired], { item_count: 3 });
  expect(screen.getByText(/^Your card has expired/)).toBeOnTheScreen();
  expect(screen.getByText(PROMISE)).toBeOnTheScreen();
});

test('a box that holds too little is not promised at all', async () => {
  // The subtotal of 20 is below the minimum of 45.00, so the box is incomplete although it holds
  // an item.
  await open([HOME, CARD], {
    item_count: 1,
    subtotal: 20,
    requirements: { cart_minumum: '45.00' },
  });
  expect(screen.getByText('Incomplete')).toBeOnTheScreen();
  expect(screen.queryByText(PROMISE)).toBeNull();
});

test('no card is asked for while the contact is incomplete', async () => {
  // The `undefined` must be written out: spreading it overrides the default first name, whereas an
  // absent key would keep it. The summary line then starts with the surname.
  await open([HOME], {}, { first_name: undefined });
  expect(screen.getByText(/^Tremblay\s12 Maple Street, Toronto, ON, M5V 2T6$/)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Edit: Payment' })).toBeDisabled();
});

// `toHaveTextContent` sees the rows joined without separators, so each pattern also fixes their
// order, which differs from that of the input. Beside other fees, MINIMUM_BASKET reads as the
// small order fee. Alone it is the delivery row: 2.00 shows as $2.00, and 0.00 shows $9.99 with
// FREE behind it.
test.each<[ApiCart['serviceFees'], RegExp]>([
  [
    [
      { type: 'DELIVERY', amount: '9.99' },
      { type: 'RURAL', amount: '4.99' },
      { type: 'SERVICE', amount: '0.00' },
      { type: 'MINIMUM_BASKET', amount: '2.00' },
    ],
    /Rural support fee\$4.99Service fee\$0.00Small order fee\$2.00Delivery\$9.99/,
  ],
  [[{ type: 'MINIMUM_BASKET', amount: '2.00' }], /Subtotal\$60.00Delivery\$2.00/],
  [[{ type: 'MINIMUM_BASKET', amount: '0.00' }], /Subtotal\$60.00Delivery\$9.99FREE/],
])('each fee stands under its own name: %j', async (serviceFees, rows) => {
  await open([HOME, CARD], { serviceFees, summary: { subtotal: '60.00' } });
  expect(screen.getByTestId('checkout__order-summary')).toHaveTextContent(rows);
});

test('taxes that the service does not itemise are on the bill all the same', async () => {
  // `taxes` is empty while `taxTotal` is 1.50, so the row has to be drawn from the total and not
  // from the list.
  await open([HOME, CARD], { summary: { subtotal: '60.00', taxTotal: '1.50', taxes: [] } });
  expect(screen.getByTestId('order-total__taxes')).toHaveTextContent('$1.50');
});

test('the bill is that of the box as it is now, which another phone may have changed', async () => {
  const box = aCart({ id: 1, delivery_date: DATE, summary: { subtotal: '120.00' } });
  // The state starts with a subtotal of 60.00 and the service answers 120.00. Only a read made on
  // opening can bring the new amount to the page, hence the waiting `findByText` below.
  mockApi({ 'GET /cart/1': [{ body: box }] });
  await open([HOME, CARD], { summary: { subtotal: '60.00' } }, {}, [fetchMiddleware]);
  expect(await screen.findByText('$120.00')).toBeOnTheScreen();
});

test('a bill that could not be refreshed says so, and is asked for again', async () => {
  const { dispatch, getState } = await open([HOME, CARD], { summary: { subtotal: '60.00' } });
  // Puts a failure on the week that already has a bill. The old $60.00 must stay visible beside
  // the notice instead of giving way to it.
  await act(() => dispatch(setCartError({ message: 'offline' }, { deliveryDate: DATE })));
  expect(screen.getByText('$60.00')).toBeOnTheScreen();
  expect(screen.getByText(/^We couldn’t refresh your box/)).toBeOnTheScreen();
  await fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  // No `fetchMiddleware` is passed, so the request stays at FETCHING, where the test can read it.
  expect(getState().cartReducer[DATE]?.state).toBe('FETCHING');
});

describe('coupons', () => {
  const NEW = { code: 'NEW', is_valid: true };
  const TYPED = { isEntered: true };
  const OWN = { coupon: { code: 'OWN' } };
  // Lists the coupons sent to a cart, as "1 NEW" for cart 1 and code NEW. The plain read of the
  // cart on opening is also a `cart/FETCHING` action but has no parameters, so it yields an empty
  // list and `flatMap` drops it.
  const applied = (actions: AppAction[]) =>
    actions.flatMap((action) =>
      action.type === 'cart/FETCHING' && action.fetch.params
        ? [`${action.cartId} ${action.fetch.params?.coupon_code}`]
        : [],
    );

  // Each row gives the coupon the app holds, the cart and the expected applications. A cart with
  // OWN gives way only to a code that was both entered and valid; the default code is applied only
  // where the cart's coupon is null.
  test.each([
    ['an entered code replaces the cart’s own', setCoupon(NEW, '', TYPED), OWN, ['1 NEW']],
    ['an invalid one does not', setCoupon({ ...NEW, is_valid: false }, '', TYPED), OWN, []],
    ['nor does one that the app checked by itself', setCoupon(NEW), OWN, []],
    ['nor does the default one', setDefaultCoupon(NEW), OWN, []],
    ['which goes only to a cart without any', setDefaultCoupon(NEW), { coupon: null }, ['1 NEW']],
  ])('%s', async (_, held, cart, expected) => {
    const { actions } = await open([HOME, CARD, held], cart);
    expect(applied(actions)).toEqual(expected);
  });

  test.each([
    ['CURATED', 0],
    ['STANDARD', 1],
  ])('a discounted cart of type %s has %i links to another coupon', async (type, links) => {
    await open([HOME, CARD], { type, summary: { discounts: [{}] } });
    // `queryAllByText` returns an empty list when nothing matches, which the CURATED row needs for
    // its count of 0; `getAllByText` would throw.
    expect(screen.queryAllByText('Apply a coupon')).toHaveLength(links);
  });

  test('the cart’s own is checked though the app holds another, so that it is the one shown', async () => {
    const { actions } = await open([HOME, CARD, setCoupon(NEW)], OWN);
    // The app holds NEW and the cart OWN, and only OWN may be checked. `toMatchObject` also
    // compares the length of the array, so a second check for NEW would fail here.
    expect(actions.filter(({ type }) => type === 'coupon/COUPON_FETCHING')).toMatchObject([
      { fetch: { url: expect.stringMatching(/does-coupon-apply\/OWN$/) } },
    ]);
  });

  test('the cart’s own is checked once, never applied, and forgotten on leaving', async () => {
    const { actions, dispatch, getState } = await open([HOME, CARD], OWN);
    // Plays the part of the answer to the check that opening the page has sent for OWN.
    await act(() => dispatch(setCoupon({ code: 'OWN', is_valid: true })));
    // The service has taken it off meanwhile.
    const box = aCart({ id: 1, delivery_date: DATE, coupon: null });
    // The cart now comes back without a coupon while the app still holds OWN. This is the moment
    // at which OWN could wrongly be put back on the cart or checked a second time.
    await act(() => dispatch(setCart(box, { deliveryDate: DATE })));
    await fireEvent.press(screen.getByTestId('modal__close-button'));
    expect(actions.filter(({ type }) => type === 'coupon/COUPON_FETCHING')).toHaveLength(1);
    expect(applied(actions)).toEqual([]);
    expect(getState().couponReducer.latestCouponApplied.code).toBe('');
  });

  test('a code that the cart did not take is not shown as its coupon, and can be tried again', async () => {
    const check = (code: string) => `GET /user/7/does-coupon-apply/${code}`;
    const own = { type: 'STANDARD', summary: { discounts: [{}] }, ...OWN };
    const taken = aCart({ id: 1, delivery_date: DATE, ...own, coupon: { code: 'NEW' } });
    // The two PATCH answers are for successive tries: the first is refused with 400, the second
    // returns the cart with NEW on it.
    const asked = mockApi({
      [check('OWN')]: [{ body: { code: 'OWN', is_valid: true } }],
      [check('NEW')]: [{ body: NEW }],
      'PATCH /cart/1/coupon': [400, { body: taken }],
    });
    // Filters anew on each call, so `waitFor` sees requests that were recorded after the previous
    // poll.
    const tries = () => asked.filter(({ call }) => call.startsWith('PATCH'));
    // Goes once through the entry of NEW. It first waits for OWN to be shown, which in the second
    // round proves that the refused code did not take its place. `count` is the total of PATCH
    // calls so far, 1 and then 2.
    const enter = async (count: number) => {
      await screen.findByText('(CODE: OWN)');
      await fireEvent.press(screen.getByText('Change'));
      await fireEvent.changeText(screen.getByTestId('input__text-coupon'), 'NEW');
      await fireEvent.press(screen.getByText('Apply'));
      await waitFor(() => expect(tries()).toHaveLength(count));
    };
    await open([HOME, CARD], own, {}, [fetchMiddleware]);
    await enter(1);
    await enter(2);
    await screen.findByText('(CODE: NEW)');
  });

  test('a former subscriber’s offer outlasts a visit', async () => {
    // `setUser` runs after the defaults and so replaces the subscriber with a customer whose
    // subscription is cancelled. The default code BACK must survive closing, unlike the cart's own
    // code, which is cleared on leaving.
    const { getState } = await open([
      setUser(aUser()),
      setPastSubscriptionInfo({ id: 1, state: 'CANCELLED' }),
      setDefaultCoupon({ code: 'BACK', is_valid: true }),
    ]);
    await fireEvent.press(screen.getByTestId('modal__close-button'));
    expect(screen.getByText('Page MainTabs')).toBeOnTheScreen();
    expect(getState().couponReducer.latestCouponApplied.code).toBe('BACK');
  });
});

test('the confirmation names the day, and its dismissal reads the customer again', async () => {
  const { actions } = await openScreen('ConfirmationModal', ConfirmationModal, {
    after: [HOME],
    params: { deliveryDate: DATE },
  });
  expect(screen.getByText(/May\.? 12!$/)).toBeOnTheScreen();
  await fireEvent.press(screen.getByText('Continue Shopping'));
  // The first action is the `HOME` of the set-up, so `slice(1)` leaves those of the dismissal.
  // Both their order and their number are fixed: the customer is fetched with the postal code,
  // then the checkout is reset.
  expect(actions.slice(1)).toMatchObject([
    { type: 'user/FETCHING', fetch: { params: { postal_code: 'M5V 2T6' } } },
    { type: 'checkout/RESET' },
  ]);
  expect(screen.getByText('Page MainTabs')).toBeOnTheScreen();
});
