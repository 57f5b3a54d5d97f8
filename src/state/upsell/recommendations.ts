import { createSelector } from 'reselect';
import { itemsOf, type PlanCard } from '@/services/content';
import { planCardsOf } from '../cms/planCards';
import { STATES, type RootState } from '../contract';
import { filterPlansBySelectedOptions } from './catalogue/recommended';
import { nearestCount } from './answers';
import { FALLBACK_PLAN_FAMILIES, planTypeOf, VEGETARIAN_PLAN_TYPE } from './constants';
import type { PlanPrices, RecommendedCard } from './types';

/** 4 of "servings_4", and of "4". Not a number without an answer. */
export const countOf = ([answer = '']: readonly string[]): number =>
  Number.parseInt(answer.slice(answer.lastIndexOf('_') + 1), 10);

const selectServingCount = ({ upsellReducer }: RootState) =>
  countOf(upsellReducer.selectedOptions.numberOfServings);

/** Cards, price lists and tags need not write a type alike. */
const isSameType = (one?: string | null, other?: string): boolean =>
  !!one && one.toLowerCase() === other?.toLowerCase();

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
        const hasCard = cards.some(({ planId }) => isSameType(planId, type));
        return hasCard && fitting.length > 0 ? [[type, fitting]] : [];
      }),
    ),
);

/**
 * The type of the meal kit that the visitor chose before. Who says afterwards that they eat no meat is
 * a vegetarian like any other.
 */
export const selectChosenType = (state: RootState): string | undefined => {
  const [best] = Object.keys(selectRecommendedSizes(state));
  const { plans } = state.upsellReducer.choices.signup;
  return isSameType(best, VEGETARIAN_PLAN_TYPE) ? undefined : planTypeOf(plans[0]);
};

/** The type that the visitor chose before, in whatever size, and else the best. */
export const selectLeadingPlanType = createSelector(
  selectRecommendedSizes,
  selectChosenType,
  (sizes, chosen): string | undefined =>
    Object.keys(sizes).find((type) => isSameType(type, chosen)) ?? Object.keys(sizes)[0],
);

/** The recipes a week in which that type comes, as the answers write them. */
export const selectOfferedRecipeCounts = createSelector(
  selectRecommendedSizes,
  selectLeadingPlanType,
  (sizes, type) => (sizes[type ?? ''] ?? []).map((size) => String(size.number_of_recipes)),
);

/** The card names the size, and the recommendations tell its count: the price list may still be on its way. */
export const selectMostPopularRecipeQuantity = createSelector(
  ({ upsellReducer }: RootState) => upsellReducer.recommendedPlans?.plan,
  selectLeadingPlanType,
  selectCards,
  (recommended, type, cards): number | undefined => {
    const code = cards.find(({ planId }) => isSameType(planId, type))?.favoritePlanSize?.code;
    return recommended?.[type ?? '']?.find(({ plan_tag }) => plan_tag === code)?.number_of_recipes;
  },
);

/**
 * The recipes a week that would be bought: as many as the visitor chose, or the nearest number in which the
 * leading type comes. Who has not chosen is suggested the popular one.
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

/** The card that would be bought: of the plan that the visitor chose before, and else the best. */
export const selectChosenCard = createSelector(
  selectPlansWithSelectedOptions,
  selectChosenType,
  (cards, chosen): RecommendedCard | undefined =>
    cards.find(({ planId }) => isSameType(planId, chosen)) ?? cards[0],
);

export const GTKY_PLAN_PAGE_STEP_SIX_MAX_RECOMMENDATIONS = 3;

/** The best cards, and among them the one of the type that was chosen before. */
export const selectCardsInSight = createSelector(
  selectPlansWithSelectedOptions,
  (_: RootState, chosenBefore: string | undefined) => chosenBefore,
  (plansWithSelectedOptions, type): readonly RecommendedCard[] => {
    const best = plansWithSelectedOptions.slice(0, GTKY_PLAN_PAGE_STEP_SIX_MAX_RECOMMENDATIONS);
    const own = plansWithSelectedOptions.find(({ planId }) => isSameType(planId, type));
    return !own || best.includes(own) ? best : [...best.slice(0, -1), own];
  },
);

/** The name of the type that was chosen before, where it does not suit the answers any more. */
export function selectMissedPlan(state: RootState, chosenBefore?: string): string | undefined {
  const isChosen = ({ planId }: PlanCard) => isSameType(planId, chosenBefore);
  return selectPlansWithSelectedOptions(state).some(isChosen)
    ? undefined
    : (selectCards(state).find(isChosen)?.planTitle ?? undefined);
}
