/*
 * Holds date and time patterns plus the words for today and tomorrow, so code can format a date by
 * key without knowing the language's order. The two words are plain text and must not go through
 * the formatter, which would read their letters as pattern letters.
 */
import type { Texts, Translation } from '../catalogueTypes';

/** Patterns of the date library, each in its language's own order, and the words for the next days. */
const en = {
  dateFormat: 'EEE., LLL. d',
  dateFormatWithFullDay: 'EEEE, LLLL d',
  dateFormatWithYear: 'EEEE, LLLL d, yyyy',
  cutoffDate: 'MMM dd, h:mm aaaa zzz',
  cutoffDateWithDay: "EEEE'\n'MMM d, h:mm aaaa",
  cutoffDateWithoutDay: 'MMM d, h:mm aaaa',
  cutoffDateWithDayNoTime: 'EEEE, MMM d',
  cutoffDateWithoutDayNoTime: 'MMM d',
  cutoffDateWithoutTime: 'EEE, MMM dd',
  today: 'Today',
  tomorrow: 'Tomorrow',
  timeFormat: 'hh:mm aaa',
  dayOfTheWeekFormat: 'EEEE',
  monthDayFormat: 'MMM d',
  longMonthDayFormat: 'MMMM d',
  isoDateFormat: 'yyyy-MM-dd',
} as const;

/**
 * Text in single quotes is printed as it stands, so a quoted h marks the hour. For half past five
 * in the afternoon, timeFormat gives 17:30 here but 05:30 with a day marker in English.
 */
const fr: Translation<typeof en> = {
  dateFormat: 'EEE d LLL',
  dateFormatWithFullDay: 'EEEE d LLLL',
  dateFormatWithYear: 'EEEE d LLLL yyyy',
  cutoffDate: "dd MMM, h'h'mm aaaa zzz",
  cutoffDateWithDay: "EEEE'\n'dd MMM, h' h' mm aaaa",
  cutoffDateWithoutDay: "dd MMM, h 'h' mm aaaa",
  cutoffDateWithDayNoTime: 'EEEE dd MMM',
  cutoffDateWithoutDayNoTime: 'dd MMM',
  cutoffDateWithoutTime: 'EEE d MMM',
  today: "Aujourd'hui",
  tomorrow: 'Demain',
  timeFormat: 'HH:mm',
  dayOfTheWeekFormat: 'EEEE',
  monthDayFormat: 'd MMM',
  longMonthDayFormat: 'd MMMM',
  isoDateFormat: 'yyyy-MM-dd',
};

export const texts: Texts<typeof en> = { en, fr };
