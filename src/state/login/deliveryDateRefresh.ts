import type { StoreAccess } from '../contract';
import { EXPIRY_TIMES } from '../expiry/actions';
import { fetchUserDeliveryDate } from '../user/actions';

let fetchDeliveryDatesTimeout: ReturnType<typeof setInterval> | undefined;

export const stopDeliveryDateRefresh = (): void => clearInterval(fetchDeliveryDatesTimeout);

/** Reads the delivery dates again and again: cut-offs pass while the app is open. */
export const startDeliveryDateRefresh = ({ dispatch, getState }: StoreAccess): void => {
  stopDeliveryDateRefresh();
  fetchDeliveryDatesTimeout = setInterval(() => {
    // Who has no address would otherwise get the dates and the kitchen of the default place.
    const postalCode = getState().locationReducer.location?.postal;
    dispatch(fetchUserDeliveryDate({ params: { postal_code: postalCode } }));
  }, EXPIRY_TIMES.REFRESH_DELIVERY_DATE_TIMEOUT);
};
