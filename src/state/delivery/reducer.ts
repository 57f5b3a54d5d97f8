import { getServiceDate } from '@/formatting/cutoffs';
import { getISOFormattedDate, writeDate } from '@/formatting/dates';
import { getWeekNumberFromDate } from '@/formatting/weeks';
import { isSameId } from '@/utilities/text';
import { createReducer, STATES, type ActionOf, type Failure, type RequestState } from '../contract';
import { withPlainDates } from '../user/loadedUser';
import type { ApiUser, UserCart } from '../user/types';
import type { EarliestDeliveryDate } from './actions';
import { byDeliveryDate } from './byDeliveryDate';
import type { HomeBanners } from './homeBanners';
import type { DiscountEntry, OrderModel } from './orders';
import { DELIVERY_STATUS, isEnRoute } from './orderStatus';
import { withSentOrders } from './sentOrders';
import {
  withFilledAnew,
  withLostBoxes,
  withoutWeek,
  type WeeksFilledAnew,
} from './weeks/filledAnew';
import { findWeek } from './weeks/findWeek';
import { getAllDeliveryDatesFromUser, getDefaultDeliveryDetailsFromUser } from './weeks/fromUser';
import {
  agreesWithWeeks,
  groupAndFormatFutureDeliveriesByMonth,
  listFutureWeeks,
  setFutureDeliveryFetchingStatus,
  updateFutureDelivery,
  type FutureMonth,
} from './weeks/futureDeliveries';
import { getDeliveryInfoFromDeliveryDates, selectionOf } from './weeks/selection';
import type { DeliveryDateModel, SelectedWeek } from './weeks/types';
import { getDeliveryStatusFromCart, updateCartInfo, updateDateStatus } from './weeks/updates';

declare module '../contract' {
  interface RootState {
    deliveryReducer: DeliveryState;
  }
}

export interface DeliveryState extends SelectedWeek {
  userDeliveryDates?: readonly DeliveryDateModel[];
  /** Those that the service goes on listing after their cut-off. */
  closedWeeks?: readonly UserCart[];
  membershipCode?: string;
  weeksFilledAnew?: WeeksFilledAnew;
  upcomingDeliveries?: Orders<OrderModel>;
  /** `pages` counts the pages that are held. */
  pastOrders?: Orders<OrderModel> & { pages?: number; hasMore?: boolean };
  /** The past orders on which the coupon was used. */
  pastOrdersWithDiscounts?: Orders<DiscountEntry> & { couponId?: number | string };
  homeBanners?: HomeBanners;
  /** The streets to which boxes had left before the customer moved, by date. */
  boxesSentTo?: Readonly<Record<string, string>>;
  futureDeliveries?: { state: RequestState; deliveries?: readonly FutureMonth[] };
  /** The reply of the postal-code check, or the state of its request. */
  earliestDeliveryDate?: Partial<EarliestDeliveryDate> & { state?: RequestState; error?: Failure };
  heatEatAvailable?: boolean;
}

/** A list with the state of its request. A failure keeps the orders held. */
interface Orders<Order> {
  orders?: readonly Order[];
  state: RequestState;
  error?: Failure;
}

const { ACTIVE, CANCELLED, ENROUTE } = DELIVERY_STATUS;
const { DEFAULT, ERROR, FETCHING, SUCCESS } = STATES;

/** Changes the row of a date in the list of coming deliveries, if that list was ever built. */
function withRow(
  state: DeliveryState,
  date: string,
  row: { state: RequestState; status?: string },
): DeliveryState {
  const list = state.futureDeliveries;
  if (!list?.deliveries) return state;
  const deliveries = updateFutureDelivery(list.deliveries, date, row);
  return { ...state, futureDeliveries: { ...list, deliveries } };
}

