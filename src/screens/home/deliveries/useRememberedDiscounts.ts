/*
 * Keeps the saved dates of discounted weeks in step with those the store can show now. Both lists
 * are compared as joined strings, so equal dates in a new array cause no dispatch. Undefined means
 * not known yet and leaves the saved dates alone, while an empty string means no discounts and
 * clears them.
 */
import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { STATES, type RootState } from '@/state/contract';
import { selectDiscountsStatus, selectOrdersWithCoupons } from '@/state/coupon/selectors';
import { setDiscountedDates } from '@/state/delivery/actions';
import { selectHasGoodCard } from '@/state/payment/selectors';
import { selectAreOffersAwaited } from '../selectors';

/** Saves which weeks show a discount, for the next start. */
export function useRememberedDiscounts(): void {
  const dispatch = useAppDispatch();
  const shown = useAppSelector(selectShownDates);
  const saved = useAppSelector((state) => state.deliveryReducer.discountedDates?.join() ?? '');
  useEffect(() => {
    if (shown === undefined || shown === saved) return;
    // Splitting '' gives [''], and the filter turns that into an empty list.
    dispatch(setDiscountedDates(shown.split(',').filter(Boolean)));
  }, [dispatch, saved, shown]);
}

/** Joined by commas; none while that can't be told. */
function selectShownDates(state: RootState): string | undefined {
  const isAnswered = state.couponReducer.state === STATES.SUCCESS && !selectAreOffersAwaited(state);
  if (!isAnswered || selectDiscountsStatus(state) !== 'known') return undefined;
  // Without a good card no week shows a discount, whatever coupons its order has.
  if (!selectHasGoodCard(state)) return '';
  return selectOrdersWithCoupons(state)
    .currentOrdersWithCoupons.flatMap((cart) => (cart.coupon ? [cart.delivery_date] : []))
    .join();
}
