import { createSelector } from 'reselect';
import type { RootState } from '../contract';
import { getFlexSubscription, isFlexSubscriber } from '../delivery/subscriber';
import { NO_CHOICES } from './choices';
import { UPSELL_STEPS } from './steps';
import { isEligibleForReactivation } from './subscription';
import type { PlanFamily, PlanModel } from './types';

/** The sign-up funnel is open, and something has been chosen in it. */
export const selectIsInFunnel = ({ upsellReducer }: RootState): boolean =>
  upsellReducer.choices.signup !== NO_CHOICES ||
  (upsellReducer.currentStep ?? UPSELL_STEPS.MY_PLAN) !== UPSELL_STEPS.MY_PLAN;

export interface CurrentPlan {
  currentPlan: PlanModel | null;
  parentPlan: Partial<PlanFamily> & { plan: PlanModel | null };
}

/** The plan that the customer subscribes to, and its family. */
export const selectCurrentPlan = createSelector(
  (state: RootState) => state.upsellReducer.plans,
  (state: RootState) => getFlexSubscription(state.userReducer.user)?.product?.id,
  (families, planId): CurrentPlan => {
    for (const family of families) {
      const plan = family.plans.find(({ id }) => id === planId);
      if (plan) return { currentPlan: plan, parentPlan: { ...family, plan } };
    }
    return { currentPlan: null, parentPlan: { plan: null } };
  },
);

/** Recipes a week in the customer's plan. The subscription tells it before the plans have come. */
export const selectNumberOfRecipes = (state: RootState): number | undefined =>
  selectCurrentPlan(state).currentPlan?.numberOfRecipes ||
  getFlexSubscription(state.userReducer.user)?.product?.number_of_recipes;

/** Dollars that a portion costs in the customer's plan. No plan is free: zero means unknown. */
export const selectPlanPricePerPortion = (state: RootState): number | undefined =>
  Number(selectCurrentPlan(state).currentPlan?.pricing.pricePerPortion) || undefined;

export const selectIsEligibleForReactivation = (state: RootState): boolean =>
  isEligibleForReactivation(
    state.upsellReducer.pastSubscriptionInfo,
    isFlexSubscriber(state.userReducer.user),
  );

/** They may turn out to have had a subscription, and with it a plan and a day. */
export const selectIsPastAwaited = ({ userReducer, upsellReducer }: RootState): boolean =>
  (userReducer.isAnonymous === false && userReducer.isLoaded === undefined) ||
  !!upsellReducer.isPastAwaited;

/** Until then a customer's former plan and day can still come. */
export const selectIsPastKnown = ({ upsellReducer }: RootState): boolean =>
  upsellReducer.isPastAwaited === false;
