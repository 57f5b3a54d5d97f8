/*
 * Checks that numeric texts become numbers in the named places alone, through lists and "*".
 */
import { withNumbers } from './numbers';

// " " stays a text although `Number(' ')` is 0, and null is left as it is.
test.each([
  ['a name', ['price'], { price: '9.99', sku: '12' }, { price: 9.99, sku: '12' }],
  ['any name', ['plans.*'], { plans: { two: '20', four: 40 } }, { plans: { two: 20, four: 40 } }],
  [
    'names that share their way',
    ['sold.price', 'sold.size.value'],
    [{ sold: [{ price: '1', size: { value: '2' } }, { price: null }] }],
    [{ sold: [{ price: 1, size: { value: 2 } }, { price: null }] }],
  ],
  ['no number', ['price'], { price: ' ' }, { price: ' ' }],
  ['nothing', [], ['12'], ['12']],
])('Reads numbers in %s', (_what, places, received, read) => {
  expect(withNumbers<unknown>(received, places)).toEqual(read);
});

// `toBe` compares identity; names that are missing on the way must not cause a copy either.
test('What holds numbers already stays the same object', () => {
  const received = { sold: [{ price: 1 }, {}] };
  expect(withNumbers(received, ['sold.price', 'other.*'])).toBe(received);
});
