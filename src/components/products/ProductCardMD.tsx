/*
 * Draws the card for a row that scrolls sideways. Price and calories come from asInBox, so they
 * follow the protein in the box, and the other rows read the product itself. What is left in
 * control goes unchanged to the button row, which every card of this size has. A recipe gets no
 * subtitle.
 */
import { memo } from 'react';

import { ProductCardAddToCartButtonRow } from '@/components/cart/ProductCardAddToCartButtonRow';
import { useProductTags } from '@/hooks/products/tags';
import { ProductType } from '@/state/products/model';
import { ProductCard } from './card/ProductCard';
import type { ShopProps } from './card/shopProps';
import { useProductInCart } from './card/useProductInCart';
import { ProductCardDetailRow } from './rows/ProductCardDetailRow';
import { ProductCardFactsRow } from './rows/ProductCardFactsRow';
import { ProductCardPriceRows } from './rows/ProductCardPriceRow';
import { ProductCardTitleRow } from './rows/ProductCardTitleRow';

export interface ProductCardMDProps extends ShopProps {
  /**
   * Goes two ways: to this card's price rows and, through ProductCard, into the route of the
   * product's page.
   */
  isPriceHidden?: boolean;
  /** Of the product's page. The card keeps its own button. */
  showPDPAddToCartButton?: boolean;
}

/** A product in a carousel. */
export const ProductCardMD = memo(function ProductCardMD({
  product,
  subCategoryCode,
  isPriceHidden,
  showPDPAddToCartButton,
  testID,
  ...control
}: ProductCardMDProps) {
  // Looks the product up by group_variants alone, where the LG and SM cards prefer proteins.
  // Without a deliveryDate the hook uses the selected week.
  const { card, asInBox } = useProductInCart(product, product.group_variants, control.deliveryDate);
  // The first tag is used as it comes, and is undefined for an empty list. Unlike on the LG card,
  // a sale does not alter the list.
  const { superTags } = useProductTags(product.tags);
  return (
    <ProductCard
      {...card}
      size="MD"
      testID={testID}
      product={product}
      image={product.image}
      superTag={superTags[0]}
      isPriceHidden={isPriceHidden}
      showPDPAddToCartButton={showPDPAddToCartButton}
      footer={
        <ProductCardAddToCartButtonRow
          {...control}
          size="MD"
          product={product}
          subCategoryId={subCategoryCode}
        />
      }
    >
      <ProductCardPriceRows product={asInBox} isPriceHidden={isPriceHidden} />
      <ProductCardTitleRow productTitle={product.name} productType={product.legacyType} />
      {product.legacyType !== ProductType.RECIPE && (
        <ProductCardDetailRow productDetail={product.subtitle} />
      )}
      <ProductCardFactsRow prepTime={product.prepTime} calories={asInBox.calories} />
    </ProductCard>
  );
});
