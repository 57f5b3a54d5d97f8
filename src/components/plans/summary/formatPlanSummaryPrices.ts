import { inCents } from '@/formatting/money';
import type { PlanModel } from '@/state/upsell/types';

/** What a plan costs, by the serving and for its delivery. All is 0 without a plan. */
export function formatPlanSummaryPrices(plan?: PlanModel | null) {
  const pricing = plan?.pricing;
  const servings = (plan?.numberOfServings ?? 0) * (plan?.numberOfRecipes ?? 0);
  // Half a cent goes up.
  const perServing = (cents: number) => (servings > 0 ? Math.round(cents / servings) / 100 : 0);
  const meals = inCents(pricing?.basePrice);
  const servingPrice = perServing(meals);
  // Not from the total: that holds the delivery fee, which the regular price of a serving does not.
  const discountedServingPrice = perServing(Math.max(0, meals - inCents(pricing?.priceDiscount)));
  const shippingDiscount = pricing?.shippingDiscount ?? 0;
  return {
    pricing,
    servingPrice,
    discountedServingPrice,
    hasServingDiscount: servingPrice > discountedServingPrice,
    baseShipping: pricing?.baseShipping ?? 0,
    shippingDiscount,
    discountedShipping: pricing?.discountedShipping ?? 0,
    hasShippingDiscount: Number(shippingDiscount) > 0,
    totalPricingDiscount: Number(pricing?.priceDiscount ?? 0),
  };
}

export type PlanSummaryPrices = ReturnType<typeof formatPlanSummaryPrices>;
