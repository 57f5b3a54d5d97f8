import { setPhoneZone } from '@/testing/phoneForTests';
import { crashReporter } from '@/services/crashReporter';
import { storeReview } from '@/services/storeReview';
import { toast } from '@/services/toast';
import { expiryMiddleware } from '@/store/expiryMiddleware';
import { aCart } from '@/testing/aCart';
import { aStore } from '@/testing/aStore';
import { aGuest, aSubscriber, aUser } from '@/testing/aUser';
import { anOrder, aUserCart } from '@/testing/aWeek';
import { selectBoxKnowledge } from '../box/knowledge';
import { setCart } from '../cart/actions';
import { selectCartIdToRead } from '../cart/selectors';
import type { AppAction } from '../contract';
import { expirySet } from '../expiry/actions';
import { clearToken } from '../login/actions';
import { setSubscriptionUpdate } from '../upsell/actions';
import { setUser, setUserCarts, setUserDeliveryDate } from '../user/actions';
import { userMiddleware } from '../user/middleware';
import type { ApiUser, UserCart } from '../user/types';
import * as delivery from './actions';
import { isWeekSkipped } from './isWeekSkipped';
import { deliveryMiddleware } from './middleware';
import type { OrderModel } from './orders';
import { selectCutoffDate, selectWeek } from './selectors';
import { isFlexSubscriber } from './subscriber';
import { isFilledAnew } from './weeks/filledAnew';

const [FIRST, SECOND, FAR] = ['2024-05-06', '2024-05-13', '2024-05-27'];
const CARTS = [aUserCart(FIRST), aUserCart(SECOND)];
const FAILURE = { message: 'Request failed with status code 500' };
const second = { user_id: 7, delivery_date: SECOND };
const far = { userId: 7, deliveryDate: FAR };

const showToast = jest.spyOn(toast, 'show');
beforeEach(() => showToast.mockClear());

const customer = (fields: Partial<ApiUser> = {}) =>
  aSubscriber({ carts: CARTS, facility_label: 'MTL', ...fields });

/** A subscriber with two weeks, whose list of the weeks to come has been read. */
function subscriber(user = customer()) {
  const store = aStore(expiryMiddleware, deliveryMiddleware, userMiddleware);
  const { dispatch, getState, actions } = store;
  dispatch(setUser(user));
  dispatch(delivery.setDeliveryFromUser(user));
  dispatch(delivery.setFutureSkippedDeliveries([]));
  const slice = () => getState().deliveryReducer;
  return {
    ...store,
    slice,
    week: (date: string) => selectWeek(getState(), date),
    row: (date: string) =>
      slice()
        .futureDeliveries?.deliveries?.flatMap((month) => month.data)
        .find((row) => row.deliveryDate === date),
    /** Dispatches, and tells what followed from it. */
    after(action: AppAction) {
      const before = actions.length;
      dispatch(action);
      return actions.slice(before + 1);
    },
  };
}

const cartReads = (actions: AppAction[]) =>
  actions.flatMap((action) =>
    action.type === 'cart/FETCHING' || action.type === 'cart/SYNC_FETCHING' ? [action.cartId] : [],
  );
const wasHeldBack = (actions: AppAction[]) =>
  actions.some(({ type }) => type.startsWith('CACHED: cart'));

