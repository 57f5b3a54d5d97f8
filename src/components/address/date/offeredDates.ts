import { askDeduped } from '@/state/ask';
import type { RootState, StoreAccess } from '@/state/contract';
import { EXPIRY_TIMES } from '@/state/expiry/actions';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { selectAvailableDeliveryDates } from '@/state/user/cycles';
import { areaOf } from '@/state/user/deliveryArea';
import { isFresh } from '@/utilities/isFresh';

export type OfferedDates = readonly string[] | 'notServed' | 'failed';

const datesIn = (state: RootState, postalCode: string): readonly string[] =>
  selectAvailableDeliveryDates(state, postalCode).map(({ delivery_date }) => delivery_date);

/** Tells when a first box could come to a postal code. All that show its dates follow the same answer. */
export async function askForDates(store: StoreAccess, postalCode: string): Promise<OfferedDates> {
  const known = datesIn(store.getState(), postalCode);
  const { readAt } = areaOf(store.getState().userReducer, postalCode);
  // Whoever asked: an address form does so while it is being filled in.
  if (known.length > 0 && isFresh(readAt, EXPIRY_TIMES.REFRESH_DELIVERY_DATE_TIMEOUT)) return known;
  const { ok, state } = await askDeduped(store, fetchAvailableInitialCycles(postalCode));
  if (ok) return datesIn(state, postalCode);
  return areaOf(state.userReducer, postalCode).isServed === false ? 'notServed' : 'failed';
}
