/** The selected plan of the sign-up. It follows from the answers and from what is sold at the address. */
import { createSelector } from 'reselect';
import { isSameCode, isSameId } from '@/utilities/text';
import type { RootState } from '../contract';
import { nearestCount, weeklyMealCount } from './answers';
import { formatAPIResponse } from './catalogue/formatAPIResponse';
import { allPlansOf } from './catalogue/ownPlans';
import {
  DEFAULT_PLAN_TYPE,
  isReadyToEatPlan,
  L1_PLAN_CATEGORIES,
  L1_PLAN_CATEGORIES_CONTENTFUL,
  PLANS_TO_PLAN_TYPE,
  type ParentPlan,
} from './constants';
import { selectAreReadyMealsSold } from './readyMealsArea';
import { selectChosenCard } from './recommendations';
import { selectSuggestedPlan } from './selectors';
import type { PlanModel, SelectedPlan } from './types';

const { READY_TO_COOK, READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;

/** Meal kits or ready meals. Until the visitor chooses, it is the kind they had before, if it is sold here. */
export function selectParentPlan(state: RootState): ParentPlan {
  const pressed = state.upsellReducer.choices.signup.parentPlan;
  const former = PLANS_TO_PLAN_TYPE[selectSuggestedPlan(state).code ?? ''] ?? READY_TO_COOK;
  return pressed ?? (selectAreReadyMealsSold(state) ? former : READY_TO_COOK);
}

const countOf = ({ numberOfRecipes }: PlanModel): number => Number(numberOfRecipes);

/** The plan nearest to the number of ready meals that was chosen, or that the answers add up to. */
const selectReadyMeals = createSelector(
  (state: RootState) => state.upsellReducer.plans,
  (state: RootState) => state.upsellReducer.selectedOptions,
  selectSuggestedPlan,
  (families, answers, suggestion): SelectedPlan => {
    const { HEATNEAT: code } = L1_PLAN_CATEGORIES;
    const family = families.find((each) => each.code === code);
    if (!family) return { code };
    const sizes = family.plans;
    const wanted = Number(answers.numberOfRecipes[0]) || weeklyMealCount(answers);
    const count = wanted && nearestCount(sizes.map(countOf), wanted);
    const plan =
      sizes.find((size) => countOf(size) === count) ??
      sizes.find(({ id }) => id === suggestion.plan?.id) ??
      sizes[0];
    return { ...family, plan };
  },
);

/** The recommended card that was chosen, or else the best one, at the prices of the address. */
const selectKit = createSelector(
  selectChosenCard,
  (state: RootState) => state.upsellReducer.plans,
  (state: RootState) => state.upsellReducer.data,
  selectSuggestedPlan,
  (card, families, prices, suggestion): SelectedPlan => {
    const [size] = card?.plans ?? [];
    if (!card || !size) {
      if (suggestion.code && !isReadyToEatPlan(suggestion.code)) return suggestion;
      const family = families.find(({ code }) => code === DEFAULT_PLAN_TYPE);
      return family ? { ...family, plan: family.plans[0] } : { code: DEFAULT_PLAN_TYPE };
    }
    const isSize = ({ planTag }: PlanModel) => isSameCode(planTag, size.plan_tag);
    const family = families.find(({ code }) => isSameCode(code, card.planId));
    const offered = family?.plans.find(isSize);
    if (family && offered) return { ...family, plan: offered };
    // Until there is a price list, the card's own prices are used.
    const sold = prices ? allPlansOf(prices).find(({ id }) => isSameId(id, size.id)) : size;
    return { ...card, plan: sold && formatAPIResponse(sold) };
  },
);

export const selectSignupPlan = createSelector(
  (state: RootState) =>
    selectParentPlan(state) === READY_TO_EAT ? selectReadyMeals(state) : selectKit(state),
  (state: RootState) => state.upsellReducer.selectedPlan?.state,
  (plan, state): SelectedPlan => ({ ...plan, state }),
);
