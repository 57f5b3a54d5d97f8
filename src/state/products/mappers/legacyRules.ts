/** What the two older generations of records have in common. */
import { memoize } from '@/utilities/memoize';
import { getDay } from '@/formatting/weekdays';
import translate from '@/i18n';
import {
  ProductType,
  type LegacyQuantity,
  type LegacyStock,
  type ProductPriceModel,
  type ProductQuantity,
} from '../model';

const { RECIPE } = ProductType;

const englishWeekday = memoize((date: string) => getDay(date, 'en'));

/** A recipe is in stock by the weekday of its delivery, a grocery unless it says otherwise. */
export function isInStock(
  type: string,
  stock: LegacyStock | null | undefined,
  deliveryDate: string,
): boolean {
  if (type !== RECIPE) return !!(stock ?? true);
  return typeof stock === 'object' && !!stock?.[englishWeekday(deliveryDate)];
}

/** The discount in percent, cut to a twentieth of one; 0 without both prices. */
export function discountPercentNearest5Cents(price?: number, listPrice?: number): number {
  if (typeof price !== 'number' || !listPrice) return 0;
  return Math.floor((100 - (price / listPrice) * 100) * 20) / 20;
}

/** What is sold by the unit is never discounted. */
export const unitPriceModel = (price: number): ProductPriceModel => ({
  displayPrice: price,
  displayPriceMsrp: price,
  msrpDiscountPercentage: 0,
});

/** The oldest records have theirs in the same form. */
export const getV2QuantityForProductType = (
  received: LegacyQuantity | undefined,
  count: number,
): ProductQuantity => ({
  code: received?.name,
  nameSingular: received?.name,
  namePlural: received?.namePlural,
  quantity: count,
  displayQuantity: received?.value,
});

/** Whatever is counted in servings is shown like a recipe. */
export const getDisplayProductType = (
  namePlural: string | null | undefined,
  type: string,
  servingsText: string = translate('servingTypes.servings'),
): string => (namePlural === servingsText ? RECIPE : type);

interface Counted {
  legacyType?: string;
  quantity?: Pick<ProductQuantity, 'namePlural'>;
}

export const addDisplayProductType = <Product extends Counted>(product: Product) => ({
  ...product,
  displayProductType: getDisplayProductType(product.quantity?.namePlural, product.legacyType ?? ''),
});
