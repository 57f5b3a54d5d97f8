import { ProductAttributes, ProductType, type ProductAttribute } from './model';

/** A product, or a line of the cart. */
export interface PricedItem {
  legacyType?: string;
  product_type?: string;
  quantity?: number | { code?: string };
  attributes?: readonly ProductAttribute[];
  product?: { product_detail_info?: { attributes?: readonly ProductAttribute[] } | null };
}

/** Meals, and groceries that are counted in servings. */
export function isSoldByTheServing(item: PricedItem | null | undefined): boolean {
  if (!item) return false;
  const type = item.product_type ?? item.legacyType;
  const unit = (typeof item.quantity === 'object' && item.quantity?.code) || '';
  const attributes = item.product?.product_detail_info?.attributes ?? item.attributes ?? [];
  return (
    type === ProductType.RECIPE ||
    (type === ProductType.STANDALONE_PRODUCT && /serving|portion/i.test(unit)) ||
    attributes.some(
      ({ code, value }) => code === ProductAttributes.IS_READY_TO_EAT && !!value && value !== '0',
    )
  );
}

type Dollars = number | string | null | undefined;

export const toDollars = (amount: Dollars): number =>
  typeof amount === 'number' ? amount : Number.parseFloat(amount?.replace('$', '') ?? '');

/**
 * What a serving costs on top of the plan, in dollars: a recipe the difference to the plan's price,
 * anything else its whole price. Absent where a price that it takes is not known.
 */
export function differencePricePerServing(
  planPricePerPortion: Dollars,
  price: Dollars,
  isRecipe: boolean,
): number | undefined {
  const [own, plan] = [toDollars(price), toDollars(planPricePerPortion)];
  if (Number.isNaN(own)) return undefined;
  if (!isRecipe) return own;
  return plan > 0 ? own - plan : undefined;
}
