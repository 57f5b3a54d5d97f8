import type { StoreAccess } from '@/state/contract';
import { setFirstDate } from '@/state/upsell/actions';
import { selectFirstDate } from '@/state/upsell/firstDate';
import { selectIsPastKnown } from '@/state/upsell/selectors';

/**
 * If a customer goes on before we know their former delivery day, they have chosen the date on the page.
 * Otherwise that day would replace it without their noticing. A date that replaces the one they wanted is not
 * their choice.
 */
export function takeFirstDate({ dispatch, getState }: StoreAccess): void {
  const { date, missed } = selectFirstDate(getState(), 'signup');
  if (!missed && !selectIsPastKnown(getState())) dispatch(setFirstDate('signup', date));
}
