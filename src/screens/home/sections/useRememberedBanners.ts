/*
 * Gathers from the store what surrounds the weeks on Home and dispatches it to the delivery state
 * when it differs from what is held there. The selector gives nothing until the coupon, the offers
 * and the discounts are settled, so an unfinished load leaves the saved values alone.
 */
import { useEffect } from 'react';

import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { itemsOf } from '@/services/content';
import { STATES, type RootState } from '@/state/contract';
import { selectAreOffersAwaited } from '@/state/coupon/offers';
import { selectDiscountsStatus, selectOrdersWithCoupons } from '@/state/coupon/selectors';
import { setHomeBanners } from '@/state/delivery/actions';
import type { HomeBanners } from '@/state/delivery/homeBanners';
import { selectHasGoodCard } from '@/state/payment/selectors';
import { selectIsInvited } from '../selectors';

/** Saves what Home shows around the weeks, for the next start. */
export function useRememberedBanners(): void {
  const dispatch = useAppDispatch();
  // The selector builds a new object on each run. Compared by reference, it would render the
  // caller anew on every change of the store.
  const shown = useAppSelector(selectShownBanners, isAlike);
  const saved = useAppSelector((state) => state.deliveryReducer.homeBanners);
  useEffect(() => {
    if (shown && !isAlike(shown, saved)) dispatch(setHomeBanners(shown));
  }, [dispatch, saved, shown]);
}

/**
 * Key order counts here, and a key that is undefined equals one that is missing, as JSON leaves it
 * out.
 */
const isAlike = (one: unknown, other: unknown): boolean =>
  JSON.stringify(one) === JSON.stringify(other);

/** Nothing while that can't be told. */
function selectShownBanners(state: RootState): HomeBanners | undefined {
  const isAnswered = state.couponReducer.state === STATES.SUCCESS && !selectAreOffersAwaited(state);
  if (!isAnswered || selectDiscountsStatus(state) !== 'known') return undefined;
  // Without a good card no week is saved as discounted.
  const carts = selectHasGoodCard(state)
    ? selectOrdersWithCoupons(state).currentOrdersWithCoupons
    : [];
  const { exp_year, exp_month } = state.paymentReducer.paymentInfo?.expiryInfo ?? {};
  return {
    discountedDates: carts.flatMap((cart) => (cart.coupon ? [cart.delivery_date] : [])),
    hasInvitation: !!selectIsInvited(state),
    hasMessage: itemsOf(state.cmsReducer.generalMessageApp?.contentFragmentCollection).length > 0,
    cardExpiry: exp_year && exp_month ? { exp_year, exp_month } : undefined,
  };
}
