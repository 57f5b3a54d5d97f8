/** Two rules that the service does not check, so the app does. */
import { config } from '@/services/config';
import { L1_PLAN_CATEGORIES } from '../upsell/constants';
import type { ApiCoupon } from './types';

/** The sign-up offers the first for meal kits and the third for ready-to-eat meals. */
export const HE_COUPONS: readonly string[] = config.readyToEatCoupons;

export const isReactivationUserWithNewUserCoupon = (
  coupon: Pick<ApiCoupon, 'only_for_old_clients'>,
  isReactivationEligible: boolean,
): boolean => isReactivationEligible && coupon.only_for_old_clients !== true;

export const isInvalidCouponForHeatEatPlan = (
  { code }: Pick<ApiCoupon, 'code'>,
  planCode?: string,
): boolean =>
  !!code && planCode === L1_PLAN_CATEGORIES.HEATNEAT && !HE_COUPONS.includes(code.toUpperCase());

/** The coupon, if it is one for that plan. The prices of any other plan know nothing of it. */
export const couponForPlan = <Coupon extends Pick<ApiCoupon, 'code'>>(
  coupon: Coupon,
  planCode?: string,
): Coupon | undefined => (isInvalidCouponForHeatEatPlan(coupon, planCode) ? undefined : coupon);

type Eligibility =
  | { isValid: true }
  | { isValid: false; errorCode: 'coupon-not-for-returning-users' | 'coupon-not-valid-for-plan' };

export function validateCouponEligibility(
  coupon: ApiCoupon,
  customer: { isReactivationEligible: boolean; selectedPlan?: string },
): Eligibility {
  if (isReactivationUserWithNewUserCoupon(coupon, customer.isReactivationEligible)) {
    return { isValid: false, errorCode: 'coupon-not-for-returning-users' };
  }
  if (isInvalidCouponForHeatEatPlan(coupon, customer.selectedPlan)) {
    return { isValid: false, errorCode: 'coupon-not-valid-for-plan' };
  }
  return { isValid: true };
}
