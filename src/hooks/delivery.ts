import { ERROR_CODES } from '@/state/errorCodes';
import { STATES } from '@/state/contract';
import type { DeliveryType } from '@/state/delivery/deliveryTypes';
import { useAppSelector } from './store';

/** "yyyy-MM-dd", or an empty text when no date is selected. */
export const useSelectedDeliveryDate = (): string =>
  useAppSelector((state) => state.deliveryReducer.deliveryDate ?? '');

export const useSelectedDeliveryType = (): DeliveryType | '' =>
  useAppSelector((state) => state.deliveryReducer.deliveryType ?? '');

/** A skip or unskip of the week is under way. */
export const useIsWeekFetching = (deliveryDate: string): boolean =>
  useAppSelector(
    (state) =>
      state.deliveryReducer.userDeliveryDates?.find((week) => week.deliveryDate === deliveryDate)
        ?.weekStatus === STATES.FETCHING,
  );

/** Deliveries within the hour belong to the same-day type, which no date of this service has. */
export const useIsShopNow = (): boolean => false;

export const useIsDeliverySupported = (): boolean =>
  useAppSelector(
    (state) =>
      state.userReducer.user?.delivery_promise_error !== ERROR_CODES.DELIVERY_PROMISE_ERROR,
  );
