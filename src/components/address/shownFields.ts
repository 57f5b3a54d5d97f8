import { CONTACT_FIELDS } from '@/state/user/profileFields';
import type { AddressErrors, AddressFieldName, FieldChoice } from './types';

/** The contact stands above the address, except for the phone number. */
export const FIELDS_ABOVE_ADDRESS = CONTACT_FIELDS.flatMap(([name]) =>
  name === 'phone' ? [] : name,
);

/** The fields that can be wrong, from top to bottom. */
export function shownFields({
  isAddressFieldsOnly = false,
  showBuildingType = true,
  showDeliveryDay = true,
}: FieldChoice): AddressFieldName[] {
  const fields: [AddressFieldName, boolean][] = [
    ...FIELDS_ABOVE_ADDRESS.map((name): [AddressFieldName, boolean] => [
      name,
      !isAddressFieldsOnly,
    ]),
    ['street', true],
    ['residenceType', showBuildingType],
    ['city', true],
    ['province', true],
    ['postalCode', true],
    ['phone', !isAddressFieldsOnly],
    ['deliveryDay', showDeliveryDay],
  ];
  return fields.filter(([, isShown]) => isShown).map(([name]) => name);
}

/** Nobody could mend a field that isn't there. */
export const errorsOfShownFields = (errors: AddressErrors, choice: FieldChoice): AddressErrors =>
  Object.fromEntries(
    shownFields(choice)
      .filter((name) => errors[name])
      .map((name) => [name, errors[name]]),
  );
