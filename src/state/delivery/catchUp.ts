import { writeDate } from '@/formatting/dates';
import { unlessJustRead } from '../ask';
import { selectIsPast } from '../box/knowledge';
import { deleteCart, fetchCart } from '../cart/actions';
import type { StoreAccess } from '../contract';
import { fetchCouponId } from '../coupon/actions';
import { fetchDatesHere } from '../user/fetchDatesHere';
import type { ApiUser } from '../user/types';
import { fetchFutureSkippedDeliveries, fetchPastOrders, fetchUpcomingDeliveries } from './actions';
import { CART_TYPES } from './cartTypes';
import { isEnRoute } from './orderStatus';
import {
  selectEnRouteOrders,
  selectUpcomingOrders,
  selectUserDeliveryDates,
  selectWeeksToCome,
} from './selectors';
import { isFlexSubscriber } from './subscriber';
import { findWeek } from './weeks/findWeek';
import { getAllDeliveryDatesFromUser } from './weeks/fromUser';
import { agreesWithWeeks } from './weeks/futureDeliveries';

/**
 * A phone keeps the app for days. Meanwhile a box is filled otherwise on another phone, a week passes
 * its cut-off and becomes an order, which takes its share of the discount, and an order arrives.
 * Call it while the slice still holds the weeks from before `user` was read.
 */
export function catchUpOnOrders(user: ApiUser, { dispatch, getState }: StoreAccess): void {
  const { id: userId } = user;
  if (!userId) return;
  dispatch(unlessJustRead(fetchUpcomingDeliveries({ userId, isQuiet: true })));
  if (!isFlexSubscriber(user)) return;
  // A code may have been entered on the web site. The answer also has the boxes counted that used one.
  dispatch(unlessJustRead(fetchCouponId(userId)));
  const { userDeliveryDates } = getAllDeliveryDatesFromUser(user);
  const today = writeDate(new Date(), 'yyyy-MM-dd');
  // What the phone's clock alone has closed may be open still.
  const hasClosedAWeek = selectUserDeliveryDates(getState()).some(
    ({ deliveryDate, isPastCutoff, isUnlisted }) =>
      !isUnlisted && (isPastCutoff || !findWeek(userDeliveryDates, deliveryDate)),
  );
  const hasArrived = selectEnRouteOrders(getState()).some((order) => order.delivery_date < today);
  if (hasClosedAWeek || hasArrived) dispatch(unlessJustRead(fetchPastOrders({ userId })));
}

/**
 * Another day of delivery was chosen elsewhere: the orders come on it already, and none of the held weeks
 * has one any more, as if no box were planned. A quiet read follows the weeks that we ask for here.
 */
export function catchUpOnDay({ isQuiet }: { isQuiet?: boolean }, store: StoreAccess): void {
  const state = store.getState();
  const { user, isOutdated } = state.userReducer;
  if (isQuiet || isOutdated || !isFlexSubscriber(user)) return;
  const weeks = selectWeeksToCome(state);
  const orders = selectUpcomingOrders(state).filter(({ status }) => !isEnRoute(status));
  if (weeks.length === 0 || orders.length === 0) return;
  const isKnown = orders.some((order) => findWeek(weeks, order.delivery_date));
  if (!isKnown) store.dispatch(fetchDatesHere(state));
}

/**
 * The list of the coming weeks may be open, and would go on offering to skip one that is over or skipped
 * already, or a day on which no box comes any more.
 */
export function catchUpOnFutureWeeks({ dispatch, getState }: StoreAccess): void {
  const { user } = getState().userReducer;
  const { futureDeliveries, userDeliveryDates } = getState().deliveryReducer;
  if (!user?.id || !isFlexSubscriber(user) || !futureDeliveries?.deliveries) return;
  if (agreesWithWeeks(futureDeliveries.deliveries, userDeliveryDates)) return;
  dispatch(fetchFutureSkippedDeliveries({ userId: user.id }));
}

/**
 * Another plan, address or day changes every week, and a cancellation takes the weeks away. The
 * carts that are held beside the selected week's follow, as far as the cache lets them be read.
 */
export function catchUpOnCarts({ dispatch, getState }: StoreAccess): void {
  const state = getState();
  const { cartReducer, deliveryReducer } = state;
  for (const [deliveryDate, { cart }] of Object.entries(cartReducer)) {
    const { id: cartId, facility } =
      findWeek(deliveryReducer.userDeliveryDates, deliveryDate) ?? {};
    if (!cartId) {
      // Only its cart tells with which proteins a box has left.
      const mayBeOnItsWay = selectIsPast(state, deliveryDate);
      if (cart?.type === CART_TYPES.CURATED && !mayBeOnItsWay) dispatch(deleteCart(deliveryDate));
    } else if (deliveryDate !== deliveryReducer.deliveryDate) {
      dispatch(fetchCart({ cartId, deliveryDate, facility: facility?.facility_label }));
    }
  }
}

/**
 * Forgets the menus and boxes before the first week that anybody can still look at. A box that has left can
 * be looked at until it has arrived.
 */
export function forgetPastWeeks({ dispatch, getState }: StoreAccess): void {
  const { earliest_delivery_date } = getState().userReducer.user ?? {};
  const dates = selectUserDeliveryDates(getState()).map(({ deliveryDate }) => deliveryDate);
  const [firstWeek] = [...dates, earliest_delivery_date].filter((date) => !!date).sort();
  const today = writeDate(new Date(), 'yyyy-MM-dd');
  if (firstWeek) {
    const firstDate = firstWeek < today ? firstWeek : today;
    dispatch({ type: 'delivery/WEEKS_OVER', firstDate });
  }
}
