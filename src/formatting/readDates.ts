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
  const date = new Date(value);
  if (isValid(date)) return date;
  logDateError(new Error(`Invalid date value: ${String(value)}`), 'safeCreateDate', value);
  return new Date();
}
