import { addDays } from 'date-fns/addDays';
import { differenceInCalendarDays } from 'date-fns/differenceInCalendarDays';
import { isSameWeek } from 'date-fns/isSameWeek';
import { isValid } from 'date-fns/isValid';
import { parseISO } from 'date-fns/parseISO';
import { startOfToday } from 'date-fns/startOfToday';
import { writeDate } from './dates';
import { readISODate, type DateText } from './readDates';

/** The Sunday that begins week 0. */
export const BASE_DATE = '2015-01-04';

/** Weeks run from Sunday to Saturday. */
export function getWeekNumberFromDate(text: DateText): number {
  const date = readISODate(text);
  return isValid(date) ? Math.floor(differenceInCalendarDays(date, parseISO(BASE_DATE)) / 7) : 0;
}

/** The first and the last date of a week. @public */
export function getDateRangeFromWeekNumber(weekNumber: number): {
  start: string | null;
  end: string | null;
} {
  if (weekNumber < 0) return { start: null, end: null };
  const start = addDays(parseISO(BASE_DATE), 7 * weekNumber);
  return { start: writeDate(start, 'yyyy-MM-dd'), end: writeDate(addDays(start, 6), 'yyyy-MM-dd') };
}

/** The same day of the week, `count` weeks on: "yyyy-MM-dd". */
export const getDateWeeksLater = (text: DateText, count: number): string =>
  writeDate(addDays(readISODate(text), 7 * count), 'yyyy-MM-dd');

/** This day next week, at local midnight. */
export const getISODateFromNextWeek = (): Date => addDays(startOfToday(), 7);

/** @public */
export const isNextWeek = (date: Date): boolean =>
  isSameWeek(date, getISODateFromNextWeek(), { weekStartsOn: 0 });

interface SelectedWeek {
  readonly deliveryReducer: {
    readonly deliveryType?: string;
    readonly deliveryDate?: string;
    readonly userDeliveryDates?: readonly { readonly deliveryDate: string }[];
  };
}

/** How analytics names the selected week: by its position, "Week-0", or by its kind of delivery. */
export function getWeekNumber(getState: () => SelectedWeek): string {
  const { deliveryType, deliveryDate, userDeliveryDates = [] } = getState().deliveryReducer;
  if (deliveryType !== 'weekly') return deliveryType ?? '';
  return `Week-${userDeliveryDates.findIndex((week) => week.deliveryDate === deliveryDate)}`;
}
