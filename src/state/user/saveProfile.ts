import { ask, type Answer } from '../ask';
import type { StoreAccess } from '../contract';
import { setFirstDate } from '../upsell/actions';
import { addUserAddress, updateUser, updateUserAddress, type ContactData } from './actions';
import type { AddressBody } from './types';

/** What a form of contact and address holds, as the service takes it. */
export interface ProfileUpdate {
  userFormatted: ContactData;
  addressFormatted: AddressBody;
  /** The date that a former subscriber has chosen with it for the first box, "2024-05-07". */
  deliveryDay?: string;
  /** Nothing but the contact, or nothing but the address, has changed. */
  onlyUserUpdated?: boolean;
  onlyAddressUpdated?: boolean;
}

/** Sends contact and address side by side, and waits for both. Without `addressId` it is a new address. */
export async function saveProfile(
  store: StoreAccess,
  userId: number,
  update: ProfileUpdate,
  { addressId, eventOrigin }: { addressId?: number; eventOrigin?: string } = {},
) {
  const { userFormatted, addressFormatted, deliveryDay } = update;
  const saveAddress = addressId
    ? updateUserAddress(addressId, addressFormatted)
    : addUserAddress(addressFormatted);
  const [contact, address] = await Promise.all([
    update.onlyAddressUpdated ? undefined : ask(store, updateUser(userId, userFormatted)),
    update.onlyUserUpdated ? undefined : ask(store, { ...saveAddress, eventOrigin }),
  ]);
  // It is a date of this address, and must not be there without it.
  if (deliveryDay && (address ?? contact)?.ok) {
    store.dispatch(setFirstDate('reactivation', deliveryDay));
  }
  const isSaved = contact?.ok !== false && address?.ok !== false;
  return { address, isSaved, savedPart: savedPartOf(contact, address) };
}

export type SavedPart = 'onlyContactSaved' | 'onlyAddressSaved';

/** Nothing when all or none of it was saved. */
function savedPartOf(contact?: Answer, address?: Answer): SavedPart | undefined {
  if (contact?.ok && address?.ok === false) return 'onlyContactSaved';
  return address?.ok && contact?.ok === false ? 'onlyAddressSaved' : undefined;
}
