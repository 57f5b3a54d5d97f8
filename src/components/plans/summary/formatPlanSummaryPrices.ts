/*
 * Gathers the amounts for the summary's rows, leaving the division into servings to
 * `servingPricesOf`.
 */
import { servingPricesOf } from '@/state/upsell/servingPrice';
import type { PlanModel } from '@/state/upsell/types';

/** The prices of a plan per serving and for delivery. Everything is 0 without a plan. */
export function formatPlanSummaryPrices(plan?: PlanModel | null) {
  const pricing = plan?.pricing;
  const { regular, discounted } = servingPricesOf(plan);
  // May be a number or a text such as "5", so it is returned as it came and converted only for the
  // comparison with 0.
  const shippingDiscount = pricing?.shippingDiscount ?? 0;
  // `totalPricingDiscount` is made a number, while the shipping amounts keep the type they came
  // with.
  return {
    pricing,
    servingPrice: regular,
    discountedServingPrice: discounted,
    hasServingDiscount: regular > discounted,
    baseShipping: pricing?.baseShipping ?? 0,
    shippingDiscount,
    discountedShipping: pricing?.discountedShipping ?? 0,
    hasShippingDiscount: Number(shippingDiscount) > 0,
    totalPricingDiscount: Number(pricing?.priceDiscount ?? 0),
  };
}

export type PlanSummaryPrices = ReturnType<typeof formatPlanSummaryPrices>;
