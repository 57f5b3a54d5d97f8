import { selectAvailableDeliveryDates } from '@/components/address/date/deliveryDates';
import { ask } from '@/state/ask';
import type { StoreAccess } from '@/state/contract';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { isUnsupportedPostalCodeError } from '@/state/user/address';

export type OfferedDates = readonly string[] | 'notServed' | 'failed';

/** Asks when a first box could come to a postal code. The date field follows the same answer. */
export async function askForDates(store: StoreAccess, postalCode: string): Promise<OfferedDates> {
  const { ok, state } = await ask(store, fetchAvailableInitialCycles(postalCode));
  if (ok) return selectAvailableDeliveryDates(state).map(({ delivery_date }) => delivery_date);
  return isUnsupportedPostalCodeError(state.userReducer.error) ? 'notServed' : 'failed';
}
