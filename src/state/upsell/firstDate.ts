/** The first delivery of a purchase: it follows from what was pressed, what is offered and the former day. */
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
  /** One that they went on with, and that had closed. */
  lost?: string;
  /** The weekday on which their boxes came before: "TUESDAY". */
  formerDay?: string;
}

interface Offer {
  /** Absent until the service has told which dates there are. */
  cycles?: readonly CycleDate[];
  earliest?: string;
}

export interface FirstDate {
  /** None where no date is known or offered. */
  date?: string;
  /** The weekday that they would rather have. */
  weekday?: string;
  /** The date that they wanted can't be had, and the other takes its place. */
  missed?: string;
  /** Nobody has chosen it, and the service has not told yet whether it can be had. */
  isGuess: boolean;
}

const today = (): string => writeDate(new Date(), DATE);

/** The date that was pressed, or the nearest to it; else the first on their former weekday; else the first. */
export function firstDateOf(
  { pressed, lost, formerDay }: Wishes,
  { cycles, earliest = '' }: Offer,
  now = today(),
): FirstDate {
  // An app that stays open holds dates that have passed, and no box comes on the same day.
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

/** Their boxes keep the weekday, where they can. Of two dates that are equally near, it is the first. */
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

/** Else the page says so: it is another day than they had, or another date than they pressed. */
export const isAsWished = ({ date, weekday, missed }: FirstDate): boolean =>
  !!date && !missed && (!weekday || weekdayOf(date) === weekday);

const firstDateIn = createSelector(
  (state: RootState, purchase: Purchase, _: unknown, pressed?: string) =>
    pressed ?? state.upsellReducer.choices[purchase].firstDate,
  (state: RootState, purchase: Purchase) => state.upsellReducer.choices[purchase].lostDate,
  ({ upsellReducer }: RootState) => {
    const { delivery_day, create_payload } = upsellReducer.pastSubscriptionInfo ?? {};
    // It can have been changed since the subscription was created.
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
 * At the address of the customer, unless another postal code is given. A form that can still be cancelled
 * holds by itself what was pressed there.
 */
export const selectFirstDate = (
  state: RootState,
  purchase: Purchase = 'reactivation',
  postalCode = state.userReducer.address?.postalCode,
  pressed?: string,
): FirstDate => firstDateIn(state, purchase, postalCode, pressed);
