import { useState } from 'react';

import { useAppSelector, useAppStore } from '@/hooks/store';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories, eventLabels } from '@/services/analytics/vocabulary';
import { clearCoupon } from '@/state/coupon/actions';
import { selectCouponInForce } from '@/state/coupon/selectors';
import { useCodeEntry, type CodeEntry } from './useCodeEntry';
import { findCheck } from './useCouponCheck';

/** What `CouponSection` needs: the coupons, and what stands in the field if it is open. */
export function useCouponFunctions() {
  const { dispatch, getState } = useAppStore();
  const { typed, type, read } = useCodeEntry();
  const latestCouponApplied = useAppSelector(selectCouponInForce);
  const coupon = useAppSelector((state) => state.couponReducer.coupon);
  // Stands in the open field as long as nothing is typed: the code in force, until somebody empties it.
  const [autoFillValue, setAutoFillValue] = useState<string>();
  const entry: CodeEntry = {
    typed: typed ?? autoFillValue,
    type(text) {
      type(text || undefined);
      setAutoFillValue(text ? undefined : text);
    },
    read,
  };
  const setShowCouponForm = (isShown: boolean) =>
    setAutoFillValue(isShown ? (latestCouponApplied.code ?? '') : undefined);
  return {
    entry,
    // A code that is typed in the reactivation's banner opens the field beside the price too: after "Reactivate",
    // only the refusal there is in sight.
    showCouponForm: entry.typed !== undefined,
    setShowCouponForm,
    latestCouponApplied,
    coupon,
    handleFormCancel: () => {
      // Who takes back a code that is being checked can buy at once.
      const question = findCheck(getState(), read());
      if (question) dispatch({ type: 'coupon/CHECK_DROPPED', question });
      dispatch(clearCoupon());
      entry.type(undefined);
    },
    handleOpenCouponForm: () => {
      setShowCouponForm(true);
      void logAnalytics(
        eventCategories.CHECKOUT.COUPON,
        eventActions.CHECKOUT.COUPON.ON_DEMAND.OPEN_COUPON_FIELD,
        eventLabels.Checkout.COUPON.ON_DEMAND.OPEN_COUPON_FIELD,
      );
    },
    handleOnCouponChangePress: () => {
      setShowCouponForm(true);
      void logAnalytics(
        eventCategories.REACTIVATION,
        eventActions.REACTIVATION.COUPON_CHANGE,
        'Coupon - Change Button',
      );
    },
  };
}
