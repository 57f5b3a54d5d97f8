/*
 * Builds the actions that read, skip and unskip weeks too far ahead to have a cart. Skipping and
 * unskipping share one request builder, which adds a look-up: it reads the list of skipped weeks
 * and tells from it whether the change is in place. That look-up and the plain read use the same
 * description of the list. The date of the week travels with each change, so that its success and
 * its failure can both name the week.
 */
import { getWeekNumberFromDate } from '@/formatting/weeks';
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure, LookUp } from '../../contract';
import { brokenEntries } from '../../readable';

interface Reading {
  /** Nobody has asked for it, and nobody is told when it fails. */
  isQuiet?: boolean;
}

declare module '../../contract' {
  interface Actions {
    'delivery/FUTURE_SKIPPED_DELIVERIES_FETCHING': Fetching;
    'delivery/FUTURE_SKIPPED_DELIVERIES_SUCCESS': { futureSkippedDeliveries: SkippedCarts };
    'delivery/FUTURE_SKIPPED_DELIVERIES_ERROR': { error: Failure } & Reading;
    'delivery/SKIP_FUTURE_DELIVERY_FETCHING': Fetching & { deliveryDate: string };
    'delivery/SKIP_FUTURE_DELIVERY_SUCCESS': { deliveryDate: string };
    'delivery/SKIP_FUTURE_DELIVERY_ERROR': { error: Failure; deliveryDate: string };
    'delivery/UNSKIP_FUTURE_DELIVERY_FETCHING': Fetching & { deliveryDate: string };
    'delivery/UNSKIP_FUTURE_DELIVERY_SUCCESS': { deliveryDate: string };
    'delivery/UNSKIP_FUTURE_DELIVERY_ERROR': { error: Failure; deliveryDate: string };
  }
}

type SkippedCarts = readonly { delivery_date: string }[];

/** A week that lies too far ahead to have a cart. */
export interface FutureWeekRequest {
  userId: number;
  deliveryDate: string;
}

/**
 * One entry of the list. It serves twice below: to leave out broken entries, and to check the list
 * as a whole.
 */
const aSkippedCart = shape.record({ delivery_date: shape.text });

/**
 * Shared by the plain read and by the look-up after a change, so both ask the same address and
 * judge the entries alike.
 */
const skippedCartsOf = (userId: number) => ({
  url: `${config.apiBaseUrl}/user/${userId}/future-skipped-cart`,
  none: [],
  leavesOut: brokenEntries(aSkippedCart, 'Skipped weeks'),
  expects: shape.listOf(aSkippedCart),
});

/**
 * `isQuiet` is not used for the request itself. It rides in `nextActionParams` to the error
 * creator, which puts it on its action; the success creator takes only the list.
 */
export const fetchFutureSkippedDeliveries = ({
  userId,
  isQuiet,
}: { userId: number } & Reading): ActionOf<'delivery/FUTURE_SKIPPED_DELIVERIES_FETCHING'> => ({
  type: 'delivery/FUTURE_SKIPPED_DELIVERIES_FETCHING',
  fetch: {
    ...skippedCartsOf(userId),
    nextAction: setFutureSkippedDeliveries,
    errorAction: setFutureSkippedDeliveriesError,
    nextActionParams: { isQuiet } satisfies Reading,
  },
});

export const setFutureSkippedDeliveries = (
  futureSkippedDeliveries: SkippedCarts,
): ActionOf<'delivery/FUTURE_SKIPPED_DELIVERIES_SUCCESS'> => ({
  type: 'delivery/FUTURE_SKIPPED_DELIVERIES_SUCCESS',
  futureSkippedDeliveries,
});

/**
 * The default lets it be called with a failure alone; `isQuiet` is then undefined, which counts as
 * not quiet.
 */
export const setFutureSkippedDeliveriesError = (
  error: Failure,
  { isQuiet }: Reading = {},
): ActionOf<'delivery/FUTURE_SKIPPED_DELIVERIES_ERROR'> => ({
  type: 'delivery/FUTURE_SKIPPED_DELIVERIES_ERROR',
  error,
  isQuiet,
});

