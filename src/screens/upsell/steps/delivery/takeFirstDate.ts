import type { StoreAccess } from '@/state/contract';
import { setFirstDate } from '@/state/upsell/actions';
import { selectFirstDate } from '@/state/upsell/firstDate';
import { selectIsPastKnown } from '@/state/upsell/selectors';

/**
 * Who goes on before their former weekday is known has chosen the date in sight: that day would put another in
 * its place behind their back. One that only stands in for theirs they have not chosen.
 */
export function takeFirstDate({ dispatch, getState }: StoreAccess): void {
  const { date, missed } = selectFirstDate(getState(), 'signup');
  if (!missed && !selectIsPastKnown(getState())) dispatch(setFirstDate('signup', date));
}
