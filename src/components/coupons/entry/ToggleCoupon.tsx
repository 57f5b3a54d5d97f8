/*
 * Draws one row with the code in force, if any, and a link. With the code HELLO it reads "(CODE:
 * HELLO)" and the link offers a change; without a code the link offers to apply one. Both links
 * call the same handler, so the caller passes the one that fits.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import type { CouponModel } from '@/state/coupon/types';
import { CouponLink } from './CouponLink';

interface Props {
  latestCouponApplied?: CouponModel;
  handleOnCouponChangePress?: () => void;
  enableCouponChange?: boolean;
}

/** The code in force with a link to change it, or a link to apply one. */
export function ToggleCoupon({
  latestCouponApplied: { code } = {},
  handleOnCouponChangePress,
  enableCouponChange = true,
}: Props) {
  return (
    <View style={tailwind('flex-row flex-wrap items-center space-x-2')}>
      {!!code && <BaseText text={`(${translate('upsellScreen.plan.summary.code')}: ${code})`} />}
      {enableCouponChange && (
        <CouponLink
          text={translate(code ? 'buttons.change' : 'coupon.applyCoupon')}
          onPress={handleOnCouponChangePress}
        />
      )}
    </View>
  );
}
