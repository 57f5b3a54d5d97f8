import translate from '@/i18n';
import { getLanguageCode } from '@/i18n/language';
import type { CartLineProduct } from '../../cart/types';
import { ProductType, type ProductModel } from '../model';
import { getQuantityTranslation } from './quantityTranslations';

type Name = string | null | undefined;

/** "1 bag", "4 bags"; whatever is no count of at least one reads "0 bags". */
export function quantityHelper(
  count: number | undefined,
  plural?: Name,
  singular?: Name,
  keepCase = false,
): string {
  if (count === undefined || !(count >= 1)) return `0 ${(plural ?? '').toLocaleLowerCase()}`;
  const name = (count === 1 ? singular : plural) ?? '';
  return `${count} ${keepCase ? name : name.toLocaleLowerCase()}`;
}

/** "2 loaves", or "8 units" for two packs of four: for what is counted by the unit that its weight names. */
export function unitsText(
  packs: number,
  { weight, package_quantity: pack }: Pick<CartLineProduct, 'weight' | 'package_quantity'>,
): string {
  // A pack that names no size still is one of something.
  const count = packs * (Number(pack?.display_quantity) || 1);
  const { singular, plural } = getQuantityTranslation(weight?.unit, getLanguageCode());
  return `${count} ${count === 1 ? singular : plural}`;
}

/** How much a number of units of a product come to: two boxes for four are "8 servings". */
export function quantityInCart(
  cartQuantity: number | undefined,
  { legacyType, quantity }: Pick<ProductModel, 'legacyType' | 'quantity'>,
  portionSize: number | undefined,
): string | null {
  if (!cartQuantity) return null;
  const each = legacyType === ProductType.RECIPE ? portionSize : quantity.displayQuantity;
  // A pack that names no size still is one of something.
  return quantityHelper(cartQuantity * (each || 1), quantity.namePlural, quantity.nameSingular);
}

export const itemsQuantity = (count: number): string =>
  `${count} ${translate(count === 1 ? 'cartScreen.item' : 'cartScreen.items')}`;

/** "(500g)" */
export const weightHelper = (weight: number | string = 0, unit = ''): string =>
  `(${weight}${unit})`;

/** What a price buys: "per serving", "6 bags (500g)". */
export function getProductQty({
  quantity,
  nameSingular,
  namePlural,
  weight,
  type,
}: {
  quantity?: number;
  nameSingular?: Name;
  namePlural?: Name;
  weight?: number | string;
  type?: string;
}): string {
  const text =
    type === ProductType.RECIPE
      ? translate('productDetail.perServing')
      : quantityHelper(quantity, namePlural, nameSingular);
  return weight ? `${text} ${weight}` : text;
}
