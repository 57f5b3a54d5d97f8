/*
 * Combines what the catalogue says of a product with how it stands in the box. useProductInCart
 * returns the frame's overlay props as card, and asInBox, a copy with the price and calories of
 * the protein in question. The price and facts rows read asInBox, while name, picture and button
 * take the plain product. The button goes in as the footer, which the frame keeps outside its
 * link.
 */
import { memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { ProductCardAddToCartButtonRow } from '@/components/cart/ProductCardAddToCartButtonRow';
import { useProductTags } from '@/hooks/products/tags';
import type { ProductModel } from '@/state/products/model';
import { concatSaleSuperTag } from '@/state/products/productRules';
import { ProductCard } from './card/ProductCard';
import type { ShopProps } from './card/shopProps';
import type { CardProduct } from './card/types';
import { useProductInCart } from './card/useProductInCart';
import { ProductCardDetailRow } from './rows/ProductCardDetailRow';
import { ProductCardFactsRow } from './rows/ProductCardFactsRow';
import { ProductCardPriceRows } from './rows/ProductCardPriceRow';
import { ProductCardTitleRow } from './rows/ProductCardTitleRow';

interface Props extends Omit<ShopProps, 'product'> {
  /** A line of an order, which has a `deliveryDate` of its own, is there to be looked at. */
  product: CardProduct;
  showPDPAddToCartButton?: boolean;
  cardStyles?: StyleProp<ViewStyle>;
}

/** A product from edge to edge: the card of the menu. */
export const ProductCardLG = memo(function ProductCardLG({
  product,
  subCategoryCode,
  showPDPAddToCartButton,
  cardStyles,
  testID,
  ...control
}: Props) {
  // Group variants serve only where proteins is null or undefined; an empty proteins list still
  // wins.
  const variants = product.proteins ?? product.group_variants;
  const { card, asInBox, isProteinCustomizable, isWeekSkipped } = useProductInCart(
    product,
    variants,
    control.deliveryDate,
  );
  const { superTags } = useProductTags(product.tags);
  // Only the first tag is drawn, so for a product on sale the list goes through concatSaleSuperTag
  // before the pick; a tag added afterwards would not be seen.
  const [superTag] = product.isOnSale ? concatSaleSuperTag(superTags) : superTags;
  return (
    <ProductCard
      {...card}
      size="LG"
      testID={testID}
      product={product}
      image={product.image}
      superTag={superTag}
      showPDPAddToCartButton={showPDPAddToCartButton}
      cardStyles={cardStyles}
      footer={
        isOnOffer(product) && (
          <ProductCardAddToCartButtonRow
            {...control}
            size="LG"
            product={product}
            subCategoryId={subCategoryCode}
            showPDPAddToCartButton={showPDPAddToCartButton}
            isWeekSkipped={isWeekSkipped}
            isProteinCustomizable={isProteinCustomizable}
          />
        )
      }
    >
      <ProductCardPriceRows product={asInBox} />
      <ProductCardTitleRow productTitle={product.name} />
      <ProductCardDetailRow productDetail={product.subtitle} />
      <ProductCardFactsRow prepTime={product.prepTime} calories={asInBox.calories} />
    </ProductCard>
  );
});

/**
 * Narrows the card's loose product to the ProductModel that the button row takes. An order's line
 * fails on its deliveryDate. A missing sku, price or quantity fails too, as does a quantity of 0,
 * and the card then has no button.
 */
const isOnOffer = (product: CardProduct): product is ProductModel =>
  !product.deliveryDate && !!product.sku && !!product.price && !!product.quantity;
