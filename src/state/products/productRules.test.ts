/*
 * Checks the rules for counting, limiting and sorting products, from the wording of units to stock
 * and portions. The products come from shared builders, and each case overrides just the fields
 * that its rule reads.
 */
import { aGrocery, aProduct } from '@/testing/aProduct';
import type { CartLineEntry } from '../cart/types';
import { sortProductByType } from './cartLines';
import {
  calculateProductPortionSize,
  getProductPurchaseLimitAttribute,
  isValidOutofStockProduct,
} from './productRules';
import { getProductQty, getQuantityTranslation, quantityHelper, quantityInCart } from './units';

// Codes match by exact case, and an unknown one falls back to the plain unit. "constructor" is
// here because every plain object inherits a property of that name, which a careless lookup would
// take for a translation.
test.each([
  ['bag', 'fr', 'sac', 'sacs'],
  ['BAG', 'fr', 'unité', 'unités'],
  ['constructor', 'en', 'unit', 'units'],
  ['pack-of-48', 'fr', 'emballage de 48', 'emballages de 48'],
  ['pack-of-49', 'en', 'unit', 'units'],
] as const)('the unit %p in %s is %p and %p', (code, language, singular, plural) => {
  expect(getQuantityTranslation(code, language)).toEqual({ singular, plural });
});

/**
 * Three packs of six read as 18 bags.
 */
const sixBags = aGrocery({ quantity: { quantity: 6, displayQuantity: 6, namePlural: 'bags' } });
/**
 * With no units per pack to multiply by, the packs themselves are counted: two read as 2 jars.
 */
const unsized = aGrocery({ quantity: { quantity: 1, displayQuantity: 0, namePlural: 'jars' } });

test.each([
  [quantityHelper(1, 'Bags', 'Bag'), '1 bag'],
  [quantityHelper(1, 'Bags', 'Bag', true), '1 Bag'],
  [quantityHelper(1.5, 'kg', 'kg'), '1.5 kg'],
  [quantityHelper(NaN, 'Bags', 'Bag', true), '0 bags'],
  [quantityInCart(2, aProduct(), 4), '8 servings'],
  [quantityInCart(3, sixBags, 4), '18 bags'],
  [quantityInCart(2, unsized, 4), '2 jars'],
  [quantityInCart(0, aProduct(), 4), null],
  [getProductQty({ quantity: 4, type: 'recipe' }), 'per serving'],
  [getProductQty({ quantity: 2, namePlural: 'Bags', weight: '(500g)' }), '2 bags (500g)'],
])('%p reads %p', (text, expected) => {
  expect(text).toBe(expected);
});

/**
 * The flag is a text, and "0" is truthy in JavaScript, so it has to be compared by value and not
 * merely tested for presence.
 */
const aLine = (id: string, product_type: string, readyToEat = '0'): CartLineEntry => ({
  state: 'DEFAULT',
  product_type,
  product: {
    id,
    product_detail_info: { attributes: [{ code: 'is_ready_to_eat', value: readyToEat }] },
  },
});

// The lasagna is a "product" by type, but its attribute moves it to the ready-to-eat lines, and it
// must not appear among the groceries as well.
test.each([
  ['recipe', ['stew']],
  ['product', ['milk']],
  ['heatneat', ['lasagna', 'soup']],
])('the lines of kind %p are %p', (type, ids) => {
  const lines = [
    aLine('stew', 'recipe'),
    aLine('milk', 'product'),
    aLine('lasagna', 'product', '1'),
    aLine('soup', 'heatneat'),
  ];
  const items = Object.fromEntries(lines.map((line) => [line.product?.id, line]));
  const found = sortProductByType({ '2025-03-04': { items } }, '2025-03-04', type);
  expect(found.map(({ product }) => product?.id)).toEqual(ids);
});

// A limit of 0 on the line reads as no limit, just like a missing one.
test('the limit of a line comes before that of its attributes', () => {
  const attributes = [{ code: 'purchase_limit', value: '3' }];
  expect(getProductPurchaseLimitAttribute({ attributes, product: { purchase_limit: 2 } })).toBe(2);
  expect(getProductPurchaseLimitAttribute({ attributes })).toBe(3);
  expect(getProductPurchaseLimitAttribute({ product: { purchase_limit: 0 } })).toBeUndefined();
  expect(getProductPurchaseLimitAttribute(aProduct())).toBeUndefined();
});

test('stock counts for a delivery today, not for the weekly box', () => {
  expect(isValidOutofStockProduct({ isInStock: false }, 'sameDay')).toBe(true);
  expect(isValidOutofStockProduct({ isInStock: false }, 'weekly')).toBe(false);
});

// The dish for four ignores the plan's size; the other takes it, hence 4 and 2.
test('a card shows a dish for four as such to a plan for two', () => {
  const portions = (is4PortionOnly: boolean) =>
    calculateProductPortionSize({ product: aProduct({ is4PortionOnly }), userPortionSize: 2 });
  expect([portions(true), portions(false)]).toEqual([4, 2]);
});
