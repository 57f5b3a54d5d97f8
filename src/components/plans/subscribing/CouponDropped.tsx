import { Alert } from '@/components/kit/notices/Alert';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectIsCouponEntered } from '@/state/coupon/selectors';

export interface DroppedCoupon {
  code: string;
  reason: string;
}

/** Says why the price is no longer the one of a moment ago, until the customer enters another code. */
export function CouponDropped({ coupon }: { coupon?: DroppedCoupon }) {
  const hasOwnCode = useAppSelector(selectIsCouponEntered);
  if (!coupon || hasOwnCode) return null;
  return (
    <Alert
      type="error"
      numberOfLines={0}
      title={translate('signUpSteps.couponDropped.title', { code: coupon.code })}
      desc={`${coupon.reason}\n${translate('signUpSteps.couponDropped.text')}`}
    />
  );
}
