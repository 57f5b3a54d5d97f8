/*
 * Draws the shop card with the fewest rows, price and title, without tags, subtitle or facts. The
 * price is that of asInBox; title and picture are the product's own.
 */
import { memo } from 'react';

import { ProductCardAddToCartButtonRow } from '@/components/cart/ProductCardAddToCartButtonRow';
import { ProductCard } from './card/ProductCard';
import type { ShopProps } from './card/shopProps';
import { useProductInCart } from './card/useProductInCart';
import { ProductCardPriceRows } from './rows/ProductCardPriceRow';
import { ProductCardTitleRow } from './rows/ProductCardTitleRow';

interface Props extends ShopProps {
  onPress?: () => void;
  /**
   * Not taken out of the props below, so it travels in control to the button row together with
   * onPressRemove, while onPress goes to the frame.
   */
  onPressAdd?: () => void;
  onPressRemove?: () => void;
}

/** A product in a grid of two columns. */
export const ProductCardSM = memo(function ProductCardSM({
  product,
  subCategoryCode,
  onPress,
  testID,
  ...control
}: Props) {
  // As on the LG card, group variants count only for a product without a proteins list.
  const variants = product.proteins ?? product.group_variants;
  const { card, asInBox } = useProductInCart(product, variants, control.deliveryDate);
  return (
    <ProductCard
      {...card}
      size="SM"
      testID={testID}
      product={product}
      image={product.image}
      onPress={onPress}
      footer={
        <ProductCardAddToCartButtonRow
          {...control}
          size="SM"
          product={product}
          subCategoryId={subCategoryCode}
        />
      }
    >
      <ProductCardPriceRows product={asInBox} />
      <ProductCardTitleRow productTitle={product.name} />
    </ProductCard>
  );
});
