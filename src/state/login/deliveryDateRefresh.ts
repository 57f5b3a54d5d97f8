import type { Dispatch } from '../contract';
import { EXPIRY_TIMES } from '../expiry/actions';
import { fetchUserDeliveryDate } from '../user/actions';

let fetchDeliveryDatesTimeout: ReturnType<typeof setInterval> | undefined;

export const stopDeliveryDateRefresh = (): void => clearInterval(fetchDeliveryDatesTimeout);

/** Reads the delivery dates again and again: cut-offs pass while the app is open. */
export const startDeliveryDateRefresh = (dispatch: Dispatch): void => {
  stopDeliveryDateRefresh();
  fetchDeliveryDatesTimeout = setInterval(
    () => dispatch(fetchUserDeliveryDate()),
    EXPIRY_TIMES.REFRESH_DELIVERY_DATE_TIMEOUT,
  );
};
