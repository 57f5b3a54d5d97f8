export interface RatingReason {
  id: string;
  reason: string;
  /** It is offered for these numbers of stars and those between them. */
  minimumRating: number;
  maximumRating: number;
}

export interface ProductToRate {
  sku: string;
  name: string;
  subtitle?: string | null;
  image?: readonly { path?: string | null }[] | null;
  reasons?: readonly RatingReason[] | null;
  /** The protein with which it was delivered. */
  proteinSku?: string | null;
}

/** A delivered order whose products wait for their stars, as received. Empty when none waits. */
export interface OrderToRate {
  orderId?: number | string;
  deliveryDate?: string | null;
  products?: readonly ProductToRate[] | null;
}

export type ProductRating = {
  sku: string;
  /** From 1 to 5. */
  rating: number;
  comment: string;
  /** Their identifiers, in the order in which they were chosen. */
  reasons: readonly string[];
  proteinSku?: string;
};

/** What the customer says about an order. Products without a star are left out. */
export type RatingModel = {
  userId: number;
  orderId: OrderToRate['orderId'];
  orderComment: '';
  products: readonly ProductRating[];
};
