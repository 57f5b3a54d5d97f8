/*
 * Asks for recommendations for the selected date and shows them as a carousel below a heading. The
 * request and the display meet only in the store: an effect dispatches it, and the selectors pick
 * up its state and products by kind and date. While it runs a skeleton stands in; without products
 * the part vanishes.
 */
import { useEffect } from 'react';
import { View } from 'react-native';

import { ViewMoreButton } from '@/components/kit/buttons/ViewMoreButton';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { ProductSkeleton } from '@/components/products/card/ProductSkeleton';
import { ProductCarousel } from '@/components/products/ProductCarousel';
import { useFacility, useSelectedDeliveryDate } from '@/hooks/delivery';
import { useMyMenuNavigation } from '@/hooks/navigation';
import { usePlanInfo } from '@/hooks/plan';
import { useRecommendedProducts } from '@/hooks/products/recommendations';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCurrentUser } from '@/hooks/user';
import translate from '@/i18n';
import { getLanguageCode } from '@/i18n/language';
import { eventOrigins } from '@/services/analytics/vocabulary';
import { L1_CATEGORIES_CODE } from '@/services/content';
import { STATES } from '@/state/contract';
import { MEMBERSHIP_CODE } from '@/state/delivery/subscriber';
import { cartAddonsCategoryCode, fetchCartRecommendations } from '@/state/recommendations/actions';
import { RECOMMENDED_PRODUCT_TYPES, selectRecommendations } from '@/state/recommendations/reducer';

const KIND = RECOMMENDED_PRODUCT_TYPES.CART_RECOMMENDATIONS;
/**
 * Cuts the list only for display; the store may hold more.
 */
const MOST_SHOWN = 9;

/** Groceries that go well with the box. They are a suggestion: when they can't be had, none show. */
export function RecommendationCarousel({ testID = 'recommendation-carousel' }) {
  const date = useSelectedDeliveryDate();
  const openMenu = useMyMenuNavigation();
  const products = useRecommendedProducts(KIND, date);
  // Before the first request there is no entry for the date, which counts as not fetching.
  const isFetching = useAppSelector(
    (state) => selectRecommendations(state, KIND, date)?.state === STATES.FETCHING,
  );
  // Has to stay above the early returns: it is a hook, and with no products yet it is the very
  // call that gets them.
  useRecommendationRequest(date);

  if (isFetching) return <ProductSkeleton classes="mt-6" />;
  if (products.length === 0) return null;
  return (
    <View testID={testID} style={tailwind('mt-6')}>
      <View style={tailwind('flex-row items-center justify-between gap-3 mb-2')}>
        <TitleText
          role="heading"
          text={translate('cartScreen.recommendationsCarousel.title')}
          classes="text-lg flex-1"
        />
        <ViewMoreButton
          testID="recommendation-carousel-view-more-btn"
          onPress={() => openMenu('L2Category', { L1CategoryCode: L1_CATEGORIES_CODE.Grocery })}
        />
      </View>
      <ProductCarousel
        categoryProducts={products.slice(0, MOST_SHOWN)}
        eventOrigin={eventOrigins.RECOMMENDATIONS_CAROUSEL}
        categoryCode={cartAddonsCategoryCode}
      />
    </View>
  );
}

/**
 * Asks again whenever something that shapes the answer changes, such as the date, the facility or
 * the plan.
 */
function useRecommendationRequest(deliveryDate: string): void {
  const dispatch = useAppDispatch();
  const user = useCurrentUser();
  const facility = useFacility();
  const plan = usePlanInfo();
  // Single fields are taken out of the user, so that a new user object with the same values does
  // not start another request.
  const postalCode = user?.default_postal_code;
  const province = user?.province_code;
  const userTransitDays = user?.carrier_transit_days;
  // `facility` and `plan` are compared by identity: should their hooks return a new object on each
  // render, each render would send a request. The language is read when the request is made and
  // does not trigger one.
  useEffect(() => {
    if (!deliveryDate) return;
    dispatch(
      fetchCartRecommendations({
        deliveryDate,
        facility,
        postalCode,
        locale: getLanguageCode(),
        userTransitDays,
        membershipCode: MEMBERSHIP_CODE.FLEX,
        province,
        plan,
      }),
    );
  }, [dispatch, deliveryDate, facility, postalCode, userTransitDays, province, plan]);
}
