/*
 * Renders the first name, last name or phone input of an address form, with settings looked up by
 * field name. The stored value is found under the form's own name for it, and a phone number is
 * formatted before it is filled in.
 */
import type { InputProps } from '@/components/kit/inputs/Input';
import { formatContact } from '@/formatting/phoneNumbers';
import translate from '@/i18n';
import { CONTACT_FIELDS, toOurs, type ContactName } from '@/state/user/profileFields';
import type { AddressDefaults } from '../types';
import { TextField } from './TextField';

/**
 * The satisfies check makes a new ContactName without an entry here a type error.
 */
const INPUTS = {
  name: { label: 'firstName', inputContentType: 'givenName' },
  lastName: { label: 'lastName', inputContentType: 'familyName' },
  phone: {
    label: 'phone',
    inputContentType: 'telephoneNumber',
    keyboardType: 'phone-pad',
    isPhoneField: true,
  },
} as const satisfies Record<ContactName, InputProps & { label: string }>;

interface Props {
  name: ContactName;
  defaultData: AddressDefaults;
  height?: string;
}

/** One of the fields that say who receives the boxes. */
export function ContactField({ name, defaultData, height }: Props) {
  // The label is only the last part of a translation key, so it is kept out of the props passed on
  // to TextField.
  const { label, ...input } = INPUTS[name];
  const known = toOurs(CONTACT_FIELDS, defaultData)[name];
  return (
    <TextField
      {...input}
      name={name}
      placeholder={translate(`contactInformation.${label}`)}
      height={height}
      // A field that is absent would leave what is stored.
      parse={(text) => text}
      autoFillValue={name === 'phone' ? formatContact(known) : known}
    />
  );
}
