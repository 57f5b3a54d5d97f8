import { selectIsCartSkippable } from '@/state/cart/selectors';
import { STATES } from '@/state/contract';
import { useSelectedDeliveryDate } from '.';
import { useAppSelector } from '../store';

export const useIsCartFetchingByDate = (date: string): boolean =>
  useAppSelector((state) => state.cartReducer[date]?.state === STATES.FETCHING);

export const useIsCartFetchingBySelectedDate = (): boolean =>
  useIsCartFetchingByDate(useSelectedDeliveryDate());

/**
 * As the cart of a date has it: pages ask `useDeliveryDetails`, which can do without a cart.
 * @public
 */
export const useCutoffDate = (date: string): string | undefined =>
  useAppSelector((state) => state.cartReducer[date]?.cart?.cutoff_time);

/**
 * What the cart alone says, if it is known: pages ask `useWeekChange`, which knows the week too.
 * @public
 */
export const useIsCartEligibleForSkip = (date: string): boolean =>
  useAppSelector((state) => selectIsCartSkippable(state, date));

/** The credit that goes towards the cart of a date, in decimal dollars. */
export const useShowUserCreditBanner = (date: string) => ({
  cartStoreCredit: useAppSelector((state) => state.cartReducer[date]?.cart?.summary?.creditTotal),
});
