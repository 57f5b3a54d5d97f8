import { RESIDENCE_TYPES } from '@/components/address/residenceTypes';
import type { AddressDefaults, AddressFormValues } from '@/components/address/types';
import { PROVINCE_LIST_CODE } from '@/state/location/provinces';

/** What was typed earlier, in the form that the fields begin with. */
export const defaultsOfDraft = ({
  name,
  lastName,
  province = '',
  residenceType = '',
  ...others
}: AddressFormValues): AddressDefaults => ({
  ...others,
  first_name: name,
  last_name: lastName,
  provinceCode: PROVINCE_LIST_CODE[province],
  residenceType: RESIDENCE_TYPES[residenceType],
});
