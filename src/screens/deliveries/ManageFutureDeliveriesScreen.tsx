/*
 * Shows the weeks ahead to somebody with an active flex subscription, and an empty notice to
 * others. `Weeks` requests the skipped deliveries, combines them with the user's carts into months
 * and hands those to the list. It is a component of its own, so its hooks and its request run only
 * for a subscriber.
 */
import { useEffect } from 'react';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { ChangeShield } from '@/components/kit/overlays/ChangeShield';
import { Loading } from '@/components/kit/overlays/Loading';
import { EmptyDeliveriesList } from '@/components/weeks/orders/EmptyDeliveriesList';
import { useNotificationMessagingSystem } from '@/hooks/delivery/notices';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { useHasActiveFlexSubscription } from '@/hooks/plan/upsell';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { fetchFutureSkippedDeliveries } from '@/state/delivery/actions';
import { getUpdatedDeliveryDate } from '@/state/delivery/dates';
import { FutureDeliveriesList } from './future/FutureDeliveriesList';

/** The account leads here without a subscription too: then no week is scheduled, and none is listed. */
export function ManageFutureDeliveriesScreen() {
  const isSubscriber = useHasActiveFlexSubscription();
  return (
    <SecondaryPage title={translate('manageFutureDeliveriesScreen.title')} isFullWidth hasTabs>
      {isSubscriber ? <Weeks /> : <EmptyDeliveriesList shouldShowContentFragment />}
    </SecondaryPage>
  );
}

function Weeks() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  const carts = useAppSelector((state) => state.userReducer.user?.carts);
  const list = useAppSelector((state) => state.deliveryReducer.futureDeliveries);
  useNotificationMessagingSystem();
  // Waits for the user id, and asks again if the id changes.
  useEffect(() => {
    if (userId) dispatch(fetchFutureSkippedDeliveries({ userId }));
  }, [dispatch, userId]);

  // No list counts as 0. The number matters only by changing, which tells the shield below that
  // rows may have moved.
  const newsCount = useAppSelector((state) => state.deliveryReducer.weeksFilledAnew?.length ?? 0);
  // The carts take part too, so there can be months although the request brought nothing.
  const months = getUpdatedDeliveryDate(list?.deliveries ?? [], carts);
  const isEmpty = months.length === 0;
  // The failure notice needs an empty list, a user id to retry with and a failed request. The
  // loader asks for an empty list as well: with months held, a new fetch or its failure leaves
  // them in view.
  return isEmpty && userId && list?.state === STATES.ERROR ? (
    <LoadFailure onRetry={() => dispatch(fetchFutureSkippedDeliveries({ userId }))} />
  ) : (
    <Loading isLoading={isEmpty && list?.state === STATES.FETCHING} classes="rounded-none bg-white">
      <FutureDeliveriesList futureDeliveries={months} />
      {/* The rows move when one of them has news. */}
      <ChangeShield subject="" state={newsCount} />
    </Loading>
  );
}
