import { createContext, type ReactNode } from 'react';

/** The quantities that the cart buttons show before the service has confirmed them. */
export type CartQuantityStore = Record<string, never>;

export const cartQuantityStore: CartQuantityStore = {};

export const CartQuantityContext = createContext<CartQuantityStore>({});

interface Props {
  cartQuantityStore: CartQuantityStore;
  children: ReactNode;
}

/** Nothing can be put into a cart yet, so there is nothing to count. */
export function CartQuantityProvider({ cartQuantityStore: quantities, children }: Props) {
  return <CartQuantityContext value={quantities}>{children}</CartQuantityContext>;
}
