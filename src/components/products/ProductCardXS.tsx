/*
 * Draws a card that has no button: ProductCard has no footer style for XS and so leaves the footer
 * out. It does not look into the box either, and the picked props go straight to the frame.
 */
import type { StyleProp, TextStyle } from 'react-native';

import { useProductAttributes, useProductTags } from '@/hooks/products/tags';
import { ProductCard, type ProductCardProps } from './card/ProductCard';
import type { CardProduct } from './card/types';
import { ProductAttributesDetailRow } from './rows/ProductAttributesDetailRow';
import { ProductCardDetailRow } from './rows/ProductCardDetailRow';
import { ProductCardTitleRow } from './rows/ProductCardTitleRow';

interface Props extends Pick<
  ProductCardProps,
  | 'product'
  | 'isLinkedToPDP'
  | 'showPDPAddToCartButton'
  | 'showCartButton'
  | 'isStacked'
  | 'isLastItem'
  | 'marginBottom'
  | 'testID'
> {
  /** The second line, attributes and tags too. */
  showProductDetails?: boolean;
  titleStyles?: StyleProp<TextStyle>;
}

/**
 * Kept outside the component, so a card without a product gets the same object on every render.
 */
const NO_PRODUCT: CardProduct = { id: '1' };

/** A product of an order or a delivery: its picture and its name. */
export const ProductCardXS = ({
  product = NO_PRODUCT,
  showProductDetails = false,
  titleStyles,
  ...card
}: Props) => (
  <ProductCard {...card} size="XS" product={product} image={product.image}>
    <ProductCardTitleRow productTitle={product.name} styles={titleStyles} />
    {showProductDetails && <Details product={product} />}
  </ProductCard>
);

/**
 * A component of its own because hooks may not be called conditionally: this way the attributes
 * and tags are worked out only when showProductDetails is set.
 */
function Details({ product }: { product: CardProduct }) {
  const attributes = useProductAttributes(product.attributes, 3);
  const tags = useProductTags(product.tags);
  return (
    <>
      <ProductCardDetailRow productDetail={product.subtitle} />
      <ProductAttributesDetailRow attributes={attributes} productTags={tags} />
    </>
  );
}
