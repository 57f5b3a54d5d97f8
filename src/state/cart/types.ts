import type { Failure, RequestState } from '../contract';
import type { ProductKind } from '../products/kinds';
import type { GroupVariant, ProductPriceModel, ProductQuantity } from '../products/model';

export const CART_STATUS = {
  /** An order that will be placed. */
  ACTIVE: 'ACTIVE',
  /** The week is skipped. */
  CANCELLED: 'CANCELLED',
  SCHEDULED: 'SCHEDULED',
  INCOMPLETE: 'INCOMPLETE',
  ENROUTE: 'ENROUTE',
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
  amount: number | string;
  /** The basket in dollars from which the fee is waived. */
  min_basket_threshold?: number | string;
  default_service_fee_amount?: number | string;
}

/** Dollars: "12.50" or 12.5. */
type Amount = number | string;

/** The protein chosen for a meal. A meal without meat may have one that only says so. */
export interface CartProtein {
  sku?: string | null;
  type?: string | null;
  name?: string;
  title?: string | null;
}

interface Attribute {
  code: string;
  value: string;
}

/** What the catalogue says of a line's product. */
export interface ProductDetailInfo {
  /** "RTC", "H&E" or "PL" */
  type?: string;
  images?: readonly Readonly<Record<string, string>>[];
  attributes?: readonly Attribute[];
  portions?: readonly { size: number | string }[];
  price?: { price?: Amount; displayPrice?: Amount; priceBase?: Amount };
  prices?: readonly { province: string; planPrices?: readonly unknown[] }[];
  tags?: readonly string[];
}

export interface CartLineProduct {
  id: number | string;
  sku?: string;
  /** The SKU that the menu uses. */
  public_sku?: string;
  name?: string;
  subtitle?: string;
  image?: { by_size?: { small_image?: string } } | null;
  is_frozen?: boolean;
  /** The first is the chosen one. */
  protein?: readonly CartProtein[] | null;
  package_quantity?: {
    quantity?: number;
    display_quantity?: Amount;
    name_singular?: string;
    name_plural?: string;
  };
  weight?: { unit?: string };
  price?: Partial<ProductPriceModel>;
  quantity?: ProductQuantity;
  group_variants?: readonly GroupVariant[];
  prepTime?: number;
  calories?: number;
  attributes?: readonly Attribute[];
  tags?: readonly string[];
  purchase_limit?: number;
  product_detail_info?: ProductDetailInfo;
}

/** One line of a cart, kept as received. */
export interface CartItemModel {
  id?: number | string;
  quantity: number;
  /** Of one unit, before and after discounts. */
  price?: Amount;
  discounted_price?: Amount;
  /** Of a meal: what it costs on top of the plan. */
  incremental_price_per_serving?: Amount | null;
  /** False only when the product cannot be delivered with this cart. */
  is_available?: boolean;
  /** "recipe" or "product" */
  product_type?: string;
  product: CartLineProduct;
}

/** What the order costs. Amounts are decimal dollar texts. */
export interface CartSummary {
  subtotal?: string;
  grandTotal?: string;
  taxes?: readonly { label: string; amount: string; type?: string; committed?: boolean }[];
  taxTotal?: string;
  creditAmount?: string;
  creditTotal?: string;
  discountTotal?: string;
  discounts?: readonly unknown[];
  addonsTotal?: string;
  planTotal?: string;
  premiumPicksTotal?: string;
  incrementalServingsCount?: number;
  /** With its sign. */
  servingAdjustmentsTotal?: string;
  averagePricePerPortion?: string;
  frozenItemsTotal?: string;
  fees?: readonly { type: string; minBasketThreshold?: Amount }[];
  /** Follows the reads of the whole cart. */
  state?: RequestState;
}

/** The service's cart of one delivery date, kept as received except for its summary. */
export interface CartModel {
  id?: number | string;
  delivery_date?: string;
  /** Equals `delivery_date` unless the delivery was moved. */
  changed_delivery_date?: string;
  /** "CURATED" or "STANDARD" */
  type?: string;
  status?: CartStatus;
  item_count?: number;
  items?: readonly CartItemModel[];
  /** Some lines could not be read, so whatever is added up from the others is incomplete. */
  lacksLines?: boolean;
  subtotal?: Amount;
  discounted_subtotal?: Amount;
  summary?: CartSummary;
  requirements?: {
    progression?: { percent?: number; missing_for_fulfillment?: number; message_id?: string };
    cart_minumum?: string;
  };
  coupon?: { code?: string; value?: Amount; type?: string; isCouponWhiteListed?: boolean } | null;
  discounts?: readonly unknown[];
  serviceFees?: readonly ServiceFee[];
  cutoff_time?: string;
  /** The cut-off day, "yyyy-MM-dd". */
  last_call_date?: string;
  /** False when the week may not end up empty. */
  is_skippable?: boolean;
}

/** A cart as it arrives: the keys of its summary are in snake case. */
export interface ApiCart extends Omit<CartModel, 'summary'> {
  summary?: Readonly<Record<string, unknown>> | null;
}

/** How much of one product the customer sees in the box. */
export interface CartQuantityItem {
  product: { id: number | string; public_sku: string; protein?: CartLineProduct['protein'] };
  kind?: ProductKind;
  quantity: number;
}

/** By public SKU, else SKU. A line that is on its way out stands there with 0. */
export type CartQuantities = Readonly<Record<string, CartQuantityItem>>;

/** A line with the state of its last change. One that the service doesn't list yet has no product. */
export interface CartLineEntry extends Partial<CartItemModel> {
  /** The quantity last asked for. */
  prelim_quantity?: number;
  state: RequestState;
  error?: Failure;
}

/** What the customer has asked for and the service has not answered yet. */
export interface PendingChanges {
  wanted: CartQuantities;
  /** The SKUs of the lines that are being swapped. */
  swapping: readonly string[];
}

/** A change that the service has made and that no read of the cart has shown yet. */
export interface AcceptedChange {
  item: CartQuantityItem;
  /** Its place among the reads of the cart. */
  acceptedAt: number;
}

/** What is known of the cart of one delivery date. Fields ending in "At" count in `nextMoment`s. */
export interface CartDateEntry {
  /** As last read. A failure leaves it in place. */
  cart?: CartModel;
  /** By product id. */
  items?: Readonly<Record<string, CartLineEntry>>;
  cartCount?: number;
  /** Of the reads, and "FETCHING" during a swap. */
  state?: RequestState;
  error?: Failure;
  /** "FETCHING" while the totals wait for a change of a line. */
  summary?: { state: RequestState };
  pending?: PendingChanges;
  /** By SKU. */
  accepted?: Readonly<Record<string, AcceptedChange>>;
  /** Why the last change of a line failed, by product id. */
  refusals?: Readonly<Record<string, Failure>>;
  readState?: RequestState;
  /** When `cart` was asked for. */
  readAt?: number;
  /** When the latest read that failed was asked for. */
  failedAt?: number;
}
