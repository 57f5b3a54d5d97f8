import { createSelector, weakMapMemoize } from 'reselect';
import { isSameId } from '@/utilities/text';
import { STATES, type RequestState, type RootState } from '../contract';
import { getFlexSubscription, isFlexSubscriber } from '../delivery/subscriber';
import { selectWeekState } from '../delivery/weekState';
import { isAddOn, kindOf } from '../products/kinds';
import { selectDeliverableLines } from '../totals/selectors';
import type { Purchase } from '../upsell/choices';
import { planTypeOf } from '../upsell/constants';
import { selectSelectedPlan } from '../upsell/selectedPlan';
import { selectIsEligibleForReactivation } from '../upsell/selectors';
import { selectHasUserFailed } from '../user/selectHasUserFailed';
import { couponForPlan, isReactivationUserWithNewUserCoupon } from './eligibility';
import { addCouponDetailsToOrders } from './orderCoupons';
import { INITIAL_COUPON, isGood } from './reducer';
import type { ApiCoupon, CouponRecord, PromoBoxDiscounts } from './types';

/**
 * The coupon that a subscription of this customer would begin with: the one that was asked for by its
 * code, else the one that the service offers. It is valid, or its code is empty. Plans are priced with
 * it whichever is selected; `couponForPlan` tells whether it is one for a certain plan.
 */
export function selectCouponInForce(state: RootState): CouponRecord {
  const { latestCouponApplied, defaultCoupon, refusedCodes } = state.couponReducer;
  const isReturning = selectIsEligibleForReactivation(state);
  const isForThem = (coupon: CouponRecord) =>
    isGood(coupon) &&
    !refusedCodes?.includes(coupon.code ?? '') &&
    !isReactivationUserWithNewUserCoupon(coupon, isReturning);
  return [latestCouponApplied, defaultCoupon].find(isForThem) ?? INITIAL_COUPON;
}

/** The same, where it is one for the plan that stands in a purchase. */
export const selectCouponForSelectedPlan = (
  state: RootState,
  purchase: Purchase,
): CouponRecord | undefined =>
  couponForPlan(selectCouponInForce(state), selectSelectedPlan(state, purchase).code);

/** The coupon that the customer's deliveries use. One that isn't for their plan rests meanwhile. */
export function selectCurrentCoupon(state: RootState): ApiCoupon | undefined {
  const { currentCoupon } = state.couponReducer.coupon;
  const planTag = getFlexSubscription(state.userReducer.user)?.product?.plan_tag;
  return currentCoupon && couponForPlan(currentCoupon, planTypeOf(planTag));
}

/**
 * What a subscription would cost may still change: an offer or a code is on its way. A returning customer who has an
 * offer keeps it while it is read again.
 */
export function selectIsCouponAwaited(state: RootState): boolean {
  const hasOffer = selectIsEligibleForReactivation(state) && !!selectCouponInForce(state).code;
  return !!state.couponReducer.awaited?.some(({ code }) => code || !hasOffer);
}

/** No coupon is in force, and the service has not told yet what it offers: the prices may be too high. */
export const selectIsOfferAwaited = (state: RootState): boolean =>
  !!state.couponReducer.awaited?.some(({ code }) => !code) && !selectCouponInForce(state).code;

const selectDiscountedOrders = (state: RootState) =>
  state.deliveryReducer.pastOrdersWithDiscounts?.orders;

/** It is made with each load of a subscriber's record. A start shows the saved one before that. */
function selectCurrentCouponRequest(state: RootState): RequestState | undefined {
  const request = state.couponReducer.state;
  if (request || !isFlexSubscriber(state.userReducer.user)) return request;
  return selectHasUserFailed(state) ? STATES.ERROR : STATES.FETCHING;
}

/** Which discount is next can be told only with the coupon and the orders that used it. */
export function selectDiscountsStatus(state: RootState): 'known' | 'loading' | 'failed' {
  const [isHeld, request] = selectCurrentCoupon(state)
    ? [!!selectDiscountedOrders(state), state.deliveryReducer.pastOrdersWithDiscounts?.state]
    : [!!state.couponReducer.hasNoCurrentCoupon, selectCurrentCouponRequest(state)];
  if (isHeld) return 'known';
  if (request === STATES.ERROR) return 'failed';
  return request === STATES.FETCHING ? 'loading' : 'known';
}

