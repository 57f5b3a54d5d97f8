/** The plan that stands in the sign-up: it follows from the answers, and from what is sold at the address. */
import { createSelector } from 'reselect';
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
import type { PlanModel, SelectedPlan } from './types';

const { READY_TO_COOK, READY_TO_EAT } = L1_PLAN_CATEGORIES_CONTENTFUL;

const NO_SELECTION: SelectedPlan = {};

/** The price list puts the plan that they have had first. */
const selectSuggestion = ({ upsellReducer }: RootState): SelectedPlan =>
  upsellReducer.selectedPlan ?? NO_SELECTION;

/** Meal kits or ready meals: as pressed, else the kind that they have had, where it is sold. */
export function selectParentPlan(state: RootState): ParentPlan {
  const pressed = state.upsellReducer.choices.signup.parentPlan;
  const former = PLANS_TO_PLAN_TYPE[selectSuggestion(state).code ?? ''] ?? READY_TO_COOK;
  return pressed ?? (selectAreReadyMealsSold(state) ? former : READY_TO_COOK);
}

const countOf = ({ numberOfRecipes }: PlanModel): number => Number(numberOfRecipes);

/** As many ready meals as were pressed, or else as the answers come to: or the nearest number that is sold. */
const selectReadyMeals = createSelector(
  (state: RootState) => state.upsellReducer.plans,
  (state: RootState) => state.upsellReducer.selectedOptions,
  selectSuggestion,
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

/** The recommended card that was pressed, or else the best, at the prices of the address. */
const selectKit = createSelector(
  selectChosenCard,
  (state: RootState) => state.upsellReducer.plans,
  (state: RootState) => state.upsellReducer.data,
  selectSuggestion,
  (card, families, prices, suggestion): SelectedPlan => {
    const [size] = card?.plans ?? [];
    if (!card || !size) {
      if (suggestion.code && !isReadyToEatPlan(suggestion.code)) return suggestion;
      const family = families.find(({ code }) => code === DEFAULT_PLAN_TYPE);
      return family ? { ...family, plan: family.plans[0] } : { code: DEFAULT_PLAN_TYPE };
    }
    const isSize = ({ planTag }: PlanModel) => planTag === size.plan_tag;
    const family = families.find(({ code }) => code === card.planId?.toLowerCase());
    const offered = family?.plans.find(isSize);
    if (family && offered) return { ...family, plan: offered };
    // A card comes with prices of its own, which count until there is a price list.
    const sold = prices ? allPlansOf(prices).find(({ id }) => id === size.id) : size;
    return { ...card, plan: sold && formatAPIResponse(sold) };
  },
);

export const selectSignupPlan = createSelector(
  (state: RootState) =>
    selectParentPlan(state) === READY_TO_EAT ? selectReadyMeals(state) : selectKit(state),
  (state: RootState) => state.upsellReducer.selectedPlan?.state,
  (plan, state): SelectedPlan => ({ ...plan, state }),
);
