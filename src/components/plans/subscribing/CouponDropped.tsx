import { Alert } from '@/components/kit/notices/Alert';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';

export interface DroppedCoupon {
  code: string;
  reason: string;
}

/** Says why the price is no longer the one of a moment ago, until another code is in force. */
export function CouponDropped({ coupon }: { coupon?: DroppedCoupon }) {
  const hasCoupon = useAppSelector((state) => !!state.couponReducer.latestCouponApplied.code);
  if (!coupon || hasCoupon) return null;
  return (
    <Alert
      type="error"
      numberOfLines={0}
      title={translate('signUpSteps.couponDropped.title', { code: coupon.code })}
      desc={`${coupon.reason}\n${translate('signUpSteps.couponDropped.text')}`}
    />
  );
}
