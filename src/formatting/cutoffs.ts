import { addDays } from 'date-fns/addDays';
import { subDays } from 'date-fns/subDays';
import { subSeconds } from 'date-fns/subSeconds';
import translate from '@/i18n';
import { writeDate } from './dates';
import { isValidISODate, readISODate, type DateText } from './readDates';
import { getTimeZone, readInZone, showInZone, zoneName } from './zones';

/** The service closes a week's order at the end of the cut-off day on the clocks of this zone. */
const SERVICE_ZONE = 'America/New_York';

const HAS_OFFSET = /[T ]\d.*(Z|[+-]\d\d(:?\d\d)?)$/;

/** The day on which an instant falls for the service, wherever the phone is: "yyyy-MM-dd". */
export function getServiceDate(text: string): string {
  const date = readISODate(text);
  const isInstant = HAS_OFFSET.test(text) && isValidISODate(text);
  return writeDate(isInstant ? showInZone(date, SERVICE_ZONE) : date, 'yyyy-MM-dd');
}

/**
 * The last second of the cut-off day. A text names that day; a date is the midnight that ends it.
 */
function cutoffInstant(cutoff: Date | string): Date {
  const lastSecond =
    typeof cutoff === 'string'
      ? addDays(subSeconds(readISODate(cutoff), 1), 1)
      : subSeconds(cutoff, 1);
  return readInZone(lastSecond, SERVICE_ZONE);
}

function writeCutoff(cutoff: Date | DateText, timeZone: string, pattern: string): string {
  if (!cutoff) return '';
  try {
    const instant = cutoffInstant(cutoff);
    // The date library only knows "GMT-4", so the name of the zone goes in as it stands.
    const named = pattern.replace('zzz', () => `'${zoneName(instant, timeZone)}'`);
    return writeDate(showInZone(instant, timeZone), named).replace('PM', 'p.m.');
  } catch {
    // An unreadable date, or a zone that the phone doesn't know.
    return '';
  }
}

/** "May 01, 11:59 p.m. EDT", "01 mai, 11h59 p.m. HAE": until when an order can be changed. */
export const getCutoffWithTimezone = (
  cutoff: Date | DateText,
  timeZone: string = getTimeZone(),
): string => writeCutoff(cutoff, timeZone, translate('common.cutoffDate'));

/** The cut-off on the phone's own clock. */
export const getUserFriendlyCutoff = (cutoff: Date | DateText): string =>
  getCutoffWithTimezone(cutoff);

/** The cut-off with its weekday on a line of its own, unless the flags leave out a part. */
export function getFormattedDayAndDate(
  cutoff: DateText,
  timeZone: string = getTimeZone(),
  withoutDay = false,
  noTime = false,
): string {
  const day = withoutDay ? 'WithoutDay' : 'WithDay';
  return writeCutoff(
    cutoff,
    timeZone,
    translate(`common.cutoffDate${day}${noTime ? 'NoTime' : ''}`),
  );
}

/**
 * The cut-off day of a skipped week, which has no cart that would tell it: the Thursday before a
 * delivery from Sunday to Wednesday, the Sunday before a later one.
 */
export function getSkippedCartCutoff(deliveryDate: Date): Date {
  const day = deliveryDate.getDay();
  return subDays(deliveryDate, day <= 3 ? day + 3 : day);
}

/** The cut-off of a delivery, whose cart may name its last day. */
export const cutoffOf = (deliveryDate: string, lastDay?: string | null): Date | string =>
  lastDay || getSkippedCartCutoff(readISODate(deliveryDate));

/** The moment from which a delivery can't be changed any more; `NaN` when its day can't be read. */
export function getClosingTime(deliveryDate: string, lastDay?: string | null): number {
  try {
    return cutoffInstant(cutoffOf(deliveryDate, lastDay)).getTime() + 1_000;
  } catch {
    return NaN;
  }
}
