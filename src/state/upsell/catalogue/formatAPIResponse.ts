/*
 * Converts a plan from the service's field names to the app's, with a text in place of missing
 * amounts.
 */
import type { ApiPlan, PlanModel } from '../types';

const NO_AMOUNT = '0.00';

/**
 * Without a plan the result still has its full shape: the plan's own fields are undefined and the
 * amounts read "0.00", so callers can read `pricing` without a check.
 */
export function formatAPIResponse(plan?: ApiPlan): PlanModel {
  const pricing = plan?.pricing;
  const coupon = pricing?.coupon;
  // With `||` a zero or empty amount also becomes "0.00"; `pricePerPortion` uses `??`, so only
  // null or undefined is replaced.
  return {
    id: plan?.id,
    planTag: plan?.plan_tag,
    numberOfRecipes: plan?.number_of_recipes,
    numberOfServings: plan?.number_of_portions,
    planConfig: plan?.planConfig,
    title: plan?.title,
    description: plan?.description,
    pricing: {
      basePrice: pricing?.base_price || NO_AMOUNT,
      priceDiscount: pricing?.price_discount || NO_AMOUNT,
      discountedPrice: pricing?.discounted_price || NO_AMOUNT,
      baseShipping: pricing?.base_shipping || NO_AMOUNT,
      shippingDiscount: pricing?.shipping_discount || NO_AMOUNT,
      discountedShipping: pricing?.discounted_shipping || NO_AMOUNT,
      totalCost: pricing?.total || NO_AMOUNT,
      pricePerPortion: pricing?.price_per_portion ?? NO_AMOUNT,
      coupon: {
        id: coupon?.id,
        isValid: coupon?.is_valid,
        code: coupon?.code,
        type: coupon?.type,
        value: coupon?.value,
        only_for_old_clients: coupon?.only_for_old_clients,
        howManyTimes: coupon?.how_many_times,
        message: coupon?.message,
        error: coupon?.error,
      },
    },
    variable_coupon_pricing: plan?.variable_coupon_pricing,
  };
}
