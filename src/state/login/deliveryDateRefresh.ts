import type { StoreAccess } from '../contract';
import { EXPIRY_TIMES } from '../expiry/actions';
import { fetchLatest } from '../user/fetchLatest';

let fetchDeliveryDatesTimeout: ReturnType<typeof setInterval> | undefined;

export const stopDeliveryDateRefresh = (): void => clearInterval(fetchDeliveryDatesTimeout);

/** Reads the delivery dates again and again: cut-offs pass while the app is open. */
export const startDeliveryDateRefresh = ({ dispatch, getState }: StoreAccess): void => {
  stopDeliveryDateRefresh();
  fetchDeliveryDatesTimeout = setInterval(
    () => dispatch(fetchLatest(getState())),
    EXPIRY_TIMES.REFRESH_DELIVERY_DATE_TIMEOUT,
  );
};
