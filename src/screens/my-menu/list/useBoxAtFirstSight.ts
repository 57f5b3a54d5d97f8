import { useState } from 'react';

import { useCartQuantities } from '@/hooks/cart/quantities';
import type { ProductModel } from '@/state/products/model';
import { useCartId } from '../useCartId';

/**
 * Whether a product was in the box when the list was first seen. It does not follow the presses: a
 * card must stay under the finger that has just added it.
 */
export function useBoxAtFirstSight(listKey: string): (product: ProductModel) => boolean {
  const { getCartItems } = useCartQuantities();
  const cartId = useCartId();
  const sight = `${listKey} ${cartId}`;
  const look = () => ({ sight, items: getCartItems() });
  const [seen, setSeen] = useState(look);
  if (seen.sight !== sight) setSeen(look);

  const holds = (sku: string | null | undefined) => !!sku && !!seen.items[sku]?.quantity;
  return ({ sku, group_variants = [] }) =>
    holds(sku) || group_variants.some((variant) => holds(variant.sku));
}
