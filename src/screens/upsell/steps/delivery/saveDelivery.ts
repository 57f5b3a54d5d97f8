import { askForDates } from '@/components/address/date/offeredDates';
import { profileUpdateOf } from '@/components/address/profile/handleProfileUpdate';
import type { SubmittedAddress } from '@/components/address/types';
import { getErrorFromResponse } from '@/state/apiErrors';
import type { StoreAccess } from '@/state/contract';
import { ERROR_CODES } from '@/state/errorCodes';
import { removeLocalStorageDataByUserId } from '@/state/payment/pendingProfileUpdate';
import { saveProfile, type SavedPart } from '@/state/user/saveProfile';

export interface SaveResult {
  outcome: 'saved' | SavedPart | 'failed' | 'notServed' | 'dateClosed';
  /** Of the address, once the service has it: another try changes it and adds no second one. */
  addressId?: number;
  /** The service has confirmed that the first date is offered at this address. */
  isDateOffered?: boolean;
}

const NOT_SERVED: readonly unknown[] = [
  ERROR_CODES.DELIVERY_PROMISE_ERROR,
  ERROR_CODES.UNSUPPORTED_STREET_ADDRESS,
];

/** Saves the contact details and the address side by side, and waits for both answers. */
export async function saveDelivery(
  store: StoreAccess,
  submitted: SubmittedAddress,
): Promise<SaveResult> {
  const { id, deliveryDay, postalCode } = submitted;
  // The button can be pressed before we have heard whether and when we deliver there.
  const dates = await askForDates(store, postalCode);
  if (dates === 'notServed') return { outcome: 'notServed' };
  const { user, deliveryDate = '' } = store.getState().userReducer;
  const isDateOffered = dates !== 'failed' && dates.includes(deliveryDay ?? deliveryDate);
  if (deliveryDay && dates !== 'failed' && !isDateOffered) return { outcome: 'dateClosed' };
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
  // An earlier move that still waits for a card would undo this one.
  if (isSaved) await removeLocalStorageDataByUserId(user.id);
  const addressId = address?.state.userReducer.address?.id;
  return { outcome: isSaved ? 'saved' : savedPart, addressId, isDateOffered };
}
