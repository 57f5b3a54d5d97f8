/*
 * Tests subscriptions through requests, from beginning one to changing and cancelling it.
 * aFormerSubscriber provides a customer who can begin one, and aRunningSubscription a customer who
 * has one to change. What a request did is mostly read back from the weeks and carts, and setClock
 * moves the time on where a cut-off or the end of a card has to pass.
 */
import assert from 'node:assert/strict';
import { test, type TestContext } from 'node:test';

import { aService } from '../../testing.ts';
import { aSubscriber, monday, outcomeOf } from '../boxes/testing.ts';
import { isSoldIn, plans } from '../plans/sizes.ts';

/**
 * Lets a test name a plan by its tag in place of its number.
 */
const idOf = (tag: string) => plans.find(({ plan_tag }) => plan_tag === tag)?.id;

/**
 * Without arguments subscribe sends a complete request. The fields passed in are spread last and
 * so replace the defaults, which lets a test vary one thing and leave the rest valid.
 */
async function aFormerSubscriber(t: TestContext) {
  const camille = await aSubscriber(t, 'former subscriber');
  const [home] = (await camille.read('/user')).addresses;
  const subscribe = (fields: object = {}) =>
    camille.ask('POST', '/subscription', {
      user_id: camille.id,
      address_id: home.id,
      terms_id: 'terms',
      subscription_type: 'SCHEDULED',
      product_id: idOf('classic_2_3'),
      delivery_day: 'THURSDAY',
      ...fields,
    });
  return { ...camille, home, subscribe };
}

async function aRunningSubscription(t: TestContext) {
  const camille = await aSubscriber(t);
  const [id] = (await camille.read('/user')).scheduled_subscription_ids;
  return {
    ...camille,
    // What is to change stands in the path, so the body is empty.
    change: (what: string) => camille.ask('PATCH', `/subscription/${id}/${what}`, {}),
    // The weeks are fetched anew at each call, and the first ten characters of a delivery date are
    // its day.
    days: async () => (await camille.weeks()).map((week) => week.delivery_date.slice(0, 10)),
  };
}

test('a subscription begins on its date with filled boxes, and there is no second', async (t) => {
  const { subscribe, read, carts, upcoming, setClock } = await aFormerSubscriber(t);
  assert.deepEqual([(await read('/user')).subscriptions, await upcoming()], [[], []]);

  // 21 May 2026 is a Thursday, which the default delivery day requires.
  const { status, body } = await subscribe({ initial_cycle_date: '2026-05-21' });
  assert.equal(status, 201);
  const user = await read('/user');
  assert.deepEqual(user.scheduled_subscription_ids, [body.id]);
  assert.equal(user.subscriptions[0].product.plan_tag, 'classic_2_3');
  // The boxes follow weekly from the date asked for, each with three items that nobody had to
  // choose.
  assert.deepEqual(
    (await carts()).map((cart) => [cart.delivery_date.slice(0, 10), cart.items.length]),
    [
      ['2026-05-21', 3],
      ['2026-05-28', 3],
      ['2026-06-04', 3],
    ],
  );
  assert.equal(outcomeOf(await subscribe()), '409 subscription-already-exists');

  // The cut-off of the Thursday before the first one passes without an order.
  await setClock('2026-05-11T12:00-04:00');
  // Nothing is due on the 14th, because the subscription starts with its initial_cycle_date.
  assert.equal((await upcoming())[0]?.delivery_date, '2026-05-21');
});

test('whoever cancels loses their credit', async (t) => {
  const { id, ask, credit } = await aSubscriber(t);
  assert.equal(await credit(), '12.50');
  await ask('POST', `/user/${id}/cancel`, { reason: 'EXPENSIVE' });
  assert.equal(await credit(), '0.00');
});

test('what can’t be delivered or paid for is refused, and leaves nothing behind', async (t) => {
  const { subscribe, read, setClock } = await aFormerSubscriber(t);
  // An undefined field overwrites the default, which is how the first request goes without an
  // address. The two dates fail for different reasons: 7 May is a Thursday but not open, while 19
  // May is a Tuesday.
  for (const [fields, outcome] of [
    [{ address_id: undefined }, '400 user-missing-address'],
    [{ card_id: 'card_of_another' }, '400 user-missing-payment-info'],
    [{ user_id: 1_000_000 }, '403 generic'],
    [{ product_id: 1 }, '400 generic'],
    [{ delivery_day: 'SATURDAY' }, '409 delivery_date_unavailable'],
    [{ initial_cycle_date: '2026-05-07' }, '409 delivery_date_unavailable'],
    [{ initial_cycle_date: '2026-05-19' }, '409 delivery_date_unavailable'],
    [{ coupon_code: 'SUMMER15' }, '400 coupon-expired'],
    [{ coupon_code: 'WELCOME20' }, '400 coupon-not-applicable-to-cart-origin'],
  ] as const) {
    assert.equal(outcomeOf(await subscribe(fields)), outcome, JSON.stringify(fields));
  }
  // This comes after the other cases because an expired card is refused before the plan, the
  // schedule and the coupon are read, and would hide their answers.
  await setClock('2031-01-06T12:00-05:00');
  assert.equal(outcomeOf(await subscribe()), '400 expired_card');
  assert.deepEqual((await read('/user')).subscriptions, []);
});

