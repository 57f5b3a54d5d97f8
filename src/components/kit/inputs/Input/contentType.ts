import { Platform, type TextInputProps } from 'react-native';

/** What a field may hold, for the phone to offer its owner's own data. */
export const AutoFillInputType = [
  'addressCity',
  'addressState',
  'countryName',
  'name',
  'givenName',
  'telephoneNumber',
  'postalCode',
  'familyName',
  'username',
  'password',
  'newPassword',
  'streetAddressLine1',
  'streetAddressLine2',
] as const;

export type ContentType = (typeof AutoFillInputType)[number];

/** The same, as Android and most often browsers call it. */
const AUTO_COMPLETE: Partial<Record<ContentType, TextInputProps['autoComplete']>> = {
  countryName: 'country',
  name: 'name',
  givenName: 'given-name',
  telephoneNumber: 'tel',
  postalCode: 'postal-code',
  familyName: 'family-name',
  username: 'username',
  password: 'current-password',
  newPassword: 'new-password',
  addressCity: 'postal-address-locality',
  streetAddressLine1: 'street-address',
  streetAddressLine2: 'postal-address-unit',
};

const IN_BROWSERS: Partial<Record<ContentType, string>> = {
  addressCity: 'address-level2',
  streetAddressLine1: 'address-line1',
  streetAddressLine2: 'address-line2',
};

export function contentTypeProps(type: ContentType | '') {
  if (type === '') return {};
  if (Platform.OS !== 'web') return { textContentType: type, autoComplete: AUTO_COMPLETE[type] };
  // Under this older name it also takes the values that only browsers know.
  return { autoCompleteType: IN_BROWSERS[type] ?? AUTO_COMPLETE[type] };
}
