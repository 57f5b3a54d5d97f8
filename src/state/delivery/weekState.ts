import { selectIsCartSkippable } from '../cart/selectors';
import { STATES, type RootState } from '../contract';
import { selectNotices, withNotice } from './carousel/notices';
import { isWeekSkipped } from './isWeekSkipped';
import { isEnRoute, ORDERSTATUS } from './orderStatus';
import { selectUpcomingOrders, selectWeek } from './selectors';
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

/** No box comes, whether that can be changed or not. */
export const isWithoutBox = (state: WeekState | undefined): boolean =>
  state === 'skipped' || state === 'closed';

/** A box comes, if nothing is changed any more. Of a week that is not known yet nothing else is. */
export const willBeSent = (state: WeekState | undefined): boolean =>
  !isWithoutBox(state) && state !== 'incomplete';

const isIncomplete = (status: string): boolean => status.toLowerCase() === ORDERSTATUS.INCOMPLETE;

/** Weeks that lie too far ahead to have a cart stand in the list of the coming ones alone. */
const selectFutureWeek = ({ deliveryReducer }: RootState, date: string) =>
  findWeek(
    deliveryReducer.futureDeliveries?.deliveries?.flatMap(({ data }) => data),
    date,
  );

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

  const { orders: known, state: request } = state.deliveryReducer.upcomingDeliveries ?? {};
  // Only the carts of weeks that were looked at are held. Of the others their orders tell.
  const { cart } = state.cartReducer[date] ?? {};
  if (week && !cart && !known && request === STATES.FETCHING) return undefined;
  const told = cart ? getDeliveryStatusFromCart(cart) : (orders[0]?.status ?? status);
  return isIncomplete(told) ? 'incomplete' : 'scheduled';
}

/** What the service lets the customer do about the box of a week, if anything. */
export function selectWeekChange(state: RootState, date: string): 'skip' | 'unskip' | undefined {
  const weekState = selectWeekState(state, date);
  if (weekState === 'skipped') return 'unskip';
  const isOver = weekState === 'closed' || weekState === 'onItsWay';
  return !isOver && selectIsCartSkippable(state, date) ? 'skip' : undefined;
}
