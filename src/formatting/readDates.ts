import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { crashReporter } from '@/services/crashReporter';

/** A text that may be missing. */
export type DateText = string | null | undefined;

/** A date without a time is local midnight of that day; what can't be read is an invalid date. */
export const readISODate = (text: DateText): Date => parseISO(text ?? '');

export const isValidISODate = (text: DateText): boolean => isValid(readISODate(text));

export function logDateError(error: Error, source: string, value: unknown): void {
  console.error(`Failed to parse date in ${source}:`, value);
  crashReporter.recordError(error, source);
}

/** The date of a text. One that can't be read is reported, and the current moment takes its place. */
export function safeParseDate(text: DateText): Date | undefined {
  if (!text) return undefined;
  const date = [readISODate(text), new Date(text)].find(isValid);
  if (date) return date;
  logDateError(new Error(`Invalid date string: ${text}`), 'safeParseDate', text);
  return new Date();
}

/** Like `safeParseDate`, except that a date without a time is midnight in UTC. */
export function safeCreateDate(value: Date | string | number | null | undefined): Date | undefined {
  if (!value) return undefined;
  // Not every phone's engine reads a date and a time with a blank between them.
  const date = [new Date(value), readISODate(String(value))].find(isValid);
  if (date) return date;
  logDateError(new Error(`Invalid date value: ${String(value)}`), 'safeCreateDate', value);
  return new Date();
}

const dayOf = (date: Date): number => new Date(date).setHours(0, 0, 0, 0);

/** No day is longer. Finding a day's start is slow, and only moments this close can share one. */
const LONGEST_DAY = 25 * 3_600_000;

function isOnOrAfterDayOf(date: Date, other: Date): boolean {
  const lead = other.getTime() - date.getTime();
  return lead <= 0 || (lead < LONGEST_DAY && dayOf(date) === dayOf(other));
}

/** From the day of `start` to the day of `end`, both included, on the phone's calendar. */
export const isWithinDays = (date: Date, start: Date, end?: Date): boolean =>
  isOnOrAfterDayOf(date, start) && (!end || isOnOrAfterDayOf(end, date));
