import { CouponSection } from './CouponSection';
import type { useCouponFunctions } from './useCouponFunctions';

interface Props {
  coupons: ReturnType<typeof useCouponFunctions>;
  classes?: string;
}

/** The form for a subscription's coupon, and nothing until the caller's own link has asked for it. */
export const RequestedCouponForm = ({ coupons, classes }: Props) => (
  <CouponSection
    {...coupons}
    isReactivation
    enableCouponChange
    isSubscriptionForm
    allowEmptyCoupon
    showCouponToggle={false}
    showCouponDescription={false}
    couponFormClasses={classes}
  />
);
