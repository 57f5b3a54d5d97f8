import type { PlanModel } from '@/state/upsell/types';
import { formatPlanSummaryPrices } from './formatPlanSummaryPrices';

const threeForTwo = (basePrice: string, totalCost: string): PlanModel => ({
  numberOfRecipes: 3,
  numberOfServings: 2,
  pricing: {
    basePrice,
    totalCost,
    priceDiscount: '0.00',
    discountedPrice: totalCost,
    baseShipping: '9.99',
    shippingDiscount: '0.00',
    discountedShipping: '9.99',
    pricePerPortion: '0.00',
    coupon: {},
  },
});

test.each([
  ['a discount', threeForTwo('59.94', '47.95'), [9.99, 7.99, true]],
  ['no discount', threeForTwo('60.00', '60.00'), [10, 10, false]],
  ['half a cent', threeForTwo('60.00', '6.03'), [10, 1.01, true]],
  ['no counts', { ...threeForTwo('60.00', '45.00'), numberOfRecipes: undefined }, [0, 0, false]],
  ['no plan', undefined, [0, 0, false]],
])('The price of a serving with %s', (_, plan, expected) => {
  const prices = formatPlanSummaryPrices(plan);
  expect([prices.servingPrice, prices.discountedServingPrice, prices.hasServingDiscount]).toEqual(
    expected,
  );
});
