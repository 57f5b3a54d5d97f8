import { formatContact } from '@/formatting/phoneNumbers';
import { bare, plain } from '@/state/user/address';
import {
  ADDRESS_FIELDS,
  CONTACT_FIELDS,
  FIELDS_CONFIRMED_BY_CARD,
  toOurs,
  type ContactTexts,
  type ProfileField,
} from '@/state/user/profileFields';
import type { AddressModel } from '@/state/user/types';
import type { SubmittedAddress } from '../types';

export interface ProfileChanges {
  /** The place or the phone number: such a change waits until the card has been entered again. */
  requiredFieldsUpdated: boolean;
  onlyUserUpdated: boolean;
  onlyAddressUpdated: boolean;
}

type Values = Partial<Record<ProfileField, string>>;

// The form writes these two in its own way, which is no change of the customer's.
const PLAIN: Partial<Record<ProfileField, (text: string) => string>> = {
  phone: (text) => formatContact(text).replace(/\D/g, ''),
  postalCode: bare,
};

function isSame(field: ProfileField, one: Values, other: Values): boolean {
  const plain = PLAIN[field] ?? ((text: string) => text);
  return plain(one[field]?.trim() ?? '') === plain(other[field]?.trim() ?? '');
}

/** What kinds of fields a form changes. */
export function checkUpdatedProfileFields(
  values: SubmittedAddress,
  address: AddressModel = {},
  contact: ContactTexts = {},
): ProfileChanges {
  const held: Values = { ...address, ...toOurs(CONTACT_FIELDS, contact) };
  const changedFields = [...CONTACT_FIELDS, ...ADDRESS_FIELDS].flatMap(([field]) =>
    isSame(field, values, held) ? [] : field,
  );
  const isChanged = (field: ProfileField) => changedFields.includes(field);
  // "Montréal" in place of "Montreal" is saved, and nobody has moved.
  const isMove = (field: ProfileField) =>
    isChanged(field) && plain(values[field]) !== plain(held[field]);
  const isUserChanged = CONTACT_FIELDS.some(([field]) => isChanged(field));
  const isAddressChanged = ADDRESS_FIELDS.some(([field]) => isChanged(field));
  return {
    requiredFieldsUpdated: FIELDS_CONFIRMED_BY_CARD.some(isMove),
    onlyUserUpdated: isUserChanged && !isAddressChanged,
    onlyAddressUpdated: isAddressChanged && !isUserChanged,
  };
}
