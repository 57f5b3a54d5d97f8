/** The plan of a customer outside the sign-up: the one that runs, or that a former subscriber comes back to. */
import { createSelector } from 'reselect';
import type { RootState } from '../contract';
import { isFlexSubscriber } from '../delivery/subscriber';
import { getSelectedPlan } from './catalogue/choices';
import { FALLBACK_PLAN_FAMILIES, isReadyToEatPlan, planTypeOf } from './constants';
import { selectAreReadyMealsSold } from './readyMealsArea';
import { selectCurrentPlan } from './selectors';
import type { FamilyWithPlan, SelectedPlan } from './types';

/** Their own plans, the one that they would rather have first: chosen since, or subscribed to before. */
export const selectWantedPlans = createSelector(
  (state: RootState) => state.upsellReducer.choices.reactivation.plans,
  (state: RootState) => state.upsellReducer.pastSubscriptionInfo?.product?.plan_tag,
  (chosen, former): readonly string[] => (former ? [...chosen, former] : chosen),
);

/** The first of their own plans that is sold there, or else a first meal kit. Nothing without prices. */
const selectReturnPlan = createSelector(
  (state: RootState) => state.upsellReducer.plans,
  selectWantedPlans,
  selectAreReadyMealsSold,
  (families, wanted, areReadyMealsSold): FamilyWithPlan | undefined => {
    for (const tag of wanted) {
      const own = getSelectedPlan({ plans: families }, planTypeOf(tag), tag);
      if (own && (!isReadyToEatPlan(tag) || areReadyMealsSold)) return own;
    }
    const kits = families.find(({ code, plans }) => !isReadyToEatPlan(code) && plans.length > 0);
    return kits && { ...kits, plan: kits.plans[0] };
  },
);

const isReturning = (state: RootState): boolean =>
  !isFlexSubscriber(state.userReducer.user) && selectWantedPlans(state).length > 0;

const selectRunningPlan = createSelector(
  (state: RootState) => state.upsellReducer.plans,
  selectCurrentPlan,
  (families, { currentPlan, parentPlan }): FamilyWithPlan | undefined => {
    const family = families.find(({ code }) => code === parentPlan.code);
    return family && currentPlan ? { ...family, plan: currentPlan } : undefined;
  },
);

const NO_SELECTION: SelectedPlan = {};

/** Who has and had none is shown what the price list suggests. */
export const selectOwnPlan = createSelector(
  (state: RootState) => (isReturning(state) ? selectReturnPlan(state) : selectRunningPlan(state)),
  (state: RootState) => state.upsellReducer.selectedPlan ?? NO_SELECTION,
  (own, suggested): SelectedPlan => (own ? { ...own, state: suggested.state } : suggested),
);

/** The name of the plan that they would rather have, where another one had to take its place. */
export function selectGonePlan(state: RootState): string | undefined {
  const [wanted] = selectWantedPlans(state);
  const offered = isReturning(state) && selectReturnPlan(state)?.plan?.planTag;
  if (!wanted || !offered || offered.toLowerCase() === wanted.toLowerCase()) return undefined;
  const code = planTypeOf(wanted.toLowerCase());
  const family = state.upsellReducer.plans.find((each) => each.code === code);
  return family?.name ?? FALLBACK_PLAN_FAMILIES.find((each) => each.code === code)?.name ?? code;
}