describe('skipping', () => {
  test('a week is busy, then skipped, and stays so when its cart is read', () => {
    const { dispatch, week, row } = subscriber();
    dispatch(delivery.skipWeek(second));
    expect([week(SECOND)?.weekStatus, row(SECOND)?.state]).toEqual(['FETCHING', 'FETCHING']);
    expect([week(FIRST)?.weekStatus, row(FIRST)?.state]).toEqual(['DEFAULT', 'DEFAULT']);
    dispatch(delivery.skipWeekSuccess({}, second));
    expect(week(SECOND)).toMatchObject({ status: 'CANCELLED', weekStatus: 'DEFAULT' });

    const cart = { id: 513, type: 'CURATED', status: 'CANCELLED' };
    dispatch(delivery.setDeliveryStatusFromCart({ cart, deliveryDate: `${SECOND} 00:00:00` }));
    dispatch(delivery.setFutureSkippedDeliveries([]));
    expect(week(SECOND)?.status).toBe('skipped');
    expect(
      [week(SECOND), row(SECOND), week(FIRST), row(FIRST)].map((each) =>
        isWeekSkipped(each?.status),
      ),
    ).toEqual([true, true, false, false]);
    expect(showToast.mock.calls).toEqual([[{ type: 'spoken', text: 'Delivery Skipped' }]]);
  });

  test('is followed by a read of the list that fails in silence, unlike the one of its page', () => {
    const { dispatch, after } = subscriber();
    const fail = (...actions: AppAction[]) => {
      showToast.mockClear();
      for (const action of actions) {
        if (action.type !== 'delivery/FUTURE_SKIPPED_DELIVERIES_FETCHING') continue;
        dispatch(action.fetch.errorAction(FAILURE, action.fetch.nextActionParams));
      }
      return showToast.mock.calls.length;
    };
    expect(fail(...after(delivery.skipWeekSuccess({}, second)))).toBe(0);
    expect(fail(...after(delivery.skipFutureDeliverySuccess({}, far)))).toBe(0);
    expect(fail(delivery.fetchFutureSkippedDeliveries({ userId: 7 }))).toBe(1);
  });

  test.each([
    ['skip', delivery.skipWeek(second), delivery.skipWeekError(FAILURE, second), SECOND, false],
    [
      'unskip',
      delivery.unskipWeek(second),
      delivery.unskipWeekError(FAILURE, second),
      SECOND,
      true,
    ],
    [
      'skip far ahead',
      delivery.skipFutureDelivery(far),
      delivery.skipFutureDeliveryError(FAILURE, far),
      FAR,
      false,
    ],
    [
      'unskip far ahead',
      delivery.unskipFutureDelivery(far),
      delivery.unskipFutureDeliveryError(FAILURE, far),
      FAR,
      true,
    ],
  ])(
    'a failed %s is told, changes nothing and frees the week',
    (_, request, failure, date, isSkipped) => {
      const { dispatch, week, row } = subscriber();
      if (isSkipped) dispatch(delivery.setFutureSkippedDeliveries([{ delivery_date: FAR }]));
      dispatch(request);
      expect(row(date)?.state).toBe('FETCHING');
      dispatch(failure);
      expect(showToast.mock.calls).toMatchObject([[{ type: 'error', position: 'top' }]]);
      expect(row(date)?.state).toBe('DEFAULT');
      expect(isWeekSkipped(row(date)?.status)).toBe(isSkipped);
      expect(week(date)?.weekStatus).toBe(date === FAR ? undefined : 'ERROR');
    },
  );

  test('that a box was filled anew stays news until it was read, whatever arrives meanwhile', () => {
    const { dispatch, slice } = subscriber();
    const news = () =>
      [FIRST, SECOND].filter((date) => isFilledAnew(slice().weeksFilledAnew, date));
    dispatch(delivery.skipWeekSuccess({}, second));
    dispatch(delivery.unskipWeekSuccess({ id: 514 }, second));
    expect(showToast).toHaveBeenLastCalledWith({
      type: 'spoken',
      text: 'Delivery Scheduled. This box starts over with meals we picked.',
    });
    dispatch(delivery.setDeliveryFromUserKeepSelectedDate(customer(), SECOND));
    expect(news()).toEqual([SECOND]);
    dispatch(delivery.setNewsRead(SECOND));
    expect(news()).toEqual([]);
  });

  test('a week waits for its own answer, whatever arrives meanwhile', () => {
    const { dispatch, week, row } = subscriber();
    dispatch(delivery.skipWeek(second));
    dispatch(
      delivery.setDeliveryStatusFromCart({
        cart: { id: 513, item_count: 3 },
        deliveryDate: SECOND,
      }),
    );
    dispatch(delivery.setFutureSkippedDeliveries([]));
    dispatch(delivery.setDeliveryFromUser(customer()));
    dispatch(delivery.setDeliveryFromUserKeepSelectedDate(customer(), SECOND));
    expect([week(SECOND)?.weekStatus, row(SECOND)?.state]).toEqual(['FETCHING', 'FETCHING']);
    expect([week(FIRST)?.weekStatus, row(FIRST)?.state]).toEqual(['DEFAULT', 'DEFAULT']);
  });

  test('taking a week back after its cut-off fails with the reason, and the weeks are read as they are', () => {
    const data = { entityError: { errors: ['delivery_date_unavailable'] } };
    const { after } = subscriber();
    const failed = delivery.unskipWeekError(
      { message: '', response: { status: 409, data } },
      second,
    );
    expect(after(failed)).toMatchObject([{ type: 'user/DELIVER_DATES_FETCHING' }]);
    expect(showToast).toHaveBeenCalledWith(
      expect.objectContaining({ text: 'This week’s box can no longer be changed.' }),
    );
  });

  test('a week far ahead shows as skipped even when the list cannot be read again', () => {
    const { dispatch, after, row } = subscriber();
    dispatch(delivery.skipFutureDelivery(far));
    expect(after(delivery.skipFutureDeliverySuccess({}, far))).toMatchObject([
      { type: 'delivery/FUTURE_SKIPPED_DELIVERIES_FETCHING' },
    ]);
    dispatch(delivery.setFutureSkippedDeliveriesError(FAILURE));
    expect(row(FAR)).toMatchObject({ status: 'CANCELLED', state: 'DEFAULT' });
  });

  test('a week taken back gets its new cart, read past the cache, and all that hangs on it', () => {
    const { dispatch, after, week, getState } = subscriber();
    dispatch(setCart({ id: 513, status: 'CANCELLED' }, { deliveryDate: SECOND }));
    expect(after(delivery.unskipWeekSuccess({ id: 900, item_count: 4 }, second))).toMatchObject([
      { type: 'user/USER_CARTS/FETCHING', fetch: { nextActionParams: { deliveryDate: SECOND } } },
      { type: 'delivery/FUTURE_SKIPPED_DELIVERIES_FETCHING' },
      { type: 'user/SET_SKIP_UNSKIP_COUNTER', skipUnskipCounter: 1 },
      { type: 'delivery/UPCOMING_DELIVERIES_FETCHING' },
      { type: 'categories/FETCHING', deliveryDate: SECOND },
      // The week that she looks at may have lost its credit and its discount to the other.
      { type: 'cart/FETCHING', deliveryDate: FIRST },
    ]);
    // The empty cart of the skipped week says nothing of the box that there is again.
    expect(getState().cartReducer[SECOND]).toEqual({});
    expect(week(SECOND)).toMatchObject({ id: 900, item_count: 4, status: 'ACTIVE' });
    expect(selectCartIdToRead(getState(), SECOND)).toBe(900);

    dispatch(expirySet(`cart-900-${SECOND}-MTL`, 360_000));
    const followed = after(
      setUserCarts([aUserCart(SECOND, { id: 900 })], { deliveryDate: SECOND }),
    );
    expect(cartReads(followed)).toEqual([900]);
    expect(wasHeldBack(followed)).toBe(false);
  });

  test('the fifth change asks for a review, and no other', () => {
    const asked = jest.spyOn(storeReview, 'isAvailable').mockResolvedValue(false);
    const { dispatch } = subscriber();
    const times = [1, 2, 3, 4, 5, 6].map(() => {
      dispatch(delivery.skipWeekSuccess({}, second));
      return asked.mock.calls.length;
    });
    expect(times).toEqual([0, 0, 0, 0, 1, 1]);
  });
});

