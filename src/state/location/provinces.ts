import translate from '@/i18n';
import { DEFAULT_LOCATION } from './defaults';

/** In the order of the drop-down. X stands for both territories of the north: the first one counts. */
const PROVINCES = [
  { english: 'Alberta', code: 'AB', letters: ['T'] },
  { english: 'British Columbia', code: 'BC', letters: ['V'] },
  { english: 'Manitoba', code: 'MB', letters: ['R'] },
  { english: 'New Brunswick', code: 'NB', letters: ['E'] },
  // The service knows the province under its old code.
  { english: 'Newfoundland and Labrador', code: 'NF', letters: ['A'] },
  { english: 'Nova Scotia', code: 'NS', letters: ['B'] },
  { english: 'Nunavut', code: 'NU', letters: ['X'] },
  { english: 'Northwest Territories', code: 'NT', letters: ['X'] },
  { english: 'Ontario', code: 'ON', letters: ['K', 'L', 'N', 'P', 'M'] },
  { english: 'Prince Edward Island', code: 'PE', letters: ['C'] },
  { english: 'Quebec', code: 'QC', letters: ['G', 'J', 'H'] },
  { english: 'Saskatchewan', code: 'SK', letters: ['S'] },
  { english: 'Yukon', code: 'YT', letters: ['Y'] },
] as const;

export type ProvinceCode = (typeof PROVINCES)[number]['code'];

type Table<Value> = Readonly<Record<string, Value>>;

const nameOf = (code: ProvinceCode): string => translate(`provinces.${code}`);

/** English name → name in the language of the app. */
export const PROVINCE_LIST: Table<string> = Object.fromEntries(
  PROVINCES.map(({ english, code }) => [english, nameOf(code)]),
);

/** Name in the language of the app → code. */
export const PROVINCE_LIST_CODE: Table<ProvinceCode> = Object.fromEntries(
  PROVINCES.map(({ code }) => [nameOf(code), code]),
);

/** Code → name in the language of the app. */
export const PROVINCE_LIST_NAME: Table<string> = Object.fromEntries(
  PROVINCES.map(({ code }) => [code, nameOf(code)]),
);

/** Name in the language of the app → first letters of its postal codes. */
export const PROVINCE_POSTAL_MAPPING: Table<readonly string[]> = Object.fromEntries(
  PROVINCES.map(({ code, letters }) => [nameOf(code), letters]),
);

/** The province of a postal code; that of the default location when it belongs to none. */
export function getProviceCodeFromPostalCode(postalCode = DEFAULT_LOCATION.postal): string {
  const letter = postalCode.charAt(0).toUpperCase();
  const province = PROVINCES.find(({ letters }) => letters.some((first) => first === letter));
  return province?.code ?? DEFAULT_LOCATION.region_code;
}
