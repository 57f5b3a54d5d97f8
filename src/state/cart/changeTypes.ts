import type { cartEventTypes } from '@/services/analytics/vocabulary';
import type { CartItemModel, CartProtein } from './types';

/** What the cart reads of a product or a variant of the catalogue. */
export interface CartProduct {
  id?: number | string;
  sku?: string | null;
  /** Of the older catalogue, whose second entry is the one that is sold. */
  skus?: readonly { sku?: string | null }[];
  legacyType?: string;
  price?: { displayPrice?: number | string };
  portionSize?: number;
  is4PortionOnly?: boolean;
  quantity?: { quantity?: number };
}

/** What a change was made on: a product of the menu or a line of the cart. */
export type ChangedProduct = CartProduct | (CartItemModel & { portionSize?: number });

/** One operation on one product. */
export interface CartActionParams {
  deliveryDate: string;
  /** Only used to read a cart that is not known yet: changes go to the cart of `deliveryDate`. */
  cartId?: number | string;
  facility?: string;
  price?: number | string;
  product_id: number | string;
  product_sku: string;
  /** "recipe" or "product" */
  product_type?: string;
  selectedProtein?: CartProtein | null;
}

/** An operation as it is sent. */
export interface LineChangeParams extends CartActionParams {
  cartId: number | string;
  /** What the line holds afterwards, for adding and removing alike. */
  quantity: number;
  product?: ChangedProduct;
  /** The one that this change takes out. */
  formerProtein?: CartProtein | null;
}

export type CartEventType = (typeof cartEventTypes)[keyof typeof cartEventTypes];

/** What happened and where. */
export interface CartEventDetails {
  eventOrigin?: string;
  eventType: CartEventType;
  product: ChangedProduct;
  subCategoryId?: string;
}

/** A request and what led to it. Steps that the customer did not ask for have no details. */
export interface LineChange {
  params: LineChangeParams;
  details: Partial<CartEventDetails>;
}

/** One meal in place of another: the same with another protein, or another variant of it. */
export interface CartSwap {
  removeParams: CartActionParams & { product: ChangedProduct };
  addParams: CartActionParams & { product: ChangedProduct };
  details: CartEventDetails;
}

/** Hears whether the service has done what was asked. */
export type OnOutcome = (isDone: boolean) => void;
