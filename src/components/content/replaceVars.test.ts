/*
 * Checks which texts replaceVars fills and which it withholds.
 */
import { replaceVars } from './replaceVars';

/**
 * Zero must count as a value. "odd" holds a replacement pattern and a placeholder, and both must
 * come out untouched.
 */
const values = { give: 25, get: 30, boxes: 0, missing: undefined, empty: null, odd: '$& {{get}}' };

test.each([
  ['Give ${{give}}, get ${{get}}, give {{give}}', 'Give $25, get $30, give 25'],
  ['{{boxes}} left', '0 left'],
  ['Give ${{give}}, get ${{missing}}', undefined],
  ['{{empty}} left', undefined],
  ['{{constructor}}', undefined],
  ['{{odd}}', '$& {{get}}'],
  ['No {places} {{}}', 'No {places} {{}}'],
  [null, undefined],
  [undefined, undefined],
])('%p reads %p', (text, expected) => {
  expect(replaceVars(text, values)).toBe(expected);
});
