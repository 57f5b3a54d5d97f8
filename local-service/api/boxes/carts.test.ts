/*
 * Runs the cart routes as a customer's app would and checks the answers: statuses through
 * outcomeOf, contents through the cart that is read back. Each test gets its subscriber from
 * aSubscriber, often with a named scenario that sets up the box it needs. Within a test the order
 * of calls matters, because each put changes the same box and later expectations build on what
 * earlier steps left. Amounts are compared as exact strings, so a change of prices in the
 * catalogue shows up here too.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { aSubscriber, outcomeOf, type Cart } from './testing.ts';

/**
 * Boils each line down to quantity, sku, protein and price, so that a whole box compares as a few
 * strings. The price is that of one unit, not of the quantity: 3 units with salmon still read
 * 53.96.
 */
const linesIn = ({ items }: Cart) =>
  items.map(({ product, quantity, price }) =>
    [quantity, product.sku, product.protein?.[0]?.sku ?? 'plain', price].join(' '),
  );

test('Quantities are absolute, 0 removes, and a protein hangs on its meal', async (t) => {
  const { weeks, cart, put } = await aSubscriber(t, 'box below its minimum');
  const id = (await weeks())[1]?.id ?? 0;
  // The steps run on one box, each starting from what the one before left. The default meal is 4
  // servings at 9.99, or 39.96. Salmon adds 3.50 a serving: 4 at 13.49 make 53.96, and size 2
  // makes 26.98. The step to 2 units names no protein and must keep the salmon. Removing twice
  // must succeed twice, since 0 just filters the line out.
  const steps: [sku: string, quantity: number, Parameters<typeof put>[3], lines: string[]][] = [
    ['RTC-101', 1, {}, ['1 RTC-101 PRO-CHICKEN-BREAST 39.96']],
    ['RTC-101', 3, { protein: 'PRO-SALMON' }, ['3 RTC-101 PRO-SALMON 53.96']],
    // Sent again after a lost answer.
    ['RTC-101', 3, { protein: 'PRO-SALMON' }, ['3 RTC-101 PRO-SALMON 53.96']],
    ['RTC-101', 2, { through: 'remove' }, ['2 RTC-101 PRO-SALMON 53.96']],
    ['RTC-101', 2, { size: '2' }, ['2 RTC-101 PRO-SALMON 26.98']],
    ['RTC-101', 0, { through: 'remove' }, []],
    ['RTC-101', 0, { through: 'remove' }, []],
    // A meatless meal, to which a protein can be added.
    ['RTC-401', 1, {}, ['1 RTC-401 plain 39.96']],
  ];
  for (const [sku, quantity, wish, lines] of steps) {
    assert.equal(outcomeOf(await put(id, sku, quantity, wish)), '200');
    assert.deepEqual(linesIn(await cart(id)), lines);
  }
});

test('The totals and the way to the minimum follow the lines', async (t) => {
  const { weeks, cart, put, upcoming } = await aSubscriber(t, 'box below its minimum');
  const id = (await weeks())[1]?.id ?? 0;
  // The cart and the list of upcoming weeks are read together, so that the two can't disagree
  // about whether the box is complete. Index 1 is the same week as the id above.
  const progress = async () => {
    const { percent, missing_for_fulfillment } = (await cart(id)).requirements.progression;
    return [percent, missing_for_fulfillment, (await upcoming())[1]?.status];
  };
  assert.deepEqual(await progress(), [0, 45, 'INCOMPLETE']);
  await put(id, 'RTC-101', 1);
  // One meal of 39.96 against a minimum of 45.00 leaves 5.04. The share is 88.8 percent and is
  // rounded down, so 88.
  assert.deepEqual(await progress(), [88, 5.04, 'INCOMPLETE']);
  await put(id, 'RTC-102', 3);
  assert.deepEqual(await progress(), [100, 0, 'ACTIVE']);

  const { item_count, summary } = await cart(id);
  assert.equal(item_count, 4);
  // Four units of 4 servings make 16, and the plan covers 12 of them: 12 at 9.99 are 119.88, the 4
  // beyond it 39.96. The three units of RTC-102 cost 4.00 more a serving, which is 48.00. Together
  // that is 207.84, or 12.99 for each of 16 servings, and 195.34 after the credit.
  assert.partialDeepStrictEqual(summary, {
    plan_total: '119.88',
    incremental_servings_count: 4,
    serving_adjustments_total: '39.96',
    premium_picks_total: '48.00',
    subtotal: '207.84',
    average_price_per_portion: '12.99',
    // The week before is too small to go out, so it leaves the credit to this one.
    credit_total: '12.50',
    grand_total: '195.34',
  });
  assert.equal((await weeks())[1]?.item_count, 4);
});

