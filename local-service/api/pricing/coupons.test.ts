/*
 * Checks what coupons do wherever they are met: in the coupon routes, on a cart, in plan prices
 * and in the orders that used them. Several tests follow FOURBOXES, whose steps of 50, 30, 20 and
 * 10% belong to successive boxes, so a skipped week, a changed plan or a moved clock decides which
 * step comes next. The last test is about the weights of the questionnaire.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { aService } from '../../testing.ts';
import { aSubscriber, outcomeOf } from '../boxes/testing.ts';
import { plans } from '../plans/sizes.ts';

/**
 * Ids follow from the place of a size in the table, so the tests name a size by its tag.
 */
const idOf = (tag: string) => plans.find(({ plan_tag }) => plan_tag === tag)?.id;

test('A coupon is judged for the person who asks', async (t) => {
  const camille = await aSubscriber(t, 'newcomer and subscriber');
  const alex = await camille.service.signIn('alex@example.com');
  const elsewhere = 'coupon-not-applicable-to-cart-origin';
  // null means that the coupon is good for that person. The last code holds an escaped slash and
  // question mark, which must not break up the path.
  const cases: [code: string, forNewcomer: string | null, forSubscriber: string | null][] = [
    ['welcome20', null, elsewhere],
    ['THANKS10', null, null],
    ['COMEBACK30', elsewhere, elsewhere],
    ['SUMMER15', 'coupon-expired', 'coupon-expired'],
    ['GOLDEN50', 'single-use-coupon-consumed', 'single-use-coupon-consumed'],
    ['AB%2F1%3Fx', 'coupon-not-found', 'coupon-not-found'],
  ];
  const { id } = await camille.firstCart();
  for (const [code, forNewcomer, forSubscriber] of cases) {
    const { body: his } = await alex.ask('GET', `/api/coupon/is-valid/${code}`);
    assert.deepEqual([his.error, his.is_valid], [forNewcomer, !forNewcomer], code);
    const hers = await camille.read(`/user/${camille.id}/does-coupon-apply/${code}`);
    assert.equal(hers.error, forSubscriber, code);
    const applied = await camille.ask('PATCH', `/cart/${id}/coupon`, { coupon_code: code });
    assert.equal(outcomeOf(applied), forSubscriber ? `400 ${forSubscriber}` : '200', code);
  }
  // THANKS10 was the one code accepted for this cart, and the four refused after it have left it
  // in place.
  assert.equal((await camille.firstCart()).summary.discount_total, '10.00');

  assert.equal((await camille.read('/coupon/default')).is_valid, false);
  // Cancelling makes her a former subscriber, whom COMEBACK30 is for.
  await camille.ask('POST', `/user/${camille.id}/cancel`, { reason: 'EXPENSIVE' });
  assert.partialDeepStrictEqual(await camille.read('/coupon/default'), {
    code: 'COMEBACK30',
    is_valid: true,
    only_for_old_clients: true,
  });
});

test('A discount over four boxes waits for a skipped week, and ends', async (t) => {
  const { id, ask, read, carts, mark, put, setClock } = await aSubscriber(
    t,
    'discount over four boxes',
  );
  const discounts = async () => (await carts()).map(({ summary }) => summary.discount_total);
  const coupon = await read(`/coupon/user/${id}`);
  assert.deepEqual(coupon.variable_coupon_values, [50, 30, 20, 10]);
  assert.deepEqual(await read(`/coupon/${coupon.id}`), coupon);
  assert.equal((await ask('GET', '/coupon/2')).status, 404);

  // An earlier box has had the 50%, so 30% of 119.88 is next, 35.96. The skipped week takes 0.00
  // and uses up no step, so the 20% waits for the week after.
  assert.deepEqual(await discounts(), ['35.96', '0.00', '23.98', '11.99']);
  // The later steps each come a week sooner, and the fourth box is left with none.
  await mark('unskip', '2026-05-19');
  assert.deepEqual(await discounts(), ['35.96', '23.98', '11.99', '0.00']);

  // What is too small to be sent uses none up.
  const [first] = await carts();
  for (const { product } of first?.items.slice(1) ?? []) {
    await put(Number(first?.id), product.sku, 0, { through: 'remove' });
  }
  assert.deepEqual((await discounts()).slice(1), ['35.96', '23.98', '11.99']);
  await mark('skip', '2026-05-12');

  await setClock('2026-06-15T12:00-04:00');
  const used: Record<string, string>[] = await read(`/order/user/${id}/coupon/${coupon.id}`);
  // Each price is 119.88 less the step of that box, so 119.88 - 35.96 = 83.92 for the second. 12
  // May is missing, as it was skipped.
  assert.deepEqual(
    used.map((order) => `${order.delivery_date?.slice(0, 10)} ${order.after_coupon_price}`),
    ['2026-05-05 59.94', '2026-05-19 83.92', '2026-05-26 95.90', '2026-06-02 107.89'],
  );
  assert.deepEqual(await discounts(), ['0.00', '0.00', '0.00', '0.00']);
  assert.equal((await read('/coupon/is-valid/FOURBOXES')).error, 'coupon-consumed-by-user');
});

