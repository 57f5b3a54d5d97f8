/*
 * Looks up a product's tags and attributes through hooks and shows them in one row, followed by a
 * pill if the product is frozen.
 */
import { FrozenPill } from '@/components/products/card/FrozenPill';
import { ProductAttributesDetailRow } from '@/components/products/rows/ProductAttributesDetailRow';
import { useProductAttributes, useProductTags } from '@/hooks/products/tags';
import type { ProductModel } from '@/state/products/model';

/**
 * Goes to useProductAttributes with the product's attributes; the row draws what that hook
 * returns, not the product's raw list.
 */
const MOST_ATTRIBUTES = 5;

/** Its attributes and tags, and whether it comes frozen. */
export function ProductMarks({ product }: { product: ProductModel }) {
  const tags = useProductTags(product.tags);
  const attributes = useProductAttributes(product.attributes, MOST_ATTRIBUTES);
  return (
    <>
      <ProductAttributesDetailRow isPDP attributes={attributes} productTags={tags} classes="mt-3" />
      {product.isFrozen && (
        <FrozenPill testID={`product-detail__frozen-pill-${product.id}`} pillClasses="mt-3" />
      )}
    </>
  );
}
