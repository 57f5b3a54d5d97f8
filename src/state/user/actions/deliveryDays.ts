/*
 * Builds the requests and results around delivery dates: those in the user record, the earliest
 * date and the open first dates for a postal code, and the carts of a week. Answers are put in
 * order before they enter an action, so reducers get sorted data. A request that depends on a
 * postal code or a week passes it along through `nextActionParams`, because the answer may arrive
 * when another one is current.
 */
import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';
import { byDeliveryDate } from '../../delivery/byDeliveryDate';
import { brokenEntries, nullsIn } from '../../readable';
import { withPlainDates, withWeeksInOrder } from '../loadedUser';
import { userCarts, userRecord } from '../shapes';
import type { ApiUser, CycleDate, EarliestDelivery, UserCart } from '../types';
import { setUserError, type RequestOptions } from './record';

declare module '../../contract' {
  interface Actions {
    'user/DELIVER_DATES_FETCHING': Fetching;
    'user/SET_DELIVERY_DATES': { user: ApiUser };
    'user/EARLIEST_DELIVER_DATES_FETCHING': Fetching;
    'user/SET_EARLEIST_DELIVERY_DATES': { earliest: EarliestDelivery } & OfPostalCode;
    'user/SET_EARLIEST_DATE_ERROR/ERROR': { error: Failure };
    'user/AVAILABLE_CYCLE_DATES_FETCHING': Fetching & OfPostalCode;
    'user/SET_AVAILABLE_CYCLE_DATES': {
      availableCycleDates: readonly CycleDate[];
      /**
       * Milliseconds since the epoch, taken when the action is built, so the age of the dates can
       * be told later.
       */
      readAt: number;
    } & OfPostalCode;
    'user/SET_AVAILABLE_CYCLE_DATE/ERROR': { error: Failure } & OfPostalCode;
    'user/SET_DELIVERY_DAY': { deliveryDate?: string; deliveryDay?: string };
    'user/USER_CARTS/FETCHING': Fetching;
    'user/SET_USER_CARTS': { userCarts: { carts: readonly UserCart[]; deliveryDate: string } };
  }
}

/** What was asked about: the customer may live elsewhere, and a form hold another one by now. */
interface OfPostalCode {
  postalCode?: string;
}

/** Reads the user record for its delivery dates alone: the rest of the slice stays. */
export const fetchUserDeliveryDate = ({
  params,
  headers,
}: RequestOptions = {}): ActionOf<'user/DELIVER_DATES_FETCHING'> => ({
  type: 'user/DELIVER_DATES_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user`,
    params,
    headers,
    ...userRecord,
    nextAction: setUserDeliveryDate,
    errorAction: setUserError,
  },
});

/**
 * Sorting here covers direct callers as well as the answer to the request above.
 */
export const setUserDeliveryDate = (user: ApiUser): ActionOf<'user/SET_DELIVERY_DATES'> => ({
  type: 'user/SET_DELIVERY_DATES',
  user: withWeeksInOrder(user),
});

/**
 * Nulls in the list of days are left out, since the expected shape asks for a list of texts. The
 * postal code goes along with the answer.
 */
export const fetchEarliestUserDeliveryDate = (
  postalCode: string,
): ActionOf<'user/EARLIEST_DELIVER_DATES_FETCHING'> => ({
  type: 'user/EARLIEST_DELIVER_DATES_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/delivery/earliest-date`,
    params: { postal_code: postalCode },
    leavesOut: nullsIn(['available_delivery_days'], 'Delivery days'),
    expects: shape.record({ available_delivery_days: shape.listOf(shape.text) }),
    nextAction: setEarliestUserDeliveryDate,
    errorAction: setEarliestDateError,
    nextActionParams: { postalCode } satisfies OfPostalCode,
  },
});

/**
 * Without the second argument the postal code is undefined, and the dates are not tied to a place.
 */
