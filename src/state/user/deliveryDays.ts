import { addDays } from 'date-fns/addDays';
import { isValid } from 'date-fns/isValid';
import { writeDate } from '@/formatting/dates';
import { readISODate } from '@/formatting/readDates';
import { DAYS_WEEK, getTranslatedDeliveryDay } from '@/formatting/weekdays';
import translate from '@/i18n';
import type { DeliveryDayOption } from './types';

const DATE_LENGTH = 'yyyy-MM-dd'.length;

/** The first date on or after `start` that falls on a weekday: "MONDAY". */
export const firstDateOn = (weekday: string, start: Date): Date | undefined => {
  const wanted = DAYS_WEEK.findIndex((name) => name.toUpperCase() === weekday.toUpperCase());
  return isValid(start) && wanted >= 0
    ? addDays(start, (wanted - start.getDay() + 7) % 7)
    : undefined;
};

/**
 * The weekdays that a customer can choose from. A customer who has no subscription yet also sees the first
 * date of each; without a readable earliest date the weekdays stand alone.
 */
export function getFormattedDeliveryDays(
  weekdays: readonly string[] = [],
  isSubscriber = false,
  earliestDate?: string | null,
): readonly DeliveryDayOption[] {
  // The calendar day as it is written: a time behind it must not move it on a phone further west.
  const earliest = readISODate(earliestDate?.slice(0, DATE_LENGTH));
  return weekdays.map((weekday) => {
    const days = getTranslatedDeliveryDay(weekday);
    const date = firstDateOn(weekday, earliest);
    if (!date) return { days, formattedDays: days };
    const shortDate = writeDate(date, translate('common.monthDayFormat'));
    return {
      days,
      formattedDays: isSubscriber ? days : `${days} (${shortDate})`,
      formattedDate: writeDate(date, 'yyyy-MM-dd'),
    };
  });
}
