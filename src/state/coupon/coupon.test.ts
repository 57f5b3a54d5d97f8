/*
 * Pins down which coupon code is in force, when the plans are priced again because of it, and
 * which discount each delivery gets. Most tests hand a list of actions to `after`, which plays
 * them in order through a store with the coupon middleware and returns the state and the paths of
 * the requests made. Answers of the service are dispatched by hand, so the order of the actions is
 * the scenario. The tests of the cut-off use `passCutoffs` and a fake clock instead, and a few
 * call the pure functions without a store.
 */
import { aCart, aCartLine } from '@/testing/aCart';
import { aCoupon, discountArrives } from '@/testing/aCoupon';
import { aSubscribedPlan, plansArrive } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { aSubscriber, aUser } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import { setCart } from '../cart/actions';
import type { AppAction, FetchAction } from '../contract';
import {
  setDeliveryFromUser,
  setPastOrders,
  setPastOrdersWithDiscounts,
  setUpcomingDeliveries,
  skipWeekSuccess,
  unskipWeekSuccess,
} from '../delivery/actions';
import { passCutoffs } from '../delivery/passCutoffs';
import { setScreen } from '../navigation/actions';
import { setPastSubscriptionInfo, setParentPlan } from '../upsell/actions';
import { setUser } from '../user/actions';
import {
  clear,
  clearCoupon,
  dropCoupon,
  fetchCoupon,
  fetchCouponId,
  fetchDefaultCoupon,
  fetchIsCouponValid,
  setCoupon,
  setCouponError,
  setCouponId,
  setDefaultCoupon,
} from './actions';
import { couponMiddleware } from './middleware';
import { addCouponDetailsToOrders } from './orderCoupons';
import {
  selectCouponForSelectedPlan,
  selectCouponInForce,
  selectCurrentCoupon,
  selectDiscountsStatus,
  selectIsCouponAwaited,
  selectIsCouponEntered,
  selectLostCode,
  selectOrdersWithCoupons,
  selectPromoBoxDiscounts,
} from './selectors';
import { formatCouponValue, getCouponError } from './texts';

/**
 * Builds a store on each call, so that one scenario can't leak into the next, even inside one
 * test. The paths hold the requests that the test dispatches itself as well as those that the
 * middleware adds, in the order of dispatch.
 */
function after(...actions: AppAction[]) {
  const store = aStore(couponMiddleware);
  actions.forEach(store.dispatch);
  // `new URL` throws on a relative address, and `pathname` leaves the query out. An expected path
  // therefore says nothing about the parameters of a request.
  const paths = store.actions.flatMap((action) =>
    'fetch' in action ? [new URL(action.fetch.url).pathname] : [],
  );
  const state = store.getState();
  return { state, slice: state.couponReducer, inForce: selectCouponInForce(state).code, paths };
}

/**
 * `isEntered` is what makes the middleware check eligibility. As no plan code is given, `purchase`
 * makes it judge the code by the plan selected for the sign-up and not by the customer's own plan.
 * `more` overrides fields of the coupon as the service would send them.
 */
const entered = (code: string, more = {}) =>
  setCoupon(aCoupon({ code, ...more }), undefined, { isEntered: true, purchase: 'signup' });
/**
 * Without `isEntered` the eligibility check lets the coupon pass, as for a code that the app looks
 * up by itself.
 */
const checked = (code: string) => setCoupon(aCoupon({ code }));
const byDefault = (code: string, more = {}) => setDefaultCoupon(aCoupon({ code, ...more }));
const wallet = setScreen({ screenName: 'Wallet', previousScreenName: null });

