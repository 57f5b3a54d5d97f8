/*
 * Turns a line of an order or of a cart into the one shape that product cards take, and puts the
 * delivery date on it.
 */
import type { CardProduct } from '@/components/products/card/types';
import { getISOFormattedDate } from '@/formatting/dates';
import type { CartItemModel } from '@/state/cart/types';
import type { OrderLine } from '@/state/delivery/orders';
import {
  getProductTypeForProductDetail,
  getProductTypeFromCart,
} from '@/state/products/model/productTypes';

export const productOfOrderLine = (line: OrderLine, deliveryDate: string): CardProduct => ({
  id: String(line.product_id),
  sku: line.sku,
  name: line.name,
  image: line.image_uri ?? line.image,
  legacyType: getProductTypeForProductDetail(line.type),
  displayProductType: line.type,
  quantity: { quantity: line.quantity },
  deliveryDate,
});

/**
 * An empty public_sku falls back to sku as well, because || is used there and not ??. The date is
 * brought into ISO form here, while productOfOrderLine passes its date on as it gets it.
 */
export function productOfCartLine(
  { product, product_type = '' }: CartItemModel,
  deliveryDate: string,
): CardProduct {
  // Without a picture the image stays empty instead of becoming a path that ends in "undefined";
  // "milk.jpg" becomes "uploads/images/milk.jpg".
  const picture = product.image?.by_size?.small_image;
  // The quantity on the card is the size of the package, not how many are in the cart.
  const pack = product.package_quantity;
  return {
    id: String(product.id),
    sku: product.public_sku || product.sku,
    name: product.name,
    image: picture && `uploads/images/${picture}`,
    legacyType: getProductTypeFromCart(product_type),
    quantity: pack && {
      quantity: pack.quantity ?? 1,
      nameSingular: pack.name_singular,
      namePlural: pack.name_plural,
    },
    deliveryDate: getISOFormattedDate(deliveryDate),
  };
}
