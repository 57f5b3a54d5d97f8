/*
 * Shows the past orders in the store, followed by one ending that fits the state of the request: a
 * retry, a button for more, a skeleton, the empty view or nothing. Outside the menu it asks for
 * the first page itself once the user's id is known. Orders and state come back through the store,
 * so a request changes the screen only by way of the selector. The same ending is used in all the
 * layouts at the bottom.
 */
import { useEffect, type ReactNode } from 'react';
import { View } from 'react-native';
import { Button } from '@/components/kit/buttons/Button';
import { ScrollView } from '@/components/kit/lists/scrolling';
import { VerticalList } from '@/components/kit/lists/VerticalList';
import { READ_BY_KEYBOARD } from '@/components/kit/lists/readByKeyboard';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { BoxSkeleton } from '@/components/kit/placeholders/BoxSkeleton';
import { Busy } from '@/components/kit/placeholders/Busy';
import { tailwind } from '@/components/kit/style';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useHasActiveFlexSubscription } from '@/hooks/plan/upsell';
import translate from '@/i18n';
import { logVirtualScreen } from '@/services/analytics/logAnalytics';
import { STATES } from '@/state/contract';
import { fetchPastOrders, fetchPastOrdersPage } from '@/state/delivery/actions';
import type { OrderModel } from '@/state/delivery/orders';
import { EmptyDeliveriesList } from './EmptyDeliveriesList';
import { PastOrdersCarouselView } from './PastOrdersCarouselView';

interface Props {
  /** The menu asks for the first page itself, and does the scrolling. */
  isMyMenuScreen?: boolean;
  testID?: string;
}

/** The order history, a page at a time. */
export function PastOrdersList({ isMyMenuScreen = false, testID = 'past-orders-list' }: Props) {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  // Before anything was asked for there is no slice, and the empty object leaves all four names
  // undefined. The code below relies on that to tell "not asked yet" from an empty history.
  const {
    orders,
    pages: page,
    hasMore,
    state: request,
  } = useAppSelector((state) => state.deliveryReducer.pastOrders) ?? {};
  const isSubscriber = useHasActiveFlexSubscription();

  // An effect may return only a cleanup function, so void drops whatever the logging call returns.
  useEffect(() => void logVirtualScreen('past_orders'), []);
  useEffect(() => {
    if (userId && !isMyMenuScreen) dispatch(fetchPastOrders({ userId }));
  }, [dispatch, isMyMenuScreen, userId]);

  const count = orders?.length ?? 0;
  // Serves both the retry and the button for more. With pages at 2 and hasMore set it passes page
  // 2 to fetchPastOrdersPage; without a page, as after a failed first request, it starts from the
  // beginning.
  const load = () => {
    if (!userId) return;
    dispatch(page && hasMore ? fetchPastOrdersPage({ userId, page }) : fetchPastOrders({ userId }));
  };

  let end: ReactNode;
  // The order of the cases matters. An error comes first, so that a failed next page offers a
  // retry under the orders already loaded, even if hasMore is still set.
  if (request === STATES.ERROR) {
    end = <LoadFailure title={translate('deliveryScreen.ordersFailed')} onRetry={load} />;
  } else if (hasMore) {
    // Disabled during a request, so that a second press cannot ask for the same page again.
    end = <LoadMore isDisabled={request === STATES.FETCHING} onPress={load} />;
  } else if (count === 0 && userId && (!orders || request === STATES.FETCHING)) {
    end = <Placeholder />;
  } else if (count === 0) {
    end = <EmptyDeliveriesList shouldShowContentFragment={!isSubscriber} />;
  }

  if (isMyMenuScreen) {
    return (
      <View testID={testID}>
        {orders?.map((order, index) => (
          <PastOrdersCarouselView key={`${order.order_id}-${index}`} orderDetails={order} />
        ))}
        {end}
      </View>
    );
  }
  // Without orders the ending is the whole content; flex-grow lets the empty view take the full
  // height and centre itself in it.
  return count === 0 ? (
    <ScrollView testID={testID} contentContainerStyle={tailwind('flex-grow pb-4')}>
      {end}
    </ScrollView>
  ) : (
    <VerticalList
      testID={testID}
      data={orders}
      renderItem={renderOrder}
      ListFooterComponent={<View>{end}</View>}
      listClasses="flex-1 bg-grey-light"
    />
  );
}

/**
 * Kept outside the component so that the list gets the same function on every render.
 */
const renderOrder = ({ item }: { item: OrderModel }) => (
  <PastOrdersCarouselView orderDetails={item} />
);

const LoadMore = (button: { isDisabled: boolean; onPress: () => void }) => (
  <View style={tailwind('p-4')}>
    <Button {...button} testID="past-orders-load-more" variant="SECONDARY">
      {translate('buttons.loadMore')}
    </Button>
  </View>
);

const Placeholder = () => (
  <Busy {...READ_BY_KEYBOARD} testID="past-orders-skeleton" style={tailwind('gap-3 p-4')}>
    <BoxSkeleton height={260} />
    <BoxSkeleton height={260} />
  </Busy>
);
