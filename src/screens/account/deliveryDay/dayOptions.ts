import { createSelector } from 'reselect';

import type { RootState } from '@/state/contract';
import { deliveryDaysOf } from '@/state/user/loadedUser';

export interface DayOption {
  /** As the service writes it, in both languages: "WEDNESDAY". */
  weekday: string;
  label: string;
}

/** The weekdays on which we deliver to the customer, starting with the next one. */
export const selectDayOptions = createSelector(
  (state: RootState) => state.userReducer.user,
  (user = {}): readonly DayOption[] =>
    deliveryDaysOf(user)
      .map(({ formattedDays, formattedDate = '' }, place) => ({
        weekday: user.available_delivery_days?.[place] ?? '',
        label: formattedDays,
        firstDate: formattedDate,
      }))
      .filter(({ label }) => label !== '')
      .sort((one, other) => one.firstDate.localeCompare(other.firstDate)),
);

export const findDay = (options: readonly DayOption[], day?: string): DayOption | undefined =>
  options.find(({ weekday }) => weekday === day?.toUpperCase());
