import { getLanguageCode } from '@/i18n/language';
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import { withExpiry } from '../expiry/actions';
import type { ActionOf, Failure } from '../contract';

declare module '../contract' {
  interface Actions {
    'rating/FETCHING': Fetching;
    'rating/SET_ORDER_TO_RATE': { orderToRate: OrderToRate };
    'rating/ERROR': { error: Failure };
  }
}

/** A delivered order whose products wait for their stars, as received. */
export type OrderToRate = Readonly<Record<string, unknown>>;

export const entityName = 'rating';

/** Dropped while the customer's wish not to be asked is fresh. */
export const fetchRatingV2 = (userId: number): ActionOf<'rating/FETCHING'> =>
  withExpiry(
    {
      type: 'rating/FETCHING',
      fetch: {
        url: `${config.apiBaseUrl}/v2/ratings`,
        params: { locale: getLanguageCode(), userId },
        expects: shape.optional(shape.record()),
        nextAction: setOrderToRate,
        errorAction: setFetchRatingsError,
      },
    },
    { entityName },
  );

export const setOrderToRate = (
  orderToRate: OrderToRate = {},
): ActionOf<'rating/SET_ORDER_TO_RATE'> => ({ type: 'rating/SET_ORDER_TO_RATE', orderToRate });

export const setFetchRatingsError = (error: Failure): ActionOf<'rating/ERROR'> => ({
  type: 'rating/ERROR',
  error,
});
