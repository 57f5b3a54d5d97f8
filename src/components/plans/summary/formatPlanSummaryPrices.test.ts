/*
 * Checks how the price of a serving follows from a plan's amounts. `threeForTwo` builds a plan of
 * 3 meals for 2 people, which is 6 servings, and each row expects the regular price, the
 * discounted price and whether they differ.
 */
import { aPlan } from '@/testing/aPlan';
import { formatPlanSummaryPrices } from './formatPlanSummaryPrices';

/** The total includes $9.99 for delivery. */
const threeForTwo = (meals: string, discount: string) =>
  aPlan('classic_2_3', {
    pricing: {
      base_price: meals,
      price_discount: discount,
      base_shipping: '9.99',
      discounted_shipping: '9.99',
      total: (Number(meals) - Number(discount) + 9.99).toFixed(2),
    },
  });

// With a discount: 59.94 / 6 = 9.99 and (59.94 - 11.99) / 6 = 7.99 after rounding. Half a cent
// goes up: (60.00 - 53.97) / 6 = 1.005 becomes 1.01. A coupon of 50.00 on meals for 48.00 stops at
// 0 instead of going below it.
test.each([
  ['a discount', threeForTwo('59.94', '11.99'), [9.99, 7.99, true]],
  ['a discount below the delivery fee', threeForTwo('60.00', '6.00'), [10, 9, true]],
  ['no discount', threeForTwo('60.00', '0.00'), [10, 10, false]],
  ['half a cent', threeForTwo('60.00', '53.97'), [10, 1.01, true]],
  ['a coupon worth more than the meals', threeForTwo('48.00', '50.00'), [8, 0, true]],
  ['no counts', { ...threeForTwo('60.00', '15.00'), numberOfRecipes: undefined }, [0, 0, false]],
  [
    'nothing but its own price',
    aPlan('classic_2_3', { pricing: { price_per_portion: '9.99', price_discount: '5.00' } }),
    [9.99, 9.99, false],
  ],
  ['no plan', undefined, [0, 0, false]],
])('The price of a serving with %s', (_, plan, expected) => {
  const prices = formatPlanSummaryPrices(plan);
  expect([prices.servingPrice, prices.discountedServingPrice, prices.hasServingDiscount]).toEqual(
    expected,
  );
});
