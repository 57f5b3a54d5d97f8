/*
 * Checks how an address is read, first from its text alone and then from the components of a
 * place, with the text or the chosen line filling the gaps.
 */
import { getParsedAddress, readPlace } from './parsedAddress';

// The city is the piece before the region, so "Earth" at the end shifts nothing. Without a region
// it is the last but one: "Gaspé" before "Canada". In "Range Road, AB, Canada" nothing stands
// between street and region, so there is no city.
test.each([
  ['123 Main St, Toronto, ON M5V 2T6, Canada', '123 Main St', 'Toronto', 'Ontario', 'M5V 2T6'],
  ['Main St, Toronto, ON M5V, Canada, Earth', 'Main St', 'Toronto', 'Ontario', 'M5V'],
  [
    "9 Water St, St. John's, NL A1C 1A9, Canada",
    '9 Water St',
    "St. John's",
    'Newfoundland and Labrador',
    'A1C 1A9',
  ],
  ['5 Rue Haute, Sutton, QC, Canada', '5 Rue Haute', 'Sutton', 'Quebec', undefined],
  ['Range Road, AB, Canada', 'Range Road', undefined, 'Alberta', undefined],
  ['Route 132, Gaspé, Canada', 'Route 132', 'Gaspé', undefined, undefined],
  ['Range Road', 'Range Road', undefined, undefined, undefined],
  ['', '', undefined, undefined, undefined],
])('"%s" is cut into what it names', (text, addressName, city, province, postalCode) => {
  expect(getParsedAddress(text)).toMatchObject({
    addressName,
    addressData: { city, province, postalCode },
  });
});

test('the components of a place hold over its text, which gives only what they lack', () => {
  const details = {
    formattedAddress: 'Harbour House, 9 Water St, Downtown, NS A1C 1A9, Canada',
    components: [
      { types: ['street_number'], longName: '9' },
      { types: ['route'], longName: 'Water Street' },
      { types: ['political', 'locality'], longName: "St. John's" },
      { types: ['administrative_area_level_1'], longName: 'Newfoundland', shortName: 'NL' },
    ],
  };
  // The text starts with a building and names NS, yet number, route and province come from the
  // components. Only the postal code is taken from the text.
  const place = readPlace(details, '9 Water St');
  expect(place).toMatchObject({
    addressName: '9 Water Street',
    addressData: {
      city: "St. John's",
      province: 'Newfoundland and Labrador',
      postalCode: 'A1C 1A9',
    },
  });
});

// Without a number among the components the chosen line is kept whole, even where the street's own
// name starts with a digit, as "1re Avenue" does.
test.each([
  ['2 Relmar Road', 'Relmar Rd'],
  ['14 1re Avenue', '1re Avenue'],
])('"%s" keeps its number where only "%s" is described', (chosenLine, street) => {
  const components = [{ types: ['route'], longName: street }];
  const place = readPlace(
    { formattedAddress: `${street}, Laval, QC H7N, Canada`, components },
    chosenLine,
  );
  expect(place.addressName).toBe(chosenLine);
});
