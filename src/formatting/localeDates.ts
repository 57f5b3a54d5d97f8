import { getDate } from 'date-fns/getDate';
import { languageOf, type CONTENTFUL_LOCALES, type LANGUAGES } from '@/i18n/language';
import { getDateWithTimezoneOffset } from './clock';
import { writeDate } from './dates';
import { safeCreateDate, safeParseDate, type DateText } from './readDates';

export type Locale = (typeof CONTENTFUL_LOCALES)[keyof typeof CONTENTFUL_LOCALES];

/** For callers that choose the language of a date themselves. */
export const LOCALE: Readonly<Record<keyof typeof LANGUAGES, Locale>> = {
  EN: 'en-CA',
  FR: 'fr-CA',
};

export const DATE_FORMAT: Readonly<Record<Locale, string>> = {
  'en-CA': 'EEE, MMM dd',
  'fr-CA': 'EEE dd MMM',
};

/** The service's names by day of the week, from 0 for Sunday. */
export const WEEKDAY = [
  'SUNDAY',
  'MONDAY',
  'TUESDAY',
  'WEDNESDAY',
  'THURSDAY',
  'FRIDAY',
  'SATURDAY',
] as const;

type DateInput = Date | DateText;

const write = (date: Date, locale: Locale, pattern: string): string =>
  writeDate(date, pattern, languageOf(locale));

/** The calendar date of a midnight in UTC, which the phone's clock shows as the evening before. */
function calendarDate(value: DateInput): Date | undefined {
  const date = safeCreateDate(value);
  return date && new Date(getDateWithTimezoneOffset(date));
}

const readDate = (value: DateInput): Date | undefined =>
  value instanceof Date ? value : safeParseDate(value);

/** "Tue, May 07", "mar. 07 mai" @public */
export function dateFormatter(
  value: DateInput,
  locale: Locale = LOCALE.EN,
  patterns = DATE_FORMAT,
): string | undefined {
  const date = calendarDate(value);
  return date && write(date, locale, patterns[locale]);
}

/** @public */
export function formatDate(value: DateInput, locale: Locale, pattern: string): string | undefined {
  const date = readDate(value);
  return date && write(date, locale, pattern);
}

/** @public */
export const formatDateToShortISO8601 = (date?: Date): string | undefined =>
  date && writeDate(date, 'yyyy-MM-dd');

/** "May", "janv" @public */
export function getMonth(value: DateInput, locale: Locale = LOCALE.EN): string | undefined {
  const date = calendarDate(value);
  return date && write(date, locale, 'LLL').replaceAll('.', '');
}

/** The day of the month. @public */
export function getDay(value: DateInput): number | undefined {
  const date = readDate(value);
  return date && getDate(date);
}

/** @public */
export function getDayOfWeek(text: DateText): (typeof WEEKDAY)[number] | undefined {
  const date = safeParseDate(text);
  return date && WEEKDAY[date.getDay()];
}

/** The part of a date and time before its blank. @public */
export const getDateWithoutTime = (text: unknown): string | undefined =>
  typeof text === 'string' && text ? text.split(' ')[0] : undefined;
