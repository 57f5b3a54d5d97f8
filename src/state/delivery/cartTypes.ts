export const CART_TYPES = {
  /** The weekly cart of a subscription. */
  CURATED: 'CURATED',
  STANDARD: 'STANDARD',
} as const;
export type CartType = (typeof CART_TYPES)[keyof typeof CART_TYPES];