// Each title completes "the coupon in force is". Two pairs of rows matter most: after
// `clearCoupon` the entered code still holds against the default one, while after `clear` the
// default one may return. A dropped code stays barred even after `clear`, until the customer
// enters it again. A code of 'undefined' is stored as an empty one, so it can't replace MINE.
test.each([
  ['the default one, where none was entered', [byDefault('HELLO')], 'HELLO'],
  ['one that is entered', [byDefault('HELLO'), entered('MINE')], 'MINE'],
  ['not the default one after it', [entered('MINE'), clearCoupon(), byDefault('HELLO')], 'MINE'],
  ['nor after one that the app checked', [checked('OFFER'), byDefault('HELLO')], 'OFFER'],
  ['not an invalid one', [entered('MINE'), entered('BAD', { is_valid: false })], 'MINE'],
  ['not a refused one', [entered('MINE'), entered('OLD', { error: 'coupon-expired' })], 'MINE'],
  ['not one without a code', [entered('MINE'), entered('undefined')], 'MINE'],
  [
    'no default one that has ended',
    [byDefault('HELLO'), byDefault('HELLO', { is_valid: false })],
    '',
  ],
  ['the default one again after clearing', [entered('MINE'), clear(), byDefault('HELLO')], 'HELLO'],
  ['no default one that was dropped', [dropCoupon('HELLO'), clear(), byDefault('HELLO')], ''],
  ['no dropped one that the app checks', [dropCoupon('OFFER'), checked('OFFER')], ''],
  [
    'a dropped one that is entered again',
    [dropCoupon('HELLO'), entered('HELLO'), checked('HELLO'), byDefault('HELLO')],
    'HELLO',
  ],
])('the coupon in force is %s', (_, actions, code) => {
  expect(after(...actions).inForce).toBe(code);
});

// The answer belongs to the code in force, not to the last thing typed. Confirming MINE keeps it
// entered, but OFFER in its place is not, and a refused BAD leaves OFFER in force, which nobody
// typed.
test.each([
  ['the customer typed it', [checked('OFFER'), entered('MINE')], true],
  ['the app has the typed one confirmed', [entered('MINE'), checked('MINE')], true],
  ['the app checked it by itself', [checked('OFFER')], false],
  ['the app’s took the place of the typed one', [entered('MINE'), checked('OFFER')], false],
  ['the typed one was refused', [checked('OFFER'), entered('BAD', { is_valid: false })], false],
])('whether the code counts as entered when %s', (_, actions, expected) => {
  expect(selectIsCouponEntered(after(...actions).state)).toBe(expected);
});

// The middleware compares the customer before and after `user/SET` and clears only when somebody
// becomes a subscriber by it. In the last row the second `setUser` finds a subscriber already, so
// MINE survives.
test.each([
  ['the default one ends for a subscriber', [byDefault('HELLO'), setUser(aSubscriber())], ''],
  ['so does that of a campaign', [checked('OFFER'), setUser(aSubscriber())], ''],
  ['it stays for somebody without a plan', [checked('OFFER'), setUser(aUser())], 'OFFER'],
  [
    'a subscriber keeps their own when their record is read again',
    [setUser(aSubscriber()), entered('MINE'), setUser(aSubscriber())],
    'MINE',
  ],
])('a code from before the log-in: %s', (_, actions, code) => {
  expect(after(...actions).inForce).toBe(code);
});

/**
 * The user comes first and the past subscription second. A later test takes the second entry by
 * its index, so keep this order.
 */
const former = [setUser(aUser()), setPastSubscriptionInfo({ id: 1, state: 'CANCELLED' })];
/**
 * Only a flag that is exactly `true` makes a coupon fit for returning customers. One without the
 * flag counts as a newcomer's.
 */
const offer = byDefault('BACK', { only_for_old_clients: true });
const readyMeals = setParentPlan('Ready-to-eat');
const kit = setParentPlan('Ready-to-cook');

describe('a typed code', () => {
  // In the last row both rules are broken. The check for returning customers runs first, so its
  // reason is the one that is reported.
  test.each([
    ['a newcomer’s code from a former subscriber', [...former, entered('NEW')], 'returning-users'],
    ['any other than the campaign’s for ready meals', [readyMeals, entered('NEW')], 'for-plan'],
    ['for the first reason of two', [...former, readyMeals, entered('NEW')], 'returning-users'],
  ])('is refused at once: %s', (_, actions, reason) => {
    // The middleware holds the typed coupon back and dispatches an error in its place. The coupon
    // in force doesn't change, and so no prices are requested.
    const { slice, inForce, paths } = after(...actions);
    expect(slice.coupon).toMatchObject({ state: 'ERROR', error: expect.stringContaining(reason) });
    expect(inForce).toBe('');
    expect(paths).toEqual([]);
  });

  // The second row needs the subscriber after the former customer's records, since it shows that
  // they no longer count as returning. The third passes because the code is put in upper case
  // before it is compared.
  test.each([
    [
      'a coupon for returning customers',
      [...former, entered('BACK', { only_for_old_clients: true })],
    ],
    ['any coupon after subscribing again', [...former, setUser(aSubscriber()), entered('NEW')]],
    ['a campaign code in lower case', [readyMeals, entered('readymeal40')]],
  ])('comes into force, and the plans are priced with it: %s', (_, actions) => {
    const { state, paths } = after(...actions);
    expect(selectIsCouponEntered(state)).toBe(true);
    // Exactly one request: the past subscription is also an action after which the coupon in force
    // is compared, but here it changes nothing.
    expect(paths).toEqual(['/api/plan']);
  });
});

