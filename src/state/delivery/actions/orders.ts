/*
 * Builds the actions that read a customer's orders from the service: those to come, the history
 * page by page, and those on which a coupon was used. A fetching action carries a `fetch`
 * description with the address, the expected shape and the creators of the actions that follow,
 * one for the reply and one for a failure. Broken upcoming orders are left out by the request
 * itself, those of the history only in `readPage`, which needs the whole reply to count.
 */
import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';
import { brokenEntries, nullsIn } from '../../readable';
import { PAST_ORDERS_PAGE_SIZE, type DiscountEntry, type OrderModel } from '../orders';

interface Reading {
  /** The held orders stay on the screen without a busy sign while they are read again. */
  isQuiet?: boolean;
}

interface PageOfOrders {
  pastOrders: readonly OrderModel[];
  /** Whether there are older orders. A page may hold broken ones, so its length doesn't tell. */
  hasMore: boolean;
}

declare module '../../contract' {
  interface Actions {
    'delivery/UPCOMING_DELIVERIES_FETCHING': Fetching & Reading;
    'delivery/SET_UPCOMING_DELIVERIES_SUCCESS': {
      upcomingDeliveries: readonly OrderModel[];
      readAt: number;
    } & Reading;
    /** It carries no failure, because a refusal of these orders must not sign the customer out. */
    'delivery/SET_UPCOMING_DELIVERIES_ERROR': {};
    'delivery/PAST_ORDERS_FETCHING': Fetching;
    'delivery/SET_PAST_ORDERS_SUCCESS': PageOfOrders;
    'delivery/ADD_PAST_ORDERS_SUCCESS': PageOfOrders & { page: number };
    'delivery/SET_PAST_ORDERS_ERROR_ERROR': { error: Failure };
    'delivery/PAST_ORDERS_WITH_DISCOUNTS_FETCHING': Fetching & { couponId: number | string };
    'delivery/SET_PAST_ORDERS_WITH_DISCOUNTS_SUCCESS': {
      pastOrdersWithDiscounts: readonly DiscountEntry[];
    };
    'delivery/SET_PAST_ORDERS_WITH_DISCOUNTS_ERROR': { error: Failure };
  }
}

/**
 * The least an order needs to be held. `line_items` may be missing, but when present it must be a
 * list of records.
 */
const anOrder = shape.record({
  delivery_date: shape.text,
  status: shape.text,
  line_items: shape.optional(shape.listOf(shape.record())),
});
const brokenOrders = brokenEntries(anOrder, 'Orders');
const withoutNulls = nullsIn(['line_items'], 'Lines of an order');
/**
 * The nulls are dealt with first, so that `brokenOrders` judges what `withoutNulls` returns and
 * not the raw reply.
 */
const leavesOut = (reply: unknown) => brokenOrders(withoutNulls(reply));
const expects = shape.listOf(anOrder);

/** Orders to come and on their way. */
export const fetchUpcomingDeliveries = ({
  userId,
  isQuiet,
}: { userId: number } & Reading): ActionOf<'delivery/UPCOMING_DELIVERIES_FETCHING'> => ({
  type: 'delivery/UPCOMING_DELIVERIES_FETCHING',
  isQuiet,
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}/upcoming-deliveries`,
    none: [],
    leavesOut,
    expects,
    nextAction: setUpcomingDeliveries,
    nextActionParams: { isQuiet } satisfies Reading,
    errorAction: setUpcomingDeliveriesError,
  },
});

/**
 * `readAt` is the time in milliseconds at which this action is built, not the time at which the
 * request was sent.
 */
export const setUpcomingDeliveries = (
  upcomingDeliveries: readonly OrderModel[],
  { isQuiet }: Reading = {},
): ActionOf<'delivery/SET_UPCOMING_DELIVERIES_SUCCESS'> => ({
  type: 'delivery/SET_UPCOMING_DELIVERIES_SUCCESS',
  upcomingDeliveries,
  readAt: Date.now(),
  isQuiet,
});

export const setUpcomingDeliveriesError =
  (): ActionOf<'delivery/SET_UPCOMING_DELIVERIES_ERROR'> => ({
    type: 'delivery/SET_UPCOMING_DELIVERIES_ERROR',
  });

interface HistoryPage {
  userId: number;
  /** From 0, the newest orders first. */
  page?: number;
  limit?: number;
}

/**
 * Both ways to read the history share the fetching type and the error action. `nextAction` alone
 * decides whether the page replaces the held orders or follows them.
 */
const fetchHistory = (
  { userId, page = 0, limit = PAST_ORDERS_PAGE_SIZE }: HistoryPage,
  nextAction: typeof setPastOrders | typeof addPastOrders,
): ActionOf<'delivery/PAST_ORDERS_FETCHING'> => ({
  type: 'delivery/PAST_ORDERS_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/order/user/${userId}/history`,
    params: { page, limit },
    none: [],
    // The cleaned list serves this check alone. The reply goes on with its broken entries, so that
    // `readPage` can tell how many orders the service sent. If they were left out before that, a
    // full page with one broken order would look like the last page.
    expects: (reply) => expects(leavesOut(reply)),
    nextAction,
    nextActionParams: { page, limit } satisfies Partial<HistoryPage>,
    errorAction: setPastOrdersError,
  },
});

