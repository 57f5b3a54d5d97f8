import { formatDollars } from '@/formatting/money';
import translate, { translateCode } from '@/i18n';
import { isRecord } from '@/utilities/records';
import { mayHaveArrived } from '../apiErrors';
import { DOLLAR_COUPON, PERCENT_COUPON, type CouponValue } from './types';

/** The refusals that have a text of their own. @public */
export const CouponErrorCodes = {
  GENERIC: 'generic',
  COUPON_NOT_FOUND: 'coupon-not-found',
  COUPON_EXPIRED: 'coupon-expired',
  SINGLE_USE_COUPON_CONSUMED: 'single-use-coupon-consumed',
  COUPON_NOT_APPLICABLE_TO_CART_ORIGIN: 'coupon-not-applicable-to-cart-origin',
  COUPON_CONSUMED_BY_USER: 'coupon-consumed-by-user',
  DUAL_COUNT_ABOVE_THRESHOLD: 'dual-count-above-threshold',
} as const;

/** Only a refusal says something about the code: nobody should give up on a good one. */
export const isCheckFailure = (error: unknown): boolean => isRecord(error) && mayHaveArrived(error);

/** Takes the `error` of a coupon record, whatever it holds. */
export function getCouponError(code: unknown): string {
  if (isCheckFailure(code)) return translate('errors.generic-error.title');
  const generic = translate('coupon.errors.generic.text');
  return typeof code === 'string'
    ? translateCode('coupon.errors', `${code}.text`, generic)
    : generic;
}

/** "20%", "$15" or "$12.50"; nothing for a coupon of no known type. */
export function formatCouponValue(
  coupon?: { type?: string; value?: CouponValue } | null,
): string | undefined {
  if (coupon?.type === PERCENT_COUPON) return `${coupon.value ?? 0}%`;
  if (coupon?.type !== DOLLAR_COUPON) return undefined;
  return formatDollars(coupon.value);
}
