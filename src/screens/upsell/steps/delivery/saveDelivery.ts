import { addressBody } from '@/components/address/profile/handleProfileUpdate';
import type { SubmittedAddress } from '@/components/address/types';
import { sanitizePhoneNumber } from '@/formatting/phoneNumbers';
import { getErrorFromResponse } from '@/state/apiErrors';
import { ask } from '@/state/ask';
import type { StoreAccess } from '@/state/contract';
import { ERROR_CODES } from '@/state/errorCodes';
import { fetchUserAtHome } from '@/state/user/fetchUserAtHome';
import {
  addUserAddress,
  setDeliveryDay,
  updateUser,
  updateUserAddress,
} from '@/state/user/actions';
import { askForDates } from './offeredDates';

export interface SaveResult {
  outcome: 'saved' | 'failed' | 'notServed' | 'dateClosed';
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
  const { id, deliveryDay, name, lastName, phone, postalCode } = submitted;
  // The button can be pressed before we have heard whether and when we deliver there.
  const dates = await askForDates(store, postalCode);
  if (dates === 'notServed') return { outcome: 'notServed' };
  const { user, deliveryDate = '' } = store.getState().userReducer;
  const isDateOffered = dates !== 'failed' && dates.includes(deliveryDay ?? deliveryDate);
  if (deliveryDay && dates !== 'failed' && !isDateOffered) return { outcome: 'dateClosed' };
  if (!user?.id) return { outcome: 'failed' };

  const body = addressBody(submitted, user.id);
  const contactAnswer = ask(
    store,
    updateUser(user.id, {
      first_name: name,
      last_name: lastName,
      phone: sanitizePhoneNumber(phone),
      email: user.email ?? '',
    }),
  );
  const addressAnswer = ask(store, id ? updateUserAddress(id, body) : addUserAddress(body));
  if (deliveryDay) store.dispatch(setDeliveryDay(deliveryDay));
  const first = await Promise.race([contactAnswer, addressAnswer]);
  const [contact, address] = await Promise.all([contactAnswer, addressAnswer]);

  if (!address.ok) {
    const isRefused = NOT_SERVED.includes(getErrorFromResponse(address.error));
    return { outcome: isRefused ? 'notServed' : 'failed' };
  }
  // A saved address has the user read again, and that reading may be older than the new name.
  if (contact.ok && first === address) store.dispatch(fetchUserAtHome(store.getState()));
  const addressId = address.state.userReducer.address?.id;
  return { outcome: contact.ok ? 'saved' : 'failed', addressId, isDateOffered };
}
