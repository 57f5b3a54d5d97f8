import { getDay } from '@/formatting/weekdays';
import type { RootState } from '../contract';
import { areaOf } from './deliveryArea';
import type { CycleDate } from './types';

const NO_CYCLES: readonly CycleDate[] = [];

/** The dates on which a first delivery can come to a postal code; none while they are not known. */
export const selectAvailableDeliveryDates = (
  { userReducer }: RootState,
  postalCode?: string,
): readonly CycleDate[] => areaOf(userReducer, postalCode).availableCycleDates ?? NO_CYCLES;

/** The first delivery on offer on a weekday, which is named in English. */
export const firstCycleOn = (
  weekday = '',
  cycles: readonly CycleDate[] = [],
): CycleDate | undefined =>
  cycles.find(
    ({ delivery_date }) => getDay(delivery_date, 'en').toUpperCase() === weekday.toUpperCase(),
  );
