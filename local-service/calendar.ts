/** A calendar day as a text, "2026-05-06": no time zone can move it. */
export type Day = string;

export const weekdays = [
  'SUNDAY',
  'MONDAY',
  'TUESDAY',
  'WEDNESDAY',
  'THURSDAY',
  'FRIDAY',
  'SATURDAY',
] as const;
export type Weekday = (typeof weekdays)[number];

// The kitchens, and with them every cut-off, live on the clock of Montreal and Toronto.
const inKitchenZone = new Intl.DateTimeFormat('en-CA', {
  timeZone: 'America/New_York',
  dateStyle: 'short',
});

export const dayOf = (moment: Date): Day => inKitchenZone.format(moment);

/** Whether a text is a real calendar day: "2026-02-30" is not. */
export const isDay = (text: string): boolean =>
  /^\d{4}-\d\d-\d\d$/.test(text) && new Date(`${text}T00:00:00Z`).toJSON()?.slice(0, 10) === text;

export function addDays(day: Day, count: number): Day {
  const date = new Date(`${day}T00:00:00Z`);
  date.setUTCDate(date.getUTCDate() + count);
  return date.toISOString().slice(0, 10);
}

const weekdayNumber = (day: Day): number => new Date(`${day}T00:00:00Z`).getUTCDay();

export const weekdayOf = (day: Day): Weekday => weekdays[weekdayNumber(day)] ?? 'SUNDAY';

/** The Sunday that begins the week of a day. */
export const weekOf = (day: Day): Day => addDays(day, -weekdayNumber(day));

/**
 * The last day on which a delivery can still be changed. Boxes for Sunday to Wednesday are packed
 * after the Wednesday before, those for Thursday to Saturday after the Saturday before.
 */
export function cutOffOf(delivery: Day): Day {
  const number = weekdayNumber(delivery);
  const packedAfter = number <= 3 ? 3 : 6;
  return addDays(delivery, packedAfter - number - 7);
}

const WEEK = 7 * 24 * 60 * 60 * 1000;

/** Whole weeks since Sunday, 4 January 2015, as the app counts them. */
export const weekNumberOf = (day: Day): number =>
  Math.round((Date.parse(weekOf(day)) - Date.parse('2015-01-04')) / WEEK);
