/*
 * Frames the deliveries page: a card status banner, then the tab bar, which also renders the list
 * of the active tab. The page itself does not scroll, as `isScrollView` is off, so scrolling is
 * left to the list under the tabs. A skeleton can stand in for the content while the user is being
 * fetched.
 */
import { View } from 'react-native';
import { CreditCardStatusBanner } from '@/components/frames/CreditCardStatusBanner';
import { ModalPage } from '@/components/frames/ModalPage';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';
import { useUserDeliveryDates } from '@/hooks/delivery';
import { useIsUserFetching } from '@/hooks/user';
import { DeliveryTopBar } from './DeliveryTopBar';

/** The weeks to come and the orders that came before. */
export function DeliveryScreen() {
  const isUserFetching = useIsUserFetching();
  const hasWeeks = useUserDeliveryDates().length > 0;
  // The skeleton needs both conditions: a fetch is running and no weeks are held. A refresh with
  // weeks already in the store leaves the lists on the screen.
  return (
    <ModalPage
      isFullWidth
      isWide
      hasTabs
      isScrollView={false}
      headerContainerClasses="pt-3 mb-2"
      bottomViewStyles={tailwind('h-0')}
      skeleton={<DeliveryScreenSkeleton />}
      showSkeleton={isUserFetching && !hasWeeks}
    >
      {/* The frame draws it only in a page that scrolls as a whole. */}
      <View style={tailwind('px-4')}>
        <CreditCardStatusBanner />
      </View>
      <DeliveryTopBar />
    </ModalPage>
  );
}

const DeliveryScreenSkeleton = () => (
  <Busy testID="deliveries-skeleton" style={tailwind('gap-3 p-4')}>
    <BoxSkeleton />
    <BoxSkeleton height={270} />
    <BoxSkeleton />
    <BoxSkeleton height={270} />
  </Busy>
);
