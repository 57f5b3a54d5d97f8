/*
 * Draws one column of the unfolded banner: the discount, a meal box and the name of the delivery.
 * The discount is worded by the coupon's own value where there is one, and by the money that comes
 * off where there is none or where the coupon gives less than it promises.
 */
import { View } from 'react-native';
import Svg from 'react-native-svg';

import { MealBox } from '@/components/kit/drawings/food';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatDollars, formatMoney, inCents } from '@/formatting/money';
import { useFormattedCouponValue } from '@/hooks/coupons';
import translate, { translateCode } from '@/i18n';
import { promisedCents } from '@/state/coupon/promisedCents';
import type { PlanAmount, VariableCouponPricing } from '@/state/upsell/types';

interface Props {
  discount: VariableCouponPricing;
  /** Of the box, before any discount. */
  mealsPrice?: PlanAmount;
  /** Its place among the deliveries, from 0. */
  week: number;
}

/** One delivery with its discount. */
export function DiscountBox({ discount, mealsPrice, week }: Props) {
  const { coupon, price_discount: comesOff } = discount;
  const value = useFormattedCouponValue(coupon) ?? formatMoney(comesOff);
  // A 20% coupon that takes off only $10.00 of a larger promise is told as $10, not as 20%. One
  // that gives exactly what it promises keeps its own wording.
  const isCapped = !!coupon && inCents(comesOff) < promisedCents(coupon, mealsPrice);
  const amount = isCapped ? formatDollars(comesOff) : value;
  // `week` counts from 0, so week 3 is called delivery 4.
  const beyondTheNamed = `${translate('upsellScreen.plan.summary.delivery')} ${week + 1}`;
  return (
    <View style={tailwind('flex-1 items-center gap-1')}>
      <TitleText
        text={translate('upsellScreen.multiBox.discountAmount', { amount })}
        classes="text-xs text-center text-red-500"
      />
      <Svg width={40} height={40} viewBox="-85 -165 170 170" aria-hidden>
        <MealBox x={0} y={0} />
      </Svg>
      <BaseText
        text={translateCode('upsellScreen.multiBox', String(week), beyondTheNamed)}
        classes="text-center"
      />
    </View>
  );
}
