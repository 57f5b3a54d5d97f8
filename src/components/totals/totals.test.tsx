/*
 * Draws the five bill layouts from one mixed cart and compares what they say with expected text.
 * `read` lays a test's overrides over the shared cart, shows the layout in a filled store and
 * joins the visible strings in order, so a row that is missing, extra or misplaced changes the
 * result. The later tests override just the part of the cart they are about.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps, ComponentType } from 'react';

import type { Tooltip } from '@/components/kit/overlays/Tooltip';
import type { ApiCart } from '@/state/cart/types';
import { aCart, aCartLine, cartsWith } from '@/testing/aCart';
import { aSubscribedPlan } from '@/testing/aPlan';
import { aStore } from '@/testing/aStore';
import { aSubscriber } from '@/testing/aUser';
import { showInState } from '@/testing/showInState';
import {
  OrderTotal,
  OrderTotalHeatAndEat,
  OrderTotalHeatAndEatV2,
  OrderTotalPricePerception,
  OrderTotalPricePerceptionV2,
} from '.';

/** It would wait for its place in the window. */
jest.mock('@/components/kit/overlays/Tooltip', () => ({
  // Shows either the description or the icon, never both, so a press on the icon brings the
  // explanation straight into the tree.
  Tooltip: ({ isVisible, description, children }: ComponentProps<typeof Tooltip>) =>
    isVisible ? description : children,
}));

/**
 * Both the key of the cart and the delivery date in the store. They have to agree, or the layouts
 * would look at a week without this cart.
 */
const DATE = '2026-05-12';

/**
 * The line price and `priceBase` differ on purpose in effect: 4 servings at 11 equal the $44.00
 * expected in the cart of ready meals, while its checkout expects the line's own $40.00.
 */
const kit = aCartLine({
  price: '40.00',
  product: {
    product_detail_info: {
      price: { priceBase: 11 },
      prices: [{ province: 'QC', planPrices: [{}] }],
    },
  },
});
/**
 * Available unless told otherwise. The cart holds one that is and one that is not, so counting the
 * sold-out one would show up as 2 meals for $16.00.
 */
const readyMeal = (sku: string, is_available = true) =>
  aCartLine({
    product_type: 'product',
    price: '8.00',
    is_available,
    product: { sku, product_detail_info: { type: 'H&E' } },
  });

/**
 * The amounts add up: 60.00 + 10.99 + 4.99 + 4.99 + 0.80 - 9.00 - 5.00 = 67.77, with the fees
 * taken from the cart below. Keep the grand total in step when one of them changes.
 */
const SUMMARY = {
  subtotal: '60.00',
  plan_total: '80.00',
  incremental_servings_count: -4,
  serving_adjustments_total: '-38.00',
  premium_picks_total: '-2.00',
  addons_total: '12.00',
  discount_total: '9.00',
  taxes: [
    { label: 'gst', amount: '0.70' },
    { label: 'qst', amount: '0.10' },
  ],
  credit_total: '5.00',
  credit_amount: '5.00',
  grand_total: '67.77',
  average_price_per_portion: '10.00',
};

/**
 * Overrides replace a whole key of this cart, not parts of it. A test that changes one amount
 * therefore has to spread SUMMARY itself.
 */
const CART: ApiCart = {
  items: [kit, readyMeal('STEW'), readyMeal('SOLD-OUT', false)],
  summary: SUMMARY,
  coupon: { type: 'PERCENT', value: 15 },
  discounts: [{}],
  serviceFees: [
    { type: 'DELIVERY', amount: '4.99' },
    { type: 'FROZEN_BOX', amount: '10.99' },
    { type: 'RURAL', amount: '4.99' },
  ],
};

/** All that the bill says, from top to bottom. */
async function read(Layout: ComponentType, cart: ApiCart = {}, facilityType = 'DC') {
  // The active subscription is where BasePlan finds its counts when it is given none.
  const product = aSubscribedPlan('family_4_2');
  const user = aSubscriber({
    subscriptions: [{ state: 'ACTIVE', subscription_type: 'SCHEDULED', product }],
    facility: { facilityTypes: [{ code: facilityType }] },
  });
  // The user's slice keeps its other initial values, and only `user` is replaced.
  await showInState(Layout, {
    cartReducer: cartsWith({ [DATE]: aCart({ ...CART, ...cart }) }),
    deliveryReducer: { deliveryDate: DATE },
    userReducer: { ...aStore().getState().userReducer, user },
  });
  // The pattern matches every text that is not empty. Nested elements are filtered out of the
  // children because they are found as texts of their own; without that, objects would end up in
  // the joined string. A screen without text gives "".
  return screen
    .queryAllByText(/./)
    .flatMap(({ children }) => children.filter((child) => typeof child === 'string'))
    .join(' | ');
}