/**
 * Describes how to find out from the list whether a change took effect. `isSkipped` is the state
 * that the week should be in afterwards: true for a skip, false for an unskip.
 */
const inSkippedCarts = (
  { userId, deliveryDate }: FutureWeekRequest,
  isSkipped: boolean,
): LookUp => ({
  ...skippedCartsOf(userId),
  about: deliveryDate,
  replyFrom: (carts: SkippedCarts) => {
    // Weeks are compared, not days: an entry still counts when its date is another day of the same
    // week.
    const weeks = carts.map((cart) => getWeekNumberFromDate(cart.delivery_date));
    // True when the list agrees with the wish. With an empty list, an unskip counts as done (false
    // === false) and a skip does not (false === true).
    return weeks.includes(getWeekNumberFromDate(deliveryDate)) === isSkipped;
  },
});

/**
 * `change` is both the last part of the address and what decides the outcome that the look-up
 * expects, so the two cannot drift apart. The whole week goes along as `nextActionParams`, from
 * which the creators below take the date.
 */
const request = (change: 'skip-future' | 'unskip-future', week: FutureWeekRequest) =>
  ({
    url: `${config.apiBaseUrl}/cart/user/${week.userId}/${change}`,
    verb: 'post',
    params: { delivery_date: week.deliveryDate },
    expects: shape.anything,
    lookUp: inSkippedCarts(week, change === 'skip-future'),
    reachesFar: true,
    nextActionParams: week,
  }) as const;

/**
 * The date also stands beside `fetch`, so this first action already names its week, before there
 * is an answer.
 */
export const skipFutureDelivery = (
  week: FutureWeekRequest,
): ActionOf<'delivery/SKIP_FUTURE_DELIVERY_FETCHING'> => ({
  type: 'delivery/SKIP_FUTURE_DELIVERY_FETCHING',
  deliveryDate: week.deliveryDate,
  fetch: {
    ...request('skip-future', week),
    nextAction: skipFutureDeliverySuccess,
    errorAction: skipFutureDeliveryError,
  },
});

/**
 * The reply is ignored, as the request accepts anything; the week comes from the parameters that
 * were sent along.
 */
export const skipFutureDeliverySuccess = (
  _reply: unknown,
  { deliveryDate }: FutureWeekRequest,
): ActionOf<'delivery/SKIP_FUTURE_DELIVERY_SUCCESS'> => ({
  type: 'delivery/SKIP_FUTURE_DELIVERY_SUCCESS',
  deliveryDate,
});

export const skipFutureDeliveryError = (
  error: Failure,
  { deliveryDate }: FutureWeekRequest,
): ActionOf<'delivery/SKIP_FUTURE_DELIVERY_ERROR'> => ({
  type: 'delivery/SKIP_FUTURE_DELIVERY_ERROR',
  error,
  deliveryDate,
});

/**
 * The counterpart of `skipFutureDelivery`: its look-up holds when the week is no longer in the
 * list.
 */
export const unskipFutureDelivery = (
  week: FutureWeekRequest,
): ActionOf<'delivery/UNSKIP_FUTURE_DELIVERY_FETCHING'> => ({
  type: 'delivery/UNSKIP_FUTURE_DELIVERY_FETCHING',
  deliveryDate: week.deliveryDate,
  fetch: {
    ...request('unskip-future', week),
    nextAction: unskipFutureDeliverySuccess,
    errorAction: unskipFutureDeliveryError,
  },
});

export const unskipFutureDeliverySuccess = (
  _reply: unknown,
  { deliveryDate }: FutureWeekRequest,
): ActionOf<'delivery/UNSKIP_FUTURE_DELIVERY_SUCCESS'> => ({
  type: 'delivery/UNSKIP_FUTURE_DELIVERY_SUCCESS',
  deliveryDate,
});

/**
 * Keeps the date beside the failure, so that it can be matched to its week when several changes
 * are under way.
 */
export const unskipFutureDeliveryError = (
  error: Failure,
  { deliveryDate }: FutureWeekRequest,
): ActionOf<'delivery/UNSKIP_FUTURE_DELIVERY_ERROR'> => ({
  type: 'delivery/UNSKIP_FUTURE_DELIVERY_ERROR',
  error,
  deliveryDate,
});
