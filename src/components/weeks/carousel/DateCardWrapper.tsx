/*
 * Stacks the parts of a delivery's date in one of two forms. The full form sets the month over the
 * day and the children last; the compact one sets weekday, day and month, and leaves the children
 * out. Both forms share the sizes and the ink rule worked out before the choice.
 */
import type { ReactNode } from 'react';
import { getColor } from '@/components/kit/style';
import { BaseText } from '@/components/kit/text/BaseText';
import { NOTICE_COLORS } from '../colors';
import { useDateFormat } from './useDateFormat';

export interface DateLook {
  /** Off: the compact form, with the weekday and without a word. */
  showDateStatus?: boolean;
  isSelected?: boolean;
  boldDay?: boolean;
  deliveryMonthFontSize?: number;
  deliveryMonthLineHeight?: number;
  deliveryDayFontSize?: number;
  deliveryDayLineHeight?: number;
}

export interface DateProps extends DateLook {
  deliveryDate: string;
  newDate: string;
  isOutage: boolean;
}

/** The date on a card. Its children stand below it. */
export function DateCardWrapper({
  deliveryDate,
  newDate,
  isOutage,
  isSkipped,
  children,
  showDateStatus = true,
  isSelected = false,
  boldDay = false,
  deliveryMonthFontSize = 16,
  deliveryMonthLineHeight = 24,
  deliveryDayFontSize = 23,
  deliveryDayLineHeight = 30,
}: DateProps & { isSkipped: boolean; children?: ReactNode }) {
  // A filled newDate wins: with deliveryDate 2024-05-06 and newDate 2024-05-08 the day reads 8. An
  // empty newDate falls back to deliveryDate.
  const { day, weekday, month } = useDateFormat(deliveryDate, newDate);
  const small = { fontSize: deliveryMonthFontSize, lineHeight: deliveryMonthLineHeight };
  const large = { fontSize: deliveryDayFontSize, lineHeight: deliveryDayLineHeight };
  // An outage outranks the usual colour, so neither a selection nor a skip shows in the ink then.
  const ink = (usual: string) => ({ color: isOutage ? NOTICE_COLORS.ink : usual });

  if (!showDateStatus) {
    const color = ink(getColor(isSkipped ? 'red' : 'teal'));
    return (
      <>
        <BaseText text={weekday} numberOfLines={1} styles={[small, color]} />
        <BaseText text={day} numberOfLines={1} classes="font-bold" styles={[large, color]} />
        <BaseText text={month} numberOfLines={1} styles={[small, color]} />
      </>
    );
  }
  // Selection blackens the month but only thickens the day, which stays grey; boldDay thickens the
  // day of an unselected card too.
  return (
    <>
      <BaseText
        text={month}
        numberOfLines={1}
        styles={[small, ink(isSelected ? getColor('black') : GREY)]}
      />
      <BaseText
        text={day}
        numberOfLines={1}
        classes={isSelected || boldDay ? 'font-bold' : ''}
        styles={[large, ink(GREY)]}
      />
      {children}
    </>
  );
}

/**
 * Read only during a render, when the module has already run, so it can stand below its use.
 */
const GREY = '#6C6868';
