import { device } from '@/services/device';
import { fetchNotices } from '@/state/cms/notices';
import type { StoreAccess } from '@/state/contract';
import { startDeliveryDateRefresh } from '@/state/login/deliveryDateRefresh';
import { fetchRatingV2 } from '@/state/rating/actions';
import { fetchLatest } from '@/state/user/fetchLatest';
import { NEWS, requestContents } from './contents';

/** Brings up to date what may have changed while the customer was elsewhere. */
export function refreshOnReturn(store: StoreAccess, finishIdentity: () => void): void {
  const { dispatch, getState } = store;
  device.onAppStateChange((appState) => {
    if (appState !== 'active') return;
    finishIdentity();
    dispatch({ type: 'REPEAT_FAILED_READS' });
    requestContents(store, NEWS);
    const { cmsReducer, loginReducer, userReducer } = getState();
    // A delivery may have been moved since they were read.
    if (cmsReducer.notificationMessagingSystem) dispatch(fetchNotices());
    if (!loginReducer.isAuthorized) return;
    const userId = userReducer.user?.id;
    if (userId) dispatch(fetchRatingV2(userId));
    dispatch(fetchLatest(getState()));
    // Their timer stood still meanwhile, is due by now, and would read them a second time.
    startDeliveryDateRefresh(store);
    dispatch({ type: 'FETCH_ALL_PRODUCTS' });
  });
}