const FEES = 'Frozen box | $10.99 | Rural support fee | $4.99';
/**
 * Shared by the four layouts that show a discount. The classic one has a coupon row instead, so it
 * spells out its ending.
 */
const ENDING = `${FEES} | Your discount | -$9.00 | Delivery | $4.99 | Taxes | $0.80 | Credits | -$5.00 | Total | $67.77`;
const PLAN = '2 meals x 4 people (8 servings) | $80.00';
const PICKS = 'Value/Premium recipes | -$2.00';
const READY = '1 Vozu & Vuz meals | $8.00';
const NOTE = '4 portions for only $10.00 per portion';

// Add-ons are $12.00 in both carts but $4.00 at both checkouts, where the available ready meal's
// 8.00 is taken out because it has a row of its own.
test.each([
  [
    'the classic cart',
    OrderTotal,
    `Order Total | Subtotal | $60.00 | ${FEES} | Delivery | $4.99 | Taxes | $0.80 | Coupon | -15% | Credits | -$5.00 | Total | $67.77`,
  ],
  [
    'the cart by plan',
    OrderTotalPricePerceptionV2,
    `Subtotal | $60.00 | Recipes | ${PLAN} | Fewer Servings (-4 servings) | -$38.00 | ${PICKS} | ${READY} | Market Add-ons | $12.00 | ${ENDING} | ${NOTE}`,
  ],
  [
    'the checkout by plan',
    OrderTotalPricePerception,
    `Subtotal | $60.00 | Recipes | ${PLAN} | Fewer Servings (-4 servings) | -$38.00 | ${PICKS} | ${READY} | Market Add-ons | $4.00 | ${ENDING} | ${NOTE}`,
  ],
  [
    'the cart of ready meals',
    OrderTotalHeatAndEatV2,
    `Subtotal | $60.00 | Recipes | ${READY} | 1 Mealkit (4 servings) | $44.00 | ${PICKS} | Market Add-ons | $12.00 | ${ENDING}`,
  ],
  [
    'the checkout of ready meals',
    OrderTotalHeatAndEat,
    `Subtotal | $60.00 | Recipes | ${READY} | 1 Mealkit (4 servings) | $40.00 | ${PICKS} | Market Add-ons | $4.00 | ${ENDING}`,
  ],
])(
  'the bill of %s lists its rows, and charges nothing that has sold out',
  async (_, Layout, rows) => {
    // Compares the whole bill, so the order of the rows counts as well.
    expect(await read(Layout)).toBe(rows);
  },
);

test.each([
  ['by plan', OrderTotalPricePerception],
  ['of ready meals', OrderTotalHeatAndEat],
])('the checkout %s takes no ready meals out of add-ons that hold none', async (_, Layout) => {
  // Two at 6.00 make up the full 12.00 of `addons_total`, so the ready meal is not part of it.
  // Taking out its 8.00 regardless would leave $4.00.
  const milk = aCartLine({
    product_type: 'product',
    quantity: 2,
    discounted_price: '6.00',
    product: { sku: 'MILK' },
  });
  const bill = await read(Layout, { items: [readyMeal('STEW'), milk] });
  expect(bill).toContain('Market Add-ons | $12.00');
});

// Amounts come as text or as numbers, and "0.00" is truthy where 0 is not, so both forms are
// tried.
test.each(['0.00', 0])(
  'what costs %j has no row, but a free delivery shows the usual fee',
  async (nothing) => {
    // Only the delivery names a default fee, and only it keeps a row, with $7.99 before FREE. The
    // other fees are named with an amount of nothing, unlike in the next test, where they are
    // absent.
    const bill = await read(OrderTotalPricePerceptionV2, {
      items: [aCartLine({ product_type: 'product' })],
      summary: {
        subtotal: '12.00',
        addons_total: '12.00',
        discount_total: nothing,
        credit_total: nothing,
        taxes: [{ label: 'gst', amount: nothing }],
        grand_total: '12.00',
      },
      serviceFees: [
        { type: 'DELIVERY', amount: nothing, default_service_fee_amount: '7.99' },
        { type: 'FROZEN_BOX', amount: nothing },
        { type: 'RURAL', amount: nothing },
      ],
    });
    expect(bill).toBe(
      'Subtotal | $12.00 | Market Add-ons | $12.00 | Delivery | $7.99 | FREE | Total | $12.00',
    );
  },
);

