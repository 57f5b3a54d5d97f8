import translate from '@/i18n';
import { ProductType } from '@/state/products/model';
import { weightHelper } from '@/state/products/units';
import type { CardProduct } from '../card/types';

/** "per serving", "6 bags"; empty where the unit has no name. */
export function productCardServingText({
  legacyType,
  quantity,
  price,
  portionSize,
}: CardProduct): string {
  if (!quantity?.nameSingular && !quantity?.namePlural) return '';
  // A meal that the plan has no price for is priced as a whole.
  const isWhole = legacyType === ProductType.RECIPE && !!price?.unitPrice;
  const count = (isWhole && portionSize) || quantity.quantity;
  return translate('productCard.quantityUnit', {
    count,
    quantity: count,
    nameSingular: quantity.nameSingular?.toLowerCase() ?? '',
    namePlural: quantity.namePlural?.toLowerCase() ?? '',
  });
}

/** "(500g)"; empty for a recipe, and without a weight. */
export const productCardWeightText = ({ legacyType, weight }: CardProduct): string =>
  legacyType !== ProductType.RECIPE && weight && weight.weight > 0
    ? weightHelper(weight.weight, weight.code)
    : '';