describe('in whatever order the answers come', () => {
  const record = former[1] as AppAction;
  // Every order of the actions: each one in turn goes ahead of all orders of the others, so three
  // actions give six lists. Actions are told apart by identity, so the same object listed twice
  // would be filtered out together and lost.
  const orders = (actions: readonly AppAction[]): AppAction[][] =>
    actions.length < 2
      ? [[...actions]]
      : actions.flatMap((first) =>
          orders(actions.filter((each) => each !== first)).map((rest) => [first, ...rest]),
        );

  // The final state must not depend on which answer was the fastest. The last row has no offer for
  // returning customers, so a former subscriber ends up with no code at all.
  test.each([
    ['a former subscriber of ready meals has the offer for a kit', [offer, record, readyMeals]],
    ['a guest’s code for newcomers gives way to it', [offer, record, entered('NEW')]],
    ['and so does a campaign’s', [offer, record, checked('NEW')]],
    ['and the default one for guests', [byDefault('NEW'), record]],
  ])('%s', (_, answers) => {
    // Compared by identity, so a row has to list the shared `offer` itself and not an equal one.
    const isOffered = answers.includes(offer);
    // The plan is chosen last in each run and so overrides a plan among the answers. For ready
    // meals BACK gives `undefined`, because it is not a coupon for that plan, while a coupon with
    // an empty code breaks no rule and is returned as it is. Hence '' and `undefined` are not
    // interchangeable here.
    for (const actions of orders(answers)) {
      const { state } = after(setUser(aUser()), ...actions, kit);
      expect(selectCouponForSelectedPlan(state, 'signup')?.code).toBe(isOffered ? 'BACK' : '');
      const { state: ready } = after(setUser(aUser()), ...actions, readyMeals);
      expect(selectCouponForSelectedPlan(ready, 'signup')?.code).toBe(isOffered ? undefined : '');
    }
  });

  test('a guest who turns out to be a returning customer gets new prices, and is told of the lost code', () => {
    const asGuest = [setUser(aUser()), offer, entered('NEW'), plansArrive(['classic_2_3'])];
    // Shows that the guest's part causes one request, so that the second one below can only come
    // from the record of the past subscription.
    expect(after(...asGuest).paths).toEqual(['/api/plan']);
    const { state, paths } = after(...asGuest, record);
    expect(paths).toEqual(['/api/plan', '/api/plan']);
    expect(selectLostCode(state)).toBe('NEW');
  });
});

describe('a price may still change', () => {
  // Both checks ask about the same code, ONE, so the code alone can't tell which of the two has
  // been answered.
  const ask = { default: fetchDefaultCoupon('CURATED'), first: fetchIsCouponValid('ONE') };
  const second = fetchCoupon({ code: 'ONE', userId: 7 });
  // These build the very action that the request names for its success or failure, which plays the
  // part of the network.
  const good = (request: FetchAction) => request.fetch.nextAction(aCoupon(), {});
  const bad = (request: FetchAction) => request.fetch.errorAction({ message: 'Offline' }, {});

  // The actions leave one question open and `last` settles it. A failure settles a question as
  // well as a coupon does, or prices would wait forever. Closing the form does not: the request is
  // still under way after both clears.
  test.each([
    ['for an offer until it comes', [ask.default], good(ask.default)],
    ['or can’t be had', [ask.default], bad(ask.default)],
    ['until the last of two codes is answered', [ask.first, second, good(ask.first)], good(second)],
    ['though another one failed', [ask.first, second, bad(second)], good(ask.first)],
    ['until the offer comes behind a code', [ask.default, second, bad(second)], good(ask.default)],
    ['though the form was closed', [second, clearCoupon(), clear()], bad(second)],
  ])('%s', (_, actions, last) => {
    expect(selectIsCouponAwaited(after(...actions).state)).toBe(true);
    expect(selectIsCouponAwaited(after(...actions, last).state)).toBe(false);
  });
});

