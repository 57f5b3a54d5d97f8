import { createSelector } from 'reselect';

import { itemsOf, type PlanCard } from '@/services/content';
import { planCardsOf } from '@/state/cms/planCards';
import { STATES, type RootState } from '@/state/contract';
import { filterPlansBySelectedOptions } from '@/state/upsell/catalogue/recommended';
import { FALLBACK_PLAN_FAMILIES } from '@/state/upsell/constants';
import { selectSelectedPlan } from '@/state/upsell/selectors';
import type { PlanPrices, RecommendedCard } from '@/state/upsell/types';

/** 4 of "servings_4", and of "4". Not a number without an answer. */
export const countOf = ([answer = '']: readonly string[]): number =>
  Number.parseInt(answer.slice(answer.lastIndexOf('_') + 1), 10);

const selectServingCount = ({ upsellReducer }: RootState) =>
  countOf(upsellReducer.selectedOptions.numberOfServings);

const selectRecipeCount = ({ upsellReducer }: RootState) =>
  countOf(upsellReducer.selectedOptions.numberOfRecipes);

/** For when the content service could not be reached as the app started. */
const PLAIN_CARDS: readonly PlanCard[] = FALLBACK_PLAN_FAMILIES.map(
  ({ code, name, description }) => ({ planId: code, planTitle: name, description }),
);

const selectCards = createSelector(planCardsOf, (cards) =>
  itemsOf(cards).length > 0 ? itemsOf(cards) : PLAIN_CARDS,
);

export const selectRecommendationState = ({ upsellReducer }: RootState) =>
  upsellReducer.recommendedPlans?.state;

/**
 * The recommended sizes that this visitor can buy, the best type first: a type that has no card, or
 * does not come in their number of servings, is not among them. While a request is under way or has
 * failed there are none: what the slice still holds then suits earlier answers.
 */
const selectRecommendedSizes = createSelector(
  ({ upsellReducer: { recommendedPlans } }: RootState) =>
    recommendedPlans?.state === STATES.SUCCESS ? recommendedPlans.plan : undefined,
  selectServingCount,
  selectCards,
  (recommended, servings, cards): PlanPrices =>
    Object.fromEntries(
      Object.entries(recommended ?? {}).flatMap(([type, sizes]) => {
        const fitting = sizes?.filter((size) => size.number_of_portions === servings) ?? [];
        const hasCard = cards.some(({ planId }) => planId?.toLowerCase() === type.toLowerCase());
        return hasCard && fitting.length > 0 ? [[type, fitting]] : [];
      }),
    ),
);

export const selectTopPlanType = (state: RootState): string | undefined =>
  Object.keys(selectRecommendedSizes(state))[0];

/** The recipes a week in which the top type comes, as the answers write them. */
export const selectOfferedRecipeCounts = createSelector(selectRecommendedSizes, (sizes) =>
  (Object.values(sizes)[0] ?? []).map((size) => String(size.number_of_recipes)),
);

export function selectMostPopularRecipeQuantity(state: RootState): number | undefined {
  const topType = selectTopPlanType(state);
  const family = state.upsellReducer.plans.find(({ code }) => code === topType);
  return family?.favoritePlan?.number_of_recipes;
}

/** The cards that come in both counts, the best first. */
export const selectPlansWithSelectedOptions = createSelector(
  selectRecommendedSizes,
  selectServingCount,
  selectRecipeCount,
  selectCards,
  (sizes, servings, recipes, cards): readonly RecommendedCard[] => {
    const matching = filterPlansBySelectedOptions(sizes, servings, recipes, cards);
    return Array.isArray(matching) ? matching : [];
  },
);

/** Who comes back from the plans keeps the one that they chose there, in whatever size. Else the best. */
export const selectChosenCard = createSelector(
  selectPlansWithSelectedOptions,
  (state: RootState) => selectSelectedPlan(state).planId,
  (cards, chosen): RecommendedCard | undefined =>
    cards.find(({ planId }) => planId === chosen) ?? cards[0],
);
