/*
 * Builds the actions that ask for two lists of add-on products, one for the cart and one for the
 * weekly summary, and those that carry the outcome to the store. A request action marks its
 * delivery date as fetching and describes the request in `fetch`, where it also names the creators
 * for the reply and for the failure. The request's params go to them as `nextActionParams`, so an
 * outcome lands under the same date that was marked. The two replies differ in shape, so each has
 * its own mapper.
 */
import { L1_CATEGORIES_CODE } from '@/services/content';
import type { ActionOf, ExpiryOptions, Failure } from '../contract';
import {
  currentList,
  listExpiry,
  olderList,
  type ListParams,
  type ListReply,
} from '../products/listRequest';
import { mapV1Products, mapV3Products } from '../products/mappers';
import type { ProductModel } from '../products/model';

/**
 * The delivery date is the key under which the reducer files a list, so an outcome without it
 * would have no place to go.
 */
interface Dated {
  deliveryDate: string;
}
type Answered = Dated & { products: readonly ProductModel[] };
type Failed = Dated & { error: Failure };

/**
 * Merging into the contract's `Actions` makes these types known to `ActionOf`. `Fetching` needs no
 * import, since the names of the augmented module are in scope here.
 */
declare module '../contract' {
  interface Actions {
    'recommendations/CART_RECOMMENDATIONS_FETCHING': Fetching & Dated;
    'recommendations/CART_RECOMMENDATIONS_SET': Answered;
    'recommendations/CART_RECOMMENDATIONS_ERROR': Failed;
    'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_FETCHING': Fetching & Dated;
    'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_SET': Answered;
    'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_ERROR': Failed;
    /** Like the next one, it empties both kinds. */
    'recommendations/CART_RECOMMENDATIONS_CLEAR': {};
    'recommendations/CLEAR': {};
  }
}

/**
 * The code goes into the query and also into the name given to `listExpiry`, here
 * `recommendations-3GEssentialAddOns`, which keeps the two lists apart.
 */
export const cartAddonsCategoryCode = '3GEssentialAddOns';
export const weeklySummaryAddonsCategoryCode = '3GFeaturedAddOns';

/**
 * Holds the fields that both requests send. Each spreads them first and then adds its own, such as
 * `facility` for the cart or `weekNumber` for the summary.
 */
const addonsQuery = (categoryCode: string, params: ListParams) => ({
  categoryCode,
  categoryLevel: 2,
  parentCategoryCode: L1_CATEGORIES_CODE.Grocery,
  locale: params.locale,
  deliveryDate: params.deliveryDate,
  province: params.province,
  plan: params.plan,
});

/** The add-ons that the cart suggests. */
export const fetchCartRecommendations = (
  params: ListParams,
  options?: Partial<ExpiryOptions>,
): ActionOf<'recommendations/CART_RECOMMENDATIONS_FETCHING'> => ({
  type: 'recommendations/CART_RECOMMENDATIONS_FETCHING',
  deliveryDate: params.deliveryDate,
  fetch: {
    ...olderList(cartAddonsCategoryCode),
    params: {
      ...addonsQuery(cartAddonsCategoryCode, params),
      facility: params.facility,
      membershipCode: params.membershipCode,
      userTransitDays: params.userTransitDays,
    },
    nextAction: setCartRecommendations,
    nextActionParams: params,
    errorAction: setCartRecommendationsError,
  },
  expiryOptions: listExpiry(`recommendations-${cartAddonsCategoryCode}`, params, options),
});

/**
 * The reply is the bare list here, with no `data` around it, and of the request's params only the
 * date is needed.
 */
export const setCartRecommendations = (
  reply: readonly unknown[],
  { deliveryDate }: Dated,
): ActionOf<'recommendations/CART_RECOMMENDATIONS_SET'> => ({
  type: 'recommendations/CART_RECOMMENDATIONS_SET',
  deliveryDate,
  products: mapV1Products(reply, deliveryDate),
});

/**
 * Carries no products, so the reducer keeps those it already holds for this date.
 */
export const setCartRecommendationsError = (
  error: Failure,
  { deliveryDate }: Dated,
): ActionOf<'recommendations/CART_RECOMMENDATIONS_ERROR'> => ({
  type: 'recommendations/CART_RECOMMENDATIONS_ERROR',
  deliveryDate,
  error,
});

/** The add-ons that the summary of a week suggests. */
export const fetchWeeklySummaryRecommendationsV2 = (
  params: ListParams,
  options?: Partial<ExpiryOptions>,
): ActionOf<'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_FETCHING'> => ({
  type: 'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_FETCHING',
  deliveryDate: params.deliveryDate,
  fetch: {
    ...currentList(weeklySummaryAddonsCategoryCode),
    params: {
      ...addonsQuery(weeklySummaryAddonsCategoryCode, params),
      isOneTransitDay: params.userTransitDays,
      weekNumber: params.weekNumber,
    },
    nextAction: setWeeklySummaryRecommendationsV2,
    nextActionParams: params,
    errorAction: setWeeklySummaryRecommendationsError,
  },
  expiryOptions: listExpiry(`recommendations-${weeklySummaryAddonsCategoryCode}`, params, options),
});

/**
 * Here the list lies in `data.products`, and the mapper takes the whole of the params, not just
 * the date.
 */
export const setWeeklySummaryRecommendationsV2 = (
  { data }: ListReply,
  params: ListParams,
): ActionOf<'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_SET'> => ({
  type: 'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_SET',
  deliveryDate: params.deliveryDate,
  products: mapV3Products(data.products, params, false),
});

export const setWeeklySummaryRecommendationsError = (
  error: Failure,
  { deliveryDate }: Dated,
): ActionOf<'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_ERROR'> => ({
  type: 'recommendations/WEEKLY_SUMMARY_RECOMMENDATIONS_ERROR',
  deliveryDate,
  error,
});
