/*
 * Tells how many of a cart product are in the box for a delivery date, and what that comes to.
 * Add-ons of a V3 week are counted through unitsText, everything else through servingsOf.
 */
import { BaseText } from '@/components/kit/text/BaseText';
import { nonBreaking } from '@/formatting/nonBreaking';
import { useLineInBox } from '@/hooks/box';
import { useCheckAlgoliaV3Index } from '@/hooks/products';
import translate from '@/i18n';
import { lineSkuOf } from '@/state/cart/quantities';
import type { CartLineProduct } from '@/state/cart/types';
import { isAddOn } from '@/state/products/kinds';
import { quantityHelper, unitsText } from '@/state/products/units';

interface Props {
  product: CartLineProduct;
  deliveryDate: string;
}

/** "2 in your box (8 servings)" */
export function ProductCardAddedToCartQuantity({ product, deliveryDate }: Props) {
  // Without a line in the box for that date the quantity is 0, and the text is still drawn.
  const quantity = useLineInBox(lineSkuOf(product), deliveryDate)?.quantity ?? 0;
  const isV3Week = useCheckAlgoliaV3Index(deliveryDate);
  const servingText =
    isV3Week && isAddOn(product.product_detail_info?.type)
      ? unitsText(quantity, product)
      : servingsOf(product, quantity);
  return (
    <BaseText
      text={translate('weeklySummary.productCard.quantityText', {
        servingText: nonBreaking(servingText),
        quantity,
      })}
      classes="mt-auto pt-2 text-teal text-right font-medium"
    />
  );
}

/**
 * Multiplies the pack by the number in the box: a pack of 4 taken twice gives 8. A missing pack
 * counts as 0.
 */
const servingsOf = ({ package_quantity: pack }: CartLineProduct, quantity: number): string =>
  quantityHelper((pack?.quantity ?? 0) * quantity, pack?.name_plural, pack?.name_singular);
