/*
 * Compares a submitted form with what is stored and sorts the differences into contact and
 * address, beside the question whether the change has to wait for the card. The stored contact is
 * first brought to the form's field names, so that one comparison serves both groups.
 */
import { isMove, PLAIN } from '@/state/user/address';
import {
  ADDRESS_FIELDS,
  CONTACT_FIELDS,
  toOurs,
  type ContactTexts,
  type ProfileField,
} from '@/state/user/profileFields';
import type { AddressModel } from '@/state/user/types';
import type { SubmittedAddress } from '../types';

export interface ProfileChanges {
  /** The place or the phone number: such a change waits until the card has been entered again. */
  requiredFieldsUpdated: boolean;
  /**
   * False, like the flag below, when nothing changed and also when contact and address changed
   * together.
   */
  onlyUserUpdated: boolean;
  onlyAddressUpdated: boolean;
}

type Values = Partial<Record<ProfileField, string>>;

function isSame(field: ProfileField, one: Values, other: Values): boolean {
  const plain = PLAIN[field] ?? ((text: string) => text);
  // Missing equals empty, but a missing value differs from a stored one. The caller therefore
  // fills in the contact that its form didn't ask for before it compares.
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
  const isUserChanged = CONTACT_FIELDS.some(([field]) => isChanged(field));
  const isAddressChanged = ADDRESS_FIELDS.some(([field]) => isChanged(field));
  return {
    requiredFieldsUpdated: isMove(values, held),
    onlyUserUpdated: isUserChanged && !isAddressChanged,
    onlyAddressUpdated: isAddressChanged && !isUserChanged,
  };
}
