import { useState } from 'react';

import { writeDate } from '@/formatting/dates';
import { useAppSelector } from '@/hooks/store';

/** The first day on which this person could have a box; today while that is not known. */
export function useEarliestDate(): string {
  const [today] = useState(() => writeDate(new Date(), 'yyyy-MM-dd'));
  return useAppSelector((state) => state.userReducer.user?.earliest_delivery_date || today);
}
