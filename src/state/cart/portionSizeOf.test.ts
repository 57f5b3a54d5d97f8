/*
 * Checks the order size for each shape a product can arrive in, with the customer's own number
 * held at 2, so that a 4 can only come from the product and a 1 from its not being a recipe.
 */
import { aCartLine } from '@/testing/aCart';
import { aGrocery, anOlderProductHit, aProduct } from '@/testing/aProduct';
import { mapSearchItemToV2Product } from '../products/mappers/v2';
import type { ChangedProduct } from './changeTypes';
import { portionSizeOf } from './portionSizeOf';

function anOlderProduct(is_4_portion_only = false): ChangedProduct {
  const [entry] = anOlderProductHit().facilities ?? [];
  // The flag is set on the raw hit, ahead of the mapper, so that the case covers the mapping too.
  const hit = anOlderProductHit({ facilities: entry && [{ ...entry, is_4_portion_only }] });
  const product = mapSearchItemToV2Product(hit, '2024-05-07', 2, 'QC', 'MTL', 'classic_2_3');
  if (!product) throw new Error('It is not sold in Quebec');
  return product;
}

const lineFor = (...sizes: number[]) =>
  aCartLine({ product: { product_detail_info: { portions: sizes.map((size) => ({ size })) } } });

// A pack's 6 is no serving count, since its type is not recipe; the page's 4 is one.
test.each<[string, ChangedProduct, string, number]>([
  ['a current dish, which names its size', aProduct({ portionSize: 2 }), 'recipe', 2],
  ['a dish of the older menu', anOlderProduct(), 'recipe', 2],
  ['one that comes for four only', anOlderProduct(true), 'recipe', 4],
  ['the page of that one', { legacyType: 'recipe', quantity: { quantity: 4 } }, 'recipe', 4],
  ['a line of the cart', lineFor(2, 4), 'recipe', 2],
  ['a line that comes for four only', lineFor(4), 'recipe', 4],
  ['a line that names no sizes', lineFor(), 'recipe', 2],
  ['a grocery', aGrocery(), 'product', 1],
  ['a pack of six', { quantity: { quantity: 6 } }, 'product', 1],
])('A customer who cooks for two orders %s', (_, product, type, size) => {
  expect(portionSizeOf(product, type, 2)).toBe(size);
});