/** A step of a skip or unskip, for the week and for its row. */
const withWeek = (
  state: DeliveryState,
  date: string,
  step: RequestState,
  status: string,
): DeliveryState => ({
  ...withRow(state, date, { state: step === FETCHING ? FETCHING : DEFAULT, status }),
  userDeliveryDates: updateDateStatus(state.userDeliveryDates, date, step, status),
});

/** A week that is being skipped or unskipped stays busy when the customer's record is read meanwhile. */
const withOwnNotes = (
  before: DeliveryState,
  loaded: readonly DeliveryDateModel[],
): readonly DeliveryDateModel[] =>
  loaded.map((week) => {
    const { weekStatus } = findWeek(before.userDeliveryDates, week.deliveryDate) ?? {};
    return weekStatus === FETCHING ? { ...week, weekStatus } : week;
  });

/** At this point `userDeliveryDates` still holds the weeks from before the record was read. */
const recordRead = (state: DeliveryState, { user }: { user: ApiUser }): DeliveryState => ({
  ...state,
  closedWeeks: user.closedCarts && withPlainDates(user.closedCarts),
  weeksFilledAnew: withLostBoxes(state.weeksFilledAnew, state.userDeliveryDates, user),
});

/** The service uses three formats for dates. Orders are stored with "yyyy-MM-dd", as weeks are. */
const withPlainDay = <Order extends { delivery_date: string }>(
  orders: readonly Order[],
): readonly Order[] =>
  orders.map((order) => ({ ...order, delivery_date: getServiceDate(order.delivery_date) }));

/** A box that was moved keeps its week, not its date. */
const isInWeekOf =
  (date: string) =>
  (order: { delivery_date: string }): boolean =>
    getWeekNumberFromDate(order.delivery_date) === getWeekNumberFromDate(date);

/**
 * Does what the service does at a cut-off, until its answer comes: a box that is sent becomes an order on its
 * way and uses up its discount, and every other week counts as skipped.
 */
function withClosedWeeks(
  state: DeliveryState,
  { deliveryDates, sentDates, discountedDates }: ActionOf<'delivery/CUTOFF_PASSED'>,
): DeliveryState {
  const { userDeliveryDates, upcomingDeliveries, pastOrdersWithDiscounts: uses } = state;
  const statusOf = (date: string) => (sentDates.includes(date) ? ENROUTE : CANCELLED);
  const used = sentDates
    .filter((date) => discountedDates.includes(date))
    // A week closes twice if the service still listed it as open shortly after its cut-off.
    .filter((date) => !uses?.orders?.some(isInWeekOf(date)))
    .map((date) => ({ delivery_date: date, coupon_id: uses?.couponId, isNoted: true }));
  return {
    ...state,
    userDeliveryDates: userDeliveryDates?.map((week) =>
      deliveryDates.includes(week.deliveryDate)
        ? { ...week, status: statusOf(week.deliveryDate), isPastCutoff: true }
        : week,
    ),
    upcomingDeliveries: upcomingDeliveries && {
      ...upcomingDeliveries,
      orders: upcomingDeliveries.orders?.map((order) =>
        deliveryDates.includes(order.delivery_date)
          ? { ...order, status: statusOf(order.delivery_date) }
          : order,
      ),
    },
    pastOrdersWithDiscounts: uses?.orders ? { ...uses, orders: [...uses.orders, ...used] } : uses,
  };
}

/** The service may list a use only after the delivery. Until then, what the app noted at the cut-off counts. */
function usesToBeListed(
  { pastOrdersWithDiscounts: uses, upcomingDeliveries }: DeliveryState,
  listed: readonly DiscountEntry[],
): readonly DiscountEntry[] {
  const today = writeDate(new Date(), 'yyyy-MM-dd');
  const onTheirWay = upcomingDeliveries?.orders?.filter(
    ({ delivery_date, status }) => delivery_date >= today && isEnRoute(status),
  );
  return (uses?.orders ?? []).filter(
    ({ isNoted, delivery_date: date }) =>
      isNoted && onTheirWay?.some(isInWeekOf(date)) && !listed.some(isInWeekOf(date)),
  );
}

