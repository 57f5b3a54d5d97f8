import type { StoreAccess } from '@/state/contract';
import { setFirstDate } from '@/state/upsell/actions';
import { selectFirstDate } from '@/state/upsell/firstDate';

/** Who goes on with the date that has taken the place of theirs has chosen it. */
export function takeFirstDate({ dispatch, getState }: StoreAccess): void {
  const { date, isDropped } = selectFirstDate(getState(), 'signup');
  if (isDropped) dispatch(setFirstDate('signup', date));
}
