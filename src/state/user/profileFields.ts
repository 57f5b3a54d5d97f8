/**
 * What customers tell about themselves: our name of each field, and the service's. One more needs a
 * line here and its input in `components/address`. Types, slice, requests, the look-up after a lost
 * answer and what counts as a change follow from these lists.
 */
export const CONTACT_FIELDS = [
  ['name', 'first_name'],
  ['lastName', 'last_name'],
  ['phone', 'phone'],
] as const;

export const ADDRESS_FIELDS = [
  ['street', 'address_line_1'],
  ['unit', 'address_line_2'],
  ['city', 'city'],
  ['provinceCode', 'province_code'],
  ['postalCode', 'postal_code'],
  ['residenceType', 'building_type'],
  ['company', 'company'],
  ['deliveryInstructions', 'special_instructions'],
] as const;

type Contact = (typeof CONTACT_FIELDS)[number];
type Address = (typeof ADDRESS_FIELDS)[number];

export type ContactName = Contact[0];
export type ProfileField = ContactName | Address[0];

/** A change of these waits until the card has been entered again. */
export const FIELDS_CONFIRMED_BY_CARD: readonly ProfileField[] = [
  'street',
  'city',
  'provinceCode',
  'postalCode',
  'phone',
];

type Texts<Name extends string> = { readonly [Each in Name]?: string | null };
type Fields<Ours extends string, Theirs extends string> = readonly (readonly [Ours, Theirs])[];

/** As the service has them. */
export type ContactTexts = { [Name in Contact[1]]?: string };
export type AddressTexts = { [Name in Address[1]]?: string | null };
/** As the app has them. */
export type AddressFields = { [Name in Address[0]]?: string };

/** The contact alone, out of a whole record. */
export const contactOf = (record: ContactTexts = {}): ContactTexts =>
  Object.fromEntries(CONTACT_FIELDS.map(([, theirs]) => [theirs, record[theirs]]));

/** The fields of a record of the service, under our names. */
export const toOurs = <Ours extends string, Theirs extends string>(
  fields: Fields<Ours, Theirs>,
  record: Texts<Theirs>,
): Record<string, string> =>
  Object.fromEntries(fields.map(([ours, theirs]) => [ours, record[theirs] ?? '']));

/** The fields of a form, under the names of the service. */
export const toTheirs = <Ours extends string, Theirs extends string>(
  fields: Fields<Ours, Theirs>,
  values: Texts<Ours>,
): Record<string, string> =>
  Object.fromEntries(fields.map(([ours, theirs]) => [theirs, values[ours]?.trim() ?? '']));
