import { useCartItem, useVariantInCart } from '@/hooks/cart';
import { useIsWeekSkipped, useOwnOrSelectedDate } from '@/hooks/delivery';
import { useCheckAlgoliaV3Index } from '@/hooks/products';
import { useAppSelector } from '@/hooks/store';
import type { GroupVariant } from '@/state/products/model';
import { selectProductVariantInfo, selectProteinOptions } from '@/state/variants/selectors';
import type { CardProduct } from './types';

/**
 * How a product stands in the box of a week, or of the selected one. It listens to this product's
 * line alone, so a press on one card draws no other again.
 */
export function useProductInCart(
  { sku = '', proteins, deliveryDate: orderDate }: CardProduct,
  variants: readonly GroupVariant[] | undefined,
  date?: string,
) {
  const deliveryDate = useOwnOrSelectedDate(date);
  const isV3Week = useCheckAlgoliaV3Index(deliveryDate);
  const { proteinVariants, hasVariants, isProteinCustomizable, proteinImageForOverlay } =
    useAppSelector((state) => selectProductVariantInfo(state, variants, sku, isV3Week));

  // What was ordered for one week says nothing of the box of another. A skipped week has no box, though
  // its cart may go on listing what was in it.
  const isWeekSkipped = useIsWeekSkipped(deliveryDate);
  const line = useCartItem(orderDate || isWeekSkipped ? '' : sku, deliveryDate);
  const proteinSku = line?.product.protein?.[0]?.sku;
  const chosenProtein = useAppSelector((state) =>
    proteinSku
      ? selectProteinOptions(state, proteins).find((option) => option.sku === proteinSku)
      : undefined,
  );
  const chosenVariant = useVariantInCart(
    isV3Week || isWeekSkipped ? undefined : proteinVariants,
    deliveryDate,
  );

  return {
    isProteinCustomizable,
    isWeekSkipped,
    card: {
      deliveryDate,
      currentCartItem: line,
      hasVariants,
      proteinImageForOverlay,
      areAnyProductVariantsInCart: isV3Week ? chosenProtein : chosenVariant,
    },
  };
}
