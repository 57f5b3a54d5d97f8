import { getProductTypeForCart } from '../products/model';
import type { CartActionParams, CartProduct } from './changeTypes';

/** The SKU under which a product is ordered. */
export const cartSkuOf = ({ skus, sku }: CartProduct): string =>
  skus?.[1]?.sku || skus?.[0]?.sku || sku || '';

/** What names a product in an operation on the cart. */
export const productParamsOf = (product: CartProduct) =>
  ({
    price: product.price?.displayPrice,
    product_id: product.id ?? cartSkuOf(product),
    product_sku: cartSkuOf(product),
    product_type: product.legacyType && getProductTypeForCart(product.legacyType),
  }) satisfies Partial<CartActionParams>;
