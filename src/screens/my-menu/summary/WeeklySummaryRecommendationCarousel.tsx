/*
 * Shows a heading, a button to the grocery category and, beneath them, a short carousel of
 * recommended products for one week. The request goes out for the date given, while the products
 * and the request's state are read for a date that may follow a frame later. Both readings share
 * that later date, so the carousel and its notices describe the same week. The hook at the end
 * sends the request by itself and returns the same function for the retry button.
 */
import { useCallback, useEffect } from 'react';
import { View } from 'react-native';
import { shallowEqual } from 'react-redux';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { ProductSkeleton } from '@/components/products/card/ProductSkeleton';
import { ProductCarousel } from '@/components/products/ProductCarousel';
import { getWeekNumberFromDate } from '@/formatting/weeks';
import { useFacility } from '@/hooks/delivery';
import { useMyMenuNavigation } from '@/hooks/navigation';
import { usePlanInfo, useUserPortionSize } from '@/hooks/plan';
import { useRecommendedProducts } from '@/hooks/products/recommendations';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useAfterFrame } from '@/hooks/timing/useAfterFrame';
import translate from '@/i18n';
import { getLanguageCode } from '@/i18n/language';
import { eventOrigins } from '@/services/analytics/vocabulary';
import { L1_CATEGORIES_CODE } from '@/services/content';
import { STATES } from '@/state/contract';
import { getMembershipCodeForCatalog } from '@/state/delivery/weeks/selection';
import {
  fetchWeeklySummaryRecommendationsV2,
  weeklySummaryAddonsCategoryCode,
} from '@/state/recommendations/actions';
import { RECOMMENDED_PRODUCT_TYPES, selectRecommendations } from '@/state/recommendations/reducer';
import { SummaryNotice } from '@/components/totals/SummaryNotice';

interface Props {
  deliveryDate: string;
  testID?: string;
}

const KIND = RECOMMENDED_PRODUCT_TYPES.WEEKLY_SUMMARY_RECOMMENDATIONS;
/**
 * The list is cut to this length before it reaches the carousel: of twelve products, the first
 * nine are passed on.
 */
const MOST_CARDS = 9;

/** Groceries to go with the week's meals, and the way to all of them. It brings its own margins. */
export function WeeklySummaryRecommendationCarousel({
  deliveryDate,
  testID = 'weekly-summary-recommendation-carousel',
}: Props) {
  const openInMenu = useMyMenuNavigation();
  // The week's box comes first.
  const shownDate = useAfterFrame(deliveryDate);
  const products = useRecommendedProducts(KIND, shownDate);
  // Read with the same kind and date as the products above. With another date, the skeleton or the
  // failure could belong to a different week than the list.
  const requestState = useAppSelector(
    (state) => selectRecommendations(state, KIND, shownDate)?.state,
  );
  const askAgain = useAddOnsRequest(deliveryDate);
  // The skeleton and the failure notice both require this, so products already held stay in view
  // while a new request runs or after it fails. If there are none and the request is in neither
  // state, nothing stands below the button.
  const hasNone = products.length === 0;

  return (
    <View testID={testID} style={tailwind('px-4 pt-8')}>
      <TitleText role="heading" text={translate('weeklySummary.addons.title')} classes="text-lg" />
      <BaseText
        text={translate('weeklySummary.addons.subtitle')}
        classes="text-sm text-grey-dark"
      />
      <ButtonWithLogAnalyticsOnPress
        testID="weekly-summary-shop-add-ons"
        variant="SECONDARY"
        isFullLength
        buttonClasses="my-4"
        onPress={() =>
          openInMenu('MyMenuProductSelection', { initialCategory: L1_CATEGORIES_CODE.Grocery })
        }
      >
        {translate('weeklySummary.addons.cta')}
      </ButtonWithLogAnalyticsOnPress>
      {hasNone && requestState === STATES.FETCHING && <ProductSkeleton />}
      {hasNone && requestState === STATES.ERROR && (
        <SummaryNotice
          testID="add-ons-try-again"
          text={translate('cartChange.addOnsNotLoaded')}
          onRetry={askAgain}
        />
      )}
      {!hasNone && (
        <ProductCarousel
          categoryProducts={products.slice(0, MOST_CARDS)}
          deliveryDate={shownDate}
          categoryCode={weeklySummaryAddonsCategoryCode}
          eventOrigin={eventOrigins.RECOMMENDATIONS_CAROUSEL}
          isPriceHidden
        />
      )}
    </View>
  );
}

/** Asks for the add-ons whenever what they depend on changes. Gives a way to ask once more. */
function useAddOnsRequest(deliveryDate: string): () => void {
  const dispatch = useAppDispatch();
  const facility = useFacility();
  const plan = usePlanInfo();
  const userPortionNumber = useUserPortionSize();
  // The selector builds a new object on each run. The shallow comparison keeps the former one
  // while its four fields are equal; without it every change in the store would make a new request
  // function and so another request.
  const customer = useAppSelector(
    ({ userReducer: { user }, deliveryReducer }) => ({
      postalCode: user?.default_postal_code,
      province: user?.province_code,
      userTransitDays: user?.carrier_transit_days,
      membershipCode: getMembershipCodeForCatalog(deliveryReducer.deliveryType ?? 'weekly'),
    }),
    shallowEqual,
  );
  // Its identity is what triggers the request, so each value that should cause a new one belongs
  // in the dependencies. The locale is read at the moment of asking, and a change of language
  // alone asks nothing.
  const ask = useCallback(() => {
    // Without a date there is no week to ask for, and a retry does nothing either.
    if (!deliveryDate) return;
    dispatch(
      fetchWeeklySummaryRecommendationsV2({
        ...customer,
        deliveryDate,
        facility,
        plan,
        userPortionNumber,
        locale: getLanguageCode(),
        weekNumber: getWeekNumberFromDate(deliveryDate),
      }),
    );
  }, [dispatch, customer, deliveryDate, facility, plan, userPortionNumber]);
  // The function can serve as the effect itself because it returns nothing. If it returned the
  // result of the dispatch, React would take that for a cleanup.
  useEffect(ask, [ask]);
  return ask;
}
