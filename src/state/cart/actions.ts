import { getISOFormattedDate } from '@/formatting/dates';
import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { within } from '@/utilities/places';
import { isRecord } from '@/utilities/records';
import { shape, type Shape } from '@/utilities/shapes';
import type { ActionOf, ExpiryOptions, Failure, LookUp } from '../contract';
import { EXPIRY_TIMES, withExpiry } from '../expiry/actions';
import { nullsIn, readableOf } from '../readable';
import { nextMoment } from './moments';
import type { ApiCart } from './types';

/** Which date a request for its cart is about, and when it was made. */
interface Asked {
  deliveryDate: string;
  askedAt: number;
}

/** A coupon is answered with the cart, as a read is. */
type AskedOfCart = Asked & { isCoupon?: boolean };

declare module '../contract' {
  interface Actions {
    'cart/FETCHING': Fetching & { cartId: number | string; deliveryDate: string };
    'cart/SET': { cart: ApiCart } & AskedOfCart;
    'cart/SYNC_FETCHING': Fetching & { cartId: number | string } & Asked;
    'cart/SET_CART_ITEM_SUCCESS': { cart: ApiCart; params: CartRequest } & Asked;
    'cart/ERROR': { error: Failure } & AskedOfCart;
    'cart/DELETE_CART': { deliveryDate?: string };
    'cart/CLEAR': {};
  }
}

export interface CartRequest {
  cartId: number | string;
  deliveryDate: string;
  facility?: string;
  /** The line whose change made the read necessary. */
  product_id?: number | string;
}

/** Somebody is waiting: after a server error these requests are sent again twice, not four times. */
export const CART_RETRIES = 2;

/** The key of a date in the slice, whatever time of day is written behind it. */
export const dayOf = (date: string): string => getISOFormattedDate(date.slice(0, 10));

const cartUrl = (cartId: number | string) =>
  `${config.apiBaseUrl}/cart/${encodePathSegment(cartId)}`;

const A_LINE = shape.record({ quantity: shape.number, product: shape.record({ id: shape.id }) });

/**
 * Leaves out broken lines, since nobody could tell what they are, and keeps the others. That holds even for
 * the only line: the box could not be changed as long as it is in there.
 */
function withoutBrokenLines(cart: unknown): unknown {
  if (!isRecord(cart) || !Array.isArray(cart.items)) return cart;
  const items = readableOf(cart.items, A_LINE, 'Lines of a cart');
  return items === cart.items ? cart : { ...cart, items, lacksLines: true };
}

const withoutNulls = nullsIn(
  [
    'serviceFees',
    'summary.taxes',
    ...within('items.product', [
      'attributes',
      'group_variants',
      'group_variants.swappable_ingredients',
      'product_detail_info.attributes',
      'product_detail_info.portions',
      'protein',
    ]),
  ],
  'Parts of a cart',
);

/** A box without anything in it may come without a list of what that is. */
const HAS_LINES = shape.either(
  shape.record({ items: shape.listOf(A_LINE) }),
  shape.record({ items: shape.absent, item_count: (count) => count === 0 }),
);

const NUMBERS = [
  'item_count',
  'items.quantity',
  ...within('items.product', [
    'calories',
    'package_quantity.quantity',
    'prepTime',
    'price.*',
    'purchase_limit',
    'quantity.displayQuantity',
    'quantity.quantity',
  ]),
  'requirements.progression.missing_for_fulfillment',
  'requirements.progression.percent',
  'summary.incremental_servings_count',
];

/** The cart of another week is as useless as a reply that is no cart. */
function aCartOf(deliveryDate: string) {
  const isThatDay: Shape = (date) =>
    typeof date === 'string' && dayOf(date) === dayOf(deliveryDate);
  const hasId = shape.record({ id: shape.id });
  const isOfThatDay = shape.either(
    shape.record({ delivery_date: shape.optional(isThatDay) }),
    shape.record({ changed_delivery_date: isThatDay }),
  );
  const leavesOut = (reply: unknown) => withoutNulls(withoutBrokenLines(reply));
  const expects: Shape = (reply) => hasId(reply) && HAS_LINES(reply) && isOfThatDay(reply);
  return { numbers: NUMBERS, leavesOut, expects };
}