describe('the selected week', () => {
  test('is read past the cache when it is picked, but not when the user is loaded', () => {
    const { dispatch, after } = subscriber();
    dispatch(expirySet(`cart-506-${FIRST}-MTL`, 360_000));
    expect(wasHeldBack(after(delivery.setDeliveryFromUser(customer())))).toBe(true);
    expect(after(delivery.setDeliveryDate(FIRST))).toMatchObject([
      { type: 'cart/FETCHING', cartId: 506 },
      { type: 'categories/FETCHING', deliveryDate: FIRST },
      { type: 'user/SET_USER_PLAN_CATALOG', userPlanForCatalog: 'family_4_4' },
    ]);
  });

  test('is none for a date that is in no week', () => {
    const { after, slice } = subscriber();
    expect(cartReads(after(delivery.setDeliveryDate(FAR)))).toEqual([]);
    expect(slice()).toMatchObject({
      deliveryDate: undefined,
      cartId: undefined,
      deliveryType: 'noCapacity',
      planIdForCatalog: 1,
    });
  });

  test('stays over a refresh, with the cart and the facility of the new record', () => {
    const { dispatch, after, slice } = subscriber();
    dispatch(delivery.setDeliveryDate(SECOND));
    const renewed = customer({
      facility_label: 'TOR',
      carts: [aUserCart(FIRST), aUserCart(SECOND, { id: 900 })],
    });
    expect(cartReads(after(setUserDeliveryDate(renewed)))).toEqual([506, 900]);
    expect(slice()).toMatchObject({
      deliveryDate: SECOND,
      cartId: 900,
      facility: { facility_label: 'TOR' },
    });
  });

  test('stays when the record of a slow start comes after the choice, until the sign-out', () => {
    const { dispatch, slice } = subscriber();
    dispatch(delivery.setDeliveryDate(SECOND));
    dispatch(delivery.setDeliveryFromUser(customer()));
    expect(slice()).toMatchObject({ deliveryDate: SECOND, cartId: 513 });

    dispatch(clearToken());
    dispatch(delivery.setDeliveryFromUser(customer()));
    expect(slice().deliveryDate).toBe(FIRST);
  });

  test('becomes the first one when a refresh finds it gone, and its order is read', () => {
    const { after, slice } = subscriber();
    const followed = after(
      setUserDeliveryDate(customer({ carts: [aUserCart(SECOND), aUserCart(FAR)] })),
    );
    expect(followed.map(({ type }) => type)).toContain('delivery/UPCOMING_DELIVERIES_FETCHING');
    expect(slice()).toMatchObject({ deliveryDate: SECOND, cartId: 513 });
  });
});

