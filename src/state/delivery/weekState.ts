import { selectIsCartSkippable } from '../cart/selectors';
import { STATES, type RootState } from '../contract';
import { selectNotices, withNotice } from './carousel/notices';
import { isWeekSkipped } from './isWeekSkipped';
import type { OrderModel } from './orders';
import { isEnRoute, ORDERSTATUS } from './orderStatus';
import {
  selectEnRouteOrders,
  selectHasLeft,
  selectUpcomingOrders,
  selectUserDeliveryDates,
  selectWeek,
} from './selectors';
import { isFlexSubscriber } from './subscriber';
import { findWeek } from './weeks/findWeek';
import { getDeliveryStatusFromCart } from './weeks/updates';

export type WeekState =
  | 'scheduled'
  /** Too little is in the box for it to be sent. */
  | 'incomplete'
  | 'skipped'
  /** No box comes, and the customer can't change that any more. */
  | 'closed'
  | 'onItsWay';

interface WeekRules {
  /** What happens at the cut-off if the customer changes nothing. */
  box: 'comes' | 'tooSmall' | 'none';
  /** What is in the box can be changed. */
  isOpen: boolean;
  /** What can be done about the week as a whole. */
  change: 'skip' | 'unskip' | undefined;
}

/**
 * What follows from each state. A new state needs a row here, and the type check then names the tables that
 * lack a word for it.
 */
const RULES: Readonly<Record<WeekState, WeekRules>> = {
  scheduled: { box: 'comes', isOpen: true, change: 'skip' },
  incomplete: { box: 'tooSmall', isOpen: true, change: 'skip' },
  skipped: { box: 'none', isOpen: false, change: 'unskip' },
  closed: { box: 'none', isOpen: false, change: undefined },
  onItsWay: { box: 'comes', isOpen: false, change: undefined },
};

/** Until the state is known, we assume that the box comes. */
const rulesOf = (state: WeekState = 'scheduled') => RULES[state];

/** No box comes. It may be too late to change that. */
export const isWithoutBox = (state?: WeekState): boolean => rulesOf(state).box === 'none';

export const willBeSent = (state?: WeekState): boolean => rulesOf(state).box === 'comes';

export const isOpen = (state?: WeekState): boolean => rulesOf(state).isOpen;

/** Its box comes, and nobody can change it any more. */
export const hasLeft = (state?: WeekState): boolean => willBeSent(state) && !isOpen(state);

/** Nothing is missing in the box, and it can still be changed. */
export const isComplete = (state?: WeekState): boolean =>
  !!state && willBeSent(state) && isOpen(state);

/** Nothing can be changed about the week any more. */
export const isOver = (state?: WeekState): boolean => !isOpen(state) && !rulesOf(state).change;

const isIncomplete = (status: string): boolean => status.toLowerCase() === ORDERSTATUS.INCOMPLETE;

/**
 * Weeks that are too far ahead to have a cart are only in the list of future deliveries. That list is still
 * held after the subscription has ended, and is ignored then.
 */
const selectFutureWeek = ({ deliveryReducer, userReducer }: RootState, date: string) =>
  isFlexSubscriber(userReducer.user)
    ? findWeek(
        deliveryReducer.futureDeliveries?.deliveries?.flatMap(({ data }) => data),
        date,
      )
    : undefined;

/** A notice only concerns the weeks that have a cart, not those further ahead. */
const selectIsClosed = (state: RootState, deliveryDate: string): boolean =>
  !!withNotice({ deliveryDate }, selectNotices(state), state.userReducer.user?.province_code)
    .disableUnskip;

/**
 * How the week of a date stands, worked out from its record, its cart and its orders. Every page asks here.
 * Undefined for a date that is in no week, and until enough has been read.
 */
export function selectWeekState(state: RootState, date: string | undefined): WeekState | undefined {
  if (!date) return undefined;
  const week = selectWeek(state, date);
  const { orders: known, state: request } = state.deliveryReducer.upcomingDeliveries ?? {};
  // The orders tell whether its box has left.
  if (week?.isUnlisted && known) return selectHasLeft(state, week) ? 'onItsWay' : 'closed';
  const { status } = week ?? selectFutureWeek(state, date) ?? {};
  const orders = selectUpcomingOrders(state).filter(({ delivery_date }) => delivery_date === date);
  if (isEnRoute(status) || orders.some((order) => isEnRoute(order.status))) return 'onItsWay';
  if (!status) return undefined;
  // A cart that is read around the cut-off may still set the status to "incomplete". Such a box isn't sent.
  if (week?.isPastCutoff) {
    return isWeekSkipped(status) || isIncomplete(status) ? 'closed' : 'onItsWay';
  }
  // The week knows of a skip before its order does, so its own status comes first.
  if (isWeekSkipped(status)) return week && selectIsClosed(state, date) ? 'closed' : 'skipped';

  // The app only reads the carts of weeks that were opened. For the others, the order has the status.
  const { cart } = state.cartReducer[date] ?? {};
  if (week && !cart && !known && request === STATES.FETCHING) return undefined;
  const told = cart ? getDeliveryStatusFromCart(cart) : (orders[0]?.status ?? status);
  return isIncomplete(told) ? 'incomplete' : 'scheduled';
}

/** After an unskip the order still says "skipped" until it has been read again. */
export const selectIsOrderBehind = (state: RootState, order: OrderModel): boolean =>
  state.deliveryReducer.upcomingDeliveries?.state === STATES.FETCHING &&
  isWeekSkipped(order.status) &&
  !isWithoutBox(selectWeekState(state, order.delivery_date));

/**
 * Somebody without a subscription has weeks too, to look at their menus. Only boxes that left before the
 * cancellation still come.
 */
function selectDatesOfBoxes(state: RootState): string[] {
  const isSubscriber = isFlexSubscriber(state.userReducer.user);
  const weeks = isSubscriber ? selectUserDeliveryDates(state) : [];
  return [
    ...weeks.map(({ deliveryDate }) => deliveryDate),
    ...selectEnRouteOrders(state).map(({ delivery_date }) => delivery_date),
  ].filter((date) => willBeSent(selectWeekState(state, date)));
}

export const selectDatesOnTheirWay = (state: RootState): string[] =>
  selectDatesOfBoxes(state).filter((date) => hasLeft(selectWeekState(state, date)));

/** The date of the next box that comes, whichever week the customer is looking at. */
export const selectNextBoxDate = (state: RootState): string | undefined =>
  selectDatesOfBoxes(state).sort()[0];

/** Whether the week can be skipped or unskipped. The service marks some boxes as not skippable. */
export function selectWeekChange(state: RootState, date = ''): WeekRules['change'] {
  const { change } = rulesOf(selectWeekState(state, date));
  return change === 'skip' && !selectIsCartSkippable(state, date) ? undefined : change;
}
