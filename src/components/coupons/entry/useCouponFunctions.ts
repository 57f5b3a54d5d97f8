import { useState } from 'react';

import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { logAnalytics } from '@/services/analytics/logAnalytics';
import { eventActions, eventCategories, eventLabels } from '@/services/analytics/vocabulary';
import { clearCoupon } from '@/state/coupon/actions';
import { selectCouponInForce } from '@/state/coupon/selectors';

/** What `CouponSection` needs: the coupons, and whether the customer has asked for the form. */
export function useCouponFunctions() {
  const dispatch = useAppDispatch();
  const [showCouponForm, setShowCouponForm] = useState(false);
  const latestCouponApplied = useAppSelector(selectCouponInForce);
  const coupon = useAppSelector((state) => state.couponReducer.coupon);
  return {
    showCouponForm,
    setShowCouponForm,
    latestCouponApplied,
    coupon,
    handleFormCancel: () => {
      dispatch(clearCoupon());
      setShowCouponForm(false);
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
