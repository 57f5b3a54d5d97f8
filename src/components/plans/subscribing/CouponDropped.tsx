/*
 * Shows an error notice about a coupon that no longer applies, named by the caller or by the
 * store.
 */
import { Alert } from '@/components/kit/notices/Alert';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectIsCouponEntered, selectLostCode } from '@/state/coupon/selectors';
import { getCouponError } from '@/state/coupon/texts';

export interface DroppedCoupon {
  code: string;
  reason: string;
}

/** Explains why the price has changed. Shown until the customer enters another code. */
export function CouponDropped({ coupon }: { coupon?: DroppedCoupon }) {
  const hasOwnCode = useAppSelector(selectIsCouponEntered);
  const lostCode = useAppSelector(selectLostCode);
  // The caller's coupon comes first, with its own reason. A lost code from the store has none, so
  // it gets the text that getCouponError returns for an undefined error.
  const dropped = coupon ?? (lostCode && { code: lostCode, reason: getCouponError(undefined) });
  if (!dropped || hasOwnCode) return null;
  return (
    <Alert
      type="error"
      numberOfLines={0}
      title={translate('signUpSteps.couponDropped.title', { code: dropped.code })}
      desc={`${dropped.reason}\n${translate('signUpSteps.couponDropped.text')}`}
    />
  );
}
