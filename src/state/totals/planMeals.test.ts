import { aCart, aCartLine } from '@/testing/aCart';
import { aSubscribedPlan, plansArrive } from '@/testing/aPlan';
import { aProduct } from '@/testing/aProduct';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { setCart } from '../cart/actions';
import type { CartItemModel } from '../cart/types';
import { setDeliveryFromUser } from '../delivery/actions';
import { setUser } from '../user/actions';
import { selectIsPlanMeal } from './planMeals';

const WEEK = '2024-05-06';
const PLAN = 'family_4_3';

/** A plan of three meal kits, and a box with these lines. */
function holding(items: readonly CartItemModel[], status = 'ACTIVE') {
  const { dispatch, getState } = aStore();
  const user = aSubscriber({
    carts: [aUserCart(WEEK, { status })],
    subscriptions: [
      { id: 90, subscription_type: 'SCHEDULED', state: 'ACTIVE', product: aSubscribedPlan(PLAN) },
    ],
  });
  dispatch(setUser(user));
  dispatch(setDeliveryFromUser(user));
  dispatch(plansArrive([PLAN]));
  dispatch(setCart(aCart({ items }), { deliveryDate: WEEK }));
  return getState();
}

const kit = (sku: string, fields: Partial<CartItemModel> = {}, group_variants: string[] = []) =>
  aCartLine({
    ...fields,
    product: { sku, group_variants: group_variants.map((variant) => ({ sku: variant })) },
  });
const grocery = aCartLine({
  quantity: 5,
  product_type: 'product',
  product: { sku: 'MILK', product_detail_info: { type: 'PL' } },
});
const [A, B, C] = [kit('A'), kit('B'), kit('C')];

test.each<[string, string, boolean, CartItemModel[]]>([
  ['there is room for', 'NEW', true, [A, B, grocery]],
  ['comes on top of the plan', 'NEW', false, [A, B, C]],
  ['comes on top of one meal three times', 'NEW', false, [kit('A', { quantity: 3 })]],
  ['takes the place of what has sold out', 'NEW', true, [A, B, kit('C', { is_available: false })]],
  ['is the last of the plan in the box', 'C', true, [A, B, C, kit('D')]],
  ['is one too many in the box', 'D', false, [A, B, C, kit('D')]],
  [
    'would replace the same dish with another protein',
    'C-TOFU',
    true,
    [A, B, kit('C', {}, ['C-TOFU'])],
  ],
])('a meal kit that %s (%s): of the plan %p', (_, sku, isOfPlan, items) => {
  const state = holding(items);
  const product = aProduct({ sku });
  const line = items.find((each) => each.product.sku === sku);
  for (const meal of [product, line ?? product]) {
    expect(selectIsPlanMeal(state, meal, WEEK)).toBe(isOfPlan);
  }
});

test('what a skipped week held takes no room in the plan', () => {
  const state = holding([A, B, C], 'CANCELLED');
  expect(selectIsPlanMeal(state, aProduct(), WEEK)).toBe(true);
});
