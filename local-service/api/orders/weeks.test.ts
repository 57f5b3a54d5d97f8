/*
 * Plays the weeks of a subscriber through the service: skipping, cut-off, delivery, history and
 * invoice. Each test calls aSubscriber for itself, whose helpers send the requests and move the
 * clock. The order of steps within a test matters, since a later check often rests on a box
 * changed or a clock set before it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { aSubscriber, outcomeOf, type Order } from '../boxes/testing.ts';

const told = (orders: Order[]) => orders.map((order) => `${order.delivery_date} ${order.status}`);

const closed = '409 delivery_date_unavailable';

test('A skipped week takes nothing, and is filled again when it is unskipped', async (t) => {
  const { firstCart, put, mark, upcoming } = await aSubscriber(t);
  const { id } = await firstCart();
  await put(id, 'RTC-102', 2);
  // A request that is sent again must succeed like the first one.
  for (const attempt of ['first', 'resent']) {
    assert.equal(outcomeOf(await mark('skip', '2026-05-12')), '200', attempt);
  }
  assert.partialDeepStrictEqual(await firstCart(), { status: 'CANCELLED', item_count: 0 });
  assert.equal((await upcoming())[0]?.status, 'CANCELLED');
  assert.equal(outcomeOf(await put(id, 'RTC-102', 1)), closed);

  // The box is filled afresh with three items, 12 servings at 9.99. The two of RTC-102 from before
  // the skip are gone.
  const { body } = await mark('unskip', '2026-05-12');
  assert.partialDeepStrictEqual(body, { id, status: 'ACTIVE', item_count: 3, subtotal: '119.88' });
  // An unskip that arrives late must not throw away what was chosen since.
  await put(id, 'RTC-102', 2);
  // Three items and the two just put in make five; a second filling would bring it back to three.
  assert.equal((await mark('unskip', '2026-05-12')).body.item_count, 5);
});

test('A week further ahead opens as it was marked', async (t) => {
  const { id, read, mark, weeks, setClock } = await aSubscriber(t);
  // This week is open already, so it is missing from the list of future skips below.
  await mark('skip', '2026-05-26');
  for (const day of ['2026-06-09', '2026-06-02', '2026-06-16']) await mark('skip-future', day);
  await mark('unskip-future', '2026-06-09');
  assert.deepEqual(await read(`/user/${id}/future-skipped-cart`), [
    { delivery_date: '2026-06-02' },
    { delivery_date: '2026-06-16' },
  ]);
  // In turn: a week that isn't open yet, one past its cut-off, a Wednesday where boxes come on
  // Tuesdays, a Tuesday ten years ahead, and no date at all.
  for (const [how, day] of [
    ['skip', '2026-06-02'],
    ['skip', '2026-05-05'],
    ['skip-future', '2026-06-03'],
    ['skip-future', '2036-06-03'],
    ['unskip', 'soon'],
  ] as const) {
    assert.equal(outcomeOf(await mark(how, day)), closed, `${how} ${day}`);
  }

  // The open weeks are now 2, 9 and 16 June, and the marks made in advance show in the first and
  // the last.
  await setClock('2026-05-25T12:00-04:00');
  assert.deepEqual(
    (await weeks()).map(({ status, item_count }) => `${status} ${item_count}`),
    ['CANCELLED 0', 'ACTIVE 3', 'CANCELLED 0'],
  );
});

test('After its cut-off a box is an order: on its way, then delivered', async (t) => {
  const { firstCart, cart, put, mark, upcoming, history, credit, setClock } = await aSubscriber(t);
  const { id } = await firstCart();

  // In Montreal, where it is still Wednesday.
  await setClock('2026-05-07T03:58Z');
  assert.equal(outcomeOf(await put(id, 'RTC-102', 2)), '200');
  const promised = await cart(id);

  // Two minutes later it is midnight in Montreal, and the box of 12 May is closed to changes and
  // skips alike.
  await setClock('2026-05-07T04:00Z');
  assert.equal(outcomeOf(await put(id, 'RTC-102', 1)), closed);
  assert.equal(outcomeOf(await mark('skip', '2026-05-12')), closed);
  const [order, ...open] = await upcoming();
  assert.partialDeepStrictEqual(order, { order_id: id, status: 'ENROUTE' });
  assert.partialDeepStrictEqual(order?.line_items.at(-1), { sku: 'RTC-102', quantity: 2 });
  assert.deepEqual(told(open), ['2026-05-19 ACTIVE', '2026-05-26 ACTIVE', '2026-06-02 ACTIVE']);
  // Placing the order must change no price that the cart promised, though it spends the credit.
  assert.deepEqual((await cart(id)).summary, promised.summary);
  assert.equal(await credit(), '0.00');

  // The box counts as on its way to the end of its delivery day, and as delivered from midnight
  // on.
  await setClock('2026-05-12T23:58-04:00');
  assert.deepEqual([(await upcoming())[0]?.status, await history()], ['ENROUTE', []]);
  await setClock('2026-05-13T00:00-04:00');
  assert.deepEqual(told(await history()), ['2026-05-12 DELIVERED']);
  assert.equal((await upcoming())[0]?.status, 'ACTIVE');

  // With the clock set back, the order is a cart again, with its choices and the 12.50 of credit.
  // Nothing that the passing of time brought about may outlast it.
  await setClock('2026-05-04T12:00-04:00');
  assert.deepEqual([await firstCart(), await history(), await credit()], [promised, [], '12.50']);
});

test('An order names a protein that isn’t the dish’s own', async (t) => {
  const { firstCart, put, upcoming } = await aSubscriber(t);
  const { id } = await firstCart();
  await put(id, 'RTC-101', 1, { protein: 'PRO-TOFU' });
  await put(id, 'RTC-201', 1);
  const lines = (await upcoming())[0]?.line_items ?? [];
  assert.deepEqual(
    lines.slice(-2).map(({ name }) => name),
    ['Lemon-Thyme Chicken, Firm tofu', 'Beef Tacos'],
  );
});

test('Only what was wanted and large enough goes out, however far the clock jumps', async (t) => {
  // The days stand latest first, as history gives them. A closed kitchen costs one week, a box
  // that is too small isn't sent, and a moved week shows the day on which it came.
  const cases = {
    'subscriber with three weeks': ['06-02', '05-26', '05-19', '05-12'],
    'kitchen closed': ['06-02', '05-26', '05-12'],
    'box below its minimum': ['06-02', '05-26'],
    'week moved by a day': ['06-02', '05-27', '05-19', '05-13'],
    'card expired': ['06-02', '05-26', '05-19', '05-12'],
  };
  for (const [scenario, days] of Object.entries(cases)) {
    const { history, setClock } = await aSubscriber(t, scenario);
    await setClock('2026-06-03T12:00-04:00');
    const expected = days.map((day) => `2026-${day} DELIVERED`);
    assert.deepEqual(told(await history()), expected, scenario);
  }
});

test('A customer who cancels after a cut-off still gets that box, and no later one', async (t) => {
  const { id, ask, upcoming, history, setClock } = await aSubscriber(t);
  // The cut-off of the 12 May box has passed, that of 19 May has not.
  await setClock('2026-05-08T12:00-04:00');
  await ask('POST', `/user/${id}/cancel`, { reason: 'EXPENSIVE' });
  assert.deepEqual(told(await upcoming()), ['2026-05-12 ENROUTE']);
  await setClock('2026-07-01T12:00-04:00');
  assert.deepEqual(told(await history()), ['2026-05-12 DELIVERED']);
});

test('A year of orders comes ten at a time, the latest first', async (t) => {
  const { id, ask, history } = await aSubscriber(t, 'a year of orders');
  // 52 weekly orders fill five pages and two places of the sixth; the seventh is empty and not an
  // error.
  const pages = await Promise.all([0, 1, 2, 3, 4, 5, 6].map((page) => history(`page=${page}`)));
  assert.deepEqual(
    pages.map(({ length }) => length),
    [10, 10, 10, 10, 10, 2, 0],
  );
  const days = pages.flat().map(({ delivery_date }) => delivery_date);
  assert.deepEqual([days[0], days[51]], ['2026-04-28', '2025-05-06']);
  // ISO dates sort as text, so this one comparison proves both the order and that no day comes
  // twice.
  assert.deepEqual(days, [...new Set(days)].sort().reverse());
  // Nobody has to look for one far down.
  assert.equal(pages[0]?.[1]?.status, 'REFUNDED');
  assert.equal((await ask('GET', `/order/user/${id}/history?page=-1`)).status, 400);
});

test('An invoice shows its customer what was charged, and nobody else', async (t) => {
  const { service, session, ask, read, upcoming, setClock } = await aSubscriber(
    t,
    'newcomer and subscriber',
  );
  const [home] = (await read('/user')).addresses;
  // The postal code goes in without its space, and the invoice shows it with one.
  await ask('PATCH', `/address/${home.id}`, { address_line_2: '5', postal_code: 'H2J2K8' });
  await setClock('2026-05-08T12:00-04:00');
  const address = (await upcoming())[0]?.invoice_uri ?? '';
  // What was charged stays so, wherever she moves.
  await ask('PATCH', `/address/${home.id}`, { postal_code: 'M5H 2N2' });
  const open = async (token: string, page = address) => {
    const answer = await fetch(page, { headers: { cookie: `fbtoken=${token}` } });
    const text = (await answer.text()).replace(/<[^>]+>/g, ' ').replace(/\s+/g, ' ');
    return `${answer.status} ${text}`;
  };

  const { token } = await session();
  // 119.88 + 9.99 + 0.50 + 1.00 - 12.50 = 118.87. Both taxes are on the delivery fee alone, and
  // the address is the one from before the move to M5H.
  assert.match(
    await open(token),
    /^200 .*May 13, 2026.*Saint-Denis, 5, Montréal, QC H2J 2K8.*Subtotal \$119.88 Delivery \$9.99 GST \$0.50 QST \$1.00 Credits -\$12.50 Total \$118.87/,
  );
  assert.match(await open(token, address.replace('=en', '=fr')), /Facture.*TVQ 1,00 \$/);
  // Another customer gets 404, as if there were no such invoice, and somebody without a session
  // 401.
  assert.match(await open((await service.signIn('alex@example.com')).token), /^404/);
  assert.match(await open(''), /^401/);
});
