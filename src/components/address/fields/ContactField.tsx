import { formatContact } from '@/formatting/phoneNumbers';
import translate from '@/i18n';
import type { AddressDefaults } from '../types';
import { TextField } from './TextField';

interface Props {
  name: 'name' | 'lastName' | 'phone';
  defaultData: AddressDefaults;
  height?: string;
}

/** One of the fields that say who receives the boxes. */
export function ContactField({ name, defaultData, height }: Props) {
  if (name === 'phone') {
    return (
      <TextField
        name={name}
        placeholder={translate('contactInformation.phone')}
        keyboardType="phone-pad"
        inputContentType="telephoneNumber"
        isPhoneField
        height={height}
        autoFillValue={formatContact(defaultData.phone)}
      />
    );
  }
  const isFirst = name === 'name';
  return (
    <TextField
      name={name}
      placeholder={translate(`contactInformation.${isFirst ? 'firstName' : 'lastName'}`)}
      inputContentType={isFirst ? 'givenName' : 'familyName'}
      height={height}
      autoFillValue={(isFirst ? defaultData.first_name : defaultData.last_name) ?? ''}
    />
  );
}
