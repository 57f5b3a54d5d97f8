/*
 * Collects the amounts for the checkout and purchase events. The text "64.10" becomes 64.1, and an
 * amount that is absent or unreadable becomes 0, whereas `lines` stays undefined without a cart.
 */
import { parseDecimal } from '@/services/analytics/items';
import { SERVICE_FEE_TYPES } from '../cart/types';
import type { RootState } from '../contract';

/** The cart of the selected date, with its amounts in dollars. */
export function getOrderDetails({ cartReducer, deliveryReducer: { deliveryDate } }: RootState) {
  const cart = deliveryDate ? cartReducer[deliveryDate]?.cart : undefined;
  // Fees of other types are left out of the shipping.
  const fee = cart?.serviceFees?.find(({ type }) => type === SERVICE_FEE_TYPES.DELIVERY);
  return {
    lines: cart?.items,
    total: parseDecimal(cart?.summary?.grandTotal) || 0,
    tax: parseDecimal(cart?.summary?.taxTotal) || 0,
    shipping: parseDecimal(fee?.amount) || 0,
  };
}
