import { useEffect } from 'react';
import { SecondaryPage } from '@/components/frames/SecondaryPage';
import { LoadFailure } from '@/components/kit/notices/LoadFailure';
import { Loading } from '@/components/kit/overlays/Loading';
import { useNotificationMessagingSystem } from '@/hooks/deliveryNotices';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { STATES } from '@/state/contract';
import { fetchFutureSkippedDeliveries } from '@/state/delivery/actions';
import { getUpdatedDeliveryDate } from '@/state/delivery/dates';
import { FutureDeliveriesList } from './future/FutureDeliveriesList';

export function ManageFutureDeliveriesScreen() {
  const dispatch = useAppDispatch();
  const userId = useAppSelector((state) => state.userReducer.user?.id);
  const carts = useAppSelector((state) => state.userReducer.user?.carts);
  const list = useAppSelector((state) => state.deliveryReducer.futureDeliveries);
  useNotificationMessagingSystem();
  useEffect(() => {
    if (userId) dispatch(fetchFutureSkippedDeliveries({ userId }));
  }, [dispatch, userId]);

  const months = getUpdatedDeliveryDate(list?.deliveries ?? [], carts);
  const isEmpty = months.length === 0;
  return (
    <SecondaryPage title={translate('manageFutureDeliveriesScreen.title')} isFullWidth>
      {isEmpty && userId && list?.state === STATES.ERROR ? (
        <LoadFailure onRetry={() => dispatch(fetchFutureSkippedDeliveries({ userId }))} />
      ) : (
        <Loading isLoading={isEmpty && list?.state === STATES.FETCHING} classes="rounded-none">
          <FutureDeliveriesList futureDeliveries={months} />
        </Loading>
      )}
    </SecondaryPage>
  );
}
