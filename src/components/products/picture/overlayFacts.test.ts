/*
 * Checks the texts and the servings chip that overlayFactsOf derives from a product, without
 * drawing anything. Each table row changes the product, the quantity, the customer's size or the
 * kind of week.
 */
import { aGrocery, aProduct } from '@/testing/aProduct';
import type { CardProduct } from '../card/types';
import { overlayFactsOf } from './overlayFacts';

/**
 * Unless a row says otherwise, the customer takes 4 servings, the box is empty and the week is a
 * V3 one.
 */
const factsOf = (product: CardProduct, { quantity = 0, userPortionSize = 4, isV3Week = true }) =>
  overlayFactsOf({ product, quantity, userPortionSize, isV3Week, isPDP: false });

const limitOf = (value: number) => ({ attributes: [{ code: 'purchase_limit', value }] });

// The limit text counts the limit and not the cart: with 5 bags held and a limit of 2, it says "2
// bags".
test.each([
  ['below its limit', aProduct(limitOf(2)), 1, '4 servings', null],
  ['at its limit', aProduct(limitOf(2)), 2, '8 servings', '8 servings'],
  ['above a limit that was lowered since', aGrocery({ quantityLimit: 2 }), 5, '5 bags', '2 bags'],
  ['without a limit', aGrocery(), 99, '99 bags', null],
])(
  'A product %s says what is in the box, and the limit itself',
  (_, product, quantity, ...texts) => {
    const { inCart, reachedLimit } = factsOf(product, { quantity });
    expect([inCart, reachedLimit]).toEqual(texts);
  },
);

const soldAsServings = aGrocery({
  productType: undefined,
  quantity: { namePlural: 'servings', quantity: 1, displayQuantity: 2 },
});

// In a V3 week a listed portion in the customer's size hides the chip, even as the text '6'
// against the number 6.
test.each<[string, CardProduct, number, boolean, number | undefined]>([
  ['a recipe in the customer’s size', aProduct(), 4, true, undefined],
  ['a recipe that lacks it', aProduct({ portionSize: 2 }), 6, true, 2],
  [
    'a line of the cart in that size',
    { ...aProduct(), portions: [{ size: '6' }] },
    6,
    true,
    undefined,
  ],
  ['a grocery', aGrocery(), 6, true, undefined],
  ['a grocery counted in servings', { ...soldAsServings, productType: 'PL' }, 4, true, undefined],
  ['an older recipe', aProduct(), 2, false, undefined],
  ['an older recipe for four only', aProduct({ is4PortionOnly: true }), 2, false, 4],
  ['an older ready meal', soldAsServings, 4, false, 2],
])('The servings chip of %s', (_, product, userPortionSize, isV3Week, shown) => {
  expect(factsOf(product, { userPortionSize, isV3Week }).otherPortionSize).toBe(shown);
});
