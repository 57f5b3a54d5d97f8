import { ask } from '@/state/ask';
import type { StoreAccess } from '@/state/contract';
import { fetchUserCard } from '@/state/payment/actions';
import type { SubscriptionBody } from '@/state/upsell/actions';
import { selectFirstDate, weekdayOf } from '@/state/upsell/firstDate';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { isUnsupportedPostalCodeError } from '@/state/user/address';

/** "unknown": the service could not be asked. */
export type Readiness = 'ready' | 'needsCard' | 'needsAddress' | 'unknown';

/**
 * Sees to it that the store holds a valid card, and a first date that is on offer at this moment. Another than
 * stood on the page is shown before anybody buys it.
 */
export async function prepareReactivation(
  store: StoreAccess,
  seen: SubscriptionBody,
): Promise<Readiness> {
  const { user, address } = store.getState().userReducer;
  const card = () => store.getState().paymentReducer.paymentInfo;
  if (!user?.id) return 'unknown';
  // First, because a new address asks for the card by itself.
  if (!address?.id) return 'needsAddress';

  if (!card()?.id && !(await ask(store, fetchUserCard(user.id))).ok) return 'unknown';
  if (!card()?.id || card()?.expiryInfo?.isExpired) return 'needsCard';

  const { ok, state } = await ask(store, fetchAvailableInitialCycles(address.postalCode));
  const { error } = state.userReducer;
  if (!ok) return isUnsupportedPostalCodeError(error) ? 'needsAddress' : 'unknown';
  const { date, missed } = selectFirstDate(state);
  if (!date) return 'needsAddress';
  const isDaySeen = !missed && weekdayOf(date) === seen.delivery_day;
  return isDaySeen || date === seen.initial_cycle_date ? 'ready' : 'needsAddress';
}
