import { useState, type ReactNode } from 'react';
import { useStore } from 'react-redux';

import { cartOperationsOf, CartQuantityContext } from '@/hooks/cart/quantities';
import type { AppAction, RootState } from '@/state/contract';

/** Offers the operations on the box. The quantities themselves are kept once, in the cart slice. */
export function CartQuantityProvider({ children }: { children: ReactNode }) {
  const store = useStore<RootState, AppAction>();
  const [operations] = useState(() => cartOperationsOf(store));
  return <CartQuantityContext value={operations}>{children}</CartQuantityContext>;
}