/** A page of the order history in place of the orders held. */
export const fetchPastOrders = (page: HistoryPage) => fetchHistory(page, setPastOrders);

/** A page of the order history after the orders held. */
export const fetchPastOrdersPage = (page: HistoryPage) => fetchHistory(page, addPastOrders);

/**
 * Counts before it cleans: with a limit of 10, a reply of 10 orders, one of them broken, gives 9
 * orders and `hasMore` true. If the history ends exactly with a full page, `hasMore` is still
 * true, and the empty page after it gives false, as 0 is less than 10.
 */
const readPage = (
  reply: readonly OrderModel[],
  { limit = PAST_ORDERS_PAGE_SIZE }: Partial<HistoryPage> = {},
): PageOfOrders => ({
  pastOrders: leavesOut(reply) as readonly OrderModel[],
  hasMore: reply.length >= limit,
});

/**
 * `limit` must be the one the page was requested with, because `readPage` measures the reply
 * against it. The default only fits a request that used the default too.
 */
export const addPastOrders = (
  reply: readonly OrderModel[],
  { page, limit }: { page: number; limit?: number },
): ActionOf<'delivery/ADD_PAST_ORDERS_SUCCESS'> => ({
  type: 'delivery/ADD_PAST_ORDERS_SUCCESS',
  ...readPage(reply, { limit }),
  page,
});

export const setPastOrders = (
  reply: readonly OrderModel[],
  page?: Partial<HistoryPage>,
): ActionOf<'delivery/SET_PAST_ORDERS_SUCCESS'> => ({
  type: 'delivery/SET_PAST_ORDERS_SUCCESS',
  ...readPage(reply, page),
});

export const setPastOrdersError = (
  error: Failure,
): ActionOf<'delivery/SET_PAST_ORDERS_ERROR_ERROR'> => ({
  type: 'delivery/SET_PAST_ORDERS_ERROR_ERROR',
  error,
});

/** The past deliveries on which a coupon was used. */
export const fetchPastOrdersWithDiscounts = (
  userId: number,
  couponId: number | string,
): ActionOf<'delivery/PAST_ORDERS_WITH_DISCOUNTS_FETCHING'> => ({
  type: 'delivery/PAST_ORDERS_WITH_DISCOUNTS_FETCHING',
  couponId,
  fetch: {
    url: `${config.apiBaseUrl}/order/user/${userId}/coupon/${encodePathSegment(couponId)}`,
    none: [],
    // Their number tells which discount comes next, so broken entries are kept.
    expects: shape.listOf(shape.record({ delivery_date: shape.text })),
    nextAction: setPastOrdersWithDiscounts,
    errorAction: setPastOrdersWithDiscountError,
  },
});

export const setPastOrdersWithDiscounts = (
  pastOrdersWithDiscounts: readonly DiscountEntry[],
): ActionOf<'delivery/SET_PAST_ORDERS_WITH_DISCOUNTS_SUCCESS'> => ({
  type: 'delivery/SET_PAST_ORDERS_WITH_DISCOUNTS_SUCCESS',
  pastOrdersWithDiscounts,
});

export const setPastOrdersWithDiscountError = (
  error: Failure,
): ActionOf<'delivery/SET_PAST_ORDERS_WITH_DISCOUNTS_ERROR'> => ({
  type: 'delivery/SET_PAST_ORDERS_WITH_DISCOUNTS_ERROR',
  error,
});
