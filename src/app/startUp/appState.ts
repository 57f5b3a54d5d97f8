import { device } from '../../services/device';
import type { StoreAccess } from '../../state/contract';
import { fetchRatingV2 } from '../../state/rating/actions';
import { fetchUserDeliveryDate } from '../../state/user/actions';

/** Brings up to date what may have changed while the customer was elsewhere. */
export function refreshOnReturn(
  { dispatch, getState }: StoreAccess,
  decideWhoIsThere: () => void,
): void {
  device.onAppStateChange((appState) => {
    if (appState !== 'active') return;
    decideWhoIsThere();
    const { loginReducer, userReducer, locationReducer } = getState();
    if (!loginReducer.isAuthorized) return;
    const userId = userReducer.user?.id;
    if (userId) dispatch(fetchRatingV2(userId));
    dispatch(fetchUserDeliveryDate({ params: { postal_code: locationReducer.location?.postal } }));
    dispatch({ type: 'FETCH_ALL_PRODUCTS' });
  });
}