test('the first box of every plan costs what the price list said', async (t) => {
  const { subscribe, ask, read, id, home, firstCart } = await aFormerSubscriber(t);
  const totals = new Set<string>();
  for (const [province, postalCode] of [
    ['QC', 'H2J 2K8'],
    ['NF', 'A1C 1A9'],
  ] as const) {
    // The home moves first, because readPlan and readSchedule both go by its address.
    await ask('PATCH', `/address/${home.id}`, { postal_code: postalCode });
    for (const [place, plan] of plans.filter(({ code }) => isSoldIn(code, province)).entries()) {
      // The remainder deals the four entries out in turn: the plans at places 1 and 5 both get
      // THANKS10.
      const coupon = ['', 'THANKS10', 'COMEBACK30', 'FOURBOXES'][place % 4];
      const list = await read(`/plan?province_code=${province}&coupon_code=${coupon}`);
      const { pricing } = list[plan.code].find((size: { id: number }) => size.id === plan.id);
      assert.equal((await subscribe({ product_id: plan.id, coupon_code: coupon })).status, 201);
      const { summary } = await firstCart();
      assert.equal(summary.grand_total, pricing.total, `${plan.plan_tag} in ${province}`);
      // One total is kept for each province. If the two were equal, the set would hold a single
      // entry and the last check would fail.
      if (place === 0) totals.add(pricing.total);
      // While this subscription runs, the next request would be answered with a 409.
      await ask('POST', `/user/${id}/cancel`, { reason: 'Trying the next' });
    }
  }
  assert.equal(totals.size, 2, 'the province makes a difference');
});

test('ready-to-eat is neither listed nor sold in the West', async (t) => {
  const { read, ask } = await aSubscriber(t, 'western province');
  const sizesIn = async (province: string) =>
    (await read(`/plan?province_code=${province}`)).heatneat.length;
  assert.deepEqual([await sizesIn('ON'), await sizesIn('BC')], [31, 0]);
  const [id] = (await read('/user')).scheduled_subscription_ids;
  // The list goes by the province in the query, but a change goes by the customer's home, so the
  // two are checked separately.
  const change = (tag: string) => ask('PATCH', `/subscription/${id}/plan/${idOf(tag)}`, {});
  assert.equal((await change('heatneat_1_8')).status, 400);
  // This one is accepted, which shows that the refusal before it was about the plan and not about
  // the request.
  assert.equal((await change('family_4_3')).status, 200);
});

test('another plan fills the open boxes anew and leaves a skipped week skipped', async (t) => {
  const { change, carts, mark, ask } = await aRunningSubscription(t);
  await mark('skip', '2026-05-19');
  const { body } = await change(`plan/${idOf('vegetarian_2_4')}`);
  assert.equal(body.product.plan_tag, 'vegetarian_2_4');
  // The skipped week in the middle still has no items, while the weeks around it went over to
  // four.
  assert.deepEqual(
    (await carts()).map((cart) => cart.items.length),
    [4, 0, 4],
  );
  // ownSubscription runs before the plan is read, so a wrong subscription number is a 404
  // whichever plan is named.
  assert.equal((await ask('PATCH', `/subscription/${body.id + 1}/plan/101`, {})).status, 404);
});

test('another weekday moves the weeks, and brings no second box in a closed one', async (t) => {
  // The box of Tuesday 12 May has closed; one for Thursday 14 May could still be ordered.
  const { change, days, mark, carts, setClock } = await aRunningSubscription(t);
  await mark('skip', '2026-05-26');
  await setClock('2026-05-08T12:00-04:00');
  // The next delivery is by now Tuesday 19 May, and the Thursday of that week, the 21st, becomes
  // the first date.
  await change('delivery-day/THURSDAY');
  assert.deepEqual(await days(), ['2026-05-21', '2026-05-28', '2026-06-04']);
  // The skip has moved with its box, from Tuesday 26 to Thursday 28 May.
  assert.deepEqual(
    (await carts()).map((cart) => cart.items.length),
    [3, 0, 3],
  );

  // Now it is too late for the Monday of the first week.
  await setClock('2026-05-15T12:00-04:00');
  // The box of Thursday 21 May would have to move to the 18th, so it is removed and the weeks
  // begin on the 25th.
  await change('delivery-day/MONDAY');
  assert.deepEqual(await days(), ['2026-05-25', '2026-06-01', '2026-06-08']);
  assert.equal(outcomeOf(await change('delivery-day/SATURDAY')), '409 delivery_date_unavailable');
});

test('somebody without a card can’t subscribe', async (t) => {
  // This customer comes from signIn and not from aSubscriber. The address sent is their own, so
  // the request gets past that check and fails at the card.
  const { ask } = await (await aService(t, { clock: monday })).signIn();
  const { id, addresses } = (await ask('GET', '/api/user')).body;
  const answer = await ask('POST', '/api/subscription', {
    user_id: id,
    address_id: addresses[0].id,
    terms_id: 'terms',
    subscription_type: 'SCHEDULED',
    product_id: idOf('classic_2_3'),
    delivery_day: 'TUESDAY',
  });
  assert.equal(outcomeOf(answer), '400 user-missing-payment-info');
});
