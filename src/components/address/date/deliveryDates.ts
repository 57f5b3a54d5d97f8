import { isValidISODate } from '@/formatting/readDates';
import { getDay } from '@/formatting/weekdays';
import { useAppSelector } from '@/hooks/store';
import type { RootState } from '@/state/contract';
import { firstCycleOn } from '@/state/user/cycles';
import type { CycleDate } from '@/state/user/types';

const NO_CYCLES: readonly CycleDate[] = [];

export const selectAvailableDeliveryDates = (state: RootState): readonly CycleDate[] =>
  state.userReducer.user?.availableCycleDates ?? NO_CYCLES;

export const selectEarliestDeliveryDate = (state: RootState): string | undefined =>
  state.userReducer.user?.earliest_delivery_date || undefined;

/** "MONDAY" */
export const weekdayOf = (date: string): string => getDay(date, 'en').toUpperCase();

/**
 * The date if it is offered, else the earliest one. A postal code that was typed by hand brings new
 * cycles but no new earliest date: where that is not among them, their first one takes its place.
 */
export function offeredDate(
  date: string | undefined,
  cycles: readonly CycleDate[],
  earliest: string | undefined,
): string | undefined {
  const offered = cycles.map(({ delivery_date }) => delivery_date);
  if (offered.length === 0) return earliest;
  return [date, earliest].find((wish) => wish && offered.includes(wish)) ?? offered[0];
}

export interface ActivationDate {
  userDeliveryDay?: string;
  userDeliveryDate?: string;
}

/** Where the date field begins. Who comes back is offered their old weekday. */
export function useDefaultActivationDate(isReactivation = false): ActivationDate {
  const chosen = useAppSelector(({ userReducer }) => userReducer.deliveryDate);
  const earliest = useAppSelector(selectEarliestDeliveryDate);
  const cycles = useAppSelector(selectAvailableDeliveryDates);
  const dayName = useAppSelector(
    ({ userReducer, upsellReducer }) =>
      userReducer.deliveryDay || upsellReducer.pastSubscriptionInfo?.create_payload?.delivery_day,
  );

  const onThatDay = isReactivation && dayName ? firstCycleOn(dayName, cycles, chosen) : undefined;
  const date = onThatDay?.delivery_date ?? (isValidISODate(chosen) ? chosen : earliest);
  if (date) return { userDeliveryDay: weekdayOf(date), userDeliveryDate: date };
  return isReactivation ? { userDeliveryDay: dayName } : {};
}
