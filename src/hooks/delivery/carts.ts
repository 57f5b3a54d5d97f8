import { selectIsCartSkippable } from '@/state/cart/selectors';
import { STATES } from '@/state/contract';
import { useAppSelector } from '../store';

export const useIsCartFetchingByDate = (date: string): boolean =>
  useAppSelector((state) => state.cartReducer[date]?.state === STATES.FETCHING);

/** What the cart alone says, if it is known: pages ask `useWeekChange`, which knows the week too. */
export const useIsCartEligibleForSkip = (date: string): boolean =>
  useAppSelector((state) => selectIsCartSkippable(state, date));

/** The credit that goes towards the cart of a date, in decimal dollars. */
export const useShowUserCreditBanner = (date: string) => ({
  cartStoreCredit: useAppSelector((state) => state.cartReducer[date]?.cart?.summary?.creditTotal),
});
