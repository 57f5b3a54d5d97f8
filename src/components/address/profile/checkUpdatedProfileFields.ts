import { formatContact } from '@/formatting/phoneNumbers';
import type { AddressModel, UserModel } from '@/state/user/types';
import type { SubmittedAddress } from '../types';

export interface ProfileChanges {
  /** The place or the phone number: such a change waits until the card has been entered again. */
  requiredFieldsUpdated: boolean;
  onlyUserUpdated: boolean;
  onlyAddressUpdated: boolean;
}

type Contact = Pick<UserModel, 'first_name' | 'last_name' | 'phone'>;
type Text = string | null | undefined;

const plain = (text: Text) => (text ?? '').trim();
// The form writes these two in its own way, which is no change of the customer's.
const digits = (phone: Text) => formatContact(plain(phone)).replace(/\D/g, '');
const letters = (postalCode: Text) => plain(postalCode).replace(/\s/g, '').toUpperCase();

/** What kinds of fields a form changes. */
export function checkUpdatedProfileFields(
  values: SubmittedAddress,
  address: AddressModel = {},
  contact: Contact = {},
): ProfileChanges {
  const differs = (field: keyof AddressModel & keyof SubmittedAddress) =>
    String(values[field] ?? '').trim() !== String(address[field] ?? '').trim();

  const hasNewPlace =
    (['street', 'city', 'provinceCode'] as const).some(differs) ||
    letters(values.postalCode) !== letters(address.postalCode);
  const hasNewPhone = digits(values.phone) !== digits(contact.phone);
  const isAddressChanged =
    hasNewPlace ||
    (['unit', 'residenceType', 'company', 'deliveryInstructions'] as const).some(differs);
  const isUserChanged =
    hasNewPhone ||
    plain(values.name) !== plain(contact.first_name) ||
    plain(values.lastName) !== plain(contact.last_name);

  return {
    requiredFieldsUpdated: hasNewPlace || hasNewPhone,
    onlyUserUpdated: isUserChanged && !isAddressChanged,
    onlyAddressUpdated: isAddressChanged && !isUserChanged,
  };
}
