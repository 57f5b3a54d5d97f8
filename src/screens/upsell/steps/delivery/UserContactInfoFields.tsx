import { useContext, type Ref } from 'react';
import { View } from 'react-native';

import { ContactField } from '@/components/address/fields/ContactField';
import { useFieldRows, type FieldsHandle } from '@/components/address/fields/useFieldRows';
import type { AddressDefaults, AddressErrors } from '@/components/address/types';
import { DeviceInfoContext } from '@/components/kit/deviceInfo';
import { CONTACT_FIELDS } from '@/state/user/profileFields';

const FIELDS = CONTACT_FIELDS.map(([name]) => name);

export const hasContactError = (errors: AddressErrors): boolean =>
  FIELDS.some((name) => errors[name]);

interface Props {
  defaultData: AddressDefaults;
  ref?: Ref<FieldsHandle>;
}

/** Who receives the boxes. */
export function UserContactInfoFields({ defaultData, ref }: Props) {
  const height = useContext(DeviceInfoContext).hasActiveZoomText ? '16' : '12';
  const rowRef = useFieldRows(ref, FIELDS);
  return FIELDS.map((name) => (
    <View key={name} ref={rowRef(name)}>
      <ContactField name={name} defaultData={defaultData} height={height} />
    </View>
  ));
}
