/*
 * Checks the counts and amounts worked out from cart lines, with made-up lines whose totals can be
 * redone by hand. Nearly every line comes from `twoOf`, so its amounts are twice the unit price.
 */
import { aCartLine } from '@/testing/aCart';
import type { ProductDetailInfo } from '../cart/types';
import {
  buildSummaryAmounts,
  calculateAddonsTotal,
  calculateHEAmount,
  calculateRecipeCounts,
  calculateRTCAmountV3,
} from './amounts';

const twoOf = (product_type: string, price: number | string, info: ProductDetailInfo) =>
  aCartLine({ quantity: 2, product_type, price, product: { product_detail_info: info } });

const READY = [{ code: 'is_ready_to_eat', value: '1' }];
/**
 * Has the same code as `READY` but with '0', so the attribute's presence alone must not make a
 * ready meal.
 */
const RAW = [
  { code: 'is_ready_to_eat', value: '0' },
  { code: 'is_frozen', value: '1' },
];
const kit = twoOf('recipe', '23.96', {
  price: { priceBase: 5.49 },
  prices: [
    { province: 'QC', planPrices: [{}] },
    { province: 'ON', planPrices: [] },
  ],
});

// A price of 0 as a number is falsy and gives way to the catalogue's: 2 × 6.99 = 13.98. The text
// '0.00' is truthy, so that meal stays free.
test.each([
  ['by its type', twoOf('product', '7.99', { type: 'H&E' }), 15.98],
  ['by its attribute', twoOf('product', '7.99', { attributes: READY }), 15.98],
  ['at the catalogue’s price', twoOf('product', 0, { type: 'H&E', price: { price: 6.99 } }), 13.98],
  ['that is free', twoOf('product', '0.00', { type: 'H&E', price: { price: 6.99 } }), 0],
  ['never a recipe', twoOf('recipe', '7.99', { attributes: READY }), 0],
  ['never a grocery', twoOf('product', '7.99', { type: 'PL' }), 0],
  ['not by an attribute that says no', twoOf('product', '7.99', { attributes: RAW }), 0],
])('a ready meal is counted %s', (_, line, amount) => {
  expect(calculateHEAmount([line])).toBeCloseTo(amount);
});

test('ready meals count by the unit, recipes by the line and by their servings', () => {
  const unsized = aCartLine({ product: { package_quantity: undefined } });
  expect(calculateRecipeCounts([kit, unsized, twoOf('product', 8, { type: 'H&E' })])).toEqual({
    heRecipesCount: 2,
    rtcRecipesCount: 2,
    rtcServingsCount: 9,
  });
});

// In QC the base price is per serving: 2 kits × 4 servings × 5.49 = 43.92. ON has an empty list
// and BC no entry, so both give 2 × 5.49 = 10.98.
test.each([
  ['QC', 43.92],
  ['ON', 10.98],
  ['BC', 10.98],
])('a kit is priced by the serving only where it has plan prices: %s', (province, amount) => {
  // Has a base price too, and would add 15.98 if lines other than recipes were counted.
  const readyMeal = twoOf('product', '7.99', { type: 'H&E', price: { priceBase: 7.99 } });
  expect(calculateRTCAmountV3([kit, readyMeal], province)).toBeCloseTo(amount);
});

test('the older catalogue’s add-ons are what is left without the ready meals', () => {
  // 20 - 25 is negative and is raised to 0.
  expect(calculateAddonsTotal('20.00', 25, false)).toBe(0);
  // 0.7 + 0.1 is slightly less than 0.8 in floating point; rounding to cents removes the
  // difference.
  expect(calculateAddonsTotal('0.80', 0.7 + 0.1, false)).toBe(0);
  expect(calculateAddonsTotal('8.10', 8, false)).toBe(0.1);
  const lines = [kit, twoOf('product', '4.00', { type: 'H&E' })];
  // The add-ons include the ready meals here: 12 - 2 × 4 = 4. The kits cost 2 × 23.96 = 47.92,
  // from the line's own price.
  const summary = { addons_total: '12.00', subtotal: '59.92' };
  expect(buildSummaryAmounts(summary, lines, false, 'QC')).toMatchObject({
    subtotal: '59.92',
    he_total: 8,
    rtc_total: 47.92,
    addons_total: 4,
  });
  // With the newer catalogue nothing is subtracted.
  expect(buildSummaryAmounts(summary, lines, true, 'QC').addons_total).toBe(12);
});
