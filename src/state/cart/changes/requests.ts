/*
 * Builds the actions that ask the service to put a line in, take it out or exchange its protein,
 * and those that tell what came of it. A request action carries its own fetch description, which
 * names the creators of the follow-up for a reply and for a failure, and hands the change on to
 * them. An exchange of protein chains two requests: the reply to its removal leads to an add
 * action, and that one leads to the outcome.
 */
import { config } from '@/services/config';
import { encodePathSegment } from '@/utilities/encodePathSegment';
import { shape } from '@/utilities/shapes';
import type { ActionOf, ExpiryOptions, Failure, FetchRequest } from '../../contract';
import { CART_RETRIES, inCart, lineChangeEntity } from '../actions';
import type { LineChange, LineChangeParams } from '../changeTypes';
import { nextMoment } from '../moments';
import { isAsChanged, itemAfter, quantitiesOfCart } from '../quantities';
import type { ApiCart } from '../types';
import { transformParamsToV2Format } from './itemsBody';

interface ProteinReplacement {
  /**
   * The swap passes the old line with quantity 0, as the request states what is to remain.
   */
  removeParams: LineChangeParams;
  addParams: LineChangeParams;
  /**
   * Stays in the payload: both requests of the replacement are built with empty details.
   */
  details: LineChange['details'];
}

type LineOutcome = LineChange & { deliveryDate: string };

declare module '../../contract' {
  interface Actions {
    /** `removedAt` says that the line has just been taken out, to come back with another protein. */
    'cart/ADD_TO_CART_FETCHING': Fetching & { payload: LineChange; removedAt?: number };
    'cart/REMOVE_FROM_CART_FETCHING': Fetching & { payload: LineChange };
    'cart/REPLACE_PROTEIN_FETCHING': Fetching & { payload: ProteinReplacement };
    'cart/UPDATE_CART_SUCCESS': LineOutcome & { acceptedAt: number };
    'cart/SET_CART_ITEM_ERROR': LineOutcome & { error: Failure };
  }
}

// The requests that change a line. Only the queue sends them: two of one line could overtake each other.

const holdsLine = ({ items }: ApiCart, line: LineChangeParams): boolean =>
  isAsChanged(quantitiesOfCart({ items })[line.product_sku], itemAfter(line), line.formerProtein);

/** The quantity is absolute, so sending the request twice does no harm. */
const itemsRequest = (path: 'add' | 'remove', change: LineChange): FetchRequest => ({
  url: `${config.apiBaseUrl}/v2/cart/${encodePathSegment(change.params.cartId)}/items/${path}`,
  verb: 'post',
  params: transformParamsToV2Format(change.params),
  expects: shape.anything,
  lookUp: {
    ...inCart(change.params, (cart) => holdsLine(cart, change.params)),
    about: change.params.product_sku,
  },
  nextAction: updateCartSuccess,
  nextActionParams: change,
  errorAction: setCartItemError,
  retries: CART_RETRIES,
});

/**
 * The flag follows the spread, so it holds whatever the entity options contain. A change answered
 * from a cache would not reach the service.
 */
const alwaysSent = (params: LineChangeParams): ExpiryOptions => ({
  ...lineChangeEntity(params),
  isPassThrough: true,
});

/**
 * The quantity is the line's new total, not the number to add: one more on a line of 2 sends 3.
 */
export const addToCartV2 = (
  params: LineChangeParams,
  details: LineChange['details'],
): ActionOf<'cart/ADD_TO_CART_FETCHING'> => ({
  type: 'cart/ADD_TO_CART_FETCHING',
  payload: { params, details },
  fetch: itemsRequest('add', { params, details }),
  expiryOptions: alwaysSent(params),
});

/**
 * Also serves a decrease that leaves something: from 3 to 2 it sends 2, and 0 takes the line out.
 */
export const removeFromCartV2 = (
  params: LineChangeParams,
  details: LineChange['details'],
): ActionOf<'cart/REMOVE_FROM_CART_FETCHING'> => ({
  type: 'cart/REMOVE_FROM_CART_FETCHING',
  payload: { params, details },
  fetch: itemsRequest('remove', { params, details }),
  expiryOptions: alwaysSent(params),
});

/** Takes the meal out and, once that is done, puts it in with its new protein. */
export const replaceProteinV2 = (
  replacement: ProteinReplacement,
): ActionOf<'cart/REPLACE_PROTEIN_FETCHING'> => ({
  type: 'cart/REPLACE_PROTEIN_FETCHING',
  payload: replacement,
  fetch: {
    ...itemsRequest('remove', { params: replacement.removeParams, details: {} }),
    nextAction: addToCartAfterRemoving,
    nextActionParams: { params: replacement.addParams, details: {} } satisfies LineChange,
  },
  expiryOptions: alwaysSent(replacement.addParams),
});

/**
 * As the follow-up of the removal, it runs only once that was accepted. If the add then fails, the
 * meal is out of the box, which is why swapProtein reads the cart and may put the old line back.
 */
export const addToCartAfterRemoving = (
  _reply: unknown,
  { params }: Pick<LineChange, 'params'>,
): ActionOf<'cart/ADD_TO_CART_FETCHING'> => ({
  ...addToCartV2(params, {}),
  removedAt: nextMoment(),
});

/**
 * The moment is taken when the reply is handled, not when the request was sent.
 */
export const updateCartSuccess = (
  _reply: unknown,
  { params, details }: LineChange,
): ActionOf<'cart/UPDATE_CART_SUCCESS'> => ({
  type: 'cart/UPDATE_CART_SUCCESS',
  params,
  details,
  deliveryDate: params.deliveryDate,
  acceptedAt: nextMoment(),
});

export const setCartItemError = (
  error: Failure,
  { params, details }: LineChange,
): ActionOf<'cart/SET_CART_ITEM_ERROR'> => ({
  type: 'cart/SET_CART_ITEM_ERROR',
  error,
  params,
  details,
  deliveryDate: params.deliveryDate,
});
