import type { PlanAmount, PlanModel } from '@/state/upsell/types';

/** What a plan costs, by the serving and for its delivery. All is 0 without a plan. */
export function formatPlanSummaryPrices(plan?: PlanModel | null) {
  const pricing = plan?.pricing;
  const servings = (plan?.numberOfServings ?? 0) * (plan?.numberOfRecipes ?? 0);
  // In whole cents, so that half a cent is exactly that and goes up.
  const perServing = (amount: PlanAmount = 0) =>
    servings > 0 ? Math.round(Math.round(Number(amount) * 100) / servings) / 100 : 0;
  const servingPrice = perServing(pricing?.basePrice);
  const discountedServingPrice = perServing(pricing?.totalCost);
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
