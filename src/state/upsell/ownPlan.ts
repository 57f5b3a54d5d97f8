/** The plan of a customer outside the sign-up: the one they have, or the one they would come back to. */
import { createSelector } from 'reselect';
import type { RootState } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import { getSelectedPlan, offeredSizes, selectServing } from './catalogue/sizes';
import { FALLBACK_PLAN_FAMILIES, isReadyToEatPlan, PLAN_SOURCES, planTypeOf } from './constants';
import { selectAreReadyMealsSold } from './readyMealsArea';
import { selectCurrentPlan, selectSuggestedPlan } from './selectors';
import type { SelectedPlan } from './types';

/** The plan that the customer subscribes to. Until its prices are known, the suggested one. */
export const selectRunningPlan = createSelector(
  (state: RootState) => state.upsellReducer.plans,
  selectCurrentPlan,
  selectSuggestedPlan,
  (families, { currentPlan, parentPlan }, suggested): SelectedPlan => {
    const family = families.find(({ code }) => code === parentPlan.code);
    return family && currentPlan
      ? { ...family, plan: currentPlan, state: suggested.state }
      : suggested;
  },
);

const selectFormerProduct = (state: RootState) => state.upsellReducer.pastSubscriptionInfo?.product;

/** The tag of the plan that they had. Where its size is no longer sold, the nearest of the same family. */
const selectFormerPlan = createSelector(
  (state: RootState) => state.upsellReducer.plans,
  selectFormerProduct,
  (families, product): string | undefined => {
    const tag = product?.plan_tag;
    const code = planTypeOf(tag);
    const family = families.find((each) => each.code === code);
    if (!family || getSelectedPlan({ plans: families }, code, tag)) return tag;
    const sizes = offeredSizes(family, PLAN_SOURCES.reactivation);
    const nearest = selectServing(sizes, product?.number_of_recipes, product?.number_of_portions);
    return nearest?.planTag ?? tag;
  },
);

const selectChosenPlans = (state: RootState) => state.upsellReducer.choices.reactivation.plans;

/** The plans that a former subscriber has chosen since, the latest first, and then the one they had. */
export const selectWantedPlans = createSelector(
  selectChosenPlans,
  selectFormerPlan,
  (chosen, former): readonly string[] => (former ? [...chosen, former] : chosen),
);

/** The first of these that is sold at their address, or else a meal kit. */
const selectReturnPlan = createSelector(
  (state: RootState) => state.upsellReducer.plans,
  selectWantedPlans,
  selectAreReadyMealsSold,
  selectSuggestedPlan,
  (families, wanted, areReadyMealsSold, suggested): SelectedPlan => {
    const { state } = suggested;
    for (const tag of wanted) {
      const own = getSelectedPlan({ plans: families }, planTypeOf(tag), tag);
      if (own && (!isReadyToEatPlan(tag) || areReadyMealsSold)) return { ...own, state };
    }
    const kits = families.find(({ code, plans }) => !isReadyToEatPlan(code) && plans.length > 0);
    return kits ? { ...kits, plan: kits.plans[0], state } : suggested;
  },
);

const isReturning = (state: RootState): boolean =>
  !isFlexSubscriber(state.userReducer.user) && selectWantedPlans(state).length > 0;

export const selectOwnPlan = (state: RootState): SelectedPlan =>
  isReturning(state) ? selectReturnPlan(state) : selectRunningPlan(state);

/**
 * The name of the plan that a former subscriber wants, where it isn't sold, or not in their size, and another takes
 * its place.
 */
export function selectGonePlan(state: RootState): string | undefined {
  const wanted = selectChosenPlans(state)[0] ?? selectFormerProduct(state)?.plan_tag;
  const offered = isReturning(state) && selectReturnPlan(state).plan?.planTag;
  if (!wanted || !offered || offered.toLowerCase() === wanted.toLowerCase()) return undefined;
  const code = planTypeOf(wanted.toLowerCase());
  const family = state.upsellReducer.plans.find((each) => each.code === code);
  return family?.name ?? FALLBACK_PLAN_FAMILIES.find((each) => each.code === code)?.name ?? code;
}
