/*
 * Shows all the discounts of a coupon, from a heading with the current amount through the list of
 * deliveries to the rules and a button that calls onSelectMeals. The discounts and the number
 * already used come from one selector, and that number steers the amount, the usage line and the
 * choice of rules. Without discounts the usage line is left out.
 */
import { useEffect, useState } from 'react';
import { Animated, Platform, View } from 'react-native';

import {
  ContentfulRichTextULList,
  ContentfulRichTextULListItem,
} from '@/components/content/richText/ContentfulRichTextULList';
import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { VessimoRewardsBoxNoHands } from '@/components/kit/drawings/RewardsBox';
import { Divider } from '@/components/kit/layout/Divider';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { selectPromoBoxDiscounts } from '@/state/coupon/selectors';
import { formatCouponValue } from '@/state/coupon/texts';
import { DiscountDetailsBoxList } from './DiscountDetailsBoxList';

const TEXTS = 'discountInfo.discountDetails';

/** Only where another discount follows the next one. */
const CONTINUE_SAVING = `${TEXTS}.howItWorksList.continueSaving`;

/**
 * Translation keys in the order shown. They serve as React keys too, so each may stand here once.
 */
export const HOW_IT_WORKS_LIST_ITEMS = [
  `${TEXTS}.howItWorksList.automatic`,
  CONTINUE_SAVING,
  `${TEXTS}.howItWorksList.skipWeek`,
] as const;

interface Props {
  /** Stands in the heading when the coupon has no values by delivery. */
  couponValue: string;
  /**
   * Changes the button's words and testID only; onSelectMeals is called either way, so the caller
   * has to deal with the skipped week.
   */
  isSkipped: boolean;
  onSelectMeals: () => void;
}

/** The whole course of a discount, and how it works. */
export function DiscountDetails({ couponValue, isSkipped, onSelectMeals }: Props) {
  // The rule about further savings depends on both values: of 4 discounts, 2 used leaves 2 and
  // keeps it, 3 used leaves 1 and drops it.
  const { discounts, lastUsedCoupon: used } = useAppSelector(selectPromoBoxDiscounts);
  // The count of used discounts is also the index of the next one: with 4 discounts and 1 used,
  // index 1 is the second. When all 4 are used, index 4 is empty and the last discount stands in.
  const amount = formatCouponValue(discounts[used] ?? discounts.at(-1)) ?? couponValue;
  const opacity = useFadeIn();
  return (
    <Animated.View style={[tailwind('px-2'), { opacity }]}>
      <View style={tailwind('flex-row items-center bg-teal-lightest rounded-md pl-4')}>
        <TitleText text={translate(`${TEXTS}.title`)} classes="flex-1 text-lg text-teal-darkest" />
        <VessimoRewardsBoxNoHands width={140} />
      </View>
      <TitleText
        text={translate(`${TEXTS}.headerTitle`, { amount })}
        classes="text-xl mt-4"
        role="heading"
      />
      {discounts.length > 0 && (
        <TitleText
          text={translate(`${TEXTS}.headerUsage`, { used, total: discounts.length })}
          classes="text-sm mt-1"
        />
      )}
      <BaseText text={translate(`${TEXTS}.headerDescription`)} classes="text-sm text-grey-dark" />
      <View style={tailwind('my-5')}>
        <DiscountDetailsBoxList data={discounts} isVertical />
      </View>
      <Divider />
      <TitleText text={translate(`${TEXTS}.howItWorks`)} classes="text-lg mt-4" role="heading" />
      <ContentfulRichTextULList>
        {HOW_IT_WORKS_LIST_ITEMS.filter(
          (key) => key !== CONTINUE_SAVING || discounts.length - used > 1,
        ).map((key) => (
          <ContentfulRichTextULListItem
            key={key}
            text={translate(key)}
            textStyle={tailwind('text-sm')}
          />
        ))}
      </ContentfulRichTextULList>
      <ButtonWithLogAnalyticsOnPress
        isFullLength
        testID={isSkipped ? 'unskip-and-select-meals' : 'select-meals'}
        buttonClasses="mt-4"
        onPress={onSelectMeals}
      >
        {translate(isSkipped ? 'discountInfo.unskipButton' : 'discountInfo.selectMeals')}
      </ButtonWithLogAnalyticsOnPress>
    </Animated.View>
  );
}

function useFadeIn(): Animated.Value {
  // The initialiser runs on the first render only, so later renders share this value; a new one
  // each time would start again from 0.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The native driver can animate opacity but does not exist in browsers, so on the web the fade
    // runs in JavaScript.
    const useNativeDriver = Platform.OS !== 'web';
    const fade = Animated.timing(opacity, { toValue: 1, duration: 500, useNativeDriver });
    fade.start();
    // Ends a fade that is still running when the view goes away.
    return () => fade.stop();
  }, [opacity]);
  return opacity;
}
