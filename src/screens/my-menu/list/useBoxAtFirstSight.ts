import { useState } from 'react';
import { lruMemoize, weakMapMemoize } from 'reselect';

import { useSelectedCartId } from '@/hooks/cart';
import { useCartQuantities } from '@/hooks/cart/quantities';
import type { CartQuantities } from '@/state/cart/types';
import type { ProductModel } from '@/state/products/model';

const holderOf = weakMapMemoize((items: CartQuantities) => {
  const holds = (sku: string | null | undefined) => !!sku && !!items[sku]?.quantity;
  return ({ sku, group_variants = [] }: ProductModel): boolean =>
    holds(sku) || group_variants.some((variant) => holds(variant.sku));
});

/**
 * Whether a product was in the box when the list was first seen. It does not follow the presses: a
 * card must stay under the finger that has just added it.
 */
export function useBoxAtFirstSight(listKey: string): (product: ProductModel) => boolean {
  const { getCartItems } = useCartQuantities();
  const cartId = useSelectedCartId();
  // Of the latest sight alone: a list that is opened again follows the box as it is by then.
  const [boxAt] = useState(() => lruMemoize((_sight: string) => holderOf(getCartItems())));
  return boxAt(`${listKey} ${cartId}`);
}
