import { inCents } from '@/formatting/money';
import { PERCENT_COUPON, type CouponValue } from './types';

/** What a coupon takes off this price as long as no cap is in its way. */
export const promisedCents = (
  { type, value }: { type?: string; value?: CouponValue },
  price?: CouponValue,
): number =>
  type === PERCENT_COUPON ? Math.round((inCents(price) * Number(value)) / 100) : inCents(value);
