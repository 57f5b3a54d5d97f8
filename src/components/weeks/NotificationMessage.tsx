import { View } from 'react-native';
import { tailwind } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { TitleText } from '@/components/kit/text/TitleText';
import { writeDate } from '@/formatting/dates';
import { readISODate } from '@/formatting/readDates';
import translate from '@/i18n';
import { getLanguageCode, type Language } from '@/i18n/language';
import type { DeliveryNotice } from '@/services/content';
import { NOTICE_COLORS } from './colors';
import { NoticeIcon } from './NoticeIcon';

interface Props {
  /** The selected week with its notice. */
  message: DeliveryNotice | null | undefined;
  /** Where the delivery of that week was moved to. */
  newSelectedDeliveryDate?: string;
}

/** The banner that tells of a holiday, an outage or a moved delivery. */
export function NotificationMessage({ message, newSelectedDeliveryDate = '' }: Props) {
  const newDate = writeDate(
    readISODate(newSelectedDeliveryDate),
    translate('common.longMonthDayFormat'),
  );
  const text =
    (newDate ? message?.changeMessage?.replace('{deliveryDate}', newDate) : message?.message) ||
    translate('myMenuScreen.deliveryDateChanged', { deliveryDate: newDate });
  // Splitting by a group puts what it matched at the odd positions.
  const parts = text
    .split(DATES[getLanguageCode()])
    .map((part, index) => (index % 2 ? <TitleText key={index} text={part} styles={INK} /> : part));
  return (
    <View
      testID="notification-message"
      style={tailwind('w-full flex-row items-center gap-3 px-4 py-3 bg-yellow')}
    >
      <NoticeIcon url={message?.messageIcon?.url} size={20} />
      <BaseText text={parts} classes="flex-1" styles={INK} numberOfLines={0} />
    </View>
  );
}

const DATES: Readonly<Record<Language, RegExp>> = {
  en: /([A-Za-z]+ \d+)/,
  fr: /(\d+(?:er)? (?:janvier|février|mars|avril|mai|juin|juillet|août|septembre|octobre|novembre|décembre))/,
};
const INK = { fontSize: 12, lineHeight: 18, color: NOTICE_COLORS.ink };