test('A discount rests while its owner has ready meals, and then goes on where it was', async (t) => {
  const { id, ask, read, carts, setClock } = await aSubscriber(t, 'discount over four boxes');
  const [subscription] = (await read('/user')).scheduled_subscription_ids;
  const changesTo = (tag: string) =>
    ask('PATCH', `/subscription/${subscription}/plan/${idOf(tag)}`, {});
  const discounts = async () => (await carts()).map(({ summary }) => summary.discount_total);

  // The coupon isn't for this family, so nothing is taken off and it isn't shown as the
  // customer's, yet its steps are kept.
  await changesTo('heatneat_1_8');
  assert.deepEqual(await discounts(), ['0.00', '0.00', '0.00', '0.00']);
  assert.deepEqual(await read(`/coupon/user/${id}`), {});
  assert.equal((await read(`/user/${id}/does-coupon-apply/FOURBOXES`)).is_valid, false);

  // A box of ready meals goes out meanwhile, and uses nothing up.
  await setClock('2026-05-08T12:00-04:00');
  await changesTo('family_4_3');
  // 30% is still the next step after the box that got no discount.
  assert.deepEqual((await discounts()).slice(0, 3), ['0.00', '35.96', '23.98']);
  assert.equal((await read(`/coupon/user/${id}`)).code, 'FOURBOXES');
});

type Size = {
  plan_tag: string;
  weight: number;
  pricing: Record<string, string>;
  variable_coupon_pricing?: { price_discount: string }[];
};

test('Plans are priced as their boxes will be, with the coupons that apply', async (t) => {
  const { ask } = await (await aService(t)).signIn();
  const sizeOf = async (tag: string, coupon: string) => {
    const { body } = await ask('GET', `/api/plan?province_code=QC&coupon_code=${coupon}`);
    return Object.values<Size[]>(body)
      .flat()
      .find(({ plan_tag }) => plan_tag === tag);
  };
  // Without a coupon, 119.88 + 9.99 + 1.50 of tax = 131.37. FREEBOX leaves just the fee and its
  // tax, 11.49. The expired SUMMER15 changes nothing, nor does WELCOME20 on ready meals.
  const cases = [
    ['family_4_3', '', '131.37'],
    ['family_4_4', '', '159.84'],
    ['family_4_3', 'WELCOME20', '107.39'],
    ['family_4_3', 'READYMEAL20', '107.39'],
    ['family_4_3', 'FRIEND40-1001', '91.37'],
    ['family_4_3', 'FREEBOX', '11.49'],
    ['family_4_3', 'SUMMER15', '131.37'],
    ['heatneat_1_6', 'WELCOME20', '89.43'],
    ['heatneat_1_6', 'READYMEAL40', '49.43'],
  ] as const;
  for (const [tag, coupon, total] of cases) {
    assert.equal((await sizeOf(tag, coupon))?.pricing.total, total, `${tag} ${coupon}`);
  }
  // Half of 159.84 is 79.92 and 30% is 47.95, so caps bring these two down to 60.00 and 40.00,
  // while 20% and 10% are not cut.
  const several = (await sizeOf('family_4_4', 'FOURBOXES'))?.variable_coupon_pricing;
  assert.deepEqual(
    several?.map(({ price_discount }) => price_discount),
    ['60.00', '40.00', '31.97', '15.98'],
  );
});

test('A coupon that is partly used is priced and told as what is left of it', async (t) => {
  const { read, carts } = await aSubscriber(t, 'discount over four boxes');
  const prices = await read('/plan?province_code=QC&coupon_code=FOURBOXES');
  const plan = Object.values<Size[]>(prices)
    .flat()
    .find(({ plan_tag }) => plan_tag === 'family_4_3');
  const [first] = await carts();
  // The plan and the cart have to agree on the step that is next, 30%, or 35.96.
  assert.equal(plan?.pricing.price_discount, first?.summary.discount_total);
  assert.deepEqual(
    plan?.variable_coupon_pricing?.map(({ price_discount }) => price_discount),
    ['35.96', '23.98', '11.99'],
  );
  assert.equal((await read('/coupon/is-valid/FOURBOXES')).message, '30% off your next box');
});

test('The answers of the questionnaire decide which plan weighs most', async (t) => {
  const { ask } = await (await aService(t)).signIn();
  // quick_meals and save_time give zipora 1 + 1 = 2, so spend_less with 4 or eat_better with 3
  // beats it, and vegetarian with 20 beats family_meals with 4. constructor is no leaning and must
  // not be found as a built-in property.
  const cases = {
    'quick_meals,save_time,eats_everything': 'zipora',
    'quick_meals,save_time,family_meals,vegetarian': 'vegetarian',
    'comfort_food,world_flavours,pescatarian': 'vegetarian',
    'simple_meals,constructor': 'value',
    'quick_meals,eats_everything,save_time,spend_less': 'value',
    'quick_meals,eats_everything,save_time,eat_better': 'lumora',
  };
  for (const [answers, family] of Object.entries(cases)) {
    const { body } = await ask('GET', `/api/v2/plan/recommended?preferences=${answers}`);
    const [best] = Object.values<Size[]>(body.plan)
      .flat()
      .sort((one, other) => other.weight - one.weight);
    // The sizes of a family weigh the same, so only the family's part of the tag is compared.
    assert.equal(best?.plan_tag.split('_')[0], family, answers);
  }
});
