import { inCents } from '@/formatting/money';
import type { PlanModel } from './types';

type Priced = Partial<Pick<PlanModel, 'pricing' | 'numberOfRecipes' | 'numberOfServings'>>;

const wholeNumber = (count: unknown): number => Math.trunc(Number(count)) || 0;

export const servingsPerWeek = ({ numberOfRecipes, numberOfServings }: Priced): number =>
  wholeNumber(numberOfRecipes) * wholeNumber(numberOfServings);

interface ServingPrices {
  regular: number;
  /** With the coupon. */
  discounted: number;
}

/** Dollars per serving; 0 when they are unknown. The service names the regular price, or it is worked out. */
export function servingPricesOf(plan: Priced | null = {}): ServingPrices {
  const { pricing } = plan ?? {};
  const servings = servingsPerWeek(plan ?? {});
  const meals = inCents(pricing?.basePrice);
  // Half a cent goes up.
  const perServing = (cents: number) => (servings > 0 ? Math.round(cents / servings) : 0);
  const regular = inCents(pricing?.pricePerPortion) || perServing(meals);
  // Not from the total: that holds the delivery fee, which the regular price of a serving does not.
  const discount = inCents(pricing?.priceDiscount);
  const isDiscounted = discount > 0 && meals > 0 && servings > 0;
  const discounted = isDiscounted ? perServing(Math.max(0, meals - discount)) : regular;
  return { regular: regular / 100, discounted: discounted / 100 };
}