// Every row ends with the default offer being requested again. That alone doesn't make the price
// uncertain if the customer already holds an offer for returning customers, but a code that is
// being checked does.
test.each([
  ['of a returning customer stays while it is read again', [...former, offer], false],
  ['for guests may not be theirs', [...former, byDefault('NEW')], true],
  ['for guests may not be a new customer’s', [setUser(aUser()), byDefault('NEW')], true],
  ['may give way to a code', [...former, offer, fetchCoupon({ code: 'ONE', userId: 7 })], true],
])('an offer %s', (_, actions, isAwaited) => {
  const { state } = after(...actions, fetchDefaultCoupon('CURATED'));
  expect(selectIsCouponAwaited(state)).toBe(isAwaited);
});

// Both actions end the code, but only the drop names a refused code, and the middleware asks for
// the default offer on that alone.
test('a customer who loses a code that they typed is offered the default one again', () => {
  expect(after(entered('MINE'), dropCoupon('MINE')).paths).toContain('/api/coupon/default');
  expect(after(entered('MINE'), clear()).paths).not.toContain('/api/coupon/default');
});

test('a new check does not begin with the refusal of the last', () => {
  const { slice } = after(setCouponError('coupon-expired'), fetchCoupon({ code: 'A', userId: 7 }));
  expect(slice.coupon).toMatchObject({ state: 'FETCHING', error: null });
});

// A bare slash would add a segment and a bare question mark would start the query. Two dots need
// double encoding: URL parsing treats %2E%2E like the dots themselves and would step up a level,
// so the percent sign is encoded too.
test.each([
  ['AB/1?x', 'AB%2F1%3Fx'],
  ['..', '%252E%252E'],
])('the code %s stays one segment of the path', (code, segment) => {
  expect(after(fetchIsCouponValid(code)).paths).toEqual([`/api/coupon/is-valid/${segment}`]);
});

describe('the current coupon', () => {
  const subscriber = setUser(aSubscriber());

  // The one path is the request made by the test. An answer without an id triggers no request for
  // orders, and the wallet has no coupon to read again.
  test('of a subscriber who has none comes to rest, and nothing more is asked', () => {
    const { slice, paths } = after(subscriber, fetchCouponId(7), setCouponId({}), wallet);
    expect(slice.coupon.state).toBe('SUCCESS');
    expect(paths).toEqual(['/api/coupon/user/7']);
  });

  // The subscriber has to be set first, because the orders are requested with the user's id. The
  // first path follows from the coupon's arrival, the second from opening the wallet.
  test('brings its orders, and is read again for the wallet', () => {
    expect(after(subscriber, setCouponId(aCoupon()), wallet).paths).toEqual([
      '/api/order/user/7/coupon/9',
      '/api/coupon/9',
    ]);
  });

  test('rests while its customer has ready meals, for which it is not', () => {
    const customer = (planTag: string) => {
      const product = aSubscribedPlan(planTag);
      const subscription = { subscription_type: 'SCHEDULED', state: 'ACTIVE', product };
      return setUser(aSubscriber({ subscriptions: [subscription] }));
    };
    // The coupon is hidden and not thrown away: once the same customer has another plan, it is
    // back without a new answer.
    const held = [customer('heatneat_1_8'), setCouponId(aCoupon())];
    expect(selectCurrentCoupon(after(...held).state)).toBeUndefined();
    expect(selectCurrentCoupon(after(...held, customer('classic_2_4')).state)?.id).toBe(9);
  });

  // The current coupon is kept apart from the code being checked, so neither a refusal nor either
  // kind of clearing touches it. Clearing the log-in does.
  test('outlives checks of other codes, but not the customer', () => {
    const checks = [entered('MINE'), setCouponError('coupon-expired'), clearCoupon(), clear()];
    const held = [setCouponId(aCoupon()), ...checks];
    expect(selectCurrentCoupon(after(...held).state)?.id).toBe(9);
    expect(selectCurrentCoupon(after(...held, { type: 'login/CLEAR' }).state)).toBeUndefined();
  });

  // In the second row the uses of an earlier coupon are known. They must not be counted for coupon
  // 99, or its weeks would show a discount before its own uses are read.
  test.each([
    ['at first', []],
    ['after another one', discountArrives([50, 30], ['2026-05-05'])],
  ])('gives no week a discount while it is unknown how often it was used, %s', (_, before) => {
    const customer = setUser(aSubscriber({ carts: [aUserCart('2026-05-12')] }));
    const { state } = after(customer, ...before, setCouponId(aCoupon({ id: 99 })));
    expect(selectDiscountsStatus(state)).toBe('loading');
    expect(selectOrdersWithCoupons(state).currentOrdersWithCoupons[0]?.coupon).toBeUndefined();
  });
});

