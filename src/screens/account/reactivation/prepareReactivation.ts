import { ask } from '@/state/ask';
import type { StoreAccess } from '@/state/contract';
import { fetchUserCard } from '@/state/payment/actions';
import { isAsWished, selectFirstDate } from '@/state/upsell/firstDate';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { isUnsupportedPostalCodeError } from '@/state/user/address';

/** "unknown": the service could not be asked. */
export type Readiness = 'ready' | 'needsCard' | 'needsAddress' | 'unknown';

/** Sees to it that the store holds a valid card, and a first date that is on offer at this moment. */
export async function prepareReactivation(store: StoreAccess): Promise<Readiness> {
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
  return isAsWished(selectFirstDate(state)) ? 'ready' : 'needsAddress';
}
