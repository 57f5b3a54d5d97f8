import { PRODUCT_TYPE } from '../cart/productTypes';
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

export const toDollars = (amount: number | string | null | undefined): number =>
  typeof amount === 'number' ? amount : Number.parseFloat(amount?.replace('$', '') ?? '');
