import { formatContact } from '@/formatting/phoneNumbers';
import { PROVINCE_LIST_CODE } from '@/state/location/provinces';
import { CONTACT_FIELDS, toTheirs } from '@/state/user/profileFields';
import { RESIDENCE_TYPES } from './residenceTypes';
import type { AddressDefaults, AddressFormValues, SubmittedAddress } from './types';
import { plainPostalCode } from './validation';

export const COUNTRY_CODE = { CANADA: 'CA' } as const;

/** The values of a valid form with codes for its labels. `id` is that of the stored address. */
export function toSubmittedAddress(values: AddressFormValues, id?: number): SubmittedAddress {
  const { residenceType = '', company, street = '', city = '', province = '', ...others } = values;
  const residence = RESIDENCE_TYPES[residenceType];
  return {
    ...others,
    ...(others.phone && { phone: formatContact(others.phone) }),
    street,
    city,
    province,
    provinceCode: PROVINCE_LIST_CODE[province] ?? '',
    postalCode: plainPostalCode(values.postalCode),
    country: COUNTRY_CODE.CANADA,
    ...(residence && { residenceType: residence }),
    ...(company && residence === 'office' && { company }),
    ...(id ? { id } : {}),
  };
}

/** For a form that is opened again, and begins with what it held before. */
export const defaultsOf = (submitted: SubmittedAddress): AddressDefaults => ({
  ...submitted,
  ...toTheirs(CONTACT_FIELDS, submitted),
});
