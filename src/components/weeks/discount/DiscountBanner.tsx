/*
 * Draws a pressable banner with the value of a week's coupon. The date is settled first, since the
 * skip state, the coupon and the press all hang on it. The skip state then picks the ground and
 * one of two wordings, and both wordings end in one shared layout that sets ink, icons and the
 * optional cap line.
 */
import BadgePercent from 'lucide-react-native/icons/badge-percent';
import ChevronDown from 'lucide-react-native/icons/chevron-down';
import { View } from 'react-native';

import { getCapText } from '@/components/coupons/boxTexts';
import { TouchableDebounce } from '@/components/kit/buttons/TouchableDebounce';
import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { useFormattedCouponValue, useOrdersWithCouponDetails } from '@/hooks/coupons';
import { useIsWeekSkipped, useOwnOrSelectedDate } from '@/hooks/delivery';
import translate from '@/i18n';

interface Props {
  /** The selected week when absent. */
  deliveryDate?: string;
  /** Without it no arrow promises that something opens. */
  openDiscountBottomSheet?: (deliveryDate: string) => void;
  classes?: string;
  textClasses?: string;
  iconWidth?: number;
  testID?: string;
}

/** What a week's discount is worth; on a skipped week, what taking it back would bring. */
export function DiscountBanner({
  deliveryDate,
  openDiscountBottomSheet,
  classes = '',
  textClasses = '',
  iconWidth = 22,
  testID = 'discount-banner',
}: Props) {
  // The press hands on this settled date and not the prop, so the callback gets the same week that
  // the banner describes, even when deliveryDate was left out.
  const date = useOwnOrSelectedDate(deliveryDate);
  const isSkipped = useIsWeekSkipped(date);
  const { currentCoupon } = useOrdersWithCouponDetails(date);
  // A missing value becomes an empty text, so the wordings get a string in either case.
  const amount = useFormattedCouponValue(currentCoupon) ?? '';
  // Both candidates are declared at module level, so their identity holds between renders; only a
  // change of the skip state mounts the content anew.
  const Content = isSkipped ? DiscountBannerSkipped : DiscountBannerUnskipped;
  // With a cap below it, the text is no higher than the room that is kept for it.
  return (
    <TouchableDebounce
      testID={testID}
      onPress={() => openDiscountBottomSheet?.(date)}
      classes={`min-h-14 flex-row items-center gap-3 px-4 py-2 ${isSkipped ? 'bg-blue-dark' : 'bg-teal-light1'} ${classes}`}
    >
      <Content
        amount={amount}
        cap={getCapText(currentCoupon)}
        iconWidth={iconWidth}
        textClasses={textClasses}
        isOpener={!!openDiscountBottomSheet}
      />
    </TouchableDebounce>
  );
}

interface ContentProps {
  /** "15%" */
  amount: string;
  /** "Up to $60" */
  cap?: string;
  iconWidth: number;
  textClasses: string;
  /**
   * Whether a press leads anywhere. It decides only the colour of the arrow.
   */
  isOpener: boolean;
}

/**
 * Two texts on two lines. Should either come out empty, trim takes the left-over line break away.
 */
const DiscountBannerSkipped = ({ amount, ...look }: ContentProps) => (
  <BannerContent
    {...look}
    ink="white"
    text={`${translate('couponBanner.skippedWeek', { amount })}\n${translate('couponBanner.skippedAmount', { amount })}`.trim()}
  />
);

const DiscountBannerUnskipped = ({ amount, ...look }: ContentProps) => (
  <BannerContent {...look} ink="black" text={translate('couponBanner.unskippedWeek', { amount })} />
);

/**
 * Without an opener the arrow is still drawn, but transparent: it keeps its width, so the text has
 * an icon's width on both sides and stays centred. The ink is both a colour name for the icons and
 * the end of a class, as in text-white, so a new ink has to work as both.
 */
const BannerContent = ({
  text,
  cap,
  ink,
  iconWidth,
  textClasses,
  isOpener,
}: Omit<ContentProps, 'amount'> & { text: string; ink: 'white' | 'black' }) => (
  <>
    <BadgePercent size={iconWidth} color={getColor(ink)} />
    <View style={tailwind('flex-1')}>
      <TitleText text={text} classes={`text-sm text-center text-${ink} ${textClasses}`} />
      {!!cap && <BaseText text={cap} classes={`text-center text-${ink}`} />}
    </View>
    <ChevronDown size={iconWidth} color={getColor(isOpener ? ink : 'transparent')} />
  </>
);
