import { cutoffOf, getUserFriendlyCutoff } from '@/formatting/cutoffs';
import { getISOFormattedDate } from '@/formatting/dates';
import { CART_STATUS } from '@/state/cart/types';
import { STATES, type RequestState } from '@/state/contract';
import {
  skipFutureDelivery,
  skipWeek,
  unskipFutureDelivery,
  unskipWeek,
} from '@/state/delivery/actions';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { getUpdatedDeliveryDate } from '@/state/delivery/dates';
import type { DeliveryType } from '@/state/delivery/deliveryTypes';
import { getNextValidOrder } from '@/state/delivery/orders';
import { isEnRoute } from '@/state/delivery/orderStatus';
import {
  selectCutoffDate,
  selectDeliveryDate,
  selectUpcomingOrders,
  selectUserDeliveryDates,
  selectWeek,
} from '@/state/delivery/selectors';
import { isWeekOf } from '@/state/delivery/weeks/findWeek';
import {
  isWithoutBox,
  selectWeekChange,
  selectWeekState,
  type WeekState,
} from '@/state/delivery/weekState';
import { ERROR_CODES } from '@/state/errorCodes';
import { useAppSelector, useAppStore } from '../store';
import { useFriendlyDate } from '../timing/useFriendlyDate';

/** "yyyy-MM-dd", or an empty text when no date is selected. */
export const useSelectedDeliveryDate = (): string =>
  useAppSelector((state) => selectDeliveryDate(state) ?? '');

/** What has a date of its own is not drawn again when another week is selected. */
export const useOwnOrSelectedDate = (ownDate?: string | null): string =>
  useAppSelector((state) => ownDate || selectDeliveryDate(state) || '');

export const useSelectedDeliveryType = (): DeliveryType | '' =>
  useAppSelector((state) => state.deliveryReducer.deliveryType ?? '');

export const useUserDeliveryDates = () => useAppSelector(selectUserDeliveryDates);

/** No box comes in that week. */
export const useIsWeekSkipped = (date: string | undefined): boolean =>
  useAppSelector((state) => isWithoutBox(selectWeekState(state, date)));

export const useIsWeekSkippedBySelectedDeliveryDate = (): boolean =>
  useIsWeekSkipped(useSelectedDeliveryDate());

/** How a week stands; nothing until that is known. */
export const useWeekState = (date: string | undefined): WeekState | undefined =>
  useAppSelector((state) => selectWeekState(state, date));

/** What can be done about the box of a week, if anything. */
export const useWeekChange = (date: string | undefined): 'skip' | 'unskip' | undefined =>
  useAppSelector((state) => selectWeekChange(state, date));

/** Gives the function that skips a week or takes it back. */
export function useSkipping() {
  const { dispatch, getState } = useAppStore();
  return (change: 'skip' | 'unskip', deliveryDate: string): void => {
    const userId = getState().userReducer.user?.id;
    if (!userId) return;
    const week = { user_id: userId, delivery_date: deliveryDate };
    const futureWeek = { userId, deliveryDate };
    // Those further ahead have none yet.
    const hasCart = selectUserDeliveryDates(getState()).some((known) =>
      isWeekOf(known, deliveryDate),
    );
    if (change === 'skip') dispatch(hasCart ? skipWeek(week) : skipFutureDelivery(futureWeek));
    else dispatch(hasCart ? unskipWeek(week) : unskipFutureDelivery(futureWeek));
  };
}

/** How the last skip or unskip of the week stands. */
export const useWeekStatus = (date: string | undefined): RequestState | undefined =>
  useAppSelector((state) => selectWeek(state, date)?.weekStatus);

/** A skip or unskip of the week is under way. */
export const useIsWeekFetching = (date: string | undefined): boolean =>
  useWeekStatus(date) === STATES.FETCHING;

/**
 * A subscription's week as its own record has it: pages ask `useWeekState`, which knows more.
 * @public
 */
export const useWeekAction = (date: string | undefined): string =>
  useAppSelector((state) => {
    const week = selectWeek(state, date);
    return (week?.type === CART_TYPES.CURATED && week.status) || '';
  });

/** The label of the facility that serves the selected week. */
export const useFacility = (): string | undefined =>
  useAppSelector((state) => selectWeek(state, selectDeliveryDate(state))?.facility?.facility_label);

/** The day on which the box of a week arrives: its own date, unless the service has moved it. */
export const useGetNewDeliveryDate = (date: string): string =>
  useAppSelector((state) => {
    const week = selectWeek(state, date);
    // The customer's record has lost that week.
    if (week?.isUnlisted) return getISOFormattedDate(week.changed_delivery_date || date);
    return getUpdatedDeliveryDate(date, state.userReducer.user?.carts);
  });

/**
 * Deliveries within the hour belong to the same-day type, which no date of this service has yet. The pages
 * have their words for them, so the day on which one does, only this answer changes.
 */
export const useIsShopNow = (): boolean => false;

export const useIsDeliverySupported = (): boolean =>
  useAppSelector(
    (state) =>
      state.userReducer.user?.delivery_promise_error !== ERROR_CODES.DELIVERY_PROMISE_ERROR,
  );

/** The cut-off of a week, or of the selected one: the day as the service names it, and as a text. */
export function useDeliveryDetails({ selectedDate }: { selectedDate?: string } = {}) {
  const date = useOwnOrSelectedDate(selectedDate);
  const cartCutoffDate = useAppSelector((state) => selectCutoffDate(state, date));
  const cutoff = date && cutoffOf(date, cartCutoffDate);
  return { cartCutoffDate, userFriendlyCutoff: cutoff && getUserFriendlyCutoff(cutoff) };
}

/** The order that arrives today, else tomorrow. Pages list every order on its way. @public */
export const useNextValidOrder = () =>
  useAppSelector((state) => getNextValidOrder(selectUpcomingOrders(state)));

/** The status of a date's order alone: pages ask `useWeekState`, which also reads week and cart. */
export const useWeekDeliveryStatus = (date: string | undefined): string | undefined =>
  useAppSelector(
    (state) => selectUpcomingOrders(state).find((order) => order.delivery_date === date)?.status,
  );

/**
 * Until when the order of a date, or of the selected one, can be changed; once it is on its way, its
 * day. None without an order: pages ask `useDeliveryDetails`, and `useWeekState` for what it means.
 * @public
 */
export function useCartCutoffDate(deliveryDate: string | null = null): { cutoffDate?: string } {
  const date = useOwnOrSelectedDate(deliveryDate);
  const { userFriendlyCutoff } = useDeliveryDetails({ selectedDate: date });
  const status = useWeekDeliveryStatus(date)?.toUpperCase();
  const day = useFriendlyDate(date);
  if (isEnRoute(status)) return { cutoffDate: day };
  return status && status in CART_STATUS ? { cutoffDate: userFriendlyCutoff } : {};
}
