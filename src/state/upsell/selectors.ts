import { createSelector } from 'reselect';
import { isSameId } from '@/utilities/text';
import type { RootState } from '../contract';
import { getFlexSubscription, isFlexSubscriber } from '../delivery/subscriber';
import type { SubscriptionModel } from '../user/types';
import { NO_CHOICES } from './choices';
import { UPSELL_STEPS } from './steps';
import type { PlanFamily, PlanModel, SelectedPlan } from './types';

/** The sign-up funnel is open, and something has been chosen in it. */
export const selectIsInFunnel = ({ upsellReducer }: RootState): boolean =>
  upsellReducer.choices.signup !== NO_CHOICES ||
  (upsellReducer.currentStep ?? UPSELL_STEPS.MY_PLAN) !== UPSELL_STEPS.MY_PLAN;

const NO_SELECTION: SelectedPlan = {};

/** What the price list suggests: the plan that the customer has or had, or else one for newcomers. */
export const selectSuggestedPlan = ({ upsellReducer }: RootState): SelectedPlan =>
  upsellReducer.selectedPlan ?? NO_SELECTION;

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
      const plan = family.plans.find(({ id }) => isSameId(id, planId));
      if (plan) return { currentPlan: plan, parentPlan: { ...family, plan } };
    }
    return { currentPlan: null, parentPlan: { plan: null } };
  },
);

/** Recipes a week in the customer's plan. Until the plans have loaded, the subscription tells. */
export const selectNumberOfRecipes = (state: RootState): number | undefined =>
  selectCurrentPlan(state).currentPlan?.numberOfRecipes ||
  getFlexSubscription(state.userReducer.user)?.product?.number_of_recipes;

/**
 * Dollars that a portion costs in the customer's plan, if the service names them. The menu shows what a meal
 * costs on top of that, so it is never worked out here. No plan is free: zero means unknown.
 */
export const selectPlanPricePerPortion = (state: RootState): number | undefined =>
  Number(selectCurrentPlan(state).currentPlan?.pricing.pricePerPortion) || undefined;

export const isEligibleForReactivation = (
  pastSubscriptionInfo: SubscriptionModel | null | undefined,
  hasActiveFlexSubscription: boolean,
): boolean => !!pastSubscriptionInfo && !hasActiveFlexSubscription;

export const selectIsEligibleForReactivation = (state: RootState): boolean =>
  isEligibleForReactivation(
    state.upsellReducer.pastSubscriptionInfo,
    isFlexSubscriber(state.userReducer.user),
  );

/** We are still finding out whether the visitor had a subscription before. */
export const selectIsPastAwaited = ({ userReducer, upsellReducer }: RootState): boolean =>
  (userReducer.isAnonymous === false && userReducer.isLoaded === undefined) ||
  !!upsellReducer.isPastAwaited;

/** We know whether the customer had a subscription before. */
export const selectIsPastKnown = ({ upsellReducer }: RootState): boolean =>
  upsellReducer.isPastAwaited === false;
