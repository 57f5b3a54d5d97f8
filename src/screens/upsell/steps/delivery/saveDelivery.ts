import { askForDates } from '@/components/address/date/offeredDates';
import { profileUpdateOf } from '@/components/address/profile/handleProfileUpdate';
import type { SubmittedAddress } from '@/components/address/types';
import { getErrorFromResponse } from '@/state/apiErrors';
import type { StoreAccess } from '@/state/contract';
import { ERROR_CODES } from '@/state/errorCodes';
import { selectFirstDate } from '@/state/upsell/firstDate';
import { saveProfile, type SavedPart } from '@/state/user/saveProfile';

export interface SaveResult {
  outcome: 'saved' | SavedPart | 'failed' | 'notServed' | 'dateClosed' | 'noDate';
  /** Set once the address is stored, so that another try updates it instead of adding a second one. */
  addressId?: number;
  /** The service has confirmed that the first date is the same as before. */
  isDateKept?: boolean;
  /** The date in the form, if it is no longer available. */
  closedDate?: string;
}

const NOT_SERVED: readonly unknown[] = [
  ERROR_CODES.DELIVERY_PROMISE_ERROR,
  ERROR_CODES.UNSUPPORTED_STREET_ADDRESS,
];

/**
 * Saves the contact details and the address at the same time. The first entry also contains the date. After a
 * correction, the date is chosen on the next page.
 */
export async function saveDelivery(
  store: StoreAccess,
  submitted: SubmittedAddress,
  isFirstEntry: boolean,
): Promise<SaveResult> {
  const { id, postalCode } = submitted;
  const firstDate = (place?: string) => selectFirstDate(store.getState(), 'signup', place);
  const before = firstDate(isFirstEntry ? postalCode : undefined);
  // The button can be pressed before we know whether and when we deliver there.
  const dates = await askForDates(store, postalCode);
  if (dates === 'notServed') return { outcome: 'notServed' };
  const { date } = firstDate(postalCode);
  const isDateKept = dates !== 'failed' && !!date && date === before.date;
  if (isFirstEntry && !date) return { outcome: 'noDate' };
  if (isFirstEntry && date !== before.date && !before.isGuess) {
    return { outcome: 'dateClosed', closedDate: before.date };
  }
  const { user } = store.getState().userReducer;
  if (!user?.id) return { outcome: 'failed' };

  const update = profileUpdateOf(submitted, user);
  const {
    address,
    isSaved,
    savedPart = 'failed',
  } = await saveProfile(store, user.id, update, {
    addressId: id,
  });
  if (address?.ok === false) {
    const isRefused = NOT_SERVED.includes(getErrorFromResponse(address.error));
    return { outcome: isRefused ? 'notServed' : savedPart };
  }
  const addressId = address?.state.userReducer.address?.id;
  return { outcome: isSaved ? 'saved' : savedPart, addressId, isDateKept };
}
