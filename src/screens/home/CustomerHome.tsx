/*
 * Builds the signed-in start page out of a few flags from the store. While the plan is unknown or
 * the content is not yet filled, a skeleton stands in for the sections. After that a subscriber
 * gets the weeks, an eligible customer the reactivation card, and the remaining ones an invitation
 * to a plan. The discount date is the one piece of local state: the subscriber sections set it,
 * and it opens the sheet over the page. The sheet and the rating prompt are siblings of the page,
 * so they do not scroll with it.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { AwaitedRecord } from '@/components/content/AwaitedRecord';
import { PlanInvitation } from '@/components/content/PlanInvitation';
import { CreditCardStatusBanner } from '@/components/frames/CreditCardStatusBanner';
import { MainPage } from '@/components/frames/MainPage';
import { COLUMN } from '@/components/kit/layout/column';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import { ChangeNeedsCard } from '@/components/payment/ChangeNeedsCard';
import { initializeStripe } from '@/components/payment/usePaymentProvider';
import { usePendingProfileUpdate } from '@/components/payment/usePendingProfileUpdate';
import { ArrivingDeliveriesView } from '@/components/weeks/orders/ArrivingDeliveriesView';
import { useNotificationMessagingSystem } from '@/hooks/delivery/notices';
import { useAppSelector } from '@/hooks/store';
import { useHasActiveFlexSubscription, useIsEligibleForReactivation } from '@/hooks/plan/upsell';
import { useCurrentUserId } from '@/hooks/user';
import translate from '@/i18n';
import { selectEnRouteOrders, selectUpcomingOrders } from '@/state/delivery/selectors';
import { isPlanUnknown } from '@/state/user/isPlanUnknown';
import { selectHasProductsToRate } from '@/state/rating/selectors';
import { selectAreOffersAwaited } from '@/state/coupon/offers';
import { DiscountSheet, OneClickReactivation } from './lazy/parts';
import { HomeScreenSkeleton } from './placeholders/HomeScreenSkeleton';
import { RatingPrompt } from './rating/RatingPrompt';
import { SubscriberSections } from './sections/SubscriberSections';
import { selectOrdersStatus } from './selectors';
import { useIsFilled } from './useIsFilled';

/** The start page of somebody who is signed in, and the sheets that lie over it. */
export function CustomerHome({ reactivationCoupon }: { reactivationCoupon?: string }) {
  const hasRecord = !!useCurrentUserId();
  const isSubscriber = useHasActiveFlexSubscription();
  const isEligible = useIsEligibleForReactivation();
  const hasReactivated = useAppSelector((state) => state.upsellReducer.oneClickReactivated);
  // A failed reading counts as something to tell, because its status is no longer 'awaited'.
  // Orders already in the store count at once, even while a new reading is still awaited.
  const hasOrdersToTellOf = useAppSelector(
    (state) => selectUpcomingOrders(state).length > 0 || selectOrdersStatus(state) !== 'awaited',
  );
  const areOffersAwaited = useAppSelector(selectAreOffersAwaited);
  // For a subscriber the first condition needs the user's id and news of the orders, and the
  // second needs the offers to have come in. For anybody else the id is enough for the first, and
  // the second waits for the orders, since boxes may still be on their way without a plan.
  const isFilled = useIsFilled(
    hasRecord && (!isSubscriber || hasOrdersToTellOf),
    isSubscriber ? !areOffersAwaited : hasOrdersToTellOf,
  );
  // A customer who has just subscribed is offered no plan.
  const isAwaited = useAppSelector(isPlanUnknown) || !isFilled;
  const ordersOnTheirWay = useAppSelector(selectEnRouteOrders);
  const isAskedToRate = useAppSelector(selectHasProductsToRate);
  const isChangeWaiting = !!usePendingProfileUpdate();
  // Undefined means that no sheet is open. A date both mounts the sheet and marks the page as
  // covered.
  const [discountDate, setDiscountDate] = useState<string>();

  useNotificationMessagingSystem();
  // Stripe is started just for customers who can reactivate. The effect runs again when
  // eligibility changes, so somebody who becomes eligible while the page is open is served too.
  useEffect(() => {
    if (isEligible) initializeStripe();
  }, [isEligible]);

  // Drawn here for its margins: the page has none.
  const cardNotice = (
    <View style={tailwind('px-4')}>
      <CreditCardStatusBanner />
      <ChangeNeedsCard leadsToCard classes="mb-2 rounded-md" />
    </View>
  );
  // Settles which of two places the card notice takes, so that it is drawn once. A subscriber
  // whose page is filled and who has not just reactivated gets it inside the weeks. With a
  // skeleton, an invitation or the reactivation card on the page it goes to the top. The first two
  // conditions are also those under which the subscriber sections are mounted, so the notice
  // cannot get lost.
  const hasWeeksAlone = !isAwaited && isSubscriber && !hasReactivated;

  // The sections do not all exclude each other: after a one-click reactivation the customer is a
  // subscriber, and the card stays above the new weeks because of the reactivated flag.
  return (
    <>
      <MainPage
        testID="home-screen"
        headerVisible={false}
        isFullWidth
        staysAtTop
        isCovered={isAskedToRate || !!discountDate}
        isWide={isSubscriber || ordersOnTheirWay.length > 0}
        classes={isEligible ? 'bg-grey-light' : ''}
        scrollViewContentContainerStyles="pt-2 pb-0"
      >
        {!hasWeeksAlone && cardNotice}
        {isAwaited && <AwaitedRecord skeleton={<HomeScreenSkeleton />} />}
        {!isAwaited && !isSubscriber && ordersOnTheirWay.length > 0 && (
          <View testID="home-on-its-way" style={tailwind('mb-2 bg-white')}>
            <TitleText
              role="heading"
              text={translate('bottomTab.deliveryTabTitle')}
              classes="text-xl px-4 pt-3"
            />
            <ArrivingDeliveriesView arrivingDeliveries={ordersOnTheirWay} showDates isCompact />
          </View>
        )}
        {!isAwaited && (isEligible || hasReactivated) && (
          <View style={[COLUMN, tailwind('px-4 pt-2 pb-4')]}>
            <OneClickReactivation
              testID="reactivation-upsell"
              hasReactivated={hasReactivated}
              isSubscribed={isSubscriber}
              reactivationCoupon={reactivationCoupon}
            />
          </View>
        )}
        {!isAwaited && isSubscriber && (
          <SubscriberSections
            notice={hasWeeksAlone && cardNotice}
            discountDate={discountDate}
            openDiscountBottomSheet={setDiscountDate}
          />
        )}
        {!isAwaited && !isSubscriber && !isEligible && (
          <PlanInvitation testID="home-screen-no-subscription" classes="px-6 py-4" />
        )}
        {/* The last press may have been "Try again", or have closed the card above the weeks. */}
        <ChangeShield subject="" state={isAwaited || hasReactivated} />
        {/* A new address that was still being saved may turn out to need the card. */}
        <ChangeShield subject="" state={isChangeWaiting} />
      </MainPage>
      {!!discountDate && <DiscountSheet date={discountDate} onGone={setDiscountDate} />}
      <RatingPrompt />
    </>
  );
}