export const setEarliestUserDeliveryDate = (
  earliest: EarliestDelivery,
  { postalCode }: OfPostalCode = {},
): ActionOf<'user/SET_EARLEIST_DELIVERY_DATES'> => ({
  type: 'user/SET_EARLEIST_DELIVERY_DATES',
  earliest,
  postalCode,
});

export const setEarliestDateError = (
  error: Failure,
): ActionOf<'user/SET_EARLIEST_DATE_ERROR/ERROR'> => ({
  type: 'user/SET_EARLIEST_DATE_ERROR/ERROR',
  error,
});

/**
 * The least that an entry must have. The request below leaves out entries that don't fit, so one
 * broken date doesn't cost the customer the whole list.
 */
const aCycle = shape.record({ delivery_date: shape.text });

/** The dates that can be chosen for a first delivery to a postal code. */
export const fetchAvailableInitialCycles = (
  postalCode = '',
): ActionOf<'user/AVAILABLE_CYCLE_DATES_FETCHING'> => ({
  type: 'user/AVAILABLE_CYCLE_DATES_FETCHING',
  postalCode,
  fetch: {
    url: `${config.apiBaseUrl}/delivery/available-cycles/v2/${encodePathSegment(postalCode)}`,
    leavesOut: brokenEntries(aCycle, 'First deliveries'),
    expects: shape.listOf(aCycle),
    nextAction: setAvailableCycleDates,
    errorAction: setAvailableCycleDatesError,
    nextActionParams: { postalCode } satisfies OfPostalCode,
  },
});

/**
 * Sorts a copy, because sort works in place and the list that was passed in is read-only. Dates
 * that arrive as 14 May, 12 May leave as 12 May, 14 May.
 */
export const setAvailableCycleDates = (
  availableCycleDates: readonly CycleDate[],
  { postalCode }: OfPostalCode = {},
): ActionOf<'user/SET_AVAILABLE_CYCLE_DATES'> => ({
  type: 'user/SET_AVAILABLE_CYCLE_DATES',
  // The first is proposed.
  availableCycleDates: [...availableCycleDates].sort(byDeliveryDate),
  readAt: Date.now(),
  postalCode,
});

/**
 * Unlike the error for the earliest date, this one keeps the postal code, so a failure can be
 * matched to the place that was asked about.
 */
export const setAvailableCycleDatesError = (
  error: Failure,
  { postalCode }: OfPostalCode = {},
): ActionOf<'user/SET_AVAILABLE_CYCLE_DATE/ERROR'> => ({
  type: 'user/SET_AVAILABLE_CYCLE_DATE/ERROR',
  error,
  postalCode,
});

/** On which day the subscription delivers from now on. Without a day, it is the weekday of the date. */
export const setDeliveryDay = (
  deliveryDate?: string,
  deliveryDay?: string,
): ActionOf<'user/SET_DELIVERY_DAY'> => ({
  type: 'user/SET_DELIVERY_DAY',
  deliveryDate,
  deliveryDay,
});

/**
 * The week that a request for carts was made for, handed on to its answer.
 */
interface OfWeek {
  deliveryDate: string;
}

/**
 * The address names the user but not the week. The delivery date travels beside the request and is
 * joined to the carts when they arrive.
 */
export const fetchUserCarts = ({
  userId,
  deliveryDate,
}: { userId: number } & OfWeek): ActionOf<'user/USER_CARTS/FETCHING'> => ({
  type: 'user/USER_CARTS/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}/cart`,
    ...userCarts,
    nextAction: setUserCarts,
    nextActionParams: { deliveryDate } satisfies OfWeek,
    errorAction: setUserError,
  },
});

/**
 * The ordering helper works on an object with carts, hence the wrapping and unwrapping. The dates
 * are made plain after that, and the week asked for is stored next to the list.
 */
export const setUserCarts = (
  carts: readonly UserCart[],
  { deliveryDate }: OfWeek,
): ActionOf<'user/SET_USER_CARTS'> => ({
  type: 'user/SET_USER_CARTS',
  userCarts: { carts: withPlainDates(withWeeksInOrder({ carts }).carts), deliveryDate },
});
