import { STATES } from '@/state/contract';
import { useAppSelector } from '../store';

export const useIsCartFetchingByDate = (date: string): boolean =>
  useAppSelector((state) => state.cartReducer[date]?.state === STATES.FETCHING);

/** The credit that goes towards the cart of a date, in decimal dollars. */
export const useShowUserCreditBanner = (date: string) => ({
  cartStoreCredit: useAppSelector((state) => state.cartReducer[date]?.cart?.summary?.creditTotal),
});
