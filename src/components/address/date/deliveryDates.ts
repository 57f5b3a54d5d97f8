import { isValidISODate } from '@/formatting/readDates';
import { getDay } from '@/formatting/weekdays';
import { useAppSelector } from '@/hooks/store';
import type { RootState } from '@/state/contract';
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

/** Where the date field begins. Who comes back without any date is offered their old weekday. */
export function useDefaultActivationDate(isReactivation = false): ActivationDate {
  const chosen = useAppSelector(({ userReducer }) => userReducer.deliveryDate);
  const earliest = useAppSelector(selectEarliestDeliveryDate);
  const cycles = useAppSelector(selectAvailableDeliveryDates);
  const dayName = useAppSelector(
    ({ userReducer, upsellReducer }) =>
      userReducer.deliveryDay || upsellReducer.pastSubscriptionInfo?.create_payload?.delivery_day,
  );

  const date = isValidISODate(chosen) ? chosen : earliest;
  if (date) return { userDeliveryDay: weekdayOf(date), userDeliveryDate: date };
  if (!isReactivation) return {};
  const onThatDay = cycles.find(
    ({ delivery_date }) => weekdayOf(delivery_date) === dayName?.toUpperCase(),
  );
  return { userDeliveryDay: dayName, userDeliveryDate: onThatDay?.delivery_date };
}
