/*
 * Renders one contact field for each entry of CONTACT_FIELDS, in that order, with the defaults it
 * is given.
 */
import { useContext } from 'react';

import { ContactField } from '@/components/address/fields/ContactField';
import type { AddressDefaults } from '@/components/address/types';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { CONTACT_FIELDS } from '@/state/user/profileFields';

interface Props {
  defaultData: AddressDefaults;
}

/** Who receives the boxes. */
export function UserContactInfoFields({ defaultData }: Props) {
  // Enlarged text needs a taller field to fit in.
  const height = useContext(DeviceInfoContext).hasActiveZoomText ? '16' : '12';
  return CONTACT_FIELDS.map(([name]) => (
    <ContactField key={name} name={name} defaultData={defaultData} height={height} />
  ));
}
