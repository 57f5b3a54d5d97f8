export const CART_STATUS = {
  /** An order that will be placed. */
  ACTIVE: 'ACTIVE',
  /** The week is skipped. */
  CANCELLED: 'CANCELLED',
  SCHEDULED: 'SCHEDULED',
  INCOMPLETE: 'INCOMPLETE',
} as const;
export type CartStatus = (typeof CART_STATUS)[keyof typeof CART_STATUS];

export const SERVICE_FEE_TYPES = {
  DELIVERY: 'DELIVERY',
  SERVICE: 'SERVICE',
  FROZEN_BOX: 'FROZEN_BOX',
  MINIMUM_BASKET: 'MINIMUM_BASKET',
  RURAL: 'RURAL',
} as const;

export interface ServiceFee {
  type: (typeof SERVICE_FEE_TYPES)[keyof typeof SERVICE_FEE_TYPES];
  /** Decimal dollars; "0.00" when the fee is waived. */
  amount: string;
  /** The basket in dollars from which the fee is waived. */
  min_basket_threshold?: number | string;
  default_service_fee_amount?: number | string;
}

export interface CartItemModel {
  quantity?: number;
  /** False only when the product cannot be delivered with this cart. */
  is_available?: boolean;
}

/** The service's cart of one delivery date, kept as received. */
export interface CartModel {
  id?: number | string;
  status?: CartStatus;
  item_count?: number;
  items?: readonly CartItemModel[];
  /** Dollars. */
  subtotal?: number | string;
  discounted_subtotal?: number | string;
  coupon?: { isCouponWhiteListed?: boolean } | null;
  serviceFees?: readonly ServiceFee[];
  /** The cut-off day, "yyyy-MM-dd". */
  last_call_date?: string;
}
