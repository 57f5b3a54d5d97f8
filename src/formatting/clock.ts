import { addDays } from 'date-fns/addDays';
import { subDays } from 'date-fns/subDays';

const getTomorrowsDateObject = (): Date => addDays(new Date(), 1);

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

/** Local midnight of the day before a calendar date, which reads as midnight in UTC. */
export const offsetTimezone = (value: Date | string): Date =>
  subDays(getDateWithTimezoneOffset(new Date(value)), 1);