test('What cannot be had or read is refused, and the box stays as it was', async (t) => {
  const { firstCart, cart, put, ask } = await aSubscriber(t);
  const { id } = await firstCart();
  // Fills the line to its limit first, so that asking for 3 is refused for the limit and for
  // nothing else.
  assert.equal(outcomeOf(await put(id, 'PL-803', 2)), '200');
  const before = await cart(id);

  // Sends items as they are given, for the bodies that put can't express: an empty list, a protein
  // alone, or one that names another parent.
  const send = (...items: unknown[]) => ask('POST', `/v2/cart/${id}/items/add`, { items });
  const meal = { sku: 'RTC-101', quantity: 1, product_type: 'recipe', size: '4' };
  const salmon = { sku: 'PRO-SALMON', quantity: 1, product_type: 'protein' };
  // Each attempt is a function, so nothing is sent until the loop calls it. A well-formed wish
  // that can't be met gives 409 item_exception; a body that can't be read gives 400. Going through
  // remove doesn't help to get past a limit, because both routes set the quantity and share the
  // same checks.
  const cases = {
    'over its limit': [() => put(id, 'PL-803', 3), '409 item_exception'],
    'over its limit, by removing': [
      () => put(id, 'PL-803', 3, { through: 'remove' }),
      '409 item_exception',
    ],
    'never sold': [() => put(id, 'undefined', 1), '409 item_exception'],
    'not on this menu': [() => put(id, 'RTC-101-2', 1), '409 item_exception'],
    'protein of another meal': [
      () => put(id, 'RTC-102', 1, { protein: 'PRO-SALMON' }),
      '409 item_exception',
    ],
    'less than nothing': [() => put(id, 'RTC-101', -1), '400 generic'],
    'half a meal': [() => put(id, 'RTC-101', 1.5), '400 generic'],
    'no item': [() => send(), '400 generic'],
    'protein alone': [() => send(salmon), '400 generic'],
    'protein on another line': [
      () => send(meal, { ...salmon, parent_sku_id: 'RTC-102' }),
      '400 generic',
    ],
    'no such cart': [() => put(1, 'RTC-101', 1), '404 generic'],
  } as const;
  for (const [name, [attempt, expected]] of Object.entries(cases)) {
    assert.equal(outcomeOf(await attempt()), expected, name);
  }
  // Compares the whole record, line ids included, so a refused request may not even replace a line
  // by an equal one.
  assert.deepEqual(await cart(id), before);
});

test("Nobody reads or changes somebody else's box", async (t) => {
  const camille = await aSubscriber(t, 'newcomer and subscriber');
  const before = await camille.firstCart();
  const alex = await camille.service.signIn('alex@example.com');
  const items = [{ sku: 'RTC-102', quantity: 1, product_type: 'recipe' }];
  // The first ten characters of the delivery date are the day without its midnight.
  const day = { delivery_date: before.delivery_date.slice(0, 10) };
  // Covers paths that name a cart and paths that name a customer, since the two find their owner
  // in different ways. All must give 403.
  const attempts: [string, string, unknown?][] = [
    ['GET', `/cart/${before.id}`],
    ['POST', `/v2/cart/${before.id}/items/add`, { items }],
    ['PATCH', `/cart/${before.id}/coupon`, { coupon_code: 'THANKS10' }],
    ['POST', `/cart/${before.id}/checkout`, {}],
    ['POST', `/cart/user/${camille.id}/skip`, day],
    ['GET', `/user/${camille.id}/upcoming-deliveries`],
    ['GET', `/order/user/${camille.id}/history`],
    ['GET', `/coupon/user/${camille.id}`],
  ];
  for (const [method, path, sent] of attempts) {
    assert.equal((await alex.ask(method, `/api${path}`, sent)).status, 403, path);
  }
  // A status alone wouldn't show a change made before the refusal, so the owner reads the box
  // again.
  assert.deepEqual(await camille.firstCart(), before);
});

