/*
 * Builds the menu page for people without a running plan: a row of weeks on top, the product list
 * of the chosen week below, and an onboarding sheet over both. The chosen week is held as a date,
 * and its place in the row is worked out anew on each render. The sheet opens by itself once
 * products have been shown to a guest who is on the page. The same test for a looking guest also
 * controls when the guest's record is fetched again.
 */
import { useIsFocused } from '@react-navigation/native';
import { useContext, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { OnboardingSheet } from '../onboarding/OnboardingSheet';
import { MainPage } from '@/components/frames/MainPage';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { Divider } from '@/components/kit/layout/Divider';
import type { SheetHandle } from '@/components/kit/sheets/BottomSheetWrapper';
import { TitleText } from '@/components/kit/text/TitleText';
import { DateCarousel } from '../weeks/DateCarousel';
import { ArrivingDeliveriesView } from '@/components/weeks/orders/ArrivingDeliveriesView';
import { useSubscriberDates } from '@/hooks/delivery/notices';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useCurrentLocation, useUserAnonymous } from '@/hooks/user';
import translate from '@/i18n';
import { selectEnRouteOrders } from '@/state/delivery/selectors';
import { fetchUser } from '@/state/user/actions';
import { ProductList } from '../browsing/ProductList';
import { useMenuChoice } from '../browsing/useMenuChoice';
import { CardWarning } from './CardWarning';
import { useEarliestDate } from './useEarliestDate';
import { showWeekNumber } from './useWeekChoice';

/**
 * Kept outside the component so that the hook gets the same array on each render.
 */
const NO_WEEKS: readonly never[] = [];

/** The menu of the next four weeks, for a guest and for a customer without a subscription. */
export function MyMenuAnonymousScreen() {
  const dispatch = useAppDispatch();
  const { isNarrow } = useContext(DeviceInfoContext);
  const { deliveryDates } = useSubscriberDates(undefined, false, NO_WEEKS, '', useEarliestDate());
  const [chosenDate, setChosenDate] = useState('');
  // The weeks may begin with another day once the record has come, and the chosen one stays.
  const before = deliveryDates.filter(({ deliveryDate }) => deliveryDate < chosenDate);
  // Counting the earlier dates gives the place of the chosen one, provided that the dates ascend.
  // With no choice yet the count is 0, the first week. If all four weeks lie before the chosen
  // date, 4 is held down to 3. An empty row gives -1, which finds no date, and the list gets an
  // empty one.
  const index = Math.min(before.length, deliveryDates.length - 1);
  const choice = useMenuChoice();
  const onboarding = useRef<SheetHandle>(null);
  const [hasSeenProducts, setHasSeenProducts] = useState(false);
  const isGuestLooking = useIsGuestLooking();
  useFreshGuestRecord(isGuestLooking);

  // A ref, because remembering the invitation needs no render. The sheet comes up by itself at
  // most once while the screen is mounted, even if the guest leaves and returns.
  const wasInvited = useRef(false);
  useEffect(() => {
    if (!isGuestLooking || !hasSeenProducts || wasInvited.current) return;
    wasInvited.current = true;
    onboarding.current?.present();
  }, [hasSeenProducts, isGuestLooking]);

  // Stores the date behind the pressed place, not the place, since the row can shift later. The
  // chosen pill is cleared in the same step, and the store is told the place, counted from 0.
  const chooseWeek = (pressed: number) => {
    setChosenDate(deliveryDates[pressed]?.deliveryDate ?? '');
    choice.choosePill(undefined);
    dispatch(showWeekNumber(pressed));
  };

  return (
    <MainPage testID="my-menu-anonymous-screen" headerVisible={false} isScrollView={false}>
      <ProductList
        isAnonymous
        selectedDeliveryDate={deliveryDates[index]?.deliveryDate ?? ''}
        choice={choice}
        onboardingRef={onboarding}
        onProductsShown={() => setHasSeenProducts(true)}
        top={
          <View>
            <CardWarning />
            {/* Of somebody who has cancelled since. */}
            <ArrivingDeliveriesView
              arrivingDeliveries={useAppSelector(selectEnRouteOrders)}
              showDates
              isCompact
            />
            <DateCarousel
              testID="date-carousel"
              dateSelectors={deliveryDates}
              selectedBoxIndex={index}
              handleBoxPress={chooseWeek}
            />
            <Divider />
          </View>
        }
        heading={
          <TitleText
            role="heading"
            text={translate('myMenuScreen.anonymousHeading')}
            classes={`${isNarrow ? 'text-base' : 'text-xl'} font-medium px-4 pt-3`}
          />
        }
      />
      <OnboardingSheet ref={onboarding} />
    </MainPage>
  );
}

function useIsGuestLooking(): boolean {
  // Read ahead of the condition, because a hook placed after the && would be skipped whenever the
  // left side is false. An anonymous state that is not yet known does not count as a guest.
  const isFocused = useIsFocused();
  return useUserAnonymous() === true && isFocused;
}

/**
 * The earliest date moves on with the days, and nothing else reads a guest's record again. It is read for
 * where they are served now: the record that is held may be a late answer for the place before.
 */
function useFreshGuestRecord(isGuestLooking: boolean) {
  const dispatch = useAppDispatch();
  const recordPlace = useAppSelector((state) => state.userReducer.user?.default_postal_code);
  const place = useCurrentLocation()?.postal ?? recordPlace;
  // Runs when a guest comes to the page, on each return to it, and when either place changes. A
  // record that arrives with another postal code therefore causes one more fetch, and it rests
  // once the places stay the same. Without a postal code in the record nothing is fetched.
  useEffect(() => {
    if (isGuestLooking && recordPlace) dispatch(fetchUser({ params: { postal_code: place } }));
  }, [dispatch, isGuestLooking, recordPlace, place]);
}
