import { useLineInBox } from '@/hooks/box';
import { useVariantInCart } from '@/hooks/cart';
import { useIsWeekSkipped, useOwnOrSelectedDate } from '@/hooks/delivery';
import { useCheckAlgoliaV3Index } from '@/hooks/products';
import { useAppSelector } from '@/hooks/store';
import { selectProteinInBox } from '@/state/box/proteins';
import { lineSkuOf } from '@/state/cart/quantities';
import { selectCartLines } from '@/state/cart/selectors';
import { dietOf } from '@/state/products/diet';
import type { GroupVariant } from '@/state/products/model';
import { primaryOf, surchargeOf, withSurcharge } from '@/state/products/proteinPrices';
import { selectProductVariantInfo, selectProteinOptions } from '@/state/variants/selectors';
import type { CardProduct } from './types';

/**
 * How a product stands in the box of a week, or of the selected one. It listens to this product's
 * line alone, so a press on one card draws no other again.
 */
export function useProductInCart(
  product: CardProduct,
  variants: readonly GroupVariant[] | undefined,
  date?: string,
) {
  const { sku = '', proteins, price, deliveryDate: orderDate } = product;
  const deliveryDate = useOwnOrSelectedDate(date);
  const isV3Week = useCheckAlgoliaV3Index(deliveryDate);
  const { proteinVariants, hasVariants, isProteinCustomizable, proteinImageForOverlay } =
    useAppSelector((state) => selectProductVariantInfo(state, variants, sku, isV3Week));
  const isWeekSkipped = useIsWeekSkipped(deliveryDate);

  // What was ordered for one week says nothing of the box of another.
  const line = useLineInBox(orderDate ? '' : sku, deliveryDate);
  const hasProtein = !!line?.product.protein?.length;
  const proteinInBox = useAppSelector((state) =>
    line
      ? selectProteinInBox(state, deliveryDate, sku, selectProteinOptions(state, proteins))
      : undefined,
  );
  const chosenProtein = hasProtein ? proteinInBox : undefined;
  // The menu may have found the dish by another protein, such as one that was filtered for.
  const shownProtein = proteinInBox ?? primaryOf(proteins);
  const chosenVariant = useVariantInCart(
    isV3Week || isWeekSkipped ? undefined : proteinVariants,
    deliveryDate,
  );
  // In an older week the variant is a product of its own, of which the card has not been told.
  const variantInBox = useAppSelector((state) =>
    chosenVariant
      ? selectCartLines(state, deliveryDate).find(
          (inBox) => lineSkuOf(inBox.product) === chosenVariant.sku,
        )?.product
      : undefined,
  );

  return {
    isProteinCustomizable,
    isWeekSkipped,
    /** Price and calories are those with the protein in the box, else with the one that the card adds. */
    asInBox: {
      ...product,
      price:
        price &&
        (variantInBox?.price
          ? { ...price, ...variantInBox.price }
          : withSurcharge(price, surchargeOf(shownProtein, proteins))),
      calories:
        variantInBox?.calories ??
        (shownProtein
          ? Number(dietOf(product, shownProtein).calories) || undefined
          : product.calories),
    },
    card: {
      deliveryDate,
      currentCartItem: line,
      hasVariants,
      proteinImageForOverlay,
      areAnyProductVariantsInCart: isV3Week ? chosenProtein : chosenVariant,
    },
  };
}
