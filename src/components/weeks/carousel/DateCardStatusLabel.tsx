import { BaseText } from '@/components/kit/text/BaseText';
import translate from '@/i18n';
import { NOTICE_COLORS } from '../colors';
import { WEEK_LOOKS, weekWord } from '../status/looks';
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
  const { state, isSkipped } = flags;
  if (!state) return undefined;
  if (isSkipped && isOutage) {
    return { text: translate('cartScreen.cart.orderStatus.outage'), color: NOTICE_COLORS.word };
  }
  // What a notice says of a week takes the place of "Scheduled" alone.
  if (state !== 'scheduled' || !(showDateTitle || dateTitle)) {
    return { text: weekWord(state), color: WEEK_LOOKS[state].color };
  }
  if (!showDateTitle) return undefined;
  // Editors write it, and it may need a second line.
  const text = dateTitle || translate('myMenuScreen.holidayText');
  return { text, color: NOTICE_COLORS.word, lineHeight: 18 };
}
