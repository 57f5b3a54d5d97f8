import { weakMapMemoize } from 'reselect';

type Amount = number | string | null | undefined;

export const toDollars = (amount: Amount): number =>
  typeof amount === 'number' ? amount : Number.parseFloat(amount?.replace('$', '') ?? '');

export const currencyFormat = {
  style: 'currency',
  currency: 'CAD',
  currencyDisplay: 'narrowSymbol',
} as const;

type WriteMoney = (dollars: number, options: Readonly<Record<string, unknown>>) => string;

/**
 * What a serving costs on top of the plan, written with `format`: a recipe the difference to the
 * plan's price, anything else its whole price. Null for a recipe at the plan's own price.
 */
export function calculatePricePerServingDifference(
  planPricePerPortion: Amount,
  price: Amount,
  overridePrice: number | null | undefined,
  _productType: string | undefined,
  format: WriteMoney,
  isRecipe: boolean,
): string | null {
  const [own, plan] = [toDollars(price), toDollars(planPricePerPortion)];
  if (!isRecipe) return format(overridePrice || own, currencyFormat);
  return own === plan ? null : format((overridePrice ?? own) - plan, currencyFormat);
}

/**
 * Each text is made once. Pages show `MealPrice`, which knows which meals the plan has a price for.
 * @public
 */
export const differencePricePerServing = weakMapMemoize(calculatePricePerServingDifference);