/** For a change of a cart. */
export const inCart = (
  { cartId, deliveryDate }: CartRequest,
  isChanged: (cart: ApiCart) => boolean,
): LookUp => ({
  url: cartUrl(cartId),
  ...aCartOf(deliveryDate),
  replyFrom: (cart: ApiCart) => isChanged(cart) && cart,
});

/** The cache's names for the reads of a date's cart all contain this. */
export const isCartEntityOf = (deliveryDate: string, entityName: string): boolean =>
  entityName.startsWith('cart-') && entityName.includes(`-${deliveryDate}`);

export const lineChangeEntity = ({ cartId, facility }: CartRequest): ExpiryOptions => ({
  entityName: `cart-item-${cartId}-${facility}`,
  expiryInMs: EXPIRY_TIMES.GET_CART,
});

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
        url: cartUrl(cartId),
        ...aCartOf(deliveryDate),
        nextAction: setCart,
        nextActionParams: { deliveryDate, askedAt: nextMoment() } satisfies Answered,
        errorAction: setCartError,
        retries: CART_RETRIES,
      },
    },
    {
      entityName: `cart-${cartId}-${deliveryDate}-${facility}`,
      expiryInMs: EXPIRY_TIMES.GET_CART,
      ...options,
    },
  );

/** Reads the cart after a change, without marking it as loading. */
export function syncCartForItem(params: CartRequest, options: Partial<ExpiryOptions> = {}) {
  const { cartId, deliveryDate } = params;
  const askedAt = nextMoment();
  return withExpiry<ActionOf<'cart/SYNC_FETCHING'>>(
    {
      type: 'cart/SYNC_FETCHING',
      cartId,
      deliveryDate,
      askedAt,
      fetch: {
        url: cartUrl(cartId),
        ...aCartOf(deliveryDate),
        nextAction: setCartItem,
        nextActionParams: { ...params, askedAt } satisfies CartRequest & Asked,
        errorAction: setCartError,
        retries: CART_RETRIES,
      },
    },
    { ...lineChangeEntity(params), ...options },
  );
}

export const applyCoupon = (
  cartId: number | string,
  couponCode: string,
  deliveryDate: string,
): ActionOf<'cart/FETCHING'> => ({
  type: 'cart/FETCHING',
  cartId,
  deliveryDate,
  fetch: {
    url: `${cartUrl(cartId)}/coupon`,
    verb: 'patch',
    params: { coupon_code: couponCode },
    ...aCartOf(deliveryDate),
    lookUp: inCart(
      { cartId, deliveryDate },
      ({ coupon }) => coupon?.code?.toUpperCase() === couponCode.toUpperCase(),
    ),
    reachesFar: true,
    nextAction: setCart,
    nextActionParams: { deliveryDate, askedAt: nextMoment(), isCoupon: true } satisfies Answered,
    errorAction: setCartError,
  },
});

type Answered = Omit<AskedOfCart, 'askedAt'> & { askedAt?: number };

export const setCart = (
  cart: ApiCart,
  { deliveryDate, askedAt = nextMoment(), isCoupon }: Answered,
): ActionOf<'cart/SET'> => ({ type: 'cart/SET', cart, deliveryDate, askedAt, isCoupon });

export const setCartItem = (
  cart: ApiCart,
  { askedAt = nextMoment(), ...params }: CartRequest & { askedAt?: number },
): ActionOf<'cart/SET_CART_ITEM_SUCCESS'> => ({
  type: 'cart/SET_CART_ITEM_SUCCESS',
  cart,
  params,
  deliveryDate: params.deliveryDate,
  askedAt,
});

export const setCartError = (
  error: Failure,
  { deliveryDate, askedAt = nextMoment(), isCoupon }: Answered,
): ActionOf<'cart/ERROR'> => ({ type: 'cart/ERROR', error, deliveryDate, askedAt, isCoupon });

/** Forgets the cart of a date. */
export const deleteCart = (deliveryDate?: string): ActionOf<'cart/DELETE_CART'> => ({
  type: 'cart/DELETE_CART',
  deliveryDate,
});

export const clearCart = (): ActionOf<'cart/CLEAR'> => ({ type: 'cart/CLEAR' });
