import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';

import { BaseText } from '@/components/kit/text/BaseText';
import type { CouponModel } from '@/state/coupon/types';
import { replaceTextHTMLEntities } from '@/utilities/html';
import { CouponForm, type CouponFormProps } from './CouponForm';
import { ToggleCoupon } from './ToggleCoupon';
import { useCouponCheck, type CheckedFor } from './useCouponCheck';

interface Props extends Pick<CouponFormProps, 'allowEmptyCoupon'>, Omit<CheckedFor, 'isWanted'> {
  latestCouponApplied?: CouponModel;
  /** The code that was checked last. */
  coupon?: CouponModel;
  showCouponForm?: boolean;
  setShowCouponForm?: (isShown: boolean) => void;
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
export function CouponSection({ handleFormCancel, ...props }: Props) {
  const [round, setRound] = useState(0);
  const latestRound = useRef(round);
  const cancel = () => {
    latestRound.current += 1;
    setRound(latestRound.current);
    handleFormCancel?.();
  };
  return (
    <Section
      key={round}
      {...props}
      // A code that was taken back may still be on its way, and the next one is checked without it.
      isWanted={() => latestRound.current === round}
      handleFormCancel={handleFormCancel && cancel}
    />
  );
}

function Section({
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
  planCode,
  textClasses = '',
  couponFormClasses,
  isWanted,
}: Props & Pick<CheckedFor, 'isWanted'>) {
  const closeForm = () => setShowCouponForm?.(false);
  const { check, isChecking, refusal } = useCouponCheck(
    { isSubscriptionForm, cartOrigin, planCode, isWanted },
    closeForm,
  );
  const closeOutdated = useEffectEvent(closeForm);
  useEffect(() => closeOutdated(), [applied.code]);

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
      allowEmptyCoupon={allowEmptyCoupon}
      isChecking={isChecking}
      refusal={refusal}
      onCheck={check}
      classes={couponFormClasses}
    />
  );
}
