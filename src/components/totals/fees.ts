import type { CartModel, ServiceFee } from '@/state/cart/types';

/** Struck through beside a waived fee, when the cart does not say what it would have been. */
export const DEFAULT_FEE_AMOUNTS = { DELIVERY_FEE: '9.99', FROZEN_FEE: '10.99' } as const;

export const feeOf = (cart: CartModel, type: ServiceFee['type']): ServiceFee | undefined =>
  cart.serviceFees?.find((fee) => fee.type === type);
