import { ERROR_CODES } from '../errorCodes';
import { formatContact } from '@/formatting/phoneNumbers';
import { formatPostalCode } from '@/formatting/postalCodes';
import {
  ADDRESS_FIELDS,
  FIELDS_CONFIRMED_BY_CARD,
  toOurs,
  type ProfileField,
} from './profileFields';
import type { AddressBody, AddressModel, ApiAddress, ApiUser } from './types';

export const getLatestUserAddress = (
  addresses?: readonly ApiAddress[] | null,
): ApiAddress | undefined => addresses?.find((address) => address.is_default === true);

const ACCENTS = /[\u0300-\u036f]/g;

/** As one street or town is compared with another: "montreal" is "Montréal". */
export const plain = (text?: string | null): string =>
  (text ?? '').normalize('NFD').replace(ACCENTS, '').replace(/\s+/g, ' ').trim().toUpperCase();

/** The same without blanks, for postal codes. */
export const bare = (text?: string | null): string => plain(text).replaceAll(' ', '');

// Forms and service write these two in their own ways, which is no change of the customer's.
export const PLAIN: Partial<Record<ProfileField, (text?: string) => string>> = {
  phone: (text) => formatContact(text).replace(/\D/g, ''),
  postalCode: bare,
};

type Details = { readonly [Field in ProfileField]?: string };

/** Another place or phone number, which the card has to confirm. From "Montreal" to "Montréal" nobody moves. */
export const isMove = (one: Details, other: Details): boolean =>
  FIELDS_CONFIRMED_BY_CARD.some((field) => {
    const toPlain = PLAIN[field] ?? plain;
    return toPlain(one[field]) !== toPlain(other[field]);
  });

/** In all that a form can change. The service may tidy capitals, accents and blanks. */
export const isSameAddress = (one: AddressBody, other: AddressBody): boolean =>
  ADDRESS_FIELDS.every(([, name]) => bare(one[name]) === bare(other[name]));

/** A street with its apartment, as every page shows it that tells where somebody lives. */
export const withUnit = (street = '', unit?: string | null): string =>
  street && unit?.trim() ? `${street}, ${unit.trim()}` : street;

/** The postal code of the customer's address, where their record was made for another place. */
export function homeElsewhere(user: ApiUser): string | undefined {
  const place = bare(user.default_postal_code);
  const home = getLatestUserAddress(user.addresses)?.postal_code;
  return place && home && bare(home) !== place ? home : undefined;
}

export function formatAddressToCamelCase(
  address?: AddressBody & Pick<Partial<ApiAddress>, 'id' | 'province'>,
): AddressModel {
  const fixed = { countryCode: 'CA', isDefault: address?.is_default === true };
  if (!address) return fixed;
  const { id, province } = address;
  return { id, province, ...toOurs(ADDRESS_FIELDS, address), ...fixed };
}

/** Raises a first letter from a to z; anything else comes back as it is. */
export const capitalizeFirstLetter = <Value>(value: Value): Value | string =>
  typeof value === 'string' ? value.replace(/^[a-z]/, (letter) => letter.toUpperCase()) : value;

/** Street, place and telephone number, each on a line of its own where it is known. */
export function formatAddress(
  street = '',
  city = '',
  province = '',
  postalCode = '',
  phone = '',
): string {
  const place =
    city && province
      ? [capitalizeFirstLetter(city), province, formatPostalCode(postalCode).replace('\u00a0', ' ')]
          .filter(Boolean)
          .join(', ')
      : '';
  return [street, place, formatContact(phone)].filter(Boolean).join('\n');
}

export const isUnsupportedPostalCodeError = (code: unknown): boolean =>
  code === ERROR_CODES.DELIVERY_PROMISE_ERROR;
