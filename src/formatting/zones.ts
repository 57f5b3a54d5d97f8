import { CONTENTFUL_LOCALES, getLanguageCode } from '@/i18n/language';
import { getDateMsInUTC, getDateWithTimezoneOffset } from './clock';
import { memoize } from '@/utilities/memoize';

/** The name of the zone that the phone is set to: "America/Toronto". */
export const getTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

const clockIn = memoize(
  (timeZone: string) =>
    new Intl.DateTimeFormat('en-US', {
      timeZone,
      hour12: false,
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      second: 'numeric',
    }),
);

const clockWithZoneName = memoize(
  (timeZone: string) =>
    new Intl.DateTimeFormat(CONTENTFUL_LOCALES[getLanguageCode()], {
      timeZone,
      hour: 'numeric',
      timeZoneName: 'short',
    }),
);

/**
 * What the clocks of a zone show at an instant, written as if it were UTC. It is read from a plain
 * date and time because the phones' engine can't tell a zone's offset, on which date libraries rely.
 */
function wallClockIn(timeZone: string, instant: number): number {
  const shown = clockIn(timeZone).format(instant).match(/\d+/g) ?? [];
  const [month = NaN, day, year = NaN, hour = NaN, minute, second] = shown.map(Number);
  // Some engines call midnight 24 o'clock.
  return Date.UTC(year, month - 1, day, hour % 24, minute, second, instant % 1000);
}

/** The instant at which the clocks of a zone show what `date` shows on the phone's. */
export function readInZone(date: Date, timeZone: string): Date {
  const wanted = getDateMsInUTC(date);
  const offsetAt = (instant: number): number => wallClockIn(timeZone, instant) - instant;
  // The offset at the wanted time taken as UTC is off when the clocks change in between.
  const nearly = wanted - offsetAt(wanted);
  return new Date(wanted - offsetAt(nearly));
}

/** A date that shows on the phone's clock what the clocks of a zone show at the instant. */
export const showInZone = (instant: Date, timeZone: string): Date =>
  new Date(getDateWithTimezoneOffset(new Date(wallClockIn(timeZone, instant.getTime()))));

/** @public */
export const getUTCToZoneTime = (instant: Date): Date => showInZone(instant, getTimeZone());

/** @public */
export const getZoneToUTCTime = (date: Date): Date => readInZone(date, getTimeZone());

/** "EDT", "HAE": what people in the app language call the zone's time at the instant. */
export const zoneName = (instant: Date, timeZone: string): string =>
  // The last word of the time: iPhones label its parts wrongly.
  clockWithZoneName(timeZone).format(instant).split(/\s/).at(-1) ?? '';
