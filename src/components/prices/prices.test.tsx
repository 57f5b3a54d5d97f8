/*
 * Renders the price components against a store and checks the text that comes out. Every case goes
 * through show, which builds a new store with a subscriber, loads a plan unless the plan price is
 * null, and returns the wrapper view around the element. The text of that view is all the text
 * inside it, run together.
 */
import { screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { View } from 'react-native';
import { setUser } from '@/state/user/actions';
import { aCartLine } from '@/testing/aCart';
import { anApiPlan, plansArrive } from '@/testing/aPlan';
import { aProduct } from '@/testing/aProduct';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { showInState } from '@/testing/showInState';
import { MealPrice } from './MealPrice';
import { Price } from './Price';
import { ProductCardSalePriceRow } from './ProductCardSalePriceRow';

/** Shows it to a subscriber whose plan has this price a serving; with null, before plans are read. */
async function show(element: ReactElement, planPrice: string | null = '11.49') {
  const { dispatch, getState } = aStore();
  dispatch(setUser(aSubscriber()));
  if (planPrice !== null) {
    // The differences expected below are measured from price_per_portion: 13.49 less 11.49 gives
    // the $2.00.
    const pricing = { base_price: '1', total: '1', price_per_portion: planPrice };
    dispatch(plansArrive([anApiPlan('family_4_4', { id: 4, pricing })]));
  }
  // The wrapper leaves getByTestId something to find even when the element renders null, as the
  // sale row does for a product without a promo.
  await showInState(() => <View testID="shown">{element}</View>, getState());
  return screen.getByTestId('shown');
}

// Amounts are cut, not rounded: 9.999 reads $9.99.
test.each([
  [{ price: 9.999 }, '$9.99'],
  [{ price: 5, showNegativePrice: true }, '-$5.00'],
  [{ price: 9.99, discountedPrice: 12.99, isDiscounted: true }, '$9.99$12.99'],
  [{ price: 5, isFreePrice: true }, 'FREE'],
])('the price %j reads %p', async (props, text) => {
  expect(await show(<Price {...props} />)).toHaveTextContent(text);
});

// The last two rows are the edges: 0.004 above the plan reads as no difference, while 0.004 below
// it reads as a whole cent saved.
test.each([
  [13.49, '+ $2.00 per serving'],
  [10.49, 'Save $1.00 per serving'],
  [11.49, 'Included with your plan'],
  [11.494, 'Included with your plan'],
  ['11.486', 'Save $0.01 per serving'],
])('in a plan at $11.49, a meal kit at %p reads %p', async (price, text) => {
  expect(await show(<MealPrice meal={aProduct()} price={price} />)).toHaveTextContent(text);
});

// A plan price that is absent or zero gives nothing to compare with, so the full price is
// expected.
test.each([null, '0.00'])(
  'with the plan price %p a meal shows no difference',
  async (planPrice) => {
    expect(await show(<MealPrice meal={aProduct()} price={11.49} />, planPrice)).toHaveTextContent(
      '$11.49 per serving',
    );
  },
);

test.each([
  ['1.75', 'RTC', '11.49', '+ $1.75 per serving'],
  ['0.00', 'RTC', null, 'Included with your plan'],
  [undefined, 'RTC', '11.49', 'Save $1.50 per serving'],
  // It is outside the plan.
  ['1.75', 'H&E', '11.49', '$9.99 per serving'],
])(
  'a line that costs %p on top of the plan, of the kind %s in a plan at %p, reads %p',
  async (incremental_price_per_serving, type, planPrice, text) => {
    const line = aCartLine({
      incremental_price_per_serving,
      product: { product_detail_info: { type } },
    });
    expect(await show(<MealPrice isLine meal={line} price={9.99} />, planPrice)).toHaveTextContent(
      text,
    );
  },
);

// The row needs the promo attribute and a price below 12.99; the percentage decides only on the
// arrow.
test.each([
  ['is_on_promo', 9.99, 23.7, 'Sale-23%'],
  ['is_on_promo', 9.99, 0, 'Sale'],
  ['is_on_promo', 12.99, 23.7, ''],
  ['is_frozen', 9.99, 23.7, ''],
])(
  '%s at %p of $12.99, %p percent off, reads %p',
  async (code, displayPrice, msrpDiscountPercentage, text) => {
    const price = { displayPrice, displayPriceMsrp: 12.99, msrpDiscountPercentage };
    expect(
      await show(<ProductCardSalePriceRow attributes={[{ code }]} price={price} />),
    ).toHaveTextContent(text);
  },
);
