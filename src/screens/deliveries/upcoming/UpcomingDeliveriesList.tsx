import { useEffect } from 'react';
import { View } from 'react-native';
import { ScrollView } from '@/components/kit/lists/scrolling';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { tailwind } from '@/components/kit/style';
import { ArrivingDeliveriesView } from '@/components/weeks/orders/ArrivingDeliveriesView';
import { EmptyDeliveriesList } from '@/components/weeks/orders/EmptyDeliveriesList';
import { useUserDeliveryDates } from '@/hooks/delivery';
import { useNotificationMessagingSystem } from '@/hooks/delivery/notices';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useHasActiveSubscription } from '@/hooks/user';
import translate from '@/i18n';
import { logVirtualScreen } from '@/services/analytics/logAnalytics';
import { STATES } from '@/state/contract';
import { fetchUpcomingDeliveries } from '@/state/delivery/actions';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import type { OrderModel } from '@/state/delivery/orders';
import { selectEnRouteOrders } from '@/state/delivery/selectors';
import type { DeliveryDateModel } from '@/state/delivery/weeks/types';
import { UpcomingDeliveryCarouselView } from './UpcomingDeliveryCarouselView';

const isWeekly = ({ type }: { type?: string }): boolean => type === CART_TYPES.CURATED;

const hasLeft = (week: DeliveryDateModel, onTheirWay: readonly OrderModel[]): boolean =>
  onTheirWay.some((order) => order.delivery_date === week.deliveryDate);

/** The orders on their way, then the weeks to come. */
export function UpcomingDeliveriesList() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  const hasSubscription = useHasActiveSubscription();
  const hasBoxes = useAppSelector((state) => state.userReducer.user?.carts?.some(isWeekly));
  // After a cancellation one week is still held, for the sake of the menu. No box comes then.
  const mayExpectBoxes = hasSubscription || hasBoxes;
  const onTheirWay = useAppSelector(selectEnRouteOrders);
  const weeks = useUserDeliveryDates().filter(
    (week) => mayExpectBoxes && isWeekly(week) && !hasLeft(week, onTheirWay),
  );
  const areOrdersMissing = useAppSelector(
    ({ deliveryReducer: { upcomingDeliveries: list } }) =>
      list?.state === STATES.ERROR && !list.orders,
  );

  useNotificationMessagingSystem();
  useEffect(() => void logVirtualScreen('upcoming_orders'), []);
  useEffect(() => {
    if (userId) dispatch(fetchUpcomingDeliveries({ userId }));
  }, [dispatch, userId]);

  const isEmpty = onTheirWay.length === 0 && (!hasSubscription || weeks.length === 0);
  return (
    <ScrollView
      testID="upcoming-deliveries-list"
      showsVerticalScrollIndicator={false}
      style={tailwind(isEmpty ? '' : 'bg-grey-light')}
      contentContainerStyle={tailwind('flex-grow pb-4')}
    >
      {areOrdersMissing && !!userId && (
        <View>
          <LoadFailure
            title={translate('deliveryScreen.ordersFailed')}
            onRetry={() => dispatch(fetchUpcomingDeliveries({ userId }))}
          />
        </View>
      )}
      {isEmpty ? (
        !areOrdersMissing && <EmptyDeliveriesList shouldShowContentFragment={!hasSubscription} />
      ) : (
        <>
          <ArrivingDeliveriesView arrivingDeliveries={onTheirWay} showDates />
          {weeks.map((week) => (
            <UpcomingDeliveryCarouselView key={week.deliveryDate} deliveryDetails={week} />
          ))}
        </>
      )}
    </ScrollView>
  );
}
