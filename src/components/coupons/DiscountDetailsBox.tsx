/*
 * Shows one delivery's discount as an icon, a coloured pill with the value, and words about the
 * week and the cap. Icon and pill are built once and then placed in one of two layouts: a row with
 * a sentence under the pill, or a narrow column with the week on top. The wording comes from
 * boxTexts, while the list around the boxes passes in the week and says whether to reserve a cap
 * line.
 */
import BadgePercent from 'lucide-react-native/icons/badge-percent';
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { View } from 'react-native';

import { getColor, tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { formatCouponValue } from '@/state/coupon/texts';
import type { PromoBoxDiscount } from '@/state/coupon/types';
import {
  getCapOnlyText,
  getDiscountText,
  getFormattedCap,
  getHasMaxDollarValue,
  getPillBackgroundClasses,
  getWeekLabel,
  getWeekText,
} from './boxTexts';

interface Props {
  /** Its place in the list, from 1. */
  week: number;
  box: PromoBoxDiscount;
  isVertical?: boolean;
  /** Keeps the line of a cap free, to stand level with neighbours that have one. */
  hasCapLine?: boolean;
}

/** The discount of one delivery. */
export function DiscountDetailsBox({ week, box, isVertical = false, hasCapLine = false }: Props) {
  const weekLabel = getWeekLabel(week);
  // Worked out once, because the format of the cap, the sentence and the cap line must agree on
  // it.
  const hasMaxDollarValue = getHasMaxDollarValue(box);
  const formattedCap = getFormattedCap(box, hasMaxDollarValue);
  const { Icon, size, color } = getIconConfig(box);
  const icon = (
    <View style={tailwind('w-10 h-10 items-center justify-center')}>
      <Icon size={size} color={color} strokeWidth={1.5} />
    </View>
  );
  // Blanks beside the break would push the centred lines aside.
  const text = getDiscountText({ box, couponValue: formatCouponValue(box) }).replace(
    / *\n */,
    '\n',
  );
  const pill = (
    <View
      style={tailwind(
        `rounded-lg py-1 ${isVertical ? 'px-3' : 'px-1.5 min-w-11/12'} ${getPillBackgroundClasses(box)}`,
      )}
    >
      <TitleText
        text={text}
        classes="text-xs text-white text-center"
        styles={!isVertical && SMALL}
      />
    </View>
  );
  if (isVertical) {
    return (
      <View style={tailwind('flex-row items-center gap-4')}>
        {icon}
        <View style={tailwind('flex-1 items-start gap-1')}>
          {pill}
          <BaseText
            text={getWeekText({ hasMaxDollarValue, formattedCap, weekLabel })}
            classes="text-sm text-grey-dark"
          />
        </View>
      </View>
    );
  }
  // The cap line appears when this box has a cap or the list asks for the room. Without a text it
  // holds a non-breaking space, since an empty line could collapse and the icons side by side
  // would no longer stand level.
  return (
    <View style={tailwind('items-center')}>
      <TitleText text={weekLabel} classes="text-center" styles={SMALL} />
      {(hasMaxDollarValue || hasCapLine) && (
        <BaseText
          text={formattedCap ? getCapOnlyText(formattedCap) : '\u00a0'}
          classes="text-center text-grey-dark"
          styles={SMALL}
        />
      )}
      <View style={tailwind('my-2')}>{icon}</View>
      {pill}
    </View>
  );
}

/**
 * Both icons are centred in the same frame, 40 wide, so the smaller check has its middle at 20
 * too. The list's connecting line runs there: margin 19 plus half of its width of 2.
 */
const getIconConfig = ({ isUsed }: PromoBoxDiscount) =>
  isUsed
    ? { Icon: CircleCheck, size: 32, color: getColor('gray-500') }
    : { Icon: BadgePercent, size: 40, color: getColor('red') };

/** Four of them stand side by side on a phone. */
const SMALL = { fontSize: 12, lineHeight: 17 };
