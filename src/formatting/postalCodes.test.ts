import { formatPostalCode } from './postalCodes';

test.each([
  ['j0t2n0', 'J0T\u00a02N0'],
  [' h2j 2k8 ', 'H2J\u00a02K8'],
  ['H2J', 'H2J'],
  // A card may be billed abroad.
  ['018956', '018956'],
  [undefined, ''],
])('"%s" reads "%s"', (typed, shown) => {
  expect(formatPostalCode(typed)).toBe(shown);
});
