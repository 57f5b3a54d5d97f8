import { device } from '@/services/device';
import type { StoreAccess } from '@/state/contract';
import { fetchRatingV2 } from '@/state/rating/actions';
import { fetchUserDeliveryDate } from '@/state/user/actions';
import { requestContents } from './contents';

/** Brings up to date what may have changed while the customer was elsewhere. */
export function refreshOnReturn(store: StoreAccess, finishIdentity: () => void): void {
  const { dispatch, getState } = store;
  device.onAppStateChange((appState) => {
    if (appState !== 'active') return;
    finishIdentity();
    // What an app that was started off line has missed.
    requestContents(store);
    const { loginReducer, userReducer, locationReducer } = getState();
    if (!loginReducer.isAuthorized) return;
    const userId = userReducer.user?.id;
    if (userId) dispatch(fetchRatingV2(userId));
    dispatch(fetchUserDeliveryDate({ params: { postal_code: locationReducer.location?.postal } }));
    dispatch({ type: 'FETCH_ALL_PRODUCTS' });
  });
}
