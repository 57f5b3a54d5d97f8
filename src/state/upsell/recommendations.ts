import { createSelector } from 'reselect';
import { itemsOf, type PlanCard } from '@/services/content';
import { isSameCode } from '@/utilities/text';
import { planCardsOf } from '../cms/planCards';
import { STATES, type RootState } from '../contract';
import { filterPlansBySelectedOptions } from './catalogue/recommended';
import { nearestCount } from './answers';
import { FALLBACK_PLAN_FAMILIES, planTypeOf, VEGETARIAN_PLAN_TYPE } from './constants';
import type { PlanPrices, RecommendedCard } from './types';

/** 4 for "servings_4" and for "4". NaN without an answer. */
export const countOf = ([answer = '']: readonly string[]): number =>
  Number.parseInt(answer.slice(answer.lastIndexOf('_') + 1), 10);

const selectServingCount = ({ upsellReducer }: RootState) =>
  countOf(upsellReducer.selectedOptions.numberOfServings);

/** Used if the content could not be loaded when the app started. */
const PLAIN_CARDS: readonly PlanCard[] = FALLBACK_PLAN_FAMILIES.map(
  ({ code, name, description }) => ({ planId: code, planTitle: name, description }),
);

const selectCards = createSelector(planCardsOf, (cards) =>
  itemsOf(cards).length > 0 ? itemsOf(cards) : PLAIN_CARDS,
);

export const selectRecommendationState = ({ upsellReducer }: RootState) =>
  upsellReducer.recommendedPlans?.state;

/**
 * The recommended sizes that this visitor can buy, the best type first. Types without a card, or without
 * their number of servings, are left out. Empty during a request and after a failed one, because what the
 * slice still holds was recommended for earlier answers.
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
        const hasCard = cards.some(({ planId }) => isSameCode(planId, type));
        return hasCard && fitting.length > 0 ? [[type, fitting]] : [];
      }),
    ),
);

/**
 * The type of the meal kit that the visitor chose before. It is ignored if the answers now suggest the
 * vegetarian plan.
 */
export const selectChosenType = (state: RootState): string | undefined => {
  const [best] = Object.keys(selectRecommendedSizes(state));
  const { plans } = state.upsellReducer.choices.signup;
  return isSameCode(best, VEGETARIAN_PLAN_TYPE) ? undefined : planTypeOf(plans[0]);
};

/** The type that the visitor chose before, in any size, or else the best one. */
export const selectLeadingPlanType = createSelector(
  selectRecommendedSizes,
  selectChosenType,
  (sizes, chosen): string | undefined =>
    Object.keys(sizes).find((type) => isSameCode(type, chosen)) ?? Object.keys(sizes)[0],
);

/** The numbers of recipes a week that this type is sold with, as text. */
export const selectOfferedRecipeCounts = createSelector(
  selectRecommendedSizes,
  selectLeadingPlanType,
  (sizes, type) => (sizes[type ?? ''] ?? []).map((size) => String(size.number_of_recipes)),
);

/** Looks the count up in the recommendations, because the price list may not have loaded yet. */
export const selectMostPopularRecipeQuantity = createSelector(
  ({ upsellReducer }: RootState) => upsellReducer.recommendedPlans?.plan,
  selectLeadingPlanType,
  selectCards,
  (recommended, type, cards): number | undefined => {
    const code = cards.find(({ planId }) => isSameCode(planId, type))?.favoritePlanSize?.code;
    return recommended?.[type ?? '']?.find(({ plan_tag }) => isSameCode(plan_tag, code))
      ?.number_of_recipes;
  },
);

/**
 * The recipes a week that would be bought: the number that the visitor chose, or the nearest one that the
 * leading type is sold with. Until they choose, it is the most popular one.
 */
export const selectRecipeCount = createSelector(
  selectOfferedRecipeCounts,
  selectMostPopularRecipeQuantity,
  ({ upsellReducer }: RootState) => upsellReducer.selectedOptions.numberOfRecipes,
  (offered, popular, answer): number | undefined => {
    const counts = offered.map(Number).sort((one, other) => one - other);
    const chosen = countOf(answer);
    return chosen
      ? nearestCount(counts, chosen)
      : (counts.find((count) => count === popular) ?? counts[0]);
  },
);

/** The cards that are sold with both counts, the best first. */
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

/** The card that would be bought: the type that the visitor chose before, or else the best one. */
export const selectChosenCard = createSelector(
  selectPlansWithSelectedOptions,
  selectChosenType,
  (cards, chosen): RecommendedCard | undefined =>
    cards.find(({ planId }) => isSameCode(planId, chosen)) ?? cards[0],
);

export const GTKY_PLAN_PAGE_STEP_SIX_MAX_RECOMMENDATIONS = 3;

/** The best cards, always including the type that was chosen before. */
export const selectCardsInSight = createSelector(
  selectPlansWithSelectedOptions,
  (_: RootState, chosenBefore: string | undefined) => chosenBefore,
  (plansWithSelectedOptions, type): readonly RecommendedCard[] => {
    const best = plansWithSelectedOptions.slice(0, GTKY_PLAN_PAGE_STEP_SIX_MAX_RECOMMENDATIONS);
    const own = plansWithSelectedOptions.find(({ planId }) => isSameCode(planId, type));
    return !own || best.includes(own) ? best : [...best.slice(0, -1), own];
  },
);

/** The name of the type that was chosen before, if it no longer suits the answers. */
export function selectMissedPlan(state: RootState, chosenBefore?: string): string | undefined {
  const isChosen = ({ planId }: PlanCard) => isSameCode(planId, chosenBefore);
  return selectPlansWithSelectedOptions(state).some(isChosen)
    ? undefined
    : (selectCards(state).find(isChosen)?.planTitle ?? undefined);
}
