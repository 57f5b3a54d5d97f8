export const CART_TYPES = {
  /** The weekly cart of a subscription. */
  CURATED: 'CURATED',
  STANDARD: 'STANDARD',
} as const;
