import { format } from 'date-fns/format';
import { isToday } from 'date-fns/isToday';
import { isTomorrow } from 'date-fns/isTomorrow';
import { isValid } from 'date-fns/isValid';
import { subDays } from 'date-fns/subDays';
import translate from '@/i18n';
import {
  CONTENTFUL_LOCALES,
  DATE_FNS_LOCALES,
  getLanguageCode,
  type Language,
} from '@/i18n/language';
import { readISODate, type DateText } from './readDates';

/** Writes a date with a pattern of the date library; an invalid date gives an empty text. */
export const writeDate = (
  date: Date,
  pattern: string,
  language: Language = getLanguageCode(),
): string => (isValid(date) ? format(date, pattern, DATE_FNS_LOCALES[language]) : '');

/** "Tue., May. 7", "mar. 7 mai" */
export const getFormattedDate = (text: DateText): string =>
  writeDate(readISODate(text), translate('common.dateFormat'));

/** "Tuesday, May 7", "mardi 7 mai" */
export const getFormattedDateWithFullDay = (text: DateText): string =>
  writeDate(readISODate(text), translate('common.dateFormatWithFullDay'));

/** "Tomorrow", "Today" (unless `showToday` is off) or the date. */
export function getUserFriendlyDate(text: DateText, showToday = true, fullDay = false): string {
  const date = readISODate(text);
  if (isTomorrow(date)) return translate('common.tomorrow');
  if (showToday && isToday(date)) return translate('common.today');
  return fullDay ? getFormattedDateWithFullDay(text) : getFormattedDate(text);
}

/** "2024-05-07": the key under which everything about a delivery date is held. */
export const getISOFormattedDate = (text: DateText): string =>
  writeDate(readISODate(text), translate('common.isoDateFormat'));

/** @public */
export const getPreviousDate = (text: DateText): string =>
  writeDate(subDays(readISODate(text), 1), 'yyyy-MM-dd');

/** The day before at the same time of day: "2024-05-06 18:30". @public */
export const getPreviousDateWithTimezone = (text: DateText): string =>
  writeDate(subDays(readISODate(text), 1), 'yyyy-MM-dd HH:mm');

/** The part of a date-time before its "T". */
export const getDateWithoutTime = (text: DateText): string | null => text?.split('T')[0] || null;

/** "Tuesday, May 7, 2024", "mardi 7 mai 2024"; an empty text when there is no readable date. */
export function getFormattedDeliveryDate(value: Date | DateText): string {
  const date = new Date(value ?? '');
  if (!isValid(date)) return '';
  return date.toLocaleDateString(CONTENTFUL_LOCALES[getLanguageCode()], {
    weekday: 'long',
    month: 'long',
    day: 'numeric',
    year: 'numeric',
    // A date without a time is midnight in UTC, which is the evening before in Canada.
    timeZone: 'UTC',
  });
}
