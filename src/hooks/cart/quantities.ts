import { createContext, useContext } from 'react';
import { changeQuantity, sendChanges, swapLine } from '@/state/cart/changes/actions';
import type { CartActionParams, CartEventDetails, CartSwap } from '@/state/cart/changeTypes';
import { findVariantIn, type Variant } from '@/state/cart/quantities';
import {
  selectCartCount,
  selectCartQuantities,
  selectNumberOfItemsInCart,
} from '@/state/cart/selectors';
import type { Dispatch, StoreAccess } from '@/state/contract';
import { selectDeliveryDate } from '@/state/delivery/selectors';

/**
 * What a press can do to the box, and ask of the selected week's. The answers are those of the
 * moment: to draw them, take the hooks of `./cart`, which follow every change.
 */
export function cartOperationsOf({ dispatch, getState }: StoreAccess) {
  const selected = () => selectDeliveryDate(getState()) ?? '';
  const getCartItems = () => selectCartQuantities(getState(), selected());
  return {
    getCartItems,
    getCartItem: (sku: string) => getCartItems()[sku],
    getCartCount: () => selectCartCount(getState(), selected()),
    getNumberOfItemsInCart: () => selectNumberOfItemsInCart(getState(), selected()),
    areAnyProductVariantsInCart: <Found extends Variant>(variants?: readonly Found[]) =>
      findVariantIn(getCartItems(), variants),

    /**
     * Shows the new quantity at once, and has it sent through `dispatchFn`, which may take its time.
     * Gives whether the service has made the change. Of a failure the customer is told already.
     */
    cartAction: (
      params: CartActionParams,
      details: CartEventDetails,
      dispatchFn: Dispatch = dispatch,
    ) =>
      new Promise<boolean>((resolve) => {
        dispatch(changeQuantity({ params, details }, resolve));
        dispatchFn(sendChanges());
      }),

    /** Another protein or variant, in the same quantity. After a failure the old meal is still there. */
    swapInCart: (swap: CartSwap) =>
      new Promise<boolean>((resolve) => dispatch(swapLine(swap, resolve))),
  };
}

export type CartOperations = ReturnType<typeof cartOperationsOf>;

function withoutProvider(): never {
  throw new Error('The cart is used outside of CartQuantityProvider');
}

export const CartQuantityContext = createContext<CartOperations>(
  cartOperationsOf({ dispatch: withoutProvider, getState: withoutProvider }),
);

/** The same operations for the life of the app: using them never draws a component again. */
export const useCartQuantities = (): CartOperations => useContext(CartQuantityContext);