test('What is gone stays in the box unpaid until it is taken out', async (t) => {
  const { firstCart, put, ask, read } = await aSubscriber(t, 'sold-out line');
  const { id, subtotal, item_count, items } = await firstCart();
  const gone = items.find(({ is_available }) => !is_available)?.product.sku ?? '';
  const checkout = async () => outcomeOf(await ask('POST', `/cart/${id}/checkout`, {}));
  // The sold-out unit counts among the 3 items but not in the subtotal: 79.92 is two meals at
  // 39.96.
  assert.deepEqual([item_count, subtotal], [3, '79.92']);
  assert.equal(await checkout(), '409 item_exception');
  // Raising a line that is gone is refused, while lowering it is allowed, or the customer could
  // never get rid of it.
  assert.equal(outcomeOf(await put(id, gone, 2)), '409 item_exception');
  assert.equal(outcomeOf(await put(id, 'PL-804', 1)), '409 item_exception');
  // The same product can be had in another scenario, so it is the scenario that makes it sold out,
  // not the catalogue.
  const elsewhere = await aSubscriber(t);
  const box = await elsewhere.firstCart();
  assert.equal(outcomeOf(await elsewhere.put(box.id, gone, 1)), '200');
  await put(id, gone, 0, { through: 'remove' });
  assert.equal(await checkout(), '200');

  // The duck is not sold in Ontario.
  await put(id, 'RTC-106', 1);
  const [home] = (await read('/user')).addresses;
  await ask('PATCH', `/address/${home.id}`, { postal_code: 'M5H 2N2' });
  const moved = await firstCart();
  // A new line goes to the end, so the last item is the duck. It turns unavailable by the move
  // alone and adds nothing to the 79.92. At Ontario's 13 percent, 1.30 is the tax on 10.00, so the
  // meals aren't taxed.
  assert.deepEqual([moved.items.at(-1)?.is_available, moved.subtotal], [false, '79.92']);
  assert.partialDeepStrictEqual(moved.summary.taxes, [{ label: 'HST', amount: '1.30' }]);
});

test('A box that was promised keeps its last dish and its week', async (t) => {
  const { firstCart, put, mark } = await aSubscriber(t, 'box that may not be emptied');
  const { id, items, is_skippable } = await firstCart();
  const last = items[0]?.product.sku ?? '';
  assert.deepEqual([is_skippable, items.length], [false, 1]);
  assert.equal(outcomeOf(await put(id, last, 0, { through: 'remove' })), '409 generic');
  assert.equal(outcomeOf(await mark('skip', '2026-05-12')), '409 generic');
  assert.equal(outcomeOf(await mark('skip-future', '2026-05-12')), '409 generic');
  // The rule is that one line must remain, not that a certain dish must: with a second meal in the
  // box, the first may go.
  await put(id, 'RTC-101', 1);
  assert.equal(outcomeOf(await put(id, last, 0, { through: 'remove' })), '200');
});

test('In the older generation a meal with another protein is a line of its own', async (t) => {
  const { firstCart, put, service } = await aSubscriber(t, 'older menu generation');
  const { body: remote } = await service.send('GET', '/remote-config');
  // 12 May 2026 lies in week 592.
  assert.equal(remote.use_algolia_v3_index, '593');

  const { id } = await firstCart();
  await put(id, 'RTC-101', 1);
  await put(id, 'RTC-101-SALMON', 2);
  // Both lines are of one product but differ in sku, so adding the second must not overwrite the
  // first. The filter leaves out whatever else the scenario put in the box.
  assert.deepEqual(
    linesIn(await firstCart()).filter((line) => line.includes('RTC-101')),
    ['1 RTC-101 PRO-CHICKEN-BREAST 39.96', '2 RTC-101-SALMON PRO-SALMON 53.96'],
  );
});

test('A cart speaks the language that it is asked in', async (t) => {
  const { firstCart, session, service } = await aSubscriber(t);
  const english = await firstCart();
  // Calls fetch directly to set the accept-language header for this one request. The cart is the
  // same, so the differences come from the reader's language alone.
  const answer = await fetch(`${service.address}/api/cart/${english.id}`, {
    headers: { authorization: `Bearer ${(await session()).token}`, 'accept-language': 'fr' },
  });
  const french: Cart = JSON.parse(await answer.text());
  assert.notEqual(french.items[0]?.product.name, english.items[0]?.product.name);
  assert.equal(french.items[0]?.product.package_quantity.name_plural, 'Portions');
  assert.partialDeepStrictEqual(french.summary.taxes, [{ label: 'TPS' }, { label: 'TVQ' }]);
});