test('another plan fills the boxes with other dishes, so the carts that are held tell nothing of them', () => {
  const { dispatch, getState } = subscriber();
  const knowledge = () => [FIRST, SECOND].map((date) => selectBoxKnowledge(getState(), date));
  for (const deliveryDate of [FIRST, SECOND]) dispatch(setCart(aCart(), { deliveryDate }));
  expect(knowledge()).toEqual(['known', 'known']);
  dispatch(setSubscriptionUpdate({ state: 'ACTIVE' }));
  expect(knowledge()).toEqual(['unread', 'unread']);
});

test('another plan leaves the cart of a box on its way: only that tells its proteins', () => {
  const { dispatch, getState } = subscriber();
  for (const deliveryDate of [FIRST, SECOND]) dispatch(setCart(aCart(), { deliveryDate }));
  dispatch(delivery.setUpcomingDeliveries([anOrder({ delivery_date: FIRST, status: 'ENROUTE' })]));
  dispatch(setSubscriptionUpdate({ state: 'ACTIVE' }));
  expect(Object.keys(getState().cartReducer)).toEqual([FIRST]);
});

test('carts that are held follow a new record, and go with the subscription', () => {
  const { dispatch, after, getState } = subscriber();
  for (const deliveryDate of [FIRST, SECOND]) {
    const cart = aCart({ type: 'CURATED', delivery_date: deliveryDate });
    dispatch(setCart(cart, { deliveryDate, askedAt: 1 }));
  }
  const refilled = customer({ carts: [aUserCart(FIRST), aUserCart(SECOND, { id: 900 })] });
  expect(cartReads(after(delivery.setDeliveryFromUser(refilled)))).toEqual([506, 900]);

  dispatch(delivery.setDeliveryFromUser(aUser({ earliest_delivery_date: FIRST })));
  expect(getState().cartReducer).toEqual({});
});

test('the list of the weeks to come moves to another delivery day, and offers the old one no more', () => {
  const { dispatch, after, row } = subscriber();
  const list = 'delivery/FUTURE_SKIPPED_DELIVERIES_FETCHING';
  const typesAfter = (user: ApiUser) =>
    after(delivery.setDeliveryFromUser(user)).map(({ type }) => type);
  expect(typesAfter(customer())).not.toContain(list);
  expect(typesAfter(customer({ carts: [aUserCart('2024-05-10')] }))).toContain(list);
  expect(row(FIRST)).toBeUndefined();
  dispatch(delivery.setFutureSkippedDeliveries([]));
  expect([row('2024-05-10'), row('2024-05-17')]).toMatchObject([{}, { status: 'ACTIVE' }]);
});

