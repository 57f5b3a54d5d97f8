/*
 * Tests the address rules from single formats up to whole forms. VALID passes every check, and the
 * form cases overlay it with a few values, so each expected message stems from the overlay alone.
 * The last two tests cover what is handed over and how completeness words its button.
 */
import { getEditButtonText, validateAddress, validateFullName } from './completeness';
import { toSubmittedAddress } from './submittedAddress';
import type { AddressFormValues } from './types';
import { isValidPhoneNumber, isValidPostalCode, validate } from './validation';

const VALID: AddressFormValues = {
  name: 'Ann',
  lastName: 'Tremblay',
  phone: '(514) 555-1234',
  street: '4200 Rue Saint-Denis',
  city: 'Montréal',
  province: 'Quebec',
  postalCode: 'H2J 2K8',
  residenceType: 'House',
};
const REQUIRED = 'This field is required';
const UNSUPPORTED = 'postal-code-provided-unsupported-for-delivery';

test('a postal code has the Canadian form and none of the letters that are never used', () => {
  const good = ['h2x1y4', 'H2X 1Y4', 'H2X\u25CF1Y4'];
  // Two blanks fail because the pattern takes one at most. W and Z fail as first letters only,
  // while O is refused in any position.
  const bad = ['', 'H2X  1Y4', 'H2X-1Y4', 'W2X 1Y4', 'Z2X 1Y4', 'H2O 1Y4', 'H2X', 'H2X 1Y4/..'];
  expect([...good, ...bad].filter((code) => isValidPostalCode(code))).toEqual(good);
});

test('a phone number has ten digits, and a blank after any country code', () => {
  const good = ['(514) 555-1234', '514.555.1234', '5145551234', '+1 514 555 1234'];
  // The country code needs both its plus and a blank after it, so the first two numbers fail on
  // one of these each.
  const bad = ['', '+15145551234', '1-514-555-1234', '555-1234'];
  expect([...good, ...bad].filter((phone) => isValidPhoneNumber(phone))).toEqual(good);
});

// Blank text is treated differently by field: the city is trimmed first and counts as empty, while
// a blank phone counts as filled in and fails on its format. Without a province the match with the
// postal code is skipped, so only the province is reported.
test.each<[AddressFormValues, object]>([
  [{}, {}],
  [{ postalCode: ' h2j2k8 ', phone: ' 5145551234 ' }, {}],
  [{ city: '  ' }, { city: REQUIRED }],
  [{ phone: '  ' }, { phone: 'Please enter a valid phone number' }],
  [{ postalCode: 'K2P' }, { postalCode: 'Please enter a valid postal code' }],
  [
    { postalCode: 'K2P 1X7' },
    { postalCode: 'Please enter a valid postal code matching your province' },
  ],
  [{ postalCode: 'K2P 1X7', province: undefined }, { province: REQUIRED }],
])('an address with %j gets the messages %j', (values, messages) => {
  expect(validate({ ...VALID, ...values })).toEqual(messages);
});

test('where nothing is delivered street and postal code say so, unless the code is malformed', () => {
  const street = 'Unsupported address';
  expect(validate(VALID, UNSUPPORTED)).toEqual({ street, postalCode: 'Unsupported postal code' });
  // The refusal is written after the check for an empty street and before that of the postal code,
  // so it replaces the first message and gives way to the second.
  expect(validate({ ...VALID, street: '', postalCode: '' }, UNSUPPORTED)).toEqual({
    street,
    postalCode: REQUIRED,
  });
});

test('a postal code is handed over without what validation overlooks in it', () => {
  // The outer blanks are trimmed and the circle becomes the blank between the halves.
  expect(toSubmittedAddress({ ...VALID, postalCode: ' H2J\u25CF2K8 ' }).postalCode).toBe('H2J 2K8');
});

test('what lacks a part is offered to be added, not edited', () => {
  const address = { street: '1 Bank Street', city: 'Ottawa', postalCode: 'K2P 1X7' };
  expect(getEditButtonText(validateAddress(address))).toBe('Add');
  // The province code is the only difference between the two addresses, so it alone turns the
  // wording.
  expect(getEditButtonText(validateAddress({ ...address, provinceCode: 'ON' }))).toBe('Edit');
  expect(validateFullName({ first_name: 'Ann', last_name: '' })).toBe(false);
  expect(validateFullName(undefined)).toBe(false);
});