export const selectPastOrdersWithDiscountUsingMostRecentCouponId = createSelector(
  selectDiscountedOrders,
  (state: RootState) => selectCurrentCoupon(state)?.id,
  (orders, couponId) => orders?.filter((order) => isSameId(order.coupon_id, couponId)) ?? [],
);

/** The deliveries that the coupon takes something off, each claimed or still to come. */
export const selectPromoBoxDiscounts = createSelector(
  (state: RootState) => selectCurrentCoupon(state)?.variable_coupon,
  (state: RootState) => selectCurrentCoupon(state)?.type,
  selectPastOrdersWithDiscountUsingMostRecentCouponId,
  (deliveries, type, uses): PromoBoxDiscounts => {
    const discounts = (deliveries ?? [])
      .map((delivery, position) => ({ ...delivery, type, isUsed: position < uses.length }))
      .filter(({ value }) => Number.parseInt(String(value), 10) > 0);
    return { discounts, lastUsedCoupon: discounts.filter(({ isUsed }) => isUsed).length };
  },
);

const selectCarts = (state: RootState) => state.userReducer.user?.carts ?? undefined;

/** The same list for as long as no week changes. */
const selectWeekStates = weakMapMemoize(
  (state: RootState) =>
    selectCarts(state)?.map((cart) => selectWeekState(state, cart.delivery_date)),
  { resultEqualityCheck: (one, other) => String(one) === String(other) },
);

/**
 * The weeks whose own carts say that nothing is taken off, as of groceries alone. A cart with meals may be from before
 * a skip, which moves the discount to another week.
 */
const selectFullPriceDates = weakMapMemoize(
  (state: RootState) =>
    selectCarts(state)
      ?.map((cart) => cart.delivery_date)
      .filter(
        (date) =>
          state.cartReducer[date]?.cart?.discounts?.length === 0 &&
          selectDeliverableLines(state, date).every((line) => isAddOn(kindOf(line))),
      ),
  { resultEqualityCheck: (one, other) => String(one) === String(other) },
);

/** Their weeks know of a skip at once. The carts in the customer's record have to be read again for that. */
const selectComingOrders = createSelector(
  [selectCarts, selectWeekStates, selectFullPriceDates],
  (carts, states, fullPriceDates) =>
    carts?.map((cart, place) => ({
      ...cart,
      weekState: states?.[place],
      isFullPrice: fullPriceDates?.includes(cart.delivery_date),
    })),
);

export const selectOrdersWithCoupons = createSelector(
  (state: RootState) =>
    selectDiscountsStatus(state) === 'known' ? selectCurrentCoupon(state) : undefined,
  selectDiscountedOrders,
  (state: RootState) => state.deliveryReducer.pastOrders?.orders,
  selectComingOrders,
  (couponDetails, pastOrdersWithDiscounts, pastOrders, currentOrders) =>
    addCouponDetailsToOrders({ couponDetails, pastOrdersWithDiscounts, pastOrders, currentOrders }),
);

/**
 * Whether the box of a week has a discount. After a start, or when its cart is no longer listed, this goes by what
 * Home showed last.
 */
export function selectIsDiscounted(state: RootState, date: string): boolean {
  const isKnown = selectDiscountsStatus(state) === 'known';
  const { currentOrdersWithCoupons } = selectOrdersWithCoupons(state);
  const cart = currentOrdersWithCoupons.find(({ delivery_date }) => delivery_date === date);
  if (isKnown && cart) return !!cart.coupon;
  return !!state.deliveryReducer.homeBanners?.discountedDates.includes(date);
}

const selectEnteredCoupon = ({ couponReducer }: RootState): CouponRecord | undefined =>
  couponReducer.askedBy === 'customer' ? couponReducer.latestCouponApplied : undefined;

/** The customer typed the code of the coupon in force. */
export const selectIsCouponEntered = (state: RootState): boolean =>
  selectEnteredCoupon(state) === selectCouponInForce(state);

/** A code that they typed as a guest, before it was known that it is not for them. */
export const selectLostCode = (state: RootState): string | undefined =>
  selectIsCouponEntered(state) ? undefined : selectEnteredCoupon(state)?.code;
