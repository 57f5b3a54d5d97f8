import type { CheckedCoupon, CouponModel } from './types';

export const formatCoupon = ({
  how_many_times: howManyTimes,
  is_valid: isValid,
  ...coupon
}: CheckedCoupon): CouponModel => ({
  ...coupon,
  // The service writes the word where it has no code.
  code: coupon.code === 'undefined' ? '' : coupon.code,
  howManyTimes,
  isValid,
});
