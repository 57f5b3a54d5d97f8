import { STATES } from '../contract';
import type { DeliveryType } from '../delivery/deliveryTypes';
import { isSDND } from '../delivery/dates';
import type { CartDateEntry, CartItemModel, CartModel } from './types';

/** Only same-day and next-day carts can hold what has run out since. */
export const doesCartHaveOutofStockProduct = (
  cart: CartModel = {},
  deliveryType: DeliveryType | '' = '',
): boolean => isSDND(deliveryType) && !!cart.items?.some((item) => item.is_available === false);

export const getCartItemPrice = (
  { quantity = 0 }: Partial<CartItemModel> = {},
  price = 0,
): number => quantity * price;

/** A line of the cart is being changed. */
export const isAnyCartItemFetching = (items: CartDateEntry['items'] = {}): boolean =>
  Object.values(items).some(({ state }) => state === STATES.FETCHING);
