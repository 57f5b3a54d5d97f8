import { isSameCode } from '@/utilities/text';

type PlanPrices = Readonly<Record<string, number | undefined>>;

/** What a serving costs the customers of a plan, if the meal has a price of its own for them. */
export function planPriceOf(prices: PlanPrices | null = {}, planTag = ''): number | undefined {
  if (!prices || planTag in prices) return prices?.[planTag];
  const price = prices[Object.keys(prices).find((tag) => isSameCode(tag, planTag)) ?? ''];
  // Only the price under the very tag that was asked for has been read as a number.
  return price && Number(price);
}
