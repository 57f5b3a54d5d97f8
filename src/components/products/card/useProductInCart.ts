import { useCartItem, useVariantInCart } from '@/hooks/cart';
import { useIsWeekSkipped, useOwnOrSelectedDate } from '@/hooks/delivery';
import { useCheckAlgoliaV3Index } from '@/hooks/products';
import { useAppSelector } from '@/hooks/store';
import { lineSkuOf } from '@/state/cart/quantities';
import { selectCartLines } from '@/state/cart/selectors';
import type { GroupVariant } from '@/state/products/model';
import { surchargeOf, withSurcharge } from '@/state/products/proteinPrices';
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
  // In an older week the variant is a product of its own, whose price the card has not been given.
  const variantPrice = useAppSelector((state) =>
    chosenVariant
      ? selectCartLines(state, deliveryDate).find(
          (inBox) => lineSkuOf(inBox.product) === chosenVariant.sku,
        )?.product.price
      : undefined,
  );
  const surcharge = surchargeOf(
    proteins?.find((option) => option.sku === proteinSku),
    proteins,
  );

  return {
    isProteinCustomizable,
    isWeekSkipped,
    /** The product, at the price that it has with the protein in the box. */
    priced: {
      ...product,
      price:
        price && (variantPrice ? { ...price, ...variantPrice } : withSurcharge(price, surcharge)),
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
