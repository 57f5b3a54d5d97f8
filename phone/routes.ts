/*
 * Pairs route names with navigation actions, for the root navigator and for the stack in each tab.
 * Parameters are taken from the store once per call and looked up by route name, so a route
 * without an entry gets undefined. The cart and categories should be loaded by then, or their
 * parameters lack values.
 */
import { CommonActions } from '@react-navigation/native';
import { selectCategories } from '@/state/categories/selectors';
import { getProductTypeForProductDetail } from '@/state/products/model';

import type { OpenApp } from './openApp';

/**
 * Each name yields three: `Home` gives the file `HomeStack`, its export `HomeStack` and the route
 * `HomeTab`.
 */
const TABS = ['Home', 'MyMenu', 'Rewards', 'Account'];

/** What the routes that need something are opened with. */
function parametersIn({ address, store }: OpenApp): Readonly<Record<string, object>> {
  const { deliveryReducer, cartReducer, userReducer } = store.getState();
  const { deliveryDate = '' } = deliveryReducer;
  // Carts are keyed by delivery date. Where none matches, the cart's id and the dish's SKU below
  // are undefined.
  const cart = cartReducer[deliveryDate]?.cart;
  // One whose protein can be chosen: its page has the most to draw.
  const dish = cart?.items?.find(({ product }) => product.protein?.length);
  const L1CategoryCode = '3Grocery';
  const [aisle] =
    selectCategories(store.getState(), deliveryDate)?.find(({ code }) => code === L1CategoryCode)
      ?.subcategories ?? [];
  return {
    WebView: { uri: `${address}/web/conditions-of-use`, requestType: 'POST' },
    SkipWeekModal: { deliveryDate, cartId: cart?.id, userId: userReducer.user?.id },
    ProductDetail: {
      productSKU: dish?.product.public_sku,
      productType: getProductTypeForProductDetail(dish?.product_type ?? ''),
      deliveryDate,
    },
    RescheduleModal: {
      newDeliveryDay: 'Monday',
      currentDeliveryDate: deliveryDate,
      newDeliveryDate: deliveryDate,
    },
    Recipe: { steps: [{ title: 'Chop', description: 'Chop the onion &amp; the garlic.' }] },
    Filters: { selectedDeliveryDate: deliveryDate },
    L2Category: { L1CategoryCode },
    L2Selection: { L1CategoryCode, L2CategoryCode: aisle?.code, L2CategoryName: aisle?.title },
  };
}

/** The way to each route of the app, read from its navigation tree: a new one is among them by itself. */
export function everyRoute(app: OpenApp) {
  const parameters = parametersIn(app);
  // Before navigation is ready there is no root state, which leaves only the tabs' routes.
  const atTheRoot = (app.navigationRef.getRootState()?.routeNames ?? [])
    .filter((name) => name !== 'MainTabs')
    .map((name) => ({ name, action: CommonActions.navigate(name, parameters[name]) }));
  // `initial: false` keeps the stack's first screen beneath the opened one, so going back has
  // somewhere to lead.
  const inTheTabs = TABS.flatMap((tab) => {
    const { config } = require(`../src/app/navigation/${tab}Stack`)[`${tab}Stack`];
    return Object.keys(config.screens).map((name) => ({
      name,
      action: CommonActions.navigate('MainTabs', {
        screen: `${tab}Tab`,
        params: { screen: name, params: parameters[name], initial: false },
      }),
    }));
  });
  return [...atTheRoot, ...inTheTabs];
}
