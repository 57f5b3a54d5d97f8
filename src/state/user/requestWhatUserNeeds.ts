import { fetchCategories } from '../categories/actions';
import type { StoreAccess } from '../contract';
import { fetchCouponId, fetchDefaultCoupon } from '../coupon/actions';
import { fetchPastOrders, fetchUpcomingDeliveries } from '../delivery/actions';
import { CART_TYPES } from '../delivery/cartTypes';
import { isWeekSkipped } from '../delivery/isWeekSkipped';
import { getUserPlanInfo, isFlexSubscriber } from '../delivery/subscriber';
import { fetchUserCard } from '../payment/actions';
import { fetchPromotions } from '../promotions/actions';
import {
  fetchPastSubscriptionInfo,
  fetchSubcriptionFrequencies,
  setPastSubscriptionInfo,
} from '../upsell/actions';
import { keepPricesCurrent } from '../upsell/keepPricesCurrent';
import { fetchAvailableInitialCycles, fetchExtraUserInfo, fetchStoreCredit } from './actions';
import type { UserModel } from './types';

/** The menu of the weeks that the customer skipped: they can be taken back. */
function fetchSkippedWeekCategories(user: UserModel, { dispatch }: StoreAccess): void {
  const plan = getUserPlanInfo(user);
  for (const cart of user.carts ?? []) {
    if (!isWeekSkipped(cart.status)) continue;
    dispatch(fetchCategories({ deliveryDate: cart.delivery_date, plan }));
  }
}

/** Everything about a loaded user that other slices hold. A guest's record has no identifier. */
export function requestWhatUserNeeds(user: UserModel, store: StoreAccess): void {
  const { dispatch, getState } = store;
  const { id: userId } = user;
  const isSubscriber = isFlexSubscriber(user);
  if (!getState().userReducer.isAnonymous) {
    fetchSkippedWeekCategories(user, store);
    if (userId && isSubscriber) dispatch(fetchUserCard(userId));
    if (userId) dispatch(fetchExtraUserInfo(userId));
    // A customer who has cancelled may still have a paid box on its way.
    if (userId) dispatch(fetchUpcomingDeliveries({ userId }));
    // It can go with the subscription, also when that was cancelled in the support chat.
    if (userId) dispatch(fetchStoreCredit(userId));
    if (userId && isSubscriber) {
      dispatch(fetchPromotions(userId));
      dispatch(fetchPastOrders({ userId }));
      dispatch(fetchCouponId(userId));
    }
  }
  dispatch(fetchDefaultCoupon(CART_TYPES.CURATED));
  if (!isSubscriber) {
    dispatch(userId ? fetchPastSubscriptionInfo(userId) : setPastSubscriptionInfo(null));
  }
  keepPricesCurrent(store, 'userMiddleware');
  const { location } = getState().locationReducer;
  dispatch(fetchAvailableInitialCycles(user.default_postal_code || location?.postal));
  dispatch(fetchSubcriptionFrequencies());
}
