import { writeDate } from '@/formatting/dates';
import { isValidISODate, readISODate } from '@/formatting/readDates';
import { getDay } from '@/formatting/weekdays';
import { useAppSelector } from '@/hooks/store';
import type { RootState } from '@/state/contract';
import { firstCycleOn } from '@/state/user/cycles';
import { areaOf } from '@/state/user/deliveryArea';
import { firstDateOn } from '@/state/user/deliveryDays';
import type { CycleDate } from '@/state/user/types';

const NO_CYCLES: readonly CycleDate[] = [];

/** The dates that a postal code can have; none while they are not known. */
export const selectAvailableDeliveryDates = (
  { userReducer }: RootState,
  postalCode?: string,
): readonly CycleDate[] => areaOf(userReducer, postalCode).availableCycleDates ?? NO_CYCLES;

/** That of the postal code, or else of where the customer lives. */
export const selectEarliestDeliveryDate = (
  { userReducer }: RootState,
  postalCode?: string,
): string | undefined =>
  areaOf(userReducer, postalCode).earliest_delivery_date ||
  userReducer.user?.earliest_delivery_date ||
  undefined;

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
  /** `selectChosenDate` */
  chosenDate?: string;
}

const DATE = 'yyyy-MM-dd';

/** The date that the customer has chosen before, as long as it lies ahead. */
export function selectChosenDate({ userReducer }: RootState): string | undefined {
  const { deliveryDate } = userReducer;
  if (!deliveryDate || !isValidISODate(deliveryDate)) return undefined;
  return deliveryDate >= writeDate(new Date(), DATE) ? deliveryDate : undefined;
}

/** Where the date field begins. Who comes back is offered their old weekday. */
export function useDefaultActivationDate(
  isReactivation = false,
  postalCode?: string,
): ActivationDate {
  const stored = useAppSelector(({ userReducer }) => userReducer.deliveryDate);
  const earliest = useAppSelector((state) => selectEarliestDeliveryDate(state, postalCode));
  const cycles = useAppSelector((state) => selectAvailableDeliveryDates(state, postalCode));
  const dayName = useAppSelector(
    ({ userReducer, upsellReducer }) =>
      userReducer.deliveryDay || upsellReducer.pastSubscriptionInfo?.create_payload?.delivery_day,
  );

  const chosen = isValidISODate(stored) ? stored : undefined;
  const chosenDate = useAppSelector(selectChosenDate);
  const onTheirDay = () => {
    if (!isReactivation || !dayName) return undefined;
    if (cycles.length > 0) return firstCycleOn(dayName, cycles, chosen)?.delivery_date;
    // Who saves the form before the dates have come must not lose their weekday.
    const next = firstDateOn(dayName, readISODate(earliest));
    return chosenDate ?? (next && writeDate(next, DATE));
  };
  const date = onTheirDay() ?? chosen ?? earliest;
  if (date) return { userDeliveryDay: weekdayOf(date), userDeliveryDate: date, chosenDate };
  return isReactivation ? { userDeliveryDay: dayName } : {};
}
