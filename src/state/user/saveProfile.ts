import { ask, type Answer } from '../ask';
import type { StoreAccess } from '../contract';
import { setPendingProfileUpdate } from '../payment/actions';
import { addUserAddress, updateUser, updateUserAddress } from './actions';
import type { ProfileUpdate } from './types';

/** Saves contact details and address at the same time. Without `addressId` it adds a new address. */
export async function saveProfile(
  store: StoreAccess,
  userId: number,
  update: ProfileUpdate,
  { addressId, eventOrigin }: { addressId?: number; eventOrigin?: string } = {},
) {
  const { userFormatted, addressFormatted } = update;
  const saveAddress = addressId
    ? updateUserAddress(addressId, addressFormatted)
    : addUserAddress(addressFormatted);
  const [contact, address] = await Promise.all([
    update.onlyAddressUpdated ? undefined : ask(store, updateUser(userId, userFormatted)),
    update.onlyUserUpdated ? undefined : ask(store, { ...saveAddress, eventOrigin }),
  ]);
  const isSaved = contact?.ok !== false && address?.ok !== false;
  // It takes the place of a change that was still waiting for the card.
  if (isSaved) store.dispatch(setPendingProfileUpdate());
  return { contact, address, isSaved, savedPart: savedPartOf(contact, address) };
}

export type SavedPart = 'onlyContactSaved' | 'onlyAddressSaved';

/** Undefined if everything or nothing was saved. */
function savedPartOf(contact?: Answer, address?: Answer): SavedPart | undefined {
  if (contact?.ok && address?.ok === false) return 'onlyContactSaved';
  return address?.ok && contact?.ok === false ? 'onlyAddressSaved' : undefined;
}
