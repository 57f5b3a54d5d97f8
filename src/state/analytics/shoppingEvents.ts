/*
 * Turns actions about weeks, products, the cart and the checkout into analytics events. The
 * middleware calls a handler after the reducers have run, so `getState` already shows the effect
 * of the action. Changes of the cart go through `logCartEvents`, which picks the logger by the
 * type of the change, and the amounts of a purchase come from `getOrderDetails`.
 */
import { getWeekNumber } from '@/formatting/weeks';
import { mapSingleCartItemToAnalyticsFormat, parseDecimal } from '@/services/analytics/items';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import {
  logAddCart,
  logCompletePurchase,
  logProductView,
  logRemoveCart,
} from '@/services/analytics/shopEvents';
import {
  cartEventTypes,
  eventActions,
  eventCategories,
  eventLabels,
  eventOrigins,
} from '@/services/analytics/vocabulary';
import { isApiResponse } from '../apiErrors';
import type { LineChange } from '../cart/changeTypes';
import type { RootState, StoreAccess } from '../contract';
import { setFacilityProperties, userTokenOf } from './identityEvents';
import { getOrderDetails } from './orderDetails';
import type { Handlers } from './types';

const logWeek = (action: string, { getState }: StoreAccess) =>
  logAnalytics(eventCategories.WEEKLY_SELECTION, action, getWeekNumber(getState));

/**
 * Raising a quantity counts as adding and lowering it as removing. The exact type still goes along
 * as the variant.
 */
const CART_LOGGERS = {
  [cartEventTypes.add]: logAddCart,
  [cartEventTypes.increment]: logAddCart,
  [cartEventTypes.decrement]: logRemoveCart,
  [cartEventTypes.remove]: logRemoveCart,
};

interface CartLine {
  /** Changes that are made in the cart name no other. */
  price?: number | string;
  product: { name?: string; sku?: string | null; public_sku?: string };
}

function logCartEvents({ params, details }: LineChange, state: RootState) {
  const { eventType, eventOrigin, product = {}, subCategoryId } = details;
  // A change that doesn't say what kind it is has no logger and is not reported.
  if (!eventType) return undefined;
  // A line of the cart holds its product; a product of the menu is one.
  const line: CartLine = 'product' in product ? product : { product };
  const { name, sku, public_sku } = line.product;
  return CART_LOGGERS[eventType]({
    items: mapSingleCartItemToAnalyticsFormat(params, { name, price: line.price }, subCategoryId),
    location: eventOrigin,
    variant: eventType,
    userToken: userTokenOf(state),
    productSKU: public_sku ?? sku ?? '',
    screen: state.navigationReducer.screenName,
  });
}

export const shoppingEvents: Handlers = {
  'delivery/SKIP_WEEK_SUCCESS': (_, store) => logWeek(eventActions.SKIP_WEEK, store),
  'delivery/UNSKIP_WEEK_SUCCESS': (_, store) => logWeek(eventActions.UNSKIP_WEEK, store),

  'delivery/SET_DELIVERY_DATE': ({ screenName }, store) => {
    const { DATE_SELECTION, DATE_SELECTION_DELIVERY } = eventActions;
    // The two don't depend on each other and start together.
    return Promise.all([
      setFacilityProperties(store),
      logWeek(screenName === 'Delivery' ? DATE_SELECTION_DELIVERY : DATE_SELECTION, store),
    ]);
  },

  'productDetail/SET_PRODUCT_DETAIL': ({ product: { data }, productSKU }, { getState }) =>
    logProductView({
      id: String(data.id),
      name: data.name,
      price: parseDecimal(data.price?.displayPrice),
      productSKU,
      userId: userTokenOf(getState()),
    }),

  'cart/UPDATE_CART_SUCCESS': (change, { getState }) => logCartEvents(change, getState()),

  'cart/SET': ({ eventOrigin }, { getState }) => {
    // Reading or refreshing the cart sets it as well; only a set that names the cart as its origin
    // is an event.
    if (eventOrigin !== eventOrigins.Cart) return undefined;
    const isWeekly = getState().deliveryReducer.deliveryType === 'weekly';
    const label = isWeekly ? eventLabels.cartFlex : null;
    return logAnalytics(eventCategories.CART, eventActions.Cart, label);
  },

  'checkout/SET': ({ orderId }, { getState }) => {
    // The cart must still be in the store when the order is set. Without it the purchase would be
    // reported with amounts of 0.
    const { lines, total, tax, shipping } = getOrderDetails(getState());
    return logCompletePurchase(lines, total, String(orderId ?? ''), tax, shipping);
  },

  'checkout/ERROR': (_, { getState }) => {
    // Taken from the store and not from the action, as the reducer has already put the error
    // there.
    const { errorInfo } = getState().checkoutReducer;
    // A refusal kept with its response gives its status, such as "402"; any other kind of error
    // gives an empty label.
    const status = isApiResponse(errorInfo) ? String(errorInfo.response.status) : '';
    return logAnalytics(eventCategories.CHECKOUT.ERROR, eventActions.CHECKOUT.ERROR, status);
  },
};
