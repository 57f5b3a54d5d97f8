import type { CartModel } from '@/state/cart/types';
import { useSelectedDeliveryDate } from './delivery';
import { useAppSelector } from './store';

const NO_CART: CartModel = {};

/** The cart of a delivery date ("yyyy-MM-dd"); an empty record while none is known. */
export const useCartByDate = (deliveryDate: string): CartModel =>
  useAppSelector((state) => state.cartReducer[deliveryDate]?.cart ?? NO_CART);

export const useCartBySelectedDate = (): CartModel => useCartByDate(useSelectedDeliveryDate());