test('a cart that names no fees shows the usual ones struck through', async () => {
  expect(await read(OrderTotal, { serviceFees: [] })).toContain(
    'Frozen box | $10.99 | $0.00 | Delivery | $9.99 | FREE',
  );
});

// Measured against a subtotal of 60.00: 15% is exactly 9.00, so the percentage is shown, while 50%
// would be 30.00 and the 20.00 taken off is shown instead. The same goes for 50 dollars of which
// 48.00 come off.
test.each([
  ['all of its percentage', { type: 'PERCENT', value: 15 }, '9.00', '-15%'],
  ['less, for its cap', { type: 'PERCENT', value: 50 }, '20.00', '-$20.00'],
  ['all of its dollars', { type: 'DOLLAR', value: 10 }, '10.00', '-$10.00'],
  ['no more than the meals cost', { type: 'DOLLAR', value: 50 }, '48.00', '-$48.00'],
])('a coupon that takes off %s says so', async (_, coupon, discount_total, text) => {
  const bill = await read(OrderTotal, { coupon, summary: { ...SUMMARY, discount_total } });
  expect(bill).toContain(`Coupon | ${text} |`);
});

// A coupon that does not count leaves 125 - 51.00 = 74.00 to go; one that counts leaves 125 -
// 60.00 = 65.00.
test.each([
  ['does not count', true, '$74.00'],
  ['counts', false, '$65.00'],
])(
  'what a coupon gives %s towards a free delivery: %s',
  async (_, isCouponWhiteListed, missing) => {
    await read(OrderTotal, {
      subtotal: '60.00',
      discounted_subtotal: '51.00',
      coupon: { type: 'PERCENT', value: 15, isCouponWhiteListed },
      serviceFees: [{ type: 'DELIVERY', amount: '4.99', min_basket_threshold: 125 }],
    });
    // The explanation is not in the tree until the icon has been pressed.
    await fireEvent.press(screen.getByTestId('order-total__small-order-fee-tooltip'));
    expect(
      screen.getByText(`Almost there! Add ${missing} more to get FREE delivery.`),
    ).toBeOnTheScreen();
  },
);

test('a bill that the credit pays in full ends in a full amount', async () => {
  // 72.77 is the whole bill before credit. `credit_total` stays at 5.00, so the expected row also
  // shows that the classic layout reads `credit_amount`.
  const summary = { ...SUMMARY, credit_amount: '72.77', grand_total: '0.00' };
  expect(await read(OrderTotal, { summary })).toMatch(/Credits \| -\$72\.77 \| Total \| \$0\.00$/);
});

test('a cart that names no prices is not billed as free', async () => {
  // An explicit undefined replaces the shared summary when the carts are merged; leaving the key
  // out would keep it.
  expect(await read(OrderTotal, { summary: undefined })).toBe('');
});

test('a service fee and a fee for a small order have rows of their own', async () => {
  // `as const` keeps the types of the fees as literals instead of widening them to string.
  const serviceFees = [
    { type: 'SERVICE', amount: '1.80' },
    { type: 'MINIMUM_BASKET', amount: '5.99' },
  ] as const;
  expect(await read(OrderTotalPricePerception, { serviceFees })).toContain(
    'Service fee | $1.80 | Small order fee | $5.99',
  );
});

test('more servings than the plan has are listed at checkout too', async () => {
  // The amount has to be positive too, since AdditionalServings chooses its wording by the sign of
  // the amount.
  const summary = { ...SUMMARY, incremental_servings_count: 2, serving_adjustments_total: '6.50' };
  expect(await read(OrderTotalPricePerception, { summary })).toContain(
    'Additional servings (2 servings) | $6.50',
  );
});

test('customers of a cloud store are pointed to its terms', async () => {
  // `\s` also matches a non-breaking space between the two words.
  expect(await read(OrderTotal, {}, 'CS')).toMatch(/Purchase\sPolicy/);
});
