import { addDays } from 'date-fns/addDays';
import { isValid } from 'date-fns/isValid';
import { parse } from 'date-fns/parse';
import translate, { translateCode } from '@/i18n';
import {
  CONTENTFUL_LOCALES,
  DATE_FNS_LOCALES,
  getLanguageCode,
  LANGUAGES,
  type Language,
} from '@/i18n/language';
import { writeDate } from './dates';
import { readISODate, type DateText } from './readDates';

/** English names by day of the week, from 0 for Sunday. */
export const DAYS_WEEK: readonly string[] = [
  'Sunday',
  'Monday',
  'Tuesday',
  'Wednesday',
  'Thursday',
  'Friday',
  'Saturday',
];

/** The weekday of a date: "Tuesday", "mardi". */
export const getDay = (text: DateText, language?: Language): string =>
  writeDate(readISODate(text), translate('common.dayOfTheWeekFormat'), language);

/** Some day that falls on the named weekday. */
const readWeekday = (name: string, language: Language): Date =>
  parse(name, translate('common.dayOfTheWeekFormat'), new Date(), DATE_FNS_LOCALES[language]);

/** A weekday's name in another language; an empty text for anything else. */
export const getTranslatedDayOfWeek = (
  name: string,
  from: Language,
  to: Language = LANGUAGES.EN,
): string => writeDate(readWeekday(name, from), translate('common.dayOfTheWeekFormat'), to);

/** @public */
export const getEnglishDeliveryDay = (name: string, from: Language): string =>
  getTranslatedDayOfWeek(name, from, LANGUAGES.EN);

/** The label of a weekday that the service names in English: "TUESDAY" gives "Tuesday" or "Mardi". */
export const getTranslatedDeliveryDay = (name = ''): string =>
  translateCode('dates.daysOfTheWeek', name.toUpperCase(), '');

const capitalize = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/**
 * The first date on or after `from` that falls on a weekday, which is named in English or in the app
 * language: "Tuesday, May 14, 2024", "Mardi, 14 mai 2024".
 */
export function getNextDeliveryDayDescription(
  weekday = '',
  from: DateText = '',
  longMonth = false,
  withWeekday = true,
): string {
  const language = isValid(readWeekday(weekday, LANGUAGES.EN)) ? LANGUAGES.EN : getLanguageCode();
  const start = readISODate(from);
  const daysAhead = (readWeekday(weekday, language).getDay() - start.getDay() + 7) % 7;
  // No weekday, or no date to begin with.
  if (Number.isNaN(daysAhead)) return '';
  const date = addDays(start, daysAhead).toLocaleDateString(CONTENTFUL_LOCALES[getLanguageCode()], {
    day: 'numeric',
    month: longMonth ? 'long' : 'short',
    year: 'numeric',
  });
  const label = capitalize(getTranslatedDayOfWeek(weekday, language, getLanguageCode()));
  return withWeekday ? `${label}, ${date}` : date;
}
