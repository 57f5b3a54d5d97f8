import { RESIDENCE_TYPES } from '@/components/address/residenceTypes';
import type { AddressDefaults, AddressFormValues } from '@/components/address/types';
import { PROVINCE_LIST_CODE } from '@/state/location/provinces';
import { CONTACT_FIELDS, toTheirs } from '@/state/user/profileFields';

/** What was typed earlier, in the form that the fields begin with. */
export const defaultsOfDraft = ({
  province = '',
  residenceType = '',
  ...others
}: AddressFormValues): AddressDefaults => ({
  ...others,
  ...toTheirs(CONTACT_FIELDS, others),
  provinceCode: PROVINCE_LIST_CODE[province],
  residenceType: RESIDENCE_TYPES[residenceType],
});
