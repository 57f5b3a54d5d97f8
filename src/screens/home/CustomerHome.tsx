import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { AwaitedRecord } from '@/components/content/AwaitedRecord';
import { PlanInvitation } from '@/components/content/PlanInvitation';
import { CreditCardStatusBanner } from '@/components/frames/CreditCardStatusBanner';
import { MainPage } from '@/components/frames/MainPage';
import { tailwind } from '@/components/kit/style';
import { initializeStripe } from '@/components/payment/usePaymentProvider';
import { useNotificationMessagingSystem } from '@/hooks/delivery/notices';
import { useAppSelector } from '@/hooks/store';
import { useHasActiveFlexSubscription, useIsEligibleForReactivation } from '@/hooks/plan/upsell';
import { useCurrentUserId } from '@/hooks/user';
import { selectUpcomingOrders } from '@/state/delivery/selectors';
import { DiscountSheet, OneClickReactivation } from './later/parts';
import { HomeScreenSkeleton } from './placeholders/HomeScreenSkeleton';
import { RatingPrompt } from './rating/RatingPrompt';
import { SubscriberSections } from './sections/SubscriberSections';
import { selectAreOffersAwaited, selectOrdersStatus } from './selectors';
import { useIsFilled } from './useIsFilled';

/** The start page of somebody who is signed in, and the sheets that lie over it. */
export function CustomerHome({ reactivationCoupon }: { reactivationCoupon?: string }) {
  const hasRecord = !!useCurrentUserId();
  const isSubscriber = useHasActiveFlexSubscription();
  const isEligible = useIsEligibleForReactivation();
  const hasReactivated = useAppSelector((state) => state.upsellReducer.oneClickReactivated);
  const hasOrdersToTellOf = useAppSelector(
    (state) => selectUpcomingOrders(state).length > 0 || selectOrdersStatus(state) !== 'awaited',
  );
  const areOffersAwaited = useAppSelector(selectAreOffersAwaited);
  const isFilled = useIsFilled(
    hasRecord && (!isSubscriber || hasOrdersToTellOf),
    !isSubscriber || !areOffersAwaited,
  );
  const [discountDate, setDiscountDate] = useState<string>();

  useNotificationMessagingSystem();
  useEffect(() => {
    if (isEligible) initializeStripe();
  }, [isEligible]);

  return (
    <>
      <MainPage
        testID="home-screen"
        headerVisible={false}
        isFullWidth
        classes={isEligible ? 'bg-grey-light' : ''}
        scrollViewContentContainerStyles="pt-2 pb-0"
      >
        {/* Drawn here for its margins: the page has none. */}
        <View style={tailwind('px-4')}>
          <CreditCardStatusBanner />
        </View>
        {!isFilled && <AwaitedRecord skeleton={<HomeScreenSkeleton />} />}
        {isFilled && (isEligible || hasReactivated) && (
          <View style={tailwind('px-4 pt-2 pb-4')}>
            <OneClickReactivation
              testID="reactivation-upsell"
              hasReactivated={hasReactivated}
              isSubscribed={isSubscriber}
              reactivationCoupon={reactivationCoupon}
            />
          </View>
        )}
        {isFilled && isSubscriber && (
          <SubscriberSections
            discountDate={discountDate}
            openDiscountBottomSheet={setDiscountDate}
          />
        )}
        {isFilled && !isSubscriber && !isEligible && (
          <PlanInvitation testID="home-screen-no-subscription" classes="px-6 py-4" />
        )}
      </MainPage>
      {!!discountDate && <DiscountSheet date={discountDate} onGone={setDiscountDate} />}
      <RatingPrompt />
    </>
  );
}
