/*
 * Checks the sums of billFor against amounts worked out by hand, in cents. Charges are built with
 * grocery and kit, and a test changes the usual terms only where its case needs it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { plans } from '../plans/sizes.ts';
import { billFor, type Charge, type Terms } from './bill.ts';
import { findCoupon } from './offers.ts';

const plan = plans.find(({ plan_tag }) => plan_tag === 'family_4_3');
assert(plan);
const usual: Terms = { plan, provinceCode: 'QC', postalCode: 'H2J 2K8', credit: 0 };

const grocery = (amount: number, more: Partial<Charge> = {}): Charge => ({
  kind: 'grocery',
  amount,
  servings: 1,
  isFrozen: false,
  isTaxed: false,
  ...more,
});
const kit = (amount: number, servings: number) => grocery(amount, { kind: 'recipe', servings });

/**
 * number is the place of the coupon's step, counted from 0: with 1, FOURBOXES takes its second, of
 * 30%.
 */
function discount(code: string, number: number) {
  const coupon = findCoupon(code);
  assert(coupon);
  return { coupon, number };
}

test('A box with something of everything costs what one works out by hand', () => {
  const bill = billFor(
    [
      kit(3996, 4),
      kit(2798, 2),
      grocery(1299, { kind: 'ready' }),
      grocery(899, { isFrozen: true, isTaxed: true }),
      grocery(500),
    ],
    { ...usual, postalCode: 'J0T 2N0', discount: discount('FOURBOXES', 1), credit: 1250 },
  );
  assert.equal(bill.subtotal, 9492);
  // Six servings in place of twelve at 9.99, two of them 4.00 dearer.
  assert.deepEqual(bill.kits, {
    plan: 11988,
    moreServings: -6,
    adjustment: -5994,
    premium: 800,
    perServing: 1132,
  });
  // Ready meals are no groceries here: this is 899 + 500, without the 1299.
  assert.equal(bill.groceries, 1399);
  assert.equal(bill.discount, 2428); // 30% of the meals, 80.93
  assert.deepEqual(
    bill.fees.map(({ amount }) => amount),
    [999, 1099, 499],
  );
  assert.equal(bill.taxTotal, 175 + 349); // on the fees and the frozen treat, 34.96
  assert.equal(bill.total, 9492 - 2428 + 2597 + 524 - 1250);
});

test('Each province has its taxes, each rounded by itself', () => {
  const cases = {
    QC: 'GST 100, QST 200', // 9.975% of 20.00 is 1.995
    ON: 'HST 260',
    NS: 'HST 280',
    NF: 'HST 300',
    BC: 'GST 100, PST 140',
    SK: 'GST 100, PST 120',
    AB: 'GST 100',
  };
  for (const [provinceCode, expected] of Object.entries(cases)) {
    // The box passes the threshold for free delivery and has no other fee, so the 20.00 of
    // groceries is all that is taxed.
    const charges = [kit(12_000, 12), grocery(2000, { isTaxed: true })];
    const { taxes } = billFor(charges, { ...usual, provinceCode });
    assert.equal(taxes.map(({ en, amount }) => `${en} ${amount}`).join(', '), expected);
  }
});

test('A fee falls away exactly at its threshold', () => {
  // With nothing frozen there is no frozen fee; with 2999 of it the fee is 1099, and from 3000 on
  // it is gone. The delivery fee ends in the same way at 12500.
  const cases: [Charge[], string, number][] = [
    [[grocery(12_499)], 'DELIVERY', 999],
    [[grocery(12_500)], 'DELIVERY', 0],
    [[grocery(5000)], 'FROZEN_BOX', 0],
    [[grocery(5000), grocery(2999, { isFrozen: true })], 'FROZEN_BOX', 1099],
    [[grocery(3000, { isFrozen: true })], 'FROZEN_BOX', 0],
    [[grocery(5000)], 'RURAL', 0],
  ];
  for (const [charges, type, amount] of cases) {
    assert.equal(
      billFor(charges, usual).fees.find((fee) => fee.type === type)?.amount,
      amount,
      type,
    );
  }
});

test('No discount passes its cap or the meals, and no credit what is due', () => {
  const off = (charges: Charge[], code: string) =>
    billFor(charges, { ...usual, discount: discount(code, 0) }).discount;
  // Half of 20000 would be 10000, but the cap of this step is 6000.
  assert.equal(off([kit(20_000, 20)], 'FOURBOXES'), 6000);
  // The coupon is worth more than the meals, 1998, and the 9000 of groceries doesn't count towards
  // it.
  assert.equal(off([kit(1998, 2), grocery(9000)], 'READYMEAL50'), 1998);
  assert.equal(off([grocery(9000)], 'THANKS10'), 0);

  // Nothing is taxed and delivery is free, so 13000 is due, and no more than that is taken from
  // the credit.
  const { credit, total } = billFor([kit(13_000, 12)], { ...usual, credit: 50_000 });
  assert.deepEqual({ credit, total }, { credit: 13_000, total: 0 });
});
