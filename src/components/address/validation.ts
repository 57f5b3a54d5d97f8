import { formatContact } from '@/formatting/phoneNumbers';
import translate from '@/i18n';
import { PROVINCE_POSTAL_MAPPING } from '@/state/location/provinces';
import { isUnsupportedPostalCodeError } from '@/state/user/address';
import { trim } from '@/utilities/text';
import type { AddressErrors, AddressFormValues } from './types';

const POSTAL_CODE = /^[A-VXY]\d[A-Z]\u25CF? ?\d[A-Z]\d$/i;
const NEVER_IN_A_POSTAL_CODE = /[DFIOQU]/i;
const PHONE_NUMBER = /^(?:\+\d{1,2}\s)?\(?\d{3}\)?[\s.-]*\d{3}[\s.-]*\d{4}$/;

export const isValidPostalCode = (text = ''): boolean =>
  POSTAL_CODE.test(text) && !NEVER_IN_A_POSTAL_CODE.test(text);

export const isValidPhoneNumber = (text = ''): boolean => PHONE_NUMBER.test(text);

/** The province is named in the language of the app. */
export const isValidProvincePostalCode = (province = '', postalCode = ''): boolean =>
  Object.hasOwn(PROVINCE_POSTAL_MAPPING, province) &&
  Boolean(PROVINCE_POSTAL_MAPPING[province]?.includes(postalCode.charAt(0).toUpperCase()));

/** A valid postal code as it is sent: the circle that may stand in its middle is no part of it. */
export const plainPostalCode = (text = ''): string => text.trim().replace(/\u25CF ?/, ' ');

/** The message of every field that is wrong, shown or not. `refusal` is that of its postal code. */
export function validate(values: AddressFormValues, refusal?: unknown): AddressErrors {
  const required = translate('errors.inputValidation.genericFieldError');
  const errors: AddressErrors = {};

  if (!values.name) errors.name = required;
  if (!values.lastName) errors.lastName = required;
  if (!values.phone) errors.phone = required;
  // Leaving the field writes the number so. On a phone a press on the button doesn't leave it.
  else if (!isValidPhoneNumber(trim(formatContact(values.phone)))) {
    errors.phone = translate('errors.inputValidation.validPhone');
  }
  if (!values.street) errors.street = required;
  if (isUnsupportedPostalCodeError(refusal)) {
    errors.postalCode = translate(
      'errors.postal-code-provided-unsupported-for-delivery.description',
    );
    errors.street = translate('errors.address-provided-unsupported-for-delivery.description');
  }
  if (!trim(values.city)) errors.city = required;

  const postalCode = trim(values.postalCode);
  const province = trim(values.province);
  if (!postalCode) errors.postalCode = required;
  else if (!isValidPostalCode(postalCode)) {
    errors.postalCode = translate('deliveryAddress.errors.validPostal');
  } else if (province && !isValidProvincePostalCode(province, postalCode)) {
    errors.postalCode = translate('deliveryAddress.errors.validProvincePostalCode');
  }

  if (!province) errors.province = required;
  if (!trim(values.residenceType)) errors.residenceType = required;
  return errors;
}
