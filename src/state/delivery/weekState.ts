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
  /** It is skipped, and the service does not take that back. */
  | 'closed'
  | 'onItsWay';

interface WeekRules {
  /** What comes of it, if nothing is changed any more. */
  box: 'comes' | 'tooSmall' | 'none';
  /** What is in the box can be changed. */
  isOpen: boolean;
  /** What can be done about the week as a whole. */
  change: 'skip' | 'unskip' | undefined;
}

/**
 * All that follows from how a week stands: whoever adds a state fills in its row. The type check names the
 * tables that hold its words.
 */
const RULES: Readonly<Record<WeekState, WeekRules>> = {
  scheduled: { box: 'comes', isOpen: true, change: 'skip' },
  incomplete: { box: 'tooSmall', isOpen: true, change: 'skip' },
  skipped: { box: 'none', isOpen: false, change: 'unskip' },
  closed: { box: 'none', isOpen: false, change: undefined },
  onItsWay: { box: 'comes', isOpen: false, change: undefined },
};

/** A week of which nothing is known yet is taken for one whose box comes. */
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
 * Weeks that lie too far ahead to have a cart stand in the list of the coming ones alone. That list outlives
 * the subscription, and then says nothing any more.
 */
const selectFutureWeek = ({ deliveryReducer, userReducer }: RootState, date: string) =>
  isFlexSubscriber(userReducer.user)
    ? findWeek(
        deliveryReducer.futureDeliveries?.deliveries?.flatMap(({ data }) => data),
        date,
      )
    : undefined;

const selectIsClosed = (state: RootState, deliveryDate: string): boolean =>
  !!withNotice({ deliveryDate }, selectNotices(state), state.userReducer.user?.province_code)
    .disableUnskip;

/**
 * How the week of a date stands, from all that is known of it. Whoever speaks of a week or offers to
 * change it asks here. Nothing for a date that is in no week, and until it can be told.
 */
export function selectWeekState(state: RootState, date: string | undefined): WeekState | undefined {
  if (!date) return undefined;
  const week = selectWeek(state, date);
  const { orders: known, state: request } = state.deliveryReducer.upcomingDeliveries ?? {};
  // The service has told by now which boxes have left. One whose card was refused has not.
  if (week?.isUnlisted && known) return selectHasLeft(state, week) ? 'onItsWay' : 'closed';
  const { status } = week ?? selectFutureWeek(state, date) ?? {};
  const orders = selectUpcomingOrders(state).filter(({ delivery_date }) => delivery_date === date);
  if (isEnRoute(status) || orders.some((order) => isEnRoute(order.status))) return 'onItsWay';
  if (!status) return undefined;
  // A cart that is read at that moment may still say that too little is in it.
  if (week?.isPastCutoff) {
    return isWeekSkipped(status) || isIncomplete(status) ? 'closed' : 'onItsWay';
  }
  // An order that lags behind a skip, or behind the end of one, has to be read again.
  if (isWeekSkipped(status)) return selectIsClosed(state, date) ? 'closed' : 'skipped';

  // Only the carts of weeks that were looked at are held. Of the others their orders tell.
  const { cart } = state.cartReducer[date] ?? {};
  if (week && !cart && !known && request === STATES.FETCHING) return undefined;
  const told = cart ? getDeliveryStatusFromCart(cart) : (orders[0]?.status ?? status);
  return isIncomplete(told) ? 'incomplete' : 'scheduled';
}

/** The order of a week that is back still says that it is skipped, and is being read again. */
export const selectIsOrderBehind = (state: RootState, order: OrderModel): boolean =>
  state.deliveryReducer.upcomingDeliveries?.state === STATES.FETCHING &&
  isWeekSkipped(order.status) &&
  !isWithoutBox(selectWeekState(state, order.delivery_date));

/**
 * Without a subscription, the menu of a week is looked at and none of its boxes comes, unless it had left
 * before.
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

/** What the service lets the customer do about a week, if anything. A box may have to come. */
export function selectWeekChange(state: RootState, date = ''): WeekRules['change'] {
  const { change } = rulesOf(selectWeekState(state, date));
  return change === 'skip' && !selectIsCartSkippable(state, date) ? undefined : change;
}
