import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, ExpiryOptions, Failure } from '../contract';
import { EXPIRY_TIMES, withExpiry } from '../expiry/actions';
import type { CartModel } from './types';

declare module '../contract' {
  interface Actions {
    'cart/FETCHING': Fetching & { cartId: number | string; deliveryDate: string };
    'cart/SET': { cart: CartModel; deliveryDate: string };
    'cart/ERROR': { error: Failure; deliveryDate: string };
    'cart/DELETE_CART': { deliveryDate?: string };
    'cart/CLEAR': {};
  }
}

interface CartRequest {
  cartId: number | string;
  deliveryDate: string;
  facility?: string;
  postalCode?: string;
}

/** Reads the cart of a date, at most once in six minutes unless `options` let the request pass. */
export const fetchCart = (
  { cartId, deliveryDate, facility }: CartRequest,
  options: Partial<ExpiryOptions> = {},
  eventOrigin?: string,
) =>
  withExpiry<ActionOf<'cart/FETCHING'>>(
    {
      type: 'cart/FETCHING',
      cartId,
      deliveryDate,
      eventOrigin,
      fetch: {
        url: `${config.apiBaseUrl}/cart/${encodeURIComponent(cartId)}`,
        expects: shape.record({ id: shape.id }),
        nextAction: setCart,
        nextActionParams: { deliveryDate },
        errorAction: setCartError,
        retries: 2,
      },
    },
    {
      entityName: `cart-${cartId}-${deliveryDate}-${facility}`,
      expiryInMs: EXPIRY_TIMES.GET_CART,
      ...options,
    },
  );

export const setCart = (
  cart: CartModel,
  { deliveryDate }: { deliveryDate: string },
): ActionOf<'cart/SET'> => ({ type: 'cart/SET', cart, deliveryDate });

export const setCartError = (
  error: Failure,
  { deliveryDate }: { deliveryDate: string },
): ActionOf<'cart/ERROR'> => ({ type: 'cart/ERROR', error, deliveryDate });

/** Forgets the cart of a date. */
export const deleteCart = (deliveryDate?: string): ActionOf<'cart/DELETE_CART'> => ({
  type: 'cart/DELETE_CART',
  deliveryDate,
});

export const clearCart = (): ActionOf<'cart/CLEAR'> => ({ type: 'cart/CLEAR' });
