import { useState, type ReactNode } from 'react';

import { cartOperationsOf, CartQuantityContext } from '@/hooks/cart/quantities';
import { useAppStore } from '@/hooks/store';

/** Offers the operations on the box. The quantities themselves are kept once, in the cart slice. */
export function CartQuantityProvider({ children }: { children: ReactNode }) {
  const store = useAppStore();
  const [operations] = useState(() => cartOperationsOf(store));
  return <CartQuantityContext value={operations}>{children}</CartQuantityContext>;
}