// Values of 0 and 0.5 are not listed as boxes, and an order that used one is not counted. With 0,
// 20, 20 and two orders, the first order falls on the 0 and the second uses the first 20, so one
// box is claimed.
test.each([
  [[50, 20, 20], 1, '50 used, 20, 20', 1],
  [[0, 20, 20], 1, '20, 20', 0],
  [[0, 20, 20], 2, '20 used, 20', 1],
  [[30, 0.5], 3, '30 used', 1],
])('the boxes of %j after %i orders are: %s', (values, orders, boxes, claimed) => {
  const usedOn = ['2026-04-07', '2026-04-14', '2026-04-21'].slice(0, orders);
  const { state } = after(...discountArrives(values, usedOn));
  const { discounts, lastUsedCoupon } = selectPromoBoxDiscounts(state);
  expect(discounts.map(({ value, isUsed }) => value + (isUsed ? ' used' : '')).join(', ')).toBe(
    boxes,
  );
  expect(lastUsedCoupon).toBe(claimed);
});

test('past orders keep the discount they got, a week without a box hands its own on, and a closed one has none', () => {
  const { pastOrdersWithCoupons, currentOrdersWithCoupons } = addCouponDetailsToOrders({
    couponDetails: aCoupon({ variable_coupon_values: [30, 25, 20, 10] }),
    pastOrdersWithDiscounts: [{ delivery_date: '2026-04-07' }, { delivery_date: '2026-04-21' }],
    pastOrders: ['2026-04-21', '2026-04-14', '2026-04-07'].map((day) => ({ delivery_date: day })),
    currentOrders: [
      { weekState: 'scheduled' },
      { weekState: 'skipped' },
      { weekState: 'closed' },
      { weekState: 'incomplete' },
      { weekState: 'scheduled' },
    ],
  });
  // Values are dealt to the discounted orders by date: 30 to the 7th and 25 to the 21st. The 14th
  // is not among them and gets none. The result keeps the order of `pastOrders`, newest first.
  expect(pastOrdersWithCoupons.map(({ coupon }) => coupon?.value)).toEqual([25, undefined, 30]);
  // Two values are used, which leaves 20 and 10. The first week takes 20. The skipped and the
  // incomplete week show 10 without using it up, so the last one still gets it, and the closed
  // week neither shows nor takes a value.
  expect(currentOrdersWithCoupons.map(({ coupon }) => coupon?.value)).toEqual([
    20,
    10,
    undefined,
    10,
    10,
  ]);
});

test('a discount moves on as soon as a week is skipped, before the carts are read again', () => {
  const user = aSubscriber({ carts: ['2026-05-12', '2026-05-19'].map((date) => aUserCart(date)) });
  const week = { user_id: 7, delivery_date: '2026-05-12' };
  // The user's carts are dispatched once, before the extra actions, so a changed result comes from
  // the skip itself. A skipped week still shows the 50 while handing it on, hence 50 and 50.
  const discountsAfter = (...actions: AppAction[]) =>
    selectOrdersWithCoupons(
      after(setUser(user), setDeliveryFromUser(user), ...discountArrives([50, 30], []), ...actions)
        .state,
    ).currentOrdersWithCoupons.map(({ coupon }) => coupon?.value);
  expect(discountsAfter()).toEqual([50, 30]);
  expect(discountsAfter(skipWeekSuccess({}, week))).toEqual([50, 50]);
  expect(discountsAfter(skipWeekSuccess({}, week), unskipWeekSuccess({}, week))).toEqual([50, 30]);
});

