/*
 * Pins down how telephone numbers and addresses are shown, stored and renamed for the app. The
 * tests call pure functions with literal values, so they share no state and can run in any order.
 */
import { anAddress } from '@/testing/aUser';
import {
  capitalizeFirstLetter,
  formatAddress,
  formatAddressToCamelCase,
  getLatestUserAddress,
} from './address';
import { formatContact, sanitizePhoneNumber } from '@/formatting/phoneNumbers';

// A leading 1 is dropped only where ten digits follow it: "1-514-555-1234" loses it, but
// "1514555123" has ten digits in all and keeps it as part of the area code. Invisible direction
// marks vanish, and Arabic and Persian digits become Latin ones. Numbers too short or from abroad
// stay as typed.
test.each([
  ['514 555-1234', '(514) 555-1234'],
  ['(514) 555-1234 x12', '(514) 555-1234 x12'],
  ['+1 514 555-1234', '(514) 555-1234'],
  ['1-514-555-1234', '(514) 555-1234'],
  ['1514555123', '(151) 455-5123'],
  ['\u202d+1 (514) 555-1234\u202c', '(514) 555-1234'],
  ['٥١٤٥٥٥١٢٣٤', '(514) 555-1234'],
  ['۵۱۴۵۵۵۱۲۳۴', '(514) 555-1234'],
  ['514', '514'],
  ['(514) 555-12', '(514) 555-12'],
  ['+44 20 7946 0958', '+44 20 7946 0958'],
  ['', ''],
  [undefined, ''],
])('the telephone number %p is shown as %p', (typed, shown) => {
  expect(formatContact(typed)).toBe(shown);
});

test('a telephone number is stored without its separators', () => {
  expect(sanitizePhoneNumber('(514) 555-1234')).toBe('5145551234');
});

// Without a province the whole place line goes, city and postal code included, which is why the
// second row leaves only the street.
test.each([
  [
    ['12 Elm', 'montreal', 'QC', 'h4t1e5', '5145551234'],
    '12 Elm\nMontreal, QC, H4T 1E5\n(514) 555-1234',
  ],
  [['12 Elm', 'montreal', '', 'h4t 1e5'], '12 Elm'],
  [['', 'Montreal', 'QC'], 'Montreal, QC'],
  [[], ''],
])('the address %j is shown line by line', (parts, text) => {
  expect(formatAddress(...parts)).toBe(text);
});

test('only letters from a to z are raised, and only in texts', () => {
  expect(['house', 'éric', 'House', 12].map(capitalizeFirstLetter)).toEqual([
    'House',
    'éric',
    'House',
    12,
  ]);
});

// The first address is not the default, so the second is taken. "Canada" becomes "CA" because the
// fixed country code is spread last.
test('the default address is the customer’s, in the names of the app', () => {
  const second = anAddress({ id: 32, address_line_2: '4B', country_code: 'Canada' });
  const address = getLatestUserAddress([anAddress({ is_default: false }), second]);
  expect(formatAddressToCamelCase(address)).toEqual({
    id: 32,
    street: '12 Maple Street',
    unit: '4B',
    city: 'Toronto',
    province: 'Ontario',
    provinceCode: 'ON',
    countryCode: 'CA',
    postalCode: 'M5V 2T6',
    residenceType: 'house',
    company: '',
    deliveryInstructions: '',
    isDefault: true,
  });
  expect(formatAddressToCamelCase(getLatestUserAddress([]))).toEqual({
    countryCode: 'CA',
    isDefault: false,
  });
});
