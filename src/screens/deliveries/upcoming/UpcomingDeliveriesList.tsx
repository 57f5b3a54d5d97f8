/*
 * Lists the orders on their way and then a card for each weekly box to come, in one scroll view.
 * It asks for the upcoming deliveries once the user is known, and selectors read what the store
 * holds. Two contexts reach the cards: one lets them be watched for coming into sight, the other
 * scrolls a card back into view. Both work on the ref of this scroll view, so the cards have to be
 * rendered inside it.
 */
import { useEffect, useRef, type ComponentRef } from 'react';
import { View } from 'react-native';
import { reveal, RevealContext } from '@/components/frames/pageScrolling';
import { SightContext, useSight } from '@/components/frames/sight';
import { ScrollView } from '@/components/kit/lists/scrolling';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { tailwind } from '@/components/kit/style';
import { ArrivingDeliveriesView } from '@/components/weeks/orders/ArrivingDeliveriesView';
import { EmptyDeliveriesList } from '@/components/weeks/orders/EmptyDeliveriesList';
import { useNotificationMessagingSystem } from '@/hooks/delivery/notices';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useHasActiveSubscription } from '@/hooks/user';
import translate from '@/i18n';
import { logVirtualScreen } from '@/services/analytics/logAnalytics';
import { STATES } from '@/state/contract';
import { fetchUpcomingDeliveries } from '@/state/delivery/actions';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { selectEnRouteOrders, selectWeeksToCome } from '@/state/delivery/selectors';
import { UpcomingDeliveryCarouselView } from './UpcomingDeliveryCarouselView';

/**
 * Carts of other types get no card here and do not count as boxes.
 */
const isWeekly = ({ type }: { type?: string }): boolean => type === CART_TYPES.CURATED;

/** The orders on their way, then the weeks to come. */
export function UpcomingDeliveriesList() {
  const dispatch = useAppDispatch();
  const list = useRef<ComponentRef<typeof ScrollView>>(null);
  const { watch, handlers } = useSight(list);
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  const hasSubscription = useHasActiveSubscription();
  // Undefined without a user or carts, which counts as no boxes.
  const hasBoxes = useAppSelector((state) => state.userReducer.user?.carts?.some(isWeekly));
  // After a cancellation one week is still held, for the sake of the menu. No box comes then.
  const mayExpectBoxes = hasSubscription || hasBoxes;
  const onTheirWay = useAppSelector(selectEnRouteOrders);
  // The filter stands outside the selector on purpose: inside, it would return a new array at each
  // reading, and the store hook would take that for a change.
  const weeks = useAppSelector(selectWeeksToCome).filter(
    (week) => mayExpectBoxes && isWeekly(week),
  );
  // A failure counts only when no orders are held. With some from an earlier answer, those are
  // shown and no notice appears.
  const areOrdersMissing = useAppSelector(
    ({ deliveryReducer: { upcomingDeliveries: list } }) =>
      list?.state === STATES.ERROR && !list.orders,
  );

  useNotificationMessagingSystem();
  // `void` drops the result, since an effect may return nothing but a cleanup function. The empty
  // list of dependencies logs once per mount, so each time this tab is opened.
  useEffect(() => void logVirtualScreen('upcoming_orders'), []);
  useEffect(() => {
    if (userId) dispatch(fetchUpcomingDeliveries({ userId }));
  }, [dispatch, userId]);

  // Without a subscription only orders on their way keep the list from being empty: two weeks held
  // and no such order still give the empty view, while one order brings the weeks along. When the
  // orders failed to load, the empty message is left out, as it isn't known that there are none.
  const isEmpty = onTheirWay.length === 0 && (!hasSubscription || weeks.length === 0);
  return (
    <ScrollView
      ref={list}
      {...handlers}
      scrollEventThrottle={16}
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
          <RevealContext value={(week) => reveal(list.current, week, { animated: false })}>
            <SightContext value={watch}>
              {weeks.map((week) => (
                <UpcomingDeliveryCarouselView key={week.deliveryDate} deliveryDetails={week} />
              ))}
            </SightContext>
          </RevealContext>
        </>
      )}
    </ScrollView>
  );
}