describe('a refresh', () => {
  test('brings a new week with its cart and its cut-off, and the day to which one has moved', () => {
    const { after, getState } = subscriber();
    const carts = [
      aUserCart(SECOND, { changed_delivery_date: '2024-05-14 00:00:00' }),
      aUserCart(FAR, { id: 900, last_call_date: '2024-05-21' }),
    ];
    expect(cartReads(after(setUserDeliveryDate(customer({ carts }))))).toContain(900);
    expect(selectCutoffDate(getState(), FAR)).toBe('2024-05-21');
    expect(getState().userReducer.user?.carts?.[0]?.changed_delivery_date).toBe('2024-05-14');
  });

  test.each([
    ['2024-05-07', '2024-05-06'],
    ['2024-05-13', '2024-05-13'],
  ])('that offers a guest %s leaves the menu of %s', (offered, shown) => {
    const { dispatch, getState } = subscriber(aGuest());
    dispatch(setUserDeliveryDate(aGuest({ earliest_delivery_date: offered })));
    expect(getState().userReducer.user?.earliest_delivery_date).toBe(shown);
  });

  // Another phone may have changed a box or entered a code, which no week tells.
  const ALWAYS = ['delivery/UPCOMING_DELIVERIES_FETCHING', 'coupon/COUPON_ID_FETCHING'];
  const PAST = 'delivery/PAST_ORDERS_FETCHING';
  const WEEKS = 'delivery/FUTURE_SKIPPED_DELIVERIES_FETCHING';
  test.each<[string, UserCart[], string, string[], string[]]>([
    ['a cut-off has passed', [aUserCart(SECOND)], '2999-01-01', [], [PAST, WEEKS]],
    ['only the phone has called a week closed', CARTS, '2999-01-01', [FIRST], [PAST]],
    ['a box was due before today', CARTS, '2024-04-29', [], [PAST]],
    ['nothing has happened', CARTS, '2999-01-01', [], []],
  ])(
    'reads orders and discount, and the rest as needed, when %s',
    (_, carts, delivery_date, closed, asked) => {
      const { dispatch, after } = subscriber();
      dispatch(delivery.setCutoffPassed(closed, closed));
      dispatch(delivery.setFutureSkippedDeliveries([]));
      dispatch(delivery.setUpcomingDeliveries([anOrder({ status: 'ENROUTE', delivery_date })]));
      const types = after(setUserDeliveryDate(customer({ carts }))).map(({ type }) => type);
      expect(types.filter((type) => [...ALWAYS, PAST, WEEKS].includes(type))).toEqual([
        ...ALWAYS,
        ...asked,
      ]);
    },
  );

  test('is asked for once the orders come on another day than every week, and only once', () => {
    jest.useFakeTimers({ now: new Date('2024-04-29T12:00-04:00') });
    const { after } = subscriber();
    const timesAsked = (dates: string[], isQuiet = false) => {
      const orders = dates.map((date) => anOrder({ status: 'SCHEDULED', delivery_date: date }));
      return after(delivery.setUpcomingDeliveries(orders, { isQuiet })).filter(
        ({ type }) => type === 'user/DELIVER_DATES_FETCHING',
      ).length;
    };
    expect(timesAsked(['2024-05-09', '2024-05-16'])).toBe(1);
    expect(timesAsked(['2024-05-09', '2024-05-16'], true)).toBe(0);
    expect(timesAsked([FIRST, '2024-05-16'])).toBe(0);
    jest.useRealTimers();
  });

  test('puts weeks in order that the service lists backwards, and none of them comes twice', () => {
    const { dispatch, slice } = subscriber();
    dispatch(setUserDeliveryDate(customer({ carts: [...CARTS].reverse() })));
    dispatch(delivery.setFutureSkippedDeliveries([]));
    const rows = slice().futureDeliveries?.deliveries?.flatMap(({ data }) => data);
    expect(rows?.map(({ deliveryDate }) => deliveryDate)).toEqual([
      FIRST,
      SECOND,
      '2024-05-20',
      FAR,
      '2024-06-03',
      '2024-06-10',
    ]);
  });

  test('goes on showing the orders as they are until the new ones come', () => {
    const { dispatch, slice } = subscriber();
    dispatch(delivery.setUpcomingDeliveries([anOrder()]));
    const held = slice().upcomingDeliveries;
    dispatch(setUserDeliveryDate(customer()));
    expect(slice().upcomingDeliveries).toBe(held);
  });

  test('finds out that the subscription has ended elsewhere', () => {
    const { dispatch, getState } = subscriber();
    dispatch(setUserDeliveryDate(aUser()));
    expect(isFlexSubscriber(getState().userReducer.user)).toBe(false);
  });
});

