/*
 * Turns what happens in the shop into events for the analytics, advertising and search services.
 * The exported senders run inside `quietly`, so a rejected call is reported and the caller's
 * promise still resolves. Awaited calls stand in sequence where a failure should skip the rest.
 * Cart changes share one payload builder and one search helper, whose result is not awaited.
 */
import { prepareCurrencyFromCart } from '@/formatting/money';
import { SCREENS } from '@/navigation/screens';
import { advertising } from '../advertising';
import { analytics } from './index';
import {
  mapCartItemsToCheckoutAnalyticsFormat,
  mapProductToItem,
  parseDecimal,
  type AnalyticsItem,
} from './items';
import { quietly, unreported } from './logAnalytics';
import {
  sendAlgoliaProductConversionAfterSearchEvent,
  sendAlgoliaProductConversionEvent,
  sendAlgoliaProductViewEvent,
  sendAlgoliaRemovedFromCartAfterSearchEvent,
  sendAlgoliaRemovedFromCartEvent,
} from './searchEvents';

export const CURRENCY = 'CAD';

/**
 * Taken from the mapper's own signature, so the accepted lines change along with it.
 */
type CartLines = Parameters<typeof mapCartItemsToCheckoutAnalyticsFormat>[0];

/**
 * The search event waits for the analytics event and is skipped if that fails. Being awaited here,
 * its own failure is reported too.
 */
export const logProductView = (product: {
  id?: string;
  name?: string;
  price?: number;
  productSKU: string;
  userId: string;
}): Promise<void> =>
  quietly(async () => {
    const { id, name, price, productSKU, userId } = product;
    await analytics.logEvent('select_item', { items: [mapProductToItem({ id, name, price })] });
    await sendAlgoliaProductViewEvent(userId, productSKU);
  });

/**
 * `totalInCents` is converted, so 250 is sent as 2.5; the lines carry dollar prices.
 */
export const logCheckoutStart = (lines: CartLines = [], totalInCents = 0): Promise<void> =>
  quietly(() =>
    analytics.logEvent('begin_checkout', {
      value: prepareCurrencyFromCart(totalInCents),
      items: mapCartItemsToCheckoutAnalyticsFormat(lines),
      currency: CURRENCY,
    }),
  );

/**
 * Unlike the checkout's total, this one is not converted from cents: '45.50' means 45.50 dollars.
 */
export const logCompletePurchase = (
  lines: CartLines = [],
  total: number | string = 0,
  transactionId = '',
  tax?: number | string,
  shipping?: number | string,
): Promise<void> =>
  quietly(async () => {
    const items = mapCartItemsToCheckoutAnalyticsFormat(lines);
    const purchase = {
      value: parseDecimal(total),
      items,
      transaction_id: transactionId,
      currency: CURRENCY,
      tax: parseDecimal(tax),
      shipping: parseDecimal(shipping),
    };
    // All three calls start together, so one that rejects does not keep the others from going out.
    // Only the first rejection reaches the report.
    await Promise.all([
      advertising.logEvent('purchased', {
        numberOfItems: items.length,
        contentType: 'product',
        content: JSON.stringify(purchase),
        currency: CURRENCY,
      }),
      analytics.logEvent('purchase', purchase),
      analytics.logEvent('ecommerce_purchase', purchase),
    ]);
  });

/** A change of the cart: what, where it started, what it did, and who did it on which screen. */
interface CartChange {
  items?: readonly AnalyticsItem[];
  /** One of `eventOrigins`. */
  location?: string;
  /** One of `cartEventTypes`. */
  variant?: string;
  userToken?: string;
  productSKU?: string;
  screen?: string;
}

/**
 * Only the first item is sent, with location and variant added to it. Without items the list still
 * holds one entry, made of those two fields, and `value` is undefined.
 */
const cartEventOf = ({ items = [], location = '', variant = '' }: CartChange) => ({
  items: [{ ...items[0], item_location_id: location, item_variant: variant }],
  value: items[0]?.price,
  currency: CURRENCY,
});

/** Nobody waits for the search service while the others are told. */
const tellSearch = (
  { userToken = '', productSKU = '', screen }: CartChange,
  afterSearch: typeof sendAlgoliaProductConversionEvent,
  otherwise: typeof sendAlgoliaProductConversionEvent,
): void => {
  // A change without a screen counts as one that did not follow a search.
  const send = screen === SCREENS.search ? afterSearch : otherwise;
  void unreported(() => send(userToken, productSKU));
};

export const logAddCart = (change: CartChange): Promise<void> =>
  quietly(async () => {
    // Started before the first await, so the search event goes out even when analytics fails.
    tellSearch(
      change,
      sendAlgoliaProductConversionAfterSearchEvent,
      sendAlgoliaProductConversionEvent,
    );
    await analytics.logEvent('add_to_cart', cartEventOf(change));
    // With no item, `content` is sent as '{}' and the description is undefined.
    const [item] = change.items ?? [];
    await advertising.logEvent('addedToCart', {
      contentType: 'product',
      content: JSON.stringify(item ?? {}),
      description: item?.item_name,
      currency: CURRENCY,
    });
  });

/**
 * Advertising is not told of removals.
 */
export const logRemoveCart = (change: CartChange): Promise<void> =>
  quietly(async () => {
    tellSearch(change, sendAlgoliaRemovedFromCartAfterSearchEvent, sendAlgoliaRemovedFromCartEvent);
    await analytics.logEvent('remove_from_cart', cartEventOf(change));
  });