test('the next box gets the next discount, in whatever order weeks and uses are listed', () => {
  const carts = ['2026-05-19', '2026-05-12'].map((date) => aUserCart(date));
  const pastOrders = ['2026-04-14', '2026-04-07'].map((delivery_date) =>
    anOrder({ delivery_date }),
  );
  const { state } = after(
    setUser(aSubscriber({ carts })),
    setPastOrders(pastOrders),
    ...discountArrives([50, 40, 30, 20], ['2026-04-14', '2026-04-07']),
  );
  const { pastOrdersWithCoupons, currentOrdersWithCoupons } = selectOrdersWithCoupons(state);
  // Keyed by date, so the comparison holds whatever order the lists come back in.
  const tell = [...pastOrdersWithCoupons, ...currentOrdersWithCoupons].map(
    ({ delivery_date, coupon }) => [delivery_date, coupon?.value],
  );
  expect(Object.fromEntries(tell)).toEqual({
    '2026-04-07': 50,
    '2026-04-14': 40,
    '2026-05-12': 30,
    '2026-05-19': 20,
  });
});

test('the cart of a week without meals says whether anything is taken off it, unless it is skipped', () => {
  // With one line sold out and the other this kind of product, the first week counts as having no
  // meals, and the empty discounts of its cart are believed. The third cart has no discounts
  // either but does hold a meal, so its week keeps its value.
  const soldOut = aCartLine({ is_available: false });
  const bananas = aCartLine({
    product_type: 'product',
    product: { sku: 'BANANAS', product_detail_info: { type: 'PL' } },
  });
  const dates = ['2026-05-12', '2026-05-19', '2026-05-26'];
  const user = aSubscriber({ carts: dates.map((date) => aUserCart(date)) });
  const week = { user_id: 7, delivery_date: '2026-05-12' };
  const discountsAfter = (...actions: AppAction[]) =>
    selectOrdersWithCoupons(
      after(
        setUser(user),
        setDeliveryFromUser(user),
        ...discountArrives([50, 30, 20], []),
        setCart(aCart({ items: [soldOut, bananas], discounts: [] }), {
          deliveryDate: '2026-05-12',
        }),
        setCart(aCart({ items: [aCartLine()], discounts: [{}] }), { deliveryDate: '2026-05-19' }),
        // Read before another week was skipped: the discount has come here since.
        setCart(aCart({ items: [aCartLine()], discounts: [] }), { deliveryDate: '2026-05-26' }),
        ...actions,
      ).state,
    ).currentOrdersWithCoupons.map(({ coupon }) => coupon?.value);
  // The 50 is hidden but not handed on, so the later weeks stay at 30 and 20. Once the first week
  // is skipped its cart no longer matters: it shows 50 and passes it to the second.
  expect(discountsAfter()).toEqual([undefined, 30, 20]);
  expect(discountsAfter(skipWeekSuccess({}, week))).toEqual([50, 50, 30]);
});

describe('after the cut-off of a box', () => {
  const dates = ['2026-05-12', '2026-05-19', '2026-05-26'];
  // The fallback only satisfies the type, as the list is never empty.
  const [first = ''] = dates;
  const order = anOrder({ delivery_date: first });
  // The coupon id has to match that of the coupon under test. Called with no dates it is an answer
  // that lists no use, which is not the same as no answer yet.
  const uses = (...listed: string[]) =>
    setPastOrdersWithDiscounts(
      listed.map((date) => ({ delivery_date: `${date}T16:00:00Z`, coupon_id: 9 })),
    );
  // One second before midnight. The helper below sets up its store at this moment and then moves
  // the clock on by that second, which crosses the cut-off.
  const CUTOFF = '2026-05-06T23:59:59-04:00';
  beforeEach(() => jest.useFakeTimers({ now: new Date(CUTOFF) }));
  // Without this the fake clock would stay in place for the tests further down.
  afterEach(() => jest.useRealTimers());

  // `before` is played ahead of the cut-off and `after` once it has passed, where a string sets
  // the clock and anything else is dispatched. The parameter hides the outer `after` on purpose of
  // neither: this store runs `passCutoffs` without the coupon middleware.
  function discountsAfter(before: AppAction[], after: (AppAction | string)[]) {
    const { dispatch, getState } = aStore(passCutoffs);
    const user = aSubscriber({ carts: dates.map((date) => aUserCart(date)) });
    const read = [setUser(user), setDeliveryFromUser(user), setUpcomingDeliveries([order])];
    [...read, ...discountArrives([50, 30, 20], []), ...before].forEach(dispatch);
    jest.advanceTimersByTime(1_000);
    for (const step of after) {
      // Setting the system time doesn't fire timers, so a step to a later day shows only what is
      // worked out from the date.
      if (typeof step === 'string') jest.setSystemTime(new Date(step));
      else dispatch(step);
    }
    const { currentOrdersWithCoupons } = selectOrdersWithCoupons(getState());
    return currentOrdersWithCoupons.map(({ coupon }) => coupon?.value);
  }

  // The box that is closed keeps the 50, shown as `undefined`, and the next two get 30 and 20. An
  // answer that doesn't list its use is no proof against it before the delivery, and a use listed
  // one day later still counts as that of the same box, not as a second one.
  test.each<[string, (AppAction | string)[]]>([
    ['at once', []],
    ['when the service has not listed its use yet', [uses()]],
    ['when it lists the use under the day to which the box was moved', [uses('2026-05-13')]],
    ['when the use is listed after the delivery', [uses(), '2026-05-13T12:00-04:00', uses(first)]],
  ])('the next box has the next discount, %s', (_, after) => {
    expect(discountsAfter([], after)).toEqual([undefined, 30, 20]);
  });

  const skipped = skipWeekSuccess({}, { user_id: 7, delivery_date: first });
  const fullPrice = setCart(aCart({ item_count: 3, discounts: [] }), { deliveryDate: first });
  // Here the box never used the 50, so it goes to the next week and 30 to the one after. The last
  // row is the counterpart of the one above: a list read after the delivery that still lacks the
  // use does settle the matter.
  test.each<[string, AppAction[], (AppAction | string)[]]>([
    ['its week was skipped', [skipped], []],
    ['nothing was taken off it', [fullPrice], []],
    ['its order is gone', [], [setUpcomingDeliveries([]), uses()]],
    ['it has come, and had no discount after all', [], [uses(), '2026-05-13T12:00-04:00', uses()]],
  ])('the next box has the discount itself when %s', (_, before, after) => {
    expect(discountsAfter(before, after)).toEqual([undefined, 50, 30]);
  });
});

