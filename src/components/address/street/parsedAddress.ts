import type { PlaceDetails } from '@/services/places';
import { PROVINCE_LIST_CODE } from '@/state/location/provinces';
import { getKeyByValue } from '@/utilities/records';
import { splitNumberAndString, trim } from '@/utilities/text';

/** What is not known of a place is absent. */
export interface PlaceParts {
  city?: string;
  /** In the language of the app. */
  province?: string;
  postalCode?: string;
  country?: string;
  streetNumber?: string;
  streetName?: string;
}

export interface ParsedAddress {
  /** The street line: "123 Main St". */
  addressName: string;
  addressData: PlaceParts;
}

/** "ON M5V 2T6", "ON M5V" or "ON". */
const REGION = /^([A-Z]{2})(?: ([A-Z]\d[A-Z].*))?$/;

/** Our service knows Newfoundland and Labrador under its old code. */
const provinceOf = (code = '') => getKeyByValue(PROVINCE_LIST_CODE, code === 'NL' ? 'NF' : code);

/** Cuts "123 Main St, Toronto, ON M5V 2T6, Canada" into its parts. Any piece may be missing. */
export function getParsedAddress(formattedAddress = ''): ParsedAddress {
  const [addressName = '', ...others] = formattedAddress.split(',');
  const pieces = others.map((piece) => trim(piece));
  const regionAt = pieces.findIndex((piece) => REGION.test(piece));
  const [, provinceCode, postalCode] = REGION.exec(pieces[regionAt] ?? '') ?? [];
  const [streetNumber, streetName] = splitNumberAndString(addressName);
  // Without a region, the last piece is the country.
  const cityAt = regionAt < 0 ? pieces.length - 2 : regionAt - 1;
  const country = regionAt < 0 ? pieces.at(-1) : pieces[regionAt + 1];
  const province = provinceOf(provinceCode);
  return {
    addressName,
    addressData: { city: pieces[cityAt], province, postalCode, country, streetNumber, streetName },
  };
}

/**
 * The parts of a place from its components. Its text is cut only for those that are missing. `chosenLine` is
 * the suggestion that it was chosen by.
 */
export function readPlace(
  { formattedAddress, components }: PlaceDetails,
  chosenLine: string,
): ParsedAddress {
  const part = (type: string) => components.find(({ types }) => types.includes(type));
  const { addressName, addressData: cut } = getParsedAddress(formattedAddress);
  const number = part('street_number')?.longName;
  const route = part('route')?.longName;
  // The text may begin with the name of a building, or have a comma after the number.
  const isStreetLine = !route || addressName.includes(`${number} `);
  const knownLine = isStreetLine ? addressName : `${number} ${route}`;
  return {
    // Houses that the vendor doesn't know are offered too, but only their street is described.
    addressName: number ? knownLine : chosenLine,
    addressData: {
      city: part('locality')?.longName ?? cut.city,
      province: provinceOf(part('administrative_area_level_1')?.shortName) ?? cut.province,
      postalCode: part('postal_code')?.longName ?? cut.postalCode,
      country: part('country')?.longName ?? cut.country,
      streetNumber: number ?? cut.streetNumber,
      streetName: route ?? cut.streetName,
    },
  };
}
