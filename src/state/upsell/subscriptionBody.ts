/*
 * Builds the request that creates a subscription from what the store holds now. The user, card and
 * address are the same for every purchase, while the plan, first date and coupon depend on the
 * purchase passed in. Nothing is sent from here: the body is handed to subscribe, which also reads
 * its date, plan and coupon.
 */
import { createSelector } from 'reselect';
import type { RootState } from '../contract';
import { selectCouponForSelectedPlan } from '../coupon/selectors';
import { SUBSCRIPTION_TYPES } from '../delivery/subscriber';
import type { SubscriptionBody } from './actions';
import type { Purchase } from './choices';
import { SCHEDULED_TERMS_ID } from './constants';
import { selectFirstDate, weekdayOf } from './firstDate';
import { selectSelectedPlan } from './selectedPlan';

const WEEKLY_FREQUENCY_ID = 1;

/** If no date is known, and the customer has neither chosen a day nor had one before. */
const FIRST_WEEKDAY = 'MONDAY';

/**
 * The inputs are single values rather than whole objects, so the same body is returned until one
 * of them changes. A known date decides the weekday: for 2060-05-13 it is that day's weekday, even
 * if the customer used to get boxes on TUESDAY. Only without a date does the wished weekday count,
 * then FIRST_WEEKDAY. Without a coupon code, coupon_code is left out altogether.
 */
const bodyIn = createSelector(
  (state: RootState) => state.userReducer.user?.id,
  (state: RootState) => state.paymentReducer.paymentInfo?.id,
  (state: RootState) => state.userReducer.address?.id,
  (state: RootState, purchase: Purchase) => selectSelectedPlan(state, purchase).plan?.id,
  (state: RootState, purchase: Purchase) => selectFirstDate(state, purchase).date,
  (state: RootState, purchase: Purchase) => selectFirstDate(state, purchase).weekday,
  (state: RootState, purchase: Purchase) => selectCouponForSelectedPlan(state, purchase)?.code,
  (userId, cardId, addressId, planId, firstDate, wish, couponCode): SubscriptionBody => ({
    user_id: userId ?? undefined,
    card_id: cardId,
    address_id: addressId,
    terms_id: SCHEDULED_TERMS_ID,
    subscription_type: SUBSCRIPTION_TYPES.SCHEDULED,
    product_id: planId,
    send_notification: true,
    delivery_day: firstDate ? weekdayOf(firstDate) : (wish ?? FIRST_WEEKDAY),
    initial_cycle_date: firstDate,
    plan_frequency_id: WEEKLY_FREQUENCY_ID,
    ...(couponCode && { coupon_code: couponCode }),
  }),
);

/** The request that would create the subscription now. The service fills in what is missing. */
export const selectSubscriptionBody = (state: RootState, purchase: Purchase): SubscriptionBody =>
  bodyIn(state, purchase);
