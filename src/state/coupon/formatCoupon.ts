import type { CheckedCoupon, CouponModel } from './types';

export const formatCoupon = (coupon: CheckedCoupon): CouponModel => ({
  id: coupon.id,
  // The service writes the word where it has no code.
  code: coupon.code === 'undefined' ? '' : coupon.code,
  error: coupon.error,
  origin: coupon.origin,
  message: coupon.message,
  only_for_old_clients: coupon.only_for_old_clients,
  type: coupon.type,
  value: coupon.value,
  howManyTimes: coupon.how_many_times,
  isValid: coupon.is_valid,
});
