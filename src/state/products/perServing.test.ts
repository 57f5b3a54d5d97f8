import { differencePricePerServing } from './perServing';

const written = (dollars: number) => dollars.toFixed(2);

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
