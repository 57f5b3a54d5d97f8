import { getSkippedCartCutoff, getUserFriendlyCutoff } from '@/formatting/cutoffs';
import { readISODate } from '@/formatting/readDates';
import { STATES, type RequestState } from '@/state/contract';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { getUpdatedDeliveryDate } from '@/state/delivery/dates';
import type { DeliveryType } from '@/state/delivery/deliveryTypes';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import { getNextValidOrder } from '@/state/delivery/orders';
import { isEnRoute, isUpcoming } from '@/state/delivery/orderStatus';
import {
  selectCutoffDate,
  selectUpcomingOrders,
  selectUserDeliveryDates,
  selectWeek,
} from '@/state/delivery/selectors';
import { ERROR_CODES } from '@/state/errorCodes';
import { useAppSelector } from '../store';
import { useFriendlyDate } from '../timing/useFriendlyDate';

/** "yyyy-MM-dd", or an empty text when no date is selected. */
export const useSelectedDeliveryDate = (): string =>
  useAppSelector((state) => state.deliveryReducer.deliveryDate ?? '');

/** What has a date of its own is not drawn again when another week is selected. */
export const useOwnOrSelectedDate = (ownDate?: string | null): string =>
  useAppSelector((state) => ownDate || state.deliveryReducer.deliveryDate || '');

export const useSelectedDeliveryType = (): DeliveryType | '' =>
  useAppSelector((state) => state.deliveryReducer.deliveryType ?? '');

export const useUserDeliveryDates = () => useAppSelector(selectUserDeliveryDates);

export const useIsWeekSkipped = (date: string | undefined): boolean =>
  useAppSelector((state) => isWeekSkipped(selectWeek(state, date)?.status));

export const useIsWeekSkippedBySelectedDeliveryDate = (): boolean =>
  useIsWeekSkipped(useSelectedDeliveryDate());

/** How the last skip or unskip of the week stands. */
export const useWeekStatus = (date: string | undefined): RequestState | undefined =>
  useAppSelector((state) => selectWeek(state, date)?.weekStatus);

/** A skip or unskip of the week is under way. */
export const useIsWeekFetching = (date: string | undefined): boolean =>
  useWeekStatus(date) === STATES.FETCHING;

/** The status of a subscription's week as it is stored: `isWeekSkipped` can read it. */
export const useWeekAction = (date: string | undefined): string =>
  useAppSelector((state) => {
    const week = selectWeek(state, date);
    return (week?.type === CART_TYPES.CURATED && week.status) || '';
  });

/** The label of the facility that serves the selected week. */
export const useFacility = (): string | undefined =>
  useAppSelector(
    (state) => selectWeek(state, state.deliveryReducer.deliveryDate)?.facility?.facility_label,
  );

/** The day on which the box of a week arrives: its own date, unless the service has moved it. */
export const useArrivalDate = (date: string): string =>
  useAppSelector((state) => getUpdatedDeliveryDate(date, state.userReducer.user?.carts));

/** Deliveries within the hour belong to the same-day type, which no date of this service has. */
export const useIsShopNow = (): boolean => false;

export const useIsDeliverySupported = (): boolean =>
  useAppSelector(
    (state) =>
      state.userReducer.user?.delivery_promise_error !== ERROR_CODES.DELIVERY_PROMISE_ERROR,
  );

export const useNextValidOrder = () =>
  useAppSelector((state) => getNextValidOrder(selectUpcomingOrders(state)));

/** The cut-off of a week, or of the selected one: the day as the service names it, and as a text. */
export function useDeliveryDetails({ selectedDate }: { selectedDate?: string } = {}) {
  const date = useOwnOrSelectedDate(selectedDate);
  const cartCutoffDate = useAppSelector((state) => selectCutoffDate(state, date));
  const cutoff = cartCutoffDate || (date && getSkippedCartCutoff(readISODate(date)));
  return { cartCutoffDate, userFriendlyCutoff: cutoff && getUserFriendlyCutoff(cutoff) };
}

/**
 * The status of the order of a date; none until the orders have been asked for and answered. Where
 * the answer was a failure or lacks the date, the week's own status stands in, so that nobody waits
 * for what will not come.
 */
export const useWeekDeliveryStatus = (date: string | undefined): string | undefined =>
  useAppSelector((state) => {
    const { orders, state: request } = state.deliveryReducer.upcomingDeliveries ?? {};
    if (!orders && request !== STATES.ERROR) return undefined;
    const order = orders?.find(({ delivery_date }) => delivery_date === date);
    return (order ?? selectWeek(state, date))?.status;
  });

/** Until when a week, or the selected one, can be changed; for an order on its way, its day. */
export function useCartCutoffDate(deliveryDate: string | null = null): { cutoffDate?: string } {
  const date = useOwnOrSelectedDate(deliveryDate);
  const { userFriendlyCutoff } = useDeliveryDetails({ selectedDate: date });
  const status = useWeekDeliveryStatus(date);
  const day = useFriendlyDate(date);
  if (isEnRoute(status)) return { cutoffDate: day };
  return isUpcoming(status) || isWeekSkipped(status) ? { cutoffDate: userFriendlyCutoff } : {};
}
