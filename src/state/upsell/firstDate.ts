/** The first delivery. Its date follows from the customer's choice, the dates on offer and their former day. */
import { createSelector } from 'reselect';
import { writeDate } from '@/formatting/dates';
import { readISODate } from '@/formatting/readDates';
import { getDay } from '@/formatting/weekdays';
import type { RootState } from '../contract';
import { firstCycleOn } from '../user/cycles';
import { areaOf } from '../user/deliveryArea';
import { firstDateOn } from '../user/deliveryDays';
import type { CycleDate } from '../user/types';
import type { Purchase } from './choices';

const DATE = 'yyyy-MM-dd';

/** "MONDAY" */
export const weekdayOf = (date: string): string => getDay(date, 'en').toUpperCase();

interface Wishes {
  /** A date that was chosen in a calendar. */
  pressed?: string;
  /** A date that they went on with, and that had become unavailable. */
  lost?: string;
  /** The delivery day of their last subscription: "TUESDAY". */
  formerDay?: string;
}

interface Offer {
  /** Absent until the service has answered. */
  cycles?: readonly CycleDate[];
  earliest?: string;
}

export interface FirstDate {
  /** Absent if no date is known or available. */
  date?: string;
  /** The weekday that the customer prefers. */
  weekday?: string;
  /** The date that they wanted, if it is unavailable and `date` replaces it. */
  missed?: string;
  /** Nobody has chosen it, and we don't know yet whether it is available. */
  isGuess: boolean;
}

const today = (): string => writeDate(new Date(), DATE);

/** The chosen date or the nearest to it, else the first on their former weekday, else the first one. */
export function firstDateOf(
  { pressed, lost, formerDay }: Wishes,
  { cycles, earliest = '' }: Offer,
  now = today(),
): FirstDate {
  // If the app has been open for days, some dates have passed. Boxes never arrive on the same day.
  const ahead = cycles?.filter(({ delivery_date }) => delivery_date > now);
  const offered = ahead?.length || !cycles?.length ? ahead : undefined;
  const isStanding =
    !!pressed &&
    (offered ? offered.some(({ delivery_date }) => delivery_date === pressed) : pressed > now);
  const first = offered
    ? (pressed ? nearestTo(pressed, offered) : (firstCycleOn(formerDay, offered) ?? offered[0]))
        ?.delivery_date
    : firstFrom(earliest > now ? earliest : undefined, formerDay);
  const date = isStanding ? pressed : first;
  const wanted = pressed ?? lost;
  return {
    date,
    weekday: pressed ? weekdayOf(pressed) : formerDay,
    missed: wanted === date ? undefined : wanted,
    isGuess: !offered && !isStanding,
  };
}

/** On the same weekday if possible. If two dates are equally near, the first. */
function nearestTo(pressed: string, offered: readonly CycleDate[]): CycleDate | undefined {
  const onSameDay = offered.filter((each) => weekdayOf(each.delivery_date) === weekdayOf(pressed));
  const away = ({ delivery_date }: CycleDate) =>
    Math.abs(readISODate(delivery_date).getTime() - readISODate(pressed).getTime());
  return [...(onSameDay.length > 0 ? onSameDay : offered)].sort(
    (one, other) => away(one) - away(other),
  )[0];
}

function firstFrom(earliest?: string, weekday = ''): string | undefined {
  const next = firstDateOn(weekday, readISODate(earliest));
  return next ? writeDate(next, DATE) : earliest;
}

/** If false, the page says that the customer gets another date or weekday than they wanted. */
export const isAsWished = ({ date, weekday, missed }: FirstDate): boolean =>
  !!date && !missed && (!weekday || weekdayOf(date) === weekday);

const firstDateIn = createSelector(
  (state: RootState, purchase: Purchase, _: unknown, pressed?: string) =>
    pressed ?? state.upsellReducer.choices[purchase].firstDate,
  (state: RootState, purchase: Purchase) => state.upsellReducer.lostDates[purchase],
  ({ upsellReducer }: RootState) => {
    const { delivery_day, create_payload } = upsellReducer.pastSubscriptionInfo ?? {};
    // The day may have changed since the subscription was created.
    return (delivery_day || create_payload?.delivery_day)?.toUpperCase();
  },
  ({ userReducer }: RootState, _: unknown, postalCode?: string) =>
    areaOf(userReducer, postalCode).availableCycleDates,
  ({ userReducer }: RootState, _: unknown, postalCode?: string) =>
    areaOf(userReducer, postalCode).earliest_delivery_date ||
    userReducer.user?.earliest_delivery_date,
  today,
  (pressed, lost, formerDay, cycles, earliest, now) =>
    firstDateOf({ pressed, lost, formerDay }, { cycles, earliest }, now),
);

/**
 * At the customer's address, unless another postal code is given. `pressed` is a date chosen in a form that
 * is not saved yet.
 */
export const selectFirstDate = (
  state: RootState,
  purchase: Purchase,
  postalCode = state.userReducer.address?.postalCode,
  pressed?: string,
): FirstDate => firstDateIn(state, purchase, postalCode, pressed);
