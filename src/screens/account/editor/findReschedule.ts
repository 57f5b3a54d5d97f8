import { isAfter } from 'date-fns/isAfter';

import { readISODate } from '@/formatting/readDates';
import { isWeekSkipped } from '@/state/delivery/isWeekSkipped';
import { firstCycleOn } from '@/state/user/cycles';
import type { CycleDate, UserCart } from '@/state/user/types';

export interface Reschedule {
  currentDeliveryDate: string;
  newDeliveryDate: string;
}

/** A new weekday costs the next delivery when it first comes in a later week. */
export function findReschedule(
  weekday: string,
  cycles: readonly CycleDate[],
  carts?: readonly UserCart[] | null,
): Reschedule | undefined {
  // Of a skipped week there is no order to cancel.
  const next = carts?.find(({ status }) => !isWeekSkipped(status))?.changed_delivery_date;
  const first = firstCycleOn(weekday, cycles);
  if (!next || !first) return undefined;
  const week = cycles.find(({ delivery_date }) => delivery_date === next)?.week_number_date;
  const isLater = isAfter(readISODate(first.delivery_date), readISODate(next));
  return isLater && first.week_number_date !== week
    ? { currentDeliveryDate: next, newDeliveryDate: first.delivery_date }
    : undefined;
}
