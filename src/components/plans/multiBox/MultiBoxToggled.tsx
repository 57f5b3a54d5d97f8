/*
 * Shows the unfolded part of the banner: a link that opens and closes the coupon form, and below
 * it a row with one box for each discount. Whether the form shows depends on two flags, the one
 * from `useCouponFunctions` and a local one that remembers whether it was asked for here.
 */
import { useState } from 'react';
import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { RequestedCouponForm } from '@/components/coupons/entry/RequestedCouponForm';
import { useCouponFunctions } from '@/components/coupons/entry/useCouponFunctions';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { PressableButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/PressableButton';
import { PALETTE, tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import type { PlanAmount, VariableCouponPricing } from '@/state/upsell/types';
import { DiscountBox } from './DiscountBox';

interface Props {
  discounts: readonly VariableCouponPricing[];
  /** Of a box, before any discount. */
  mealsPrice?: PlanAmount;
  testID?: string;
}

/** The discount of each delivery, and the form for another coupon. */
export function MultiBoxToggled({ discounts, mealsPrice, testID }: Props) {
  const coupons = useCouponFunctions();
  // What is typed further down the page opens nothing here: everything below would move.
  const [isAskedFor, setAskedFor] = useState(coupons.showCouponForm);
  // Either flag can hide the form: when it is closed through the hook, it goes here too, even
  // though `isAskedFor` is still true.
  const showCouponForm = isAskedFor && coupons.showCouponForm;
  const toggleForm = () => {
    // Goes by what is visible, not by the hook's flag alone. If that flag is already true while
    // the form is hidden here, the first press shows the form instead of cancelling it.
    setAskedFor(!showCouponForm);
    if (showCouponForm) coupons.handleFormCancel();
    else coupons.setShowCouponForm(true);
  };
  // The form gets the hook's functions with `showCouponForm` replaced by the combined flag. Handed
  // on as they are, they would open it whenever the hook's own flag is true.
  return (
    <View testID={testID}>
      <PressableButtonWithLogAnalyticsOnPress
        testID="banner-change-coupon-link"
        classes="self-center justify-center min-h-11 px-4"
        hitSlop={NO_SLOP}
        onPress={toggleForm}
      >
        <TitleText
          text={translate('upsellScreen.multiBox.couponCtaText')}
          classes="text-sm text-center text-teal underline"
        />
      </PressableButtonWithLogAnalyticsOnPress>
      <RequestedCouponForm coupons={{ ...coupons, showCouponForm }} classes="px-4" />
      <Svg width={20} height={10} style={tailwind('self-end mr-8 z-10')} aria-hidden>
        <Path d="M0 10 10 0l10 10Z" fill={PALETTE.white} />
      </Svg>
      <View style={tailwind('flex-row gap-1 px-2 py-3 bg-white shadow-sm')}>
        {discounts.map((discount, week) => (
          <DiscountBox key={week} discount={discount} mealsPrice={mealsPrice} week={week} />
        ))}
      </View>
    </View>
  );
}
