import { getDay } from '@/formatting/weekdays';
import type { CycleDate } from './types';

/**
 * The first delivery on offer on a weekday, which is named in English. A date that was chosen comes
 * first for as long as it is on offer, and on that day.
 */
export function firstCycleOn(
  weekday: string,
  cycles: readonly CycleDate[] = [],
  chosenDate?: string,
): CycleDate | undefined {
  const onThatDay = cycles.filter(
    ({ delivery_date }) => getDay(delivery_date, 'en').toUpperCase() === weekday.toUpperCase(),
  );
  return onThatDay.find(({ delivery_date }) => delivery_date === chosenDate) ?? onThatDay[0];
}
