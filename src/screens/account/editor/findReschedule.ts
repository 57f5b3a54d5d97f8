import { isAfter } from 'date-fns/isAfter';

import { readISODate } from '@/formatting/readDates';
import type { RootState } from '@/state/contract';
import { isOpen, selectWeekState } from '@/state/delivery/weekState';
import { firstCycleOn } from '@/state/user/cycles';
import type { CycleDate } from '@/state/user/types';

export interface Reschedule {
  currentDeliveryDate: string;
  newDeliveryDate: string;
}

/** The next delivery that a new day would cancel. Skipped weeks and boxes on their way don't count. */
export const selectNextDelivery = (state: RootState): string | undefined =>
  state.userReducer.user?.carts?.find(({ delivery_date: date }) =>
    isOpen(selectWeekState(state, date)),
  )?.changed_delivery_date;

/** A new weekday cancels the next delivery if its first date is in a later week. */
export function findReschedule(
  weekday: string,
  cycles: readonly CycleDate[],
  next: string | undefined,
): Reschedule | undefined {
  const first = firstCycleOn(weekday, cycles);
  if (!next || !first) return undefined;
  const week = cycles.find(({ delivery_date }) => delivery_date === next)?.week_number_date;
  const isLater = isAfter(readISODate(first.delivery_date), readISODate(next));
  return isLater && first.week_number_date !== week
    ? { currentDeliveryDate: next, newDeliveryDate: first.delivery_date }
    : undefined;
}
