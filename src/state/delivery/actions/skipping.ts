/*
 * Builds the actions that skip a week or take the skip back, with those that report success or
 * failure. Both changes go through `request`, which differs only in the address, the expected
 * reply and the state to look for. It also describes a look-up in the customer's carts, by which
 * the outcome can be told from the state of the week itself. The week's date travels along to the
 * end, so that each outcome names its week.
 */
import { getServiceDate } from '@/formatting/cutoffs';
import { config } from '@/services/config';
import { isRecord } from '@/utilities/records';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure, LookUp } from '../../contract';
import { userCarts } from '../../user/shapes';
import type { UserCart } from '../../user/types';
import { isWeekSkipped } from '../isWeekSkipped';
import type { CartOfWeek } from '../weeks/updates';

declare module '../../contract' {
  interface Actions {
    'delivery/SKIP_WEEK_FETCHING': Fetching & { delivery_date: string };
    'delivery/SKIP_WEEK_SUCCESS': { cart: unknown; params: WeekRequest };
    'delivery/SKIP_WEEK_ERROR': { error: Failure; delivery_date: string };
    'delivery/UNSKIP_WEEK_FETCHING': Fetching & { delivery_date: string };
    'delivery/UNSKIP_WEEK_SUCCESS': { cart: CartOfWeek; params: WeekRequest };
    'delivery/UNSKIP_WEEK_ERROR': { error: Failure; delivery_date: string };
  }
}

export interface WeekRequest {
  user_id: number;
  /** "yyyy-MM-dd": the week's own date, also when its delivery was moved. */
  delivery_date: string;
}

/**
 * The two fields that tell which week it is and whether it is skipped. Carts and orders can both
 * be read this way.
 */
type Week = Pick<UserCart, 'delivery_date' | 'status'>;

const aWeek = shape.record({ delivery_date: shape.text, status: shape.text });
const isWeek = (value: unknown): value is Week => aWeek(value);

/** The weeks that a reply tells of: it may be a cart, a list of carts or orders, or the customer's record. */
const weeksIn = (reply: unknown): readonly Week[] =>
  [reply, isRecord(reply) && reply.carts].flat().filter(isWeek);

/**
 * `isSkipped` is the state that the change should lead to: true for a skip, false for taking it
 * back. Dates are compared after `getServiceDate`, so `delivery_date` must be a plain
 * "yyyy-MM-dd", or no week is found.
 */
const inWeeks = ({ user_id, delivery_date }: WeekRequest, isSkipped: boolean): LookUp => {
  const find = (weeks: readonly Week[], isSkippedThere: boolean) =>
    weeks.find(
      (week) =>
        getServiceDate(week.delivery_date) === delivery_date &&
        isWeekSkipped(week.status) === isSkippedThere,
    );
  return {
    url: `${config.apiBaseUrl}/user/${user_id}/cart`,
    ...userCarts,
    about: delivery_date,
    // Gives undefined if the week isn't among the carts or is still in its former state.
    replyFrom: (carts: readonly UserCart[]) => find(carts, isSkipped),
    // True only if the reply shows the week in its former state and nowhere in the new one. After
    // a skip of 2024-05-13, a reply with that week unskipped gives true. A reply that doesn't
    // mention the week gives false, since it proves nothing.
    isLackedBy(reply) {
      const weeks = weeksIn(reply);
      return !!find(weeks, !isSkipped) && !find(weeks, isSkipped);
    },
  };
};

/**
 * A skip accepts any reply, but taking it back needs a record, because its success action hands
 * the reply on as a cart. `nextActionParams` reaches the success and the error creators as their
 * second argument.
 */
const request = (change: 'skip' | 'unskip', params: WeekRequest) =>
  ({
    url: `${config.apiBaseUrl}/cart/user/${params.user_id}/${change}`,
    verb: 'post',
    params: { delivery_date: params.delivery_date },
    expects: change === 'skip' ? shape.anything : shape.record(),
    lookUp: inWeeks(params, change === 'skip'),
    reachesFar: true,
    nextActionParams: params,
    retries: 2,
  }) as const;

/** For a week that has a cart; later ones take `skipFutureDelivery`. */
export const skipWeek = (params: WeekRequest): ActionOf<'delivery/SKIP_WEEK_FETCHING'> => ({
  type: 'delivery/SKIP_WEEK_FETCHING',
  delivery_date: params.delivery_date,
  fetch: { ...request('skip', params), nextAction: skipWeekSuccess, errorAction: skipWeekError },
});

export const skipWeekSuccess = (
  cart: unknown,
  params: WeekRequest,
): ActionOf<'delivery/SKIP_WEEK_SUCCESS'> => ({ type: 'delivery/SKIP_WEEK_SUCCESS', cart, params });

export const skipWeekError = (
  error: Failure,
  { delivery_date }: WeekRequest,
): ActionOf<'delivery/SKIP_WEEK_ERROR'> => ({
  type: 'delivery/SKIP_WEEK_ERROR',
  error,
  delivery_date,
});

export const unskipWeek = (params: WeekRequest): ActionOf<'delivery/UNSKIP_WEEK_FETCHING'> => ({
  type: 'delivery/UNSKIP_WEEK_FETCHING',
  delivery_date: params.delivery_date,
  fetch: {
    ...request('unskip', params),
    nextAction: unskipWeekSuccess,
    errorAction: unskipWeekError,
  },
});

export const unskipWeekSuccess = (
  cart: CartOfWeek,
  params: WeekRequest,
): ActionOf<'delivery/UNSKIP_WEEK_SUCCESS'> => ({
  type: 'delivery/UNSKIP_WEEK_SUCCESS',
  cart,
  params,
});

export const unskipWeekError = (
  error: Failure,
  { delivery_date }: WeekRequest,
): ActionOf<'delivery/UNSKIP_WEEK_ERROR'> => ({
  type: 'delivery/UNSKIP_WEEK_ERROR',
  error,
  delivery_date,
});
