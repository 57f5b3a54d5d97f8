import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';

declare module '../contract' {
  interface Actions {
    'checkout/FETCHING': Fetching;
    'checkout/SET': { deliveryDate?: string; orderId?: number | string };
    'checkout/ERROR': { error: Failure };
    'checkout/RESET': {};
  }
}

interface ApiPlacedOrder {
  delivery_date?: string;
  order_id?: number | string;
}

/**
 * Orders a cart at once. A weekly box needs none of this: the service orders it at its cut-off.
 * @public
 */
export const placeCheckoutOrder = (cartId: number | string): ActionOf<'checkout/FETCHING'> => ({
  type: 'checkout/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/cart/${encodePathSegment(cartId)}/checkout`,
    verb: 'post',
    params: {},
    isIdempotent: false,
    // An order that was taken must not look failed for want of its number: it would be sent again.
    expects: shape.record({ delivery_date: shape.optional(shape.text) }),
    nextAction: setCheckout,
    errorAction: setCheckoutError,
  },
});

export const setCheckout = (order: ApiPlacedOrder): ActionOf<'checkout/SET'> => ({
  type: 'checkout/SET',
  deliveryDate: order.delivery_date,
  orderId: order.order_id,
});

export const setCheckoutError = (error: Failure): ActionOf<'checkout/ERROR'> => ({
  type: 'checkout/ERROR',
  error,
});

export const resetCheckout = (): ActionOf<'checkout/RESET'> => ({ type: 'checkout/RESET' });
