import type { TextInputProps } from 'react-native';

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
] as const;

export type ContentType = (typeof AutoFillInputType)[number];

/** The same, as Android and browsers call it. */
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
};

export const contentTypeProps = (type: ContentType | ''): TextInputProps =>
  type === '' ? {} : { textContentType: type, autoComplete: AUTO_COMPLETE[type] };
