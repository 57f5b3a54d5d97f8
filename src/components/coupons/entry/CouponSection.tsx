import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { BaseText } from '@/components/kit/text/BaseText';
import type { CouponModel } from '@/state/coupon/types';
import { replaceTextHTMLEntities } from '@/utilities/html';
import { CouponForm, type CouponFormProps } from './CouponForm';
import { ToggleCoupon } from './ToggleCoupon';

interface Props extends Pick<
  CouponFormProps,
  'setShowCouponForm' | 'isSubscriptionForm' | 'allowEmptyCoupon' | 'cartOrigin'
> {
  latestCouponApplied?: CouponModel;
  /** The code that was checked last. */
  coupon?: CouponModel;
  showCouponForm?: boolean;
  handleFormCancel?: () => void;
  handleOpenCouponForm?: () => void;
  handleOnCouponChangePress?: () => void;
  enableCouponChange?: boolean;
  /** The form shows only when it is asked for. */
  isReactivation?: boolean;
  /** Off, the caller shows the coupon in force and the links itself. */
  showCouponToggle?: boolean;
  showCouponDescription?: boolean;
  textClasses?: string;
  couponFormClasses?: string;
}

/** The coupon in force, a link to apply one, or the form. Give it `useCouponFunctions()`. */
export function CouponSection({
  latestCouponApplied: applied = {},
  coupon = {},
  showCouponForm = false,
  setShowCouponForm,
  handleFormCancel,
  handleOpenCouponForm,
  handleOnCouponChangePress,
  enableCouponChange = false,
  isReactivation = false,
  showCouponToggle = true,
  showCouponDescription = true,
  isSubscriptionForm,
  allowEmptyCoupon,
  cartOrigin,
  textClasses = '',
  couponFormClasses,
}: Props) {
  const closeForm = useEffectEvent(() => setShowCouponForm?.(false));
  useEffect(() => closeForm(), [applied.code]);

  if (applied.isValid && !showCouponForm && !coupon.error) {
    if (!showCouponToggle) return null;
    return (
      <View>
        {showCouponDescription && !!applied.message && (
          <BaseText text={replaceTextHTMLEntities(applied.message)} classes={textClasses} />
        )}
        <ToggleCoupon
          latestCouponApplied={applied}
          enableCouponChange={enableCouponChange}
          handleOnCouponChangePress={handleOnCouponChangePress}
        />
      </View>
    );
  }
  if (showCouponToggle && enableCouponChange && !coupon.code && !showCouponForm) {
    return <ToggleCoupon handleOnCouponChangePress={handleOpenCouponForm} />;
  }
  if (!(enableCouponChange || coupon.error) || (isReactivation && !showCouponForm)) return null;
  return (
    <CouponForm
      autoFillValue={applied.code}
      handleCancel={handleFormCancel}
      setShowCouponForm={setShowCouponForm}
      isSubscriptionForm={isSubscriptionForm}
      allowEmptyCoupon={allowEmptyCoupon}
      cartOrigin={cartOrigin}
      classes={couponFormClasses}
    />
  );
}
