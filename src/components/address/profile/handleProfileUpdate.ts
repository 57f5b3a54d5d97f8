import { sanitizePhoneNumber } from '@/formatting/phoneNumbers';
import { ask } from '@/state/ask';
import type { StoreAccess } from '@/state/contract';
import {
  removeLocalStorageDataByUserId,
  setLocalStorageDataByUserId,
} from '@/state/payment/pendingProfileUpdate';
import {
  addUserAddress,
  setDeliveryDay,
  updateUser,
  updateUserAddress,
} from '@/state/user/actions';
import type { AddressBody } from '@/state/user/types';
import type { SubmittedAddress } from '../types';
import { checkUpdatedProfileFields } from './checkUpdatedProfileFields';

/** "needsCard": the change waits on the phone, and is sent when the card has been entered again. */
export type ProfileOutcome = 'saved' | 'needsCard' | 'failed';

/** Saves what a form of address and contact holds. */
export async function handleProfileUpdate(
  store: StoreAccess,
  submitted: SubmittedAddress,
): Promise<ProfileOutcome> {
  const { user, address } = store.getState().userReducer;
  if (!user?.id) return 'failed';
  // A form without the contact fields leaves them as they are.
  const values = {
    name: user.first_name,
    lastName: user.last_name,
    phone: user.phone,
    ...submitted,
  };
  const { requiredFieldsUpdated, ...kinds } = checkUpdatedProfileFields(values, address, user);
  const addressFormatted = addressBody(values, user.id);
  const userFormatted = {
    first_name: values.name?.trim(),
    last_name: values.lastName?.trim(),
    phone: sanitizePhoneNumber(values.phone ?? ''),
    email: user.email,
  };
  const { deliveryDay, id } = values;

  if (requiredFieldsUpdated) {
    const change = { addressFormatted, userFormatted, deliveryDay, ...kinds };
    return (await setLocalStorageDataByUserId(user.id, change)) ? 'needsCard' : 'failed';
  }

  // A change that still waits from earlier would undo this one, whenever a card is entered.
  await removeLocalStorageDataByUserId(user.id);
  if (deliveryDay) store.dispatch(setDeliveryDay(deliveryDay));
  const addressRequest = id
    ? updateUserAddress(id, addressFormatted)
    : addUserAddress(addressFormatted);
  const requests = [
    ...(kinds.onlyAddressUpdated ? [] : [updateUser(user.id, userFormatted)]),
    ...(kinds.onlyUserUpdated ? [] : [addressRequest]),
  ];
  const answers = await Promise.all(requests.map((request) => ask(store, request)));
  return answers.every(({ ok }) => ok) ? 'saved' : 'failed';
}

export const addressBody = (values: SubmittedAddress, userId: number): AddressBody => ({
  user_id: userId,
  address_line_1: values.street,
  address_line_2: values.unit ?? '',
  city: values.city,
  province_code: values.provinceCode,
  country_code: values.country,
  postal_code: values.postalCode,
  building_type: values.residenceType,
  company: values.company ?? '',
  special_instructions: values.deliveryInstructions ?? '',
  is_default: true,
});
