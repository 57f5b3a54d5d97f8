/*
 * Chooses what to show for a coupon: the one in force, a link to apply one, the form, or nothing.
 * The cases are tried in that order and the first that fits returns. An error of the code checked
 * last rules out the first case, so that the form can stay with its message.
 */
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';

import { BaseText } from '@/components/kit/text/BaseText';
import type { CouponModel } from '@/state/coupon/types';
import { replaceTextHTMLEntities } from '@/utilities/html';
import { CouponForm, type CouponFormProps } from './CouponForm';
import { ToggleCoupon } from './ToggleCoupon';

interface Props extends Omit<CouponFormProps, 'handleCancel' | 'classes'> {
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
export function CouponSection({
  latestCouponApplied: applied = {},
  coupon = {},
  showCouponForm: isFormOpen = false,
  setShowCouponForm,
  handleFormCancel,
  handleOpenCouponForm,
  handleOnCouponChangePress,
  enableCouponChange = false,
  isReactivation = false,
  showCouponToggle = true,
  showCouponDescription = true,
  textClasses = '',
  couponFormClasses,
  ...form
}: Props) {
  // An effect event calls the latest setter without being a dependency, so a new function from the
  // parent does not close the form.
  const closeOutdated = useEffectEvent(() => setShowCouponForm?.(false));
  // Runs on mount and whenever another code comes into force, as after a successful check.
  useEffect(() => closeOutdated(), [applied.code]);
  const showCouponForm = isFormOpen && enableCouponChange;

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
  // A checked code, even a refused one, keeps the link away and leaves the form in place.
  if (showCouponToggle && enableCouponChange && !coupon.code && !showCouponForm) {
    return <ToggleCoupon handleOnCouponChangePress={handleOpenCouponForm} />;
  }
  // An error brings up the form even where changes are off. For a reactivation that is not enough:
  // the form must have been opened.
  if (!(enableCouponChange || coupon.error) || (isReactivation && !showCouponForm)) return null;
  return <CouponForm {...form} handleCancel={handleFormCancel} classes={couponFormClasses} />;
}
