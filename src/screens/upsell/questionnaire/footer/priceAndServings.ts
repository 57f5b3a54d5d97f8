import { createSelector } from 'reselect';

import { formatPlanSummaryPrices } from '@/components/plans/summary/formatPlanSummaryPrices';
import type { PlanAmount, PlanModel } from '@/state/upsell/types';
import { selectChosenCard, selectLeadingPlanType } from '@/state/upsell/recommendations';

/** Amounts are dollars. All fields are absent until there is a plan. */
export interface PriceAndServings {
  totalNumberOfMeals?: number;
  price_per_portion?: PlanAmount | null;
  discounted_price_per_portion?: PlanAmount | null;
}

/** Of the chosen plan, or else the best one, if it is sold with the chosen servings and recipes. */
export const selectMealKitPriceAndServings = createSelector(
  selectChosenCard,
  selectLeadingPlanType,
  (chosen, leadingType): PriceAndServings | undefined => {
    const size = chosen?.plans[0];
    if (!size || chosen.planId?.toLowerCase() !== leadingType?.toLowerCase()) return undefined;
    const { pricing, number_of_portions = 0, number_of_recipes = 0 } = size;
    return { ...pricing, totalNumberOfMeals: number_of_portions * number_of_recipes };
  },
);

export function readyToEatPriceAndServings(plan?: PlanModel): PriceAndServings {
  if (!plan) return {};
  const { servingPrice, discountedServingPrice } = formatPlanSummaryPrices(plan);
  return {
    totalNumberOfMeals: plan.numberOfRecipes,
    price_per_portion: servingPrice,
    discounted_price_per_portion: discountedServingPrice,
  };
}
