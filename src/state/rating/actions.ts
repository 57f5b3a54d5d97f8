/*
 * Builds the actions that ask for an order to rate and that save its stars. The request for an
 * order goes through withExpiry under the same name that a successful save carries, which is how
 * the middleware clears the right entry. Replies are tidied and then held to one of two shapes: an
 * order with its products, or nothing to rate. Saving has a look-up that reads the order to rate
 * again.
 */
import { getLanguageCode } from '@/i18n/language';
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import { withExpiry } from '../expiry/actions';
import type { ActionOf, Failure, LookUp } from '../contract';
import { brokenEntries, brokenEntriesIn, nullsIn } from '../readable';
import type { OrderToRate, ProductRating, RatingModel } from './types';

declare module '../contract' {
  interface Actions {
    'rating/FETCHING': Fetching;
    'rating/SET_ORDER_TO_RATE': { orderToRate: OrderToRate };
    'rating/ERROR': { error: Failure };
    'rating/POST_RATINGS_FETCHING': Fetching;
    'rating/POST_RATINGS_SUCCESS': { entityName: string; isPleased: boolean };
    'rating/POST_RATINGS_ERROR': { error: Failure };
    'rating/reset': {};
  }
}

/**
 * Must be the same in withExpiry and in the success action; otherwise a save would clear some
 * other entry.
 */
export const entityName = 'rating';

const { either, filledText, id, listOf, number, optional, record, text } = shape;

const aReason = record({ id, reason: text, minimumRating: number, maximumRating: number });
/**
 * A product needs a filled SKU and a name; subtitle, image and reasons may be missing.
 */
const aProduct = record({
  sku: filledText,
  name: text,
  subtitle: optional(text),
  image: optional(listOf(record({ path: optional(text) }))),
  reasons: optional(listOf(aReason)),
});
const anOrder = record({ orderId: id, deliveryDate: optional(text), products: listOf(aProduct) });
/**
 * The check refuses whatever item it is given, so only an empty or missing list passes. Products
 * without an orderId thus fit neither shape and the reply is refused.
 */
const noOrder = record({ products: optional(listOf(() => false)) });

const withoutNulls = nullsIn(['products.image', 'products.reasons'], 'Parts of products to rate');
const withoutBroken = brokenEntriesIn({ products: brokenEntries(aProduct, 'Products to rate') });

/**
 * The language is read at each call, so a change of language shows in the next request.
 */
const orderToRateAt = (path: string, userId: number) => ({
  url: `${config.apiBaseUrl}${path}`,
  params: { locale: getLanguageCode(), userId },
  none: {},
  // The inner call comes first: products are judged as a whole only after their images and reasons
  // have been gone over.
  leavesOut: (reply: unknown) => withoutBroken(withoutNulls(reply)),
  expects: either(anOrder, noOrder),
});

/** Dropped while the customer's wish not to be asked is fresh. */
const fetchOrderToRate = (path: string, userId: number): ActionOf<'rating/FETCHING'> =>
  withExpiry(
    {
      type: 'rating/FETCHING',
      fetch: {
        ...orderToRateAt(path, userId),
        nextAction: setOrderToRate,
        errorAction: setFetchRatingsError,
      },
    },
    { entityName },
  );

export const fetchRating = (userId: number) => fetchOrderToRate('/ratings', userId);

/** The same, for when the app comes back to the front. */
export const fetchRatingV2 = (userId: number) => fetchOrderToRate('/v2/ratings', userId);

/**
 * The reducer ignores the order while a save is running or has succeeded, until the next request
 * for an order resets that.
 */
export const setOrderToRate = (orderToRate: OrderToRate): ActionOf<'rating/SET_ORDER_TO_RATE'> => ({
  type: 'rating/SET_ORDER_TO_RATE',
  orderToRate,
});

const setFetchRatingsError = (error: Failure): ActionOf<'rating/ERROR'> => ({
  type: 'rating/ERROR',
  error,
});

/** Only somebody who gave nothing less than four stars is asked to tell her friends. */
const validateMinRatingsForShowingReferral = (products: readonly ProductRating[]): boolean =>
  products.every(({ rating }) => rating >= 4);

/** An order that has its stars is not asked about any more. */
const inOrderToRate = ({ userId, orderId }: RatingModel): LookUp => ({
  ...orderToRateAt('/v2/ratings', userId),
  // After order 501 was saved, an empty answer or one for order 502 gives true; 501 again gives
  // false.
  replyFrom: (order: OrderToRate) => order.orderId !== orderId,
});

export const postRatingsV2 = (payload: RatingModel): ActionOf<'rating/POST_RATINGS_FETCHING'> => ({
  type: 'rating/POST_RATINGS_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/v2/ratings/save`,
    verb: 'post',
    params: payload,
    expects: shape.anything,
    lookUp: inOrderToRate(payload),
    // The verdict comes from the stars sent, not from the reply. Stars of 5 and 4 give true, 5 and
    // 3 give false; an empty list would give true, since every() holds for it.
    nextAction: () => postRatingsSuccess(validateMinRatingsForShowingReferral(payload.products)),
    errorAction: postRatingsError,
  },
});

const postRatingsSuccess = (isPleased = false): ActionOf<'rating/POST_RATINGS_SUCCESS'> => ({
  type: 'rating/POST_RATINGS_SUCCESS',
  entityName,
  isPleased,
});

/**
 * The order to rate stays in the state after a failure, so the stars can be sent again.
 */
export const postRatingsError = (error: Failure): ActionOf<'rating/POST_RATINGS_ERROR'> => ({
  type: 'rating/POST_RATINGS_ERROR',
  error,
});

/**
 * Drops the order and the error, and sets both request states to DEFAULT rather than leaving them
 * undefined.
 */
export const resetRatings = (): ActionOf<'rating/reset'> => ({ type: 'rating/reset' });
