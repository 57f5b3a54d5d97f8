/*
 * Checks the price text of a serving for recipes and groceries, and what a dearer protein adds to
 * a meal's price.
 */
import { differencePricePerServing } from './perServing';
import { withSurcharge } from './proteinPrices';

const written = (dollars: number) => dollars.toFixed(2);

// An override of 0 counts as none for a grocery: 5.99 stays.
test.each([
  ['a recipe', 13.49, undefined, true, '2.00'],
  ['a recipe', '$10.49', undefined, true, '-1.00'],
  ['a recipe', 11.49, undefined, true, null],
  ['a recipe', 13.49, 12.49, true, '1.00'],
  ['a grocery', 11.49, undefined, false, '11.49'],
  ['a grocery', 5.99, 4.99, false, '4.99'],
  ['a grocery', 5.99, 0, false, '5.99'],
])('in a plan at $11.49, %s at %p, or rather %p, differs', (_, price, instead, isRecipe, text) => {
  expect(differencePricePerServing('11.49', price, instead, '', written, isRecipe)).toBe(text);
});

// Priced as a whole, 46 / 11.5 gives 4 servings, so 46 + 2.5 × 4 = 56.
test.each([
  ['by the serving', { displayPrice: 11.5 }, { displayPrice: 14 }],
  ['as a whole', { displayPrice: 46, unitPrice: 11.5 }, { displayPrice: 56, unitPrice: 14 }],
])('a meal for four that is priced %s costs more with a dearer protein', (_, price, dearer) => {
  expect(withSurcharge({ msrpDiscountPercentage: 0, ...price }, 2.5)).toMatchObject(dearer);
});
