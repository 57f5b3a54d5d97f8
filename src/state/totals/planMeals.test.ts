/*
 * Checks when `selectIsPlanMeal` tells the price of a meal against the plan, by dispatching a
 * user, plans and a cart into a store and asking the selector about products and lines. `holding`
 * sets up the common case, one scheduled subscription and the box of one week, and the kits and
 * the grocery are shared by the cases. The table counts meals against the plan; the tests after it
 * cover the kind of a meal and a skipped week.
 */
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

/**
 * `product` is written last, so a product given in `fields` would give way to the one with this
 * SKU.
 */
const kit = (sku: string, fields: Partial<CartItemModel> = {}) =>
  aCartLine({ ...fields, product: { sku } });
/**
 * Its five pieces would overfill a plan of three if groceries were counted, and the first box of
 * the table would then have no room.
 */
const grocery = aCartLine({
  quantity: 5,
  product_type: 'product',
  product: { sku: 'MILK', product_detail_info: { type: 'PL' } },
});
const [A, B, C] = [kit('A'), kit('B'), kit('C')];

// `another` needs a count below 3, `lines` a count of 3 at most. A, B and C make 3: no room, yet
// within the plan. Two of A with B and C make 4, so both are false.
test.each<[string, CartItemModel[], { another: boolean; lines: boolean }]>([
  ['that has room', [A, B, grocery], { another: true, lines: true }],
  ['that is full', [A, B, C], { another: false, lines: true }],
  ['full of one meal', [kit('A', { quantity: 3 })], { another: false, lines: true }],
  ['with more than the plan', [A, B, C, kit('D')], { another: false, lines: false }],
  [
    'with one meal twice too many',
    [kit('A', { quantity: 2 }), B, C],
    { another: false, lines: false },
  ],
  [
    'from which a meal has run out',
    [A, B, kit('C', { is_available: false })],
    { another: true, lines: true },
  ],
])('which prices are told against the plan in a box %s', (_, items, { another, lines }) => {
  const state = holding(items);
  const meals = items.filter((line) => line !== grocery);
  // A meal that is in the box already gets the same answer as a new one when it is asked about as
  // a product.
  for (const sku of ['NEW', ...meals.map(({ product }) => product.sku)]) {
    expect(selectIsPlanMeal(state, aProduct({ sku }), WEEK)).toBe(another);
  }
  for (const line of meals) expect(selectIsPlanMeal(state, line, WEEK, true)).toBe(lines);
});

test('the subscription tells the kind of the plan before any prices are read', () => {
  const { dispatch, getState } = aStore();
  const product = aSubscribedPlan('HEATNEAT_1_8');
  const subscription = { id: 90, subscription_type: 'SCHEDULED', state: 'ACTIVE', product };
  dispatch(setUser(aSubscriber({ subscriptions: [subscription] })));
  const isPlanMeal = (productType: string) =>
    selectIsPlanMeal(getState(), aProduct({ productType }), WEEK);
  expect([isPlanMeal('H&E'), isPlanMeal('RTC')]).toEqual([true, false]);
});

// In an active week these three kits would fill the plan and the answer would be false. Here the
// selector answers before it counts them.
test('what a skipped week held takes no room in the plan', () => {
  const state = holding([A, B, C], 'CANCELLED');
  expect(selectIsPlanMeal(state, aProduct(), WEEK)).toBe(true);
});
