import type { StoreAccess } from '@/state/contract';
import { setFirstDate } from '@/state/upsell/actions';
import { selectFirstDate } from '@/state/upsell/firstDate';
import { selectIsPastKnown } from '@/state/upsell/selectors';

/**
 * Who goes on with the date that has taken the place of theirs has chosen it. So has who goes on before
 * their former weekday is known: it would put another date in its place behind their back.
 */
export function takeFirstDate({ dispatch, getState }: StoreAccess): void {
  const { date, isDropped } = selectFirstDate(getState(), 'signup');
  if (isDropped || !selectIsPastKnown(getState())) dispatch(setFirstDate('signup', date));
}
