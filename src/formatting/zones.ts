import { CONTENTFUL_LOCALES, getLanguageCode } from '../i18n/language';

/** The name of the zone that the phone is set to: "America/Toronto". */
export const getTimeZone = (): string => Intl.DateTimeFormat().resolvedOptions().timeZone;

// Making a format takes long on a phone, and every delivery week shows its cut-off.
const clocks = new Map<string, Intl.DateTimeFormat>();
const namedClocks = new Map<string, Intl.DateTimeFormat>();

function cached(
  formats: Map<string, Intl.DateTimeFormat>,
  timeZone: string,
  make: () => Intl.DateTimeFormat,
): Intl.DateTimeFormat {
  const format = formats.get(timeZone) ?? make();
  formats.set(timeZone, format);
  return format;
}

/**
 * What the clocks of a zone show at an instant, written as if it were UTC. It is read from a plain
 * date and time because the phones' engine can't tell a zone's offset, on which date libraries rely.
 */
function wallClockIn(timeZone: string, instant: number): number {
  const clock = cached(
    clocks,
    timeZone,
    () =>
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
  const [month = NaN, day, year = NaN, hour = NaN, minute, second] = (
    clock.format(instant).match(/\d+/g) ?? []
  ).map(Number);
  // Some engines call midnight 24 o'clock.
  return Date.UTC(year, month - 1, day, hour % 24, minute, second);
}

/** The instant at which the clocks of a zone show what `date` shows on the phone's. */
export function readInZone(date: Date, timeZone: string): Date {
  const wanted = Date.UTC(
    date.getFullYear(),
    date.getMonth(),
    date.getDate(),
    date.getHours(),
    date.getMinutes(),
    date.getSeconds(),
  );
  const offsetAt = (instant: number): number => wallClockIn(timeZone, instant) - instant;
  // The offset at the wanted time taken as UTC is off when the clocks change in between.
  const nearly = wanted - offsetAt(wanted);
  return new Date(wanted - offsetAt(nearly));
}

/** A date that shows on the phone's clock what the clocks of a zone show at the instant. */
export function showInZone(instant: Date, timeZone: string): Date {
  const shown = new Date(wallClockIn(timeZone, instant.getTime()));
  return new Date(
    shown.getUTCFullYear(),
    shown.getUTCMonth(),
    shown.getUTCDate(),
    shown.getUTCHours(),
    shown.getUTCMinutes(),
    shown.getUTCSeconds(),
  );
}

/** "EDT", "HAE": what people in the app language call the zone's time at the instant. */
export function zoneName(instant: Date, timeZone: string): string {
  const clock = cached(
    namedClocks,
    timeZone,
    () =>
      new Intl.DateTimeFormat(CONTENTFUL_LOCALES[getLanguageCode()], {
        timeZone,
        hour: 'numeric',
        timeZoneName: 'short',
      }),
  );
  return clock.formatToParts(instant).find(({ type }) => type === 'timeZoneName')?.value ?? '';
}
