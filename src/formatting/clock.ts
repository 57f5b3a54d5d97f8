import { addDays } from 'date-fns/addDays';
import { format } from 'date-fns/format';
import { isToday } from 'date-fns/isToday';
import { isTomorrow } from 'date-fns/isTomorrow';
import { subDays } from 'date-fns/subDays';

/** @public */
export { isToday as isSameDay, isTomorrow as isNextDay };

/** The current moment in UTC: "2024-05-07T14:05:00.000Z". @public */
export const getTodayISODate = (): string => new Date().toISOString();

export const getTomorrowsDateObject = (): Date => addDays(new Date(), 1);

/** @public */
export const getTomorrowsISODate = (): string => getTomorrowsDateObject().toISOString();

/** What the phone's clock shows, taken as a time in UTC. */
export const getDateMsInUTC = (date: Date): number =>
  Date.UTC(
    date.getFullYear(),
    date.getMonth(),
    date.getDate(),
    date.getHours(),
    date.getMinutes(),
    date.getSeconds(),
    date.getMilliseconds(),
  );

/** The same to the minute. @public */
export const getDateInUTC = (date: Date): number =>
  new Date(getDateMsInUTC(date)).setUTCSeconds(0, 0);

/** The instant at which the phone's clock shows what a clock in UTC shows at `date`. */
export const getDateWithTimezoneOffset = (date: Date): number =>
  new Date(
    date.getUTCFullYear(),
    date.getUTCMonth(),
    date.getUTCDate(),
    date.getUTCHours(),
    date.getUTCMinutes(),
    date.getUTCSeconds(),
    date.getUTCMilliseconds(),
  ).getTime();

/** Local midnight of the day before a calendar date, which reads as midnight in UTC. @public */
export const offsetTimezone = (value: Date | string): Date =>
  subDays(getDateWithTimezoneOffset(new Date(value)), 1);

export const getTimeDifferenceInMs = (later: Date, earlier: Date): number =>
  later.getTime() - earlier.getTime();

/** Whole hours. @public */
export const getTimeDifferenceInHours = (later: Date, earlier: Date): number =>
  Math.trunc(getTimeDifferenceInMs(later, earlier) / 3_600_000);

/** Today at a time of day such as "14:30:00Z". @public */
export const getZonedDateByUTCTimeStamp = (time: string): Date =>
  new Date(`${format(new Date(), 'yyyy-MM-dd')}T${time}`);
