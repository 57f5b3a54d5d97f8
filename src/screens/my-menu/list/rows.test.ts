/*
 * Checks how sections become rows: their order, their keys, how a grid is filled, and how many
 * rows count as in sight. Rows are read back as short text, with the cards of one grid row joined
 * by a plus.
 */
import { aProduct } from '@/testing/aProduct';
import { rowsInSight, rowsOf, type Row } from './rows';

const products = (...skus: string[]) => skus.map((sku) => aProduct({ sku }));
const isInBox = ({ sku }: { sku: string }) => ['c', 'e'].includes(sku);

function read(row: Row): string {
  if (row.kind === 'heading') return row.title;
  return row.kind === 'card' ? row.product.sku : row.products.map(({ sku }) => sku).join('+');
}

test('What is in the box leads each section, and an empty section has no heading', () => {
  const sections = [
    { title: 'Family', products: products('a', 'b', 'c') },
    { title: 'Brunch', products: [] },
    { title: 'Classic', products: products('d', 'e', 'c') },
  ];
  const rows = rowsOf(sections, isInBox, 1);
  expect(rows.map(read)).toEqual(['Family', 'c', 'a', 'b', 'Classic', 'e', 'c', 'd']);
  // The product c stands in two sections, so its SKU alone would not do as a key. Section and
  // index make it 0_0_c and 2_1_c.
  expect(new Set(rows.map(({ key }) => key)).size).toBe(rows.length);
});

test('A grid leaves its last card alone in its row', () => {
  const rows = rowsOf([{ products: products('a', 'b', 'c') }], isInBox, 2);
  expect(rows.map(read)).toEqual(['c+a', 'b']);
  expect(rowsOf([{ products: products(...'abdf') }], isInBox, 3).map(read)).toEqual(['a+b+d', 'f']);
});

// For the first phone a picture is (390 - 32) / 1.44, about 249, and a card 359. Rows start at 0,
// 24, 383 and 741; the last is beyond 844 - 180 = 664, which leaves 3.
test.each([
  ['a phone', 390, 844, 1, 3],
  ['a tall phone', 390, 1_000, 1, 4],
  ['a phone, side by side', 390, 844, 2, 5],
  ['a tablet that is turned', 1_024, 768, 3, 3],
] as const)('Every row that %s can show counts as in sight', (_, width, height, columns, count) => {
  const sections = [{ title: 'Family', products: products(...'abcdefghijkl') }];
  const rows = rowsOf(sections, isInBox, columns);
  expect(rowsInSight(rows, columns, { width, height })).toBe(count);
});
