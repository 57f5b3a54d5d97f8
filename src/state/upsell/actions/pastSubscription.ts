/*
 * Asks for the subscription that a customer cancelled last and builds the actions for its result,
 * and also holds the flag of a one-click reactivation. The fetching action names the two creators
 * that follow it, one for the reply and one for the failure; the flag is set by a separate call
 * and takes no request.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';
import { SUBSCRIPTION_TYPES } from '../../delivery/subscriber';
import type { SubscriptionModel } from '../../user/types';

declare module '../../contract' {
  interface Actions {
    'upsell/PLANS_FETCHING': Fetching;
    'upsell/UPSELL_PAST_SUBSCRIPTION_INFO': { pastSubscriptionInfo: SubscriptionModel | null };
    'upsell/UPSELL_PAST_SUBSCRIPTION_INFO_ERROR_ERROR': { error: Failure };
    'upsell/ONE_CLICK_REACTIVATION': { oneClickReactivated: boolean };
  }
}

/** The weekly subscription that the customer cancelled last. */
export const fetchPastSubscriptionInfo = (userId: number): ActionOf<'upsell/PLANS_FETCHING'> => ({
  type: 'upsell/PLANS_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}/subscription/last-cancelled`,
    params: { subscription_type: SUBSCRIPTION_TYPES.SCHEDULED },
    none: null,
    expects: shape.record({ id: shape.id }),
    nextAction: setPastSubscriptionInfo,
    errorAction: setPastSubscriptionInfoError,
  },
});

/**
 * A missing argument becomes null, so the payload is never undefined and "none" has one form.
 */
export const setPastSubscriptionInfo = (
  pastSubscriptionInfo: SubscriptionModel | null = null,
): ActionOf<'upsell/UPSELL_PAST_SUBSCRIPTION_INFO'> => ({
  type: 'upsell/UPSELL_PAST_SUBSCRIPTION_INFO',
  pastSubscriptionInfo,
});

export const setPastSubscriptionInfoError = (
  error: Failure,
): ActionOf<'upsell/UPSELL_PAST_SUBSCRIPTION_INFO_ERROR_ERROR'> => ({
  type: 'upsell/UPSELL_PAST_SUBSCRIPTION_INFO_ERROR_ERROR',
  error,
});

/**
 * Called without an argument it takes the flag back; setting it needs an explicit `true`.
 */
export const setOneClickReactivated = (
  oneClickReactivated = false,
): ActionOf<'upsell/ONE_CLICK_REACTIVATION'> => ({
  type: 'upsell/ONE_CLICK_REACTIVATION',
  oneClickReactivated,
});
