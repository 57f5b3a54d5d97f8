import { weakMapMemoize } from 'reselect';
import { PRODUCT_TYPE } from '../cart/productTypes';
import { isReadyToEatPlan } from '../upsell/constants';
import { ProductAttributes, type ProductAttribute } from './model';

/** A product, or a line of the cart. */
export interface PricedItem {
  legacyType?: string;
  productType?: string;
  product_type?: string;
  attributes?: readonly ProductAttribute[];
  product?: {
    product_detail_info?: { type?: string; attributes?: readonly ProductAttribute[] } | null;
  };
}

/** What a meal is to its buyer: to cook, or ready to eat. A grocery is neither. */
export type MealKind = 'kit' | 'ready';

/** Newer records tell a ready meal by its type, older ones by an attribute. */
export function mealKindOf(item: PricedItem | null | undefined): MealKind | undefined {
  const details = item?.product?.product_detail_info;
  if ((details?.type ?? item?.productType) === PRODUCT_TYPE.HEAT_AND_EAT) return 'ready';
  if ((item?.product_type ?? item?.legacyType) === PRODUCT_TYPE.RECIPE) return 'kit';
  const isReady = (details?.attributes ?? item?.attributes)?.some(
    ({ code, value }) => code === ProductAttributes.IS_READY_TO_EAT && !!value && value !== '0',
  );
  return isReady ? 'ready' : undefined;
}

/** The kind of meals that a plan consists of. */
export const mealKindOfPlan = (planTag: string | null | undefined): MealKind =>
  isReadyToEatPlan(planTag) ? 'ready' : 'kit';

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
