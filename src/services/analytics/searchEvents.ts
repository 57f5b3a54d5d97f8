import { getLanguageCode } from '@/i18n/language';
import { config } from '../config';
import { searchInsights, type SearchEventMethod } from '../search/insights';
import { AlgoliaEventNames, AlgoliaEventTypes } from './vocabulary';

/** The index that the events count for. The menu searches others. */
const INDEX = `Vessimo-prod-${getLanguageCode()}`;

const sender =
  (method: SearchEventMethod, eventName: string) =>
  (userToken: string, productSKU: string): Promise<void> =>
    searchInsights.send(method, { eventName, userToken, objectIDs: [productSKU], index: INDEX });

const { VIEW_PRODUCT, CLICK_PRODUCT, ADD_TO_CART } = AlgoliaEventTypes;
const { CLICK_PRODUCT_AFTER_SEARCH, ADD_TO_CART_AFTER_SEARCH } = AlgoliaEventTypes;

export const sendAlgoliaProductViewEvent = sender(VIEW_PRODUCT, AlgoliaEventNames.VIEW_PRODUCT);

/** @public */
export const sendAlgoliaProductClickEvent = sender(CLICK_PRODUCT, AlgoliaEventNames.CLICK_PRODUCT);

/** @public */
export const sendAlgoliaProductClickAfterSearchEvent = sender(
  CLICK_PRODUCT_AFTER_SEARCH,
  AlgoliaEventNames.CLICK_PRODUCT,
);

export const sendAlgoliaProductConversionEvent = sender(
  ADD_TO_CART,
  AlgoliaEventNames.CONVERSION_ADD_TO_CART,
);

export const sendAlgoliaProductConversionAfterSearchEvent = sender(
  ADD_TO_CART_AFTER_SEARCH,
  AlgoliaEventNames.CONVERSION_ADD_TO_CART,
);

// The search service has no method for removals: they are clicks under a name of their own.
export const sendAlgoliaRemovedFromCartEvent = sender(
  CLICK_PRODUCT,
  AlgoliaEventNames.CLICK_PRODUCT_REMOVE_FROM_CART,
);

export const sendAlgoliaRemovedFromCartAfterSearchEvent = sender(
  CLICK_PRODUCT_AFTER_SEARCH,
  AlgoliaEventNames.CLICK_PRODUCT_REMOVE_FROM_CART,
);

/** Each delivery date has a search key of its own; the events go out under the latest. */
export const initializeAlgoliaAnalytics = (apiKey: string): Promise<void> =>
  searchInsights.init({ appId: config.search.appId, apiKey });

export const setAlgoliaAnalyticsUser = (userToken: string): Promise<void> =>
  searchInsights.setUserToken(userToken);
