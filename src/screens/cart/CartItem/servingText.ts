import type { CartLineProduct } from '@/state/cart/types';
import { isAddOn } from '@/state/products/kinds';
import { quantityHelper, unitsText } from '@/state/products/units';

/** "2 bags", "8 servings"; nothing where the product does not say what a unit holds. */
export function servingText(product: CartLineProduct, quantity: number): string | undefined {
  if (!quantity) return undefined;
  if (isAddOn(product.product_detail_info?.type)) {
    return unitsText(quantity, product);
  }
  const { quantity: each = 0, name_plural, name_singular } = product.package_quantity ?? {};
  const count = each * quantity;
  return count >= 1 ? quantityHelper(count, name_plural, name_singular) : undefined;
}