test.each(['', 'soon', undefined])('a cart of the date %j belongs to no week', (deliveryDate) => {
  const { dispatch, slice } = subscriber();
  dispatch(delivery.setDeliveryStatusFromCart({ cart: {}, deliveryDate }));
  expect(slice().userDeliveryDates?.map(({ status }) => status)).toEqual(['ACTIVE', 'ACTIVE']);
});

test('a loaded user gets the search keys of four weeks', () => {
  const { actions } = subscriber(customer({ carrier_transit_days: 0 }));
  const asked = actions.flatMap((action) =>
    'fetch' in action && action.fetch.url.endsWith('/search-key')
      ? [action.fetch.params?.userAttributes]
      : [],
  );
  expect(asked).toMatchObject([
    {
      deliveryDate: FIRST,
      weekNumber: 487,
      province: 'QC',
      plan: 'family_4_4',
      isOneTransitDay: 1,
    },
    { deliveryDate: SECOND, weekNumber: 488 },
    { deliveryDate: '2024-05-20', weekNumber: 489 },
    { deliveryDate: FAR, weekNumber: 490 },
  ]);
});

test('older orders can be asked for although one of a page can’t be read', () => {
  const report = jest.spyOn(crashReporter, 'recordError').mockImplementation();
  const { dispatch, getState } = aStore();
  const broken = { order_id: 3 } as OrderModel;
  dispatch(delivery.setPastOrders([...Array.from({ length: 9 }, () => anOrder()), broken]));
  expect(getState().deliveryReducer.pastOrders).toMatchObject({ pages: 1, hasMore: true });
  dispatch(delivery.addPastOrders([anOrder({ order_id: 10 })], { page: 1 }));
  expect(getState().deliveryReducer.pastOrders?.orders).toHaveLength(10);
  expect(getState().deliveryReducer.pastOrders?.hasMore).toBe(false);
  report.mockRestore();
});

test('the history grows by the page, however often it comes, survives a failure and shrinks with the first', () => {
  const { dispatch, getState } = aStore();
  const held = () => getState().deliveryReducer.pastOrders?.orders?.map(({ order_id }) => order_id);
  const ten = Array.from({ length: 10 }, (_, index) => index);
  dispatch(delivery.setPastOrders(ten.map((order_id) => anOrder({ order_id }))));
  dispatch(delivery.addPastOrders([anOrder({ order_id: 10 })], { page: 1 }));
  dispatch(delivery.addPastOrders([anOrder({ order_id: 10 })], { page: 1 }));
  dispatch(delivery.setPastOrdersError(FAILURE));
  expect(held()).toEqual([...ten, 10]);
  dispatch(delivery.setPastOrders([anOrder({ order_id: 3 })]));
  dispatch(delivery.addPastOrders([anOrder({ order_id: 20 })], { page: 2 }));
  expect(held()).toEqual([3]);
});

test.each(['America/Vancouver', 'America/Toronto', 'America/St_Johns'])(
  'discounts and orders keep the service’s day on a phone in %s',
  (zone) => {
    setPhoneZone(zone);
    const { dispatch, getState } = aStore();
    const sent = ['2024-05-06T04:00:00.000Z', '2024-05-07T03:30:00.000Z', '2024-05-06'];
    dispatch(delivery.setPastOrdersWithDiscounts(sent.map((delivery_date) => ({ delivery_date }))));
    dispatch(delivery.setUpcomingDeliveries([anOrder({ delivery_date: `${FIRST} 00:00:00` })]));
    const { pastOrdersWithDiscounts: past, upcomingDeliveries: coming } =
      getState().deliveryReducer;
    const days = [...(past?.orders ?? []), ...(coming?.orders ?? [])];
    expect(days.map((entry) => entry.delivery_date)).toEqual([FIRST, FIRST, FIRST, FIRST]);
  },
);
