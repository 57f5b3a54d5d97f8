import {
  selectAvailableDeliveryDates,
  selectChosenDate,
} from '@/components/address/date/deliveryDates';
import { ask } from '@/state/ask';
import type { StoreAccess } from '@/state/contract';
import { fetchUserCard } from '@/state/payment/actions';
import { selectSubscriptionBody } from '@/state/upsell/subscriptionBody';
import { fetchAvailableInitialCycles, setDeliveryDay } from '@/state/user/actions';
import { isUnsupportedPostalCodeError } from '@/state/user/address';
import { firstCycleOn } from '@/state/user/cycles';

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
  const { error, deliveryDate } = state.userReducer;
  if (!ok) return isUnsupportedPostalCodeError(error) ? 'needsAddress' : 'unknown';
  const { delivery_day: weekday = '' } = selectSubscriptionBody(state);
  const cycles = selectAvailableDeliveryDates(state, address.postalCode);
  const first = firstCycleOn(weekday, cycles, deliveryDate);
  // Another day is the customer's to choose, and so is another date than the one that they chose.
  const chosen = selectChosenDate(state) ?? first?.delivery_date;
  if (!first || first.delivery_date !== chosen) return 'needsAddress';
  store.dispatch(setDeliveryDay(first.delivery_date));
  return 'ready';
}
