/*
 * Checks small helpers for street lines, durations and records, mostly by their edge cases.
 */
import { formatObjectSnakeCaseToCamelCase, getKeyByValue } from './records';
import { splitNumberAndString } from './text';
import { transformSecondsToMinutes } from './time';

// Without a leading number the first part is undefined, and an empty line gives neither part.
test.each([
  ['123 Main Street', ['123', 'Main Street']],
  ['123 5th Avenue', ['123', '5th Avenue']],
  ['4060 boulevard Saint-Laurent, app. 2', ['4060', 'boulevard Saint-Laurent, app. 2']],
  [' rue Saint-Denis ', [undefined, 'rue Saint-Denis']],
  ['', [undefined, undefined]],
])('splits the street line %j into number and name', (line, parts) => {
  expect(splitNumberAndString(line)).toEqual(parts);
});

// 30 seconds are 0.5 minutes and round up to 1; the text "90" is no number and gives 0.
test.each([
  [29, 0],
  [30, 1],
  [90, 2],
  [0, 0],
  [-60, 0],
  [Number.NaN, 0],
  ['90', 0],
])('%j seconds are %d minutes', (seconds, minutes) => {
  expect(transformSecondsToMinutes(seconds)).toBe(minutes);
});

test('rewrites the keys of a record and of the records in its lists, and nothing else', () => {
  // Stands by itself and not in a list, so `kept_key` has to survive while `own_record` is
  // renamed.
  const own = { kept_key: 1 };
  expect(
    formatObjectSnakeCaseToCamelCase({
      delivery_fee: '5.99',
      _leading: 1,
      doubled__blank: 2,
      line_items: [{ unit_price: 3, sub_items: [{ tax_free: true }] }, 'text', null],
      own_record: own,
    }),
  ).toEqual({
    deliveryFee: '5.99',
    Leading: 1,
    doubledBlank: 2,
    lineItems: [{ unitPrice: 3, subItems: [{ taxFree: true }] }, 'text', null],
    ownRecord: own,
  });
});

test('finds a key by exactly its value', () => {
  const codes = { ON: 'Ontario', one: 1 };
  expect(getKeyByValue(codes, 'Ontario')).toBe('ON');
  // The record holds the number 1, and strict comparison doesn't take "1" for it.
  expect(getKeyByValue(codes, '1')).toBeUndefined();
});
