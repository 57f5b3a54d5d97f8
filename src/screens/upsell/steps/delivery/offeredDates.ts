import { selectAvailableDeliveryDates } from '@/components/address/date/deliveryDates';
import { formatPostalCode } from '@/formatting/postalCodes';
import { askDeduped } from '@/state/ask';
import type { RootState, StoreAccess } from '@/state/contract';
import { EXPIRY_TIMES } from '@/state/expiry/actions';
import { fetchAvailableInitialCycles } from '@/state/user/actions';
import { isUnsupportedPostalCodeError } from '@/state/user/address';
import { isFresh } from '@/utilities/isFresh';

export type OfferedDates = readonly string[] | 'notServed' | 'failed';

const datesIn = (state: RootState): readonly string[] =>
  selectAvailableDeliveryDates(state).map(({ delivery_date }) => delivery_date);

/** Whoever asked: an address form does so while it is being filled in. */
function selectAreDatesKnown(state: RootState, postalCode: string): boolean {
  const reading = state.userReducer.user?.cyclesReadFor;
  const isOfThisPlace = formatPostalCode(reading?.postalCode) === formatPostalCode(postalCode);
  return isOfThisPlace && isFresh(reading?.at, EXPIRY_TIMES.REFRESH_DELIVERY_DATE_TIMEOUT);
}

/** Tells when a first box could come to a postal code. The date field follows the same answer. */
export async function askForDates(store: StoreAccess, postalCode: string): Promise<OfferedDates> {
  const known = store.getState();
  if (selectAreDatesKnown(known, postalCode)) return datesIn(known);
  const { ok, state } = await askDeduped(store, fetchAvailableInitialCycles(postalCode));
  if (ok) return datesIn(state);
  return isUnsupportedPostalCodeError(state.userReducer.error) ? 'notServed' : 'failed';
}
