import { writeDate } from '@/formatting/dates';
import { unlessJustRead } from '../ask';
import { selectIsPast } from '../box/knowledge';
import { deleteCart, fetchCart } from '../cart/actions';
import type { StoreAccess } from '../contract';
import { fetchCouponId } from '../coupon/actions';
import { fetchLatest } from '../user/fetchLatest';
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
 * Reads orders and discounts again where they may have changed while the app was in the background: on another
 * phone, by a cut-off, or because an order has arrived. Call it before the weeks of `user` are stored, because
 * it compares them with the held ones.
 */
export function catchUpOnOrders(user: ApiUser, { dispatch, getState }: StoreAccess): void {
  const { id: userId } = user;
  if (!userId) return;
  dispatch(unlessJustRead(fetchUpcomingDeliveries({ userId, isQuiet: true })));
  if (!isFlexSubscriber(user)) return;
  // A code may have been entered on the web site. This read also leads to a new count of the coupon's uses.
  dispatch(unlessJustRead(fetchCouponId(userId)));
  const { userDeliveryDates } = getAllDeliveryDatesFromUser(user);
  const today = writeDate(new Date(), 'yyyy-MM-dd');
  // Weeks that only the phone's clock has closed count too: the orders tell whether they really have.
  const hasClosedAWeek = selectUserDeliveryDates(getState()).some(
    ({ deliveryDate, isPastCutoff, isUnlisted }) =>
      !isUnlisted && (isPastCutoff || !findWeek(userDeliveryDates, deliveryDate)),
  );
  const hasArrived = selectEnRouteOrders(getState()).some((order) => order.delivery_date < today);
  if (hasClosedAWeek || hasArrived) dispatch(unlessJustRead(fetchPastOrders({ userId })));
}

/**
 * Notices that the delivery day was changed on another phone: no order falls on the date of a held week. Then
 * the weeks are read again. That leads to a quiet read of the orders, which is ignored here, or this would
 * never end.
 */
export function catchUpOnDay({ isQuiet }: { isQuiet?: boolean }, store: StoreAccess): void {
  const state = store.getState();
  const { user, isOutdated } = state.userReducer;
  if (isQuiet || isOutdated || !isFlexSubscriber(user)) return;
  const weeks = selectWeeksToCome(state);
  const orders = selectUpcomingOrders(state).filter(({ status }) => !isEnRoute(status));
  if (weeks.length === 0 || orders.length === 0) return;
  const isKnown = orders.some((order) => findWeek(weeks, order.delivery_date));
  if (!isKnown) store.dispatch(fetchLatest(state));
}

/**
 * Reads the list of future deliveries again if it no longer agrees with the weeks. Otherwise an open list could
 * offer to skip a week that is over or skipped already.
 */
export function catchUpOnFutureWeeks({ dispatch, getState }: StoreAccess): void {
  const { user } = getState().userReducer;
  const { futureDeliveries, userDeliveryDates } = getState().deliveryReducer;
  if (!user?.id || !isFlexSubscriber(user) || !futureDeliveries?.deliveries) return;
  if (agreesWithWeeks(futureDeliveries.deliveries, userDeliveryDates)) return;
  dispatch(fetchFutureSkippedDeliveries({ userId: user.id, isQuiet: true }));
}

/**
 * Reads the held carts again after a change of plan, address or delivery day, unless the cache is still fresh,
 * and drops those whose week is gone. The selected week's cart is read elsewhere.
 */
export function catchUpOnCarts({ dispatch, getState }: StoreAccess): void {
  const state = getState();
  const { cartReducer, deliveryReducer } = state;
  for (const [deliveryDate, { cart }] of Object.entries(cartReducer)) {
    const { id: cartId, facility } =
      findWeek(deliveryReducer.userDeliveryDates, deliveryDate) ?? {};
    if (!cartId) {
      // The cart of a box that has left stays: nothing else tells its proteins.
      const mayBeOnItsWay = selectIsPast(state, deliveryDate);
      if (cart?.type === CART_TYPES.CURATED && !mayBeOnItsWay) dispatch(deleteCart(deliveryDate));
    } else if (deliveryDate !== deliveryReducer.deliveryDate) {
      dispatch(fetchCart({ cartId, deliveryDate, facility: facility?.facility_label }));
    }
  }
}

/**
 * Forgets the menus and carts of past weeks, which nobody can look at any more. Those of a box on its way are
 * kept until it has arrived.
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
