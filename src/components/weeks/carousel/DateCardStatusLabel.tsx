import { getColor } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import { NOTICE_COLORS } from '../colors';
import type { CardFlags } from './useDeliveryStatus';

export interface StatusLabelProps {
  flags: CardFlags;
  /** The notice's word stands in place of the status. */
  showDateTitle: boolean;
  dateTitle?: string | null;
  isOutage: boolean;
  lineHeightStatus?: number;
}

/** The word under the date. */
export function DateCardStatusLabel({ lineHeightStatus = 20, ...week }: StatusLabelProps) {
  const word = wordOf(week);
  if (!word) return null;
  const { text, color, lineHeight = lineHeightStatus } = word;
  return (
    <BaseText text={text} classes="text-center" styles={{ color, lineHeight }} numberOfLines={2} />
  );
}

function wordOf({ flags, showDateTitle, dateTitle, isOutage }: StatusLabelProps) {
  if (flags.showEnRoute) {
    return { text: translate('deliveryScreen.arrivingDeliveries'), color: getColor('teal') };
  }
  if (flags.showCancelled) {
    return isOutage
      ? { text: translate('cartScreen.cart.orderStatus.outage'), color: NOTICE_COLORS.word }
      : { text: translate('cartScreen.cart.orderStatus.skipped'), color: getColor('red') };
  }
  if (flags.showScheduled) {
    return { text: translate('cartScreen.cart.orderStatus.scheduled'), color: getColor('teal') };
  }
  if (!showDateTitle) return undefined;
  // Editors write it, and it may need a second line.
  const text = dateTitle || translate('myMenuScreen.holidayText');
  return { text, color: NOTICE_COLORS.word, lineHeight: 18 };
}
