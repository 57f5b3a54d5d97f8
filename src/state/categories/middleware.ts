/*
 * Asks for products once the categories of a date are set, and again at FETCH_ALL_PRODUCTS. Both
 * run the same routine, which requests the home page data and then the products of one category
 * after another. It must run after the reducer, because it reads the categories from the state and
 * not from the action.
 */
import { getWeekNumberFromDate } from '@/formatting/weeks';
import { getLanguageCode } from '@/i18n/language';
import { fetchHomePageData } from '../cms/actions';
import { reactAfter, type StoreAccess } from '../contract';
import { getFacilityLabel } from '../delivery/getFacilityLabel';
import { getFlexSubscription } from '../delivery/subscriber';
import { fetchProductsV2 } from '../products/actions';
import { planCategoryOf } from '../products/planOrder';
import { pricingOf } from '../products/pricing';
import { selectCategories } from './selectors';

/** Asks for the products of every category of a date; of the selected one, unless another is named. */
function requestProducts(action: { deliveryDate?: string }, { dispatch, getState }: StoreAccess) {
  const state = getState();
  const { user } = state.userReducer;
  const { deliveryDate: selectedDate, userDeliveryDates } = state.deliveryReducer;
  const facility = getFacilityLabel(selectedDate ?? undefined, userDeliveryDates);
  // Sent before the date is checked, so the home page is asked for even when no date is known and
  // no products can be.
  dispatch(fetchHomePageData({ deliveryDate: selectedDate, facility }));

  // An empty date counts as none and falls back to the selected one.
  const deliveryDate = action.deliveryDate || selectedDate;
  if (!deliveryDate) return;
  const planCode = getFlexSubscription(user)?.product?.code;
  // A date whose categories are not there yet yields an empty list and no requests; the later
  // categories/SET brings the routine back here.
  for (const { code, title, subcategories } of selectCategories(state, deliveryDate)) {
    dispatch(
      fetchProductsV2({
        ...pricingOf(user),
        categoryCode: planCategoryOf(planCode),
        parentCategoryCode: code,
        L1CatCode: code,
        L1CatName: title,
        L2Categories: subcategories,
        deliveryDate,
        weekNumber: getWeekNumberFromDate(deliveryDate),
        locale: getLanguageCode(),
        planCode,
        postalCode: user?.default_postal_code,
        userTransitDays: user?.carrier_transit_days,
        facility,
        recommendationEngine: 'v3',
      }),
    );
  }
}

export const categoryMiddleware = reactAfter({
  'categories/SET': requestProducts,
  FETCH_ALL_PRODUCTS: requestProducts,
});
