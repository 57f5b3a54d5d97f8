/*
 * Checks that kindOf gives the same three kinds for current products and for older cart lines,
 * which tell a ready meal by an attribute instead of a type.
 */
import { aGrocery, aProduct } from '@/testing/aProduct';
import { kindOf } from './kinds';

/**
 * Without a type the field is undefined, and kindOf has to decide by product_type and the
 * attribute.
 */
const anOlderLine = (product_type: string, is_ready_to_eat: string, type?: string) => ({
  product_type,
  product: {
    id: 7,
    product_detail_info: {
      type,
      attributes: [{ code: 'is_ready_to_eat', value: is_ready_to_eat }],
    },
  },
});

// The attribute comes as text, so '0' has to count as no although it is truthy. A recipe stays
// 'RTC' even with '1', because product_type is looked at before the attribute.
test.each([
  ['a recipe', 'RTC', aProduct()],
  ['a ready meal, which newer records call a recipe', 'H&E', aProduct({ productType: 'H&E' })],
  ['a grocery, even in portions', 'PL', aGrocery({ quantity: { quantity: 2, code: 'Portion' } })],
  ['a line that is ready to eat', 'H&E', anOlderLine('product', '1')],
  ['one that is filed among the groceries', 'H&E', anOlderLine('product', '1', 'PL')],
  ['a line that says it is not', 'PL', anOlderLine('product', '0')],
  ['a recipe that needs no cooking', 'RTC', anOlderLine('recipe', '1')],
])('the kind of %s is %p', (_, kind, item) => {
  expect(kindOf(item)).toBe(kind);
});