const futureListFailed = (state: DeliveryState): DeliveryState => ({
  ...state,
  futureDeliveries: { ...state.futureDeliveries, state: ERROR },
});

const futureWeekAsked = (state: DeliveryState, { deliveryDate }: { deliveryDate: string }) =>
  withRow(state, deliveryDate, { state: FETCHING });

const futureWeekFailed = (state: DeliveryState, { deliveryDate }: { deliveryDate: string }) =>
  futureListFailed(withRow(state, deliveryDate, { state: DEFAULT }));

export const deliveryReducer = createReducer<DeliveryState>(
  {},
  {
    'user/SET': recordRead,
    'user/SET_DELIVERY_DATES': recordRead,
    'delivery/SET_FROM_USER': (state, { user }) => {
      const { userDeliveryDates, ...selected } = getDefaultDeliveryDetailsFromUser(user);
      return { ...state, ...selected, userDeliveryDates: withOwnNotes(state, userDeliveryDates) };
    },
    'delivery/SET_FROM_USER_KEEP_SELECTED_DATE': (state, { user, deliveryDate }) => {
      const { userDeliveryDates } = getAllDeliveryDatesFromUser(user);
      const selected = getDeliveryInfoFromDeliveryDates(userDeliveryDates, deliveryDate);
      return { ...state, ...selected, userDeliveryDates: withOwnNotes(state, userDeliveryDates) };
    },
    'delivery/SET_DELIVERY_DATE': (state, { deliveryDate }) => ({
      ...state,
      ...getDeliveryInfoFromDeliveryDates(state.userDeliveryDates, deliveryDate),
    }),
    'delivery/SET_DELIVERY_STATUS_FROM_CART': (state, { cart, deliveryDate }) => {
      const weeks = state.userDeliveryDates;
      const date = getISOFormattedDate(deliveryDate);
      // During a skip or unskip the week waits for that request's own answer, not for a cart.
      const isBusy = findWeek(weeks, date)?.weekStatus === FETCHING;
      const status = getDeliveryStatusFromCart(cart);
      return {
        ...state,
        cartId: Number.parseInt(String(cart?.id), 10) || undefined,
        userDeliveryDates: isBusy ? weeks : updateDateStatus(weeks, date, DEFAULT, status),
      };
    },
    'delivery/SET_CART_ID': (state, { cartId }) => ({ ...state, cartId }),
    'delivery/CUTOFF_PASSED': withClosedWeeks,
    'delivery/CLOSED_WEEK_KEPT': (state, { week }) => ({
      ...state,
      ...selectionOf(week),
      userDeliveryDates: [{ ...week, isUnlisted: true }, ...(state.userDeliveryDates ?? [])],
    }),
    'delivery/CLOSED_WEEK_LEFT': (state) => {
      const weeks = state.userDeliveryDates?.filter(({ isUnlisted }) => !isUnlisted);
      const selected = findWeek(weeks, state.deliveryDate) ?? weeks?.[0];
      return { ...state, ...selectionOf(selected), userDeliveryDates: weeks };
    },
    'delivery/SET_HOME_BANNERS': (state, { banners }) => ({ ...state, homeBanners: banners }),
    'delivery/CLEAR': () => ({}),

    'delivery/SKIP_WEEK_FETCHING': (state, { delivery_date }) =>
      withWeek(state, delivery_date, FETCHING, ACTIVE),
    'delivery/SKIP_WEEK_ERROR': (state, { delivery_date }) =>
      withWeek(state, delivery_date, ERROR, ACTIVE),
    'delivery/SKIP_WEEK_SUCCESS': (state, { params }) =>
      withWeek(state, params.delivery_date, DEFAULT, CANCELLED),
    'delivery/UNSKIP_WEEK_FETCHING': (state, { delivery_date }) =>
      withWeek(state, delivery_date, FETCHING, CANCELLED),
    'delivery/UNSKIP_WEEK_ERROR': (state, { delivery_date }) =>
      withWeek(state, delivery_date, ERROR, CANCELLED),
    'delivery/UNSKIP_WEEK_SUCCESS': (state, { cart, params }) => {
      const unskipped = withWeek(state, params.delivery_date, DEFAULT, ACTIVE);
      const userDeliveryDates = updateCartInfo({
        deliveryDates: unskipped.userDeliveryDates,
        dateToUpdate: params.delivery_date,
        cartId: cart.id,
        item_count: cart.item_count,
      });
      const week = { deliveryDate: params.delivery_date };
      return {
        ...unskipped,
        userDeliveryDates,
        weeksFilledAnew: withFilledAnew(state.weeksFilledAnew, [week]),
      };
    },
    // With another plan, the service fills all boxes anew.
    'upsell/FLEX_SUBSCRIPTION_UPDATE_SET': (state) => ({
      ...state,
      weeksFilledAnew: withFilledAnew(state.weeksFilledAnew, state.userDeliveryDates),
    }),
    'delivery/NEWS_READ': (state, { deliveryDate }) => ({
      ...state,
      weeksFilledAnew: withoutWeek(state.weeksFilledAnew, deliveryDate),
    }),

    // Known streets win: after a second move the box still goes to the first address.
    'delivery/SENT_TO': (state, { deliveryDates, street }) => ({
      ...state,
      boxesSentTo: {
        ...Object.fromEntries(deliveryDates.map((date) => [date, street])),
        ...state.boxesSentTo,
      },
    }),

    'delivery/FUTURE_SKIPPED_DELIVERIES_FETCHING': (state) => {
      const held = state.futureDeliveries?.deliveries;
      return held && agreesWithWeeks(held, state.userDeliveryDates)
        ? state
        : { ...state, futureDeliveries: { state: FETCHING } };
    },
    'delivery/FUTURE_SKIPPED_DELIVERIES_SUCCESS': (state, { futureSkippedDeliveries }) => {
      const weeks = listFutureWeeks(state.userDeliveryDates, futureSkippedDeliveries);
      // Other weeks may still be waiting for the answer to their skip: they stay busy.
      const deliveries = (state.futureDeliveries?.deliveries ?? [])
        .flatMap((month) => month.data)
        .filter((row) => row.state === FETCHING)
        .map((row) => row.deliveryDate)
        .reduce(setFutureDeliveryFetchingStatus, groupAndFormatFutureDeliveriesByMonth(weeks));
      return { ...state, futureDeliveries: { state: DEFAULT, deliveries } };
    },
    'delivery/FUTURE_SKIPPED_DELIVERIES_ERROR': futureListFailed,
    'delivery/SKIP_FUTURE_DELIVERY_FETCHING': futureWeekAsked,
    'delivery/SKIP_FUTURE_DELIVERY_ERROR': futureWeekFailed,
    'delivery/SKIP_FUTURE_DELIVERY_SUCCESS': (state, { deliveryDate }) =>
      withRow(state, deliveryDate, { state: DEFAULT, status: CANCELLED }),
    'delivery/UNSKIP_FUTURE_DELIVERY_FETCHING': futureWeekAsked,
    'delivery/UNSKIP_FUTURE_DELIVERY_ERROR': futureWeekFailed,
    'delivery/UNSKIP_FUTURE_DELIVERY_SUCCESS': (state, { deliveryDate }) =>
      withRow(state, deliveryDate, { state: DEFAULT, status: ACTIVE }),

    'delivery/UPCOMING_DELIVERIES_FETCHING': (state, { isQuiet }) => {
      const held = state.upcomingDeliveries?.orders;
      if (isQuiet && held) return state;
      const orders = held?.map((order) => ({
        ...order,
        state: order.delivery_date === state.deliveryDate ? FETCHING : DEFAULT,
      }));
      return { ...state, upcomingDeliveries: { orders, state: FETCHING } };
    },
    'delivery/SET_UPCOMING_DELIVERIES_SUCCESS': (state, { upcomingDeliveries, readAt }) => ({
      ...state,
      upcomingDeliveries: {
        orders: withSentOrders(state, withPlainDay(upcomingDeliveries), readAt),
        state: SUCCESS,
      },
    }),
    'delivery/SET_UPCOMING_DELIVERIES_ERROR': (state) => ({
      ...state,
      upcomingDeliveries: {
        orders: state.upcomingDeliveries?.orders?.map((order) => ({ ...order, state: DEFAULT })),
        state: ERROR,
      },
    }),

    'delivery/PAST_ORDERS_FETCHING': (state) => ({
      ...state,
      pastOrders: { ...state.pastOrders, state: FETCHING },
    }),
    'delivery/SET_PAST_ORDERS_SUCCESS': (state, { pastOrders, hasMore }) => ({
      ...state,
      pastOrders: { orders: withPlainDay(pastOrders), pages: 1, hasMore, state: SUCCESS },
    }),
    'delivery/ADD_PAST_ORDERS_SUCCESS': (state, { pastOrders, hasMore, page }) => {
      const held = state.pastOrders;
      // The same page may arrive twice, or after the list was read again from the start.
      const isNext = page === held?.pages;
      const orders = [...(held?.orders ?? []), ...withPlainDay(pastOrders)];
      return {
        ...state,
        pastOrders: isNext
          ? { orders, pages: page + 1, hasMore, state: SUCCESS }
          : { ...held, state: SUCCESS },
      };
    },
    'delivery/SET_PAST_ORDERS_ERROR_ERROR': (state, { error }) => ({
      ...state,
      pastOrders: { ...state.pastOrders, state: ERROR, error },
    }),

    'delivery/PAST_ORDERS_WITH_DISCOUNTS_FETCHING': (state, { couponId }) => {
      const held = state.pastOrdersWithDiscounts;
      // The uses of another coupon don't count for this one.
      const isSameCoupon = isSameId(held?.couponId, couponId);
      return {
        ...state,
        pastOrdersWithDiscounts: { ...(isSameCoupon && held), couponId, state: FETCHING },
      };
    },
    'delivery/SET_PAST_ORDERS_WITH_DISCOUNTS_SUCCESS': (state, { pastOrdersWithDiscounts }) => {
      const listed = withPlainDay(pastOrdersWithDiscounts);
      return {
        ...state,
        pastOrdersWithDiscounts: {
          couponId: state.pastOrdersWithDiscounts?.couponId,
          // The place of an order in this list tells which of the coupon's discounts it had.
          orders: [...listed, ...usesToBeListed(state, listed)].sort(byDeliveryDate),
          state: SUCCESS,
        },
      };
    },
    'delivery/SET_PAST_ORDERS_WITH_DISCOUNTS_ERROR': (state, { error }) => ({
      ...state,
      pastOrdersWithDiscounts: { ...state.pastOrdersWithDiscounts, state: ERROR, error },
    }),

    'delivery/FETCH_EARLIEST_DELIVERY_DATE_FETCHING': (state) => ({
      ...state,
      earliestDeliveryDate: { state: FETCHING },
    }),
    'delivery/SET_EARLIEST_DELIVERY_DATE_SUCCESS': (state, { earliestDeliveryDate }) => ({
      ...state,
      earliestDeliveryDate,
    }),
    'delivery/SET_EARLIEST_DELIVERY_DATE_ERROR': (state, { error }) => ({
      ...state,
      earliestDeliveryDate: { state: ERROR, error },
    }),
    'delivery/SET_VALID_FOR_HEAT_EAT': (state, { validForHeatEat }) => ({
      ...state,
      heatEatAvailable: validForHeatEat,
    }),
  },
);
