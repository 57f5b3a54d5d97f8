/*
 * Turns subscription and coupon actions into analytics events. Each handler runs once the slices
 * have taken the action and passes its event to `logAnalytics`. A first signup and a reactivation
 * arrive as the same action, so the store's past subscription info tells them apart, for successes
 * and errors alike.
 */
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories } from '@/services/analytics/vocabulary';
import type { StoreAccess } from '../contract';
import type { Handlers } from './types';

const { FLEX_UPSELL } = eventActions;
const { SAVE_SUBSCRIPTION } = eventActions.FLEX_SUBSCRIPTION;

/**
 * Reads the state as the action left it: a slice that cleared `pastSubscriptionInfo` on the same
 * action would turn reactivations into signups.
 */
const wasSubscriber = ({ getState }: StoreAccess) =>
  !!getState().upsellReducer.pastSubscriptionInfo;

export const subscriptionEvents: Handlers = {
  'upsell/FLEX_SUBSCRIPTION_SET': ({ flex, planTag, paymentMethod }, store) =>
    wasSubscriber(store)
      ? logAnalytics(
          eventCategories.REACTIVATION,
          FLEX_UPSELL.REACTIVATION_SUCCESS,
          String(flex.id),
          { plan_tag: planTag },
        )
      : logAnalytics(eventCategories.FLEX_SIGNUP, FLEX_UPSELL.SIGNUP_SUCCESS, String(flex.id), {
          plan_tag: planTag,
          paymentMethod,
        }),

  'upsell/FLEX_SUBSCRIPTION_UPDATE_SET': ({ flex, planTag }) =>
    logAnalytics(eventCategories.FLEX_SUBSCRIPTION, SAVE_SUBSCRIPTION, String(flex.id), {
      plan_tag: planTag,
    }),

  'upsell/FLEX_SUBSCRIPTION_ERROR': (_, store) =>
    wasSubscriber(store)
      ? logAnalytics(eventCategories.REACTIVATION_ERROR, SAVE_SUBSCRIPTION, 'Reactivation Error')
      : logAnalytics(eventCategories.FLEX_SUBSCRIPTION_ERROR, SAVE_SUBSCRIPTION, 'Sign up Error'),

  'coupon/SET_COUPON_SUCCESS': ({ coupon }) => {
    // Coupons of another origin send no event.
    if (coupon.origin !== 'CURATED') return undefined;
    // Refused coupons come through this action too, so `is_valid` decides. An `error` of 'expired'
    // gives the label 'Coupon Error - expired'.
    const [action, label] = coupon.is_valid
      ? [FLEX_UPSELL.COUPON_SUCCESS, 'Coupon - Apply Success']
      : [FLEX_UPSELL.COUPON_ERROR, `Coupon Error - ${coupon.error ?? ''}`];
    return logAnalytics(eventCategories.FLEX_UPSELL, action, label);
  },
};