// Without a value for each box, the coupon's own value of 20 goes to as many weeks as
// `how_many_times` allows, and to all of them when no limit is given.
test.each([
  [1, [20, undefined, undefined]],
  [2, [20, 20, undefined]],
  [undefined, [20, 20, 20]],
])('a coupon that names no discount for each box ends after %s', (how_many_times, expected) => {
  const { currentOrdersWithCoupons } = addCouponDetailsToOrders({
    couponDetails: aCoupon({ how_many_times, variable_coupon_values: null }),
    currentOrders: expected.map(() => ({ weekState: 'scheduled' })),
  });
  expect(currentOrdersWithCoupons.map(({ coupon }) => coupon?.value)).toEqual(expected);
});

// The value arrives as text, and '0.00' is a truthy string, so it has to be judged as a number.
test('a coupon worth nothing is no discount', () => {
  const currentOrders = [{ weekState: 'scheduled' }] as const;
  const worthless = { couponDetails: aCoupon({ value: '0.00' }), currentOrders };
  expect(addCouponDetailsToOrders(worthless).currentOrdersWithCoupons).toEqual(currentOrders);
});

// Two fields are renamed for the app and the rest are copied over as they are, which is how
// `min_basket` survives.
test('what the service sends of a coupon beyond what the app knows stays in its record', () => {
  const coupon = { ...aCoupon(), how_many_times: 2, min_basket: 60 };
  const { defaultCoupon } = after(setDefaultCoupon(coupon)).slice;
  expect(defaultCoupon).toMatchObject({ howManyTimes: 2, isValid: true, min_basket: 60 });
});

test('refusals and values have their words', () => {
  expect(getCouponError('coupon-expired')).toBe('Coupon has expired.');
  expect(getCouponError({ message: 'offline' })).toBe('A problem occurred, please try again');
  const refusal = { message: 'Not found', response: { status: 404 } };
  // An empty reason, a reason without words of its own, a 404 and `null` all read as a wrong code.
  // A message without a response, as above, reads as a passing problem instead.
  for (const error of ['', 'coupon-not-valid-for-plan', refusal, null]) {
    expect(getCouponError(error)).toBe('Please enter valid coupon code.');
  }
  const coupons = [
    { type: 'PERCENT' },
    { type: 'DOLLAR', value: 15 },
    { type: 'DOLLAR', value: '12.50' },
    { value: 15 },
  ];
  // A missing percentage counts as 0, an amount given as text keeps its cents, and a coupon
  // without a type has no wording at all.
  expect(coupons.map(formatCouponValue)).toEqual(['0%', '$15', '$12.50', undefined]);
});
