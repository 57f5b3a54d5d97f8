/*
 * Checks that the scenarios keep their promises whatever the day on which they begin. Most tests
 * start a subscriber in a named scenario, some with a clock of their own, and compare what the
 * service answers with sums or lists worked out here. The plan test skips the service and calls
 * the functions that fill and price a box directly. Money is compared in whole cents, so that
 * rounding can't hide a difference.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { test } from 'node:test';

import { chosenFor } from '../api/boxes/fill.ts';
import { chargeOf, priced } from '../api/boxes/line.ts';
import { aSubscriber, centsIn, monday, outcomeOf, type Cart } from '../api/boxes/testing.ts';
import { plans } from '../api/plans/sizes.ts';
import { portionPriceOf } from '../api/pricing/bill.ts';
import { sumOf } from '../api/pricing/money.ts';
import { addDays, dayOf } from '../calendar.ts';
import { isMeatless } from '../catalogue/diet.ts';
import { createWorld } from '../world.ts';
import { scenarios } from './index.ts';

/**
 * The unary plus turns the date into milliseconds, and 86_400_000 of them make a day, so the
 * clocks run from monday to the sixth day after it.
 */
const aWeekOfClocks = [0, 1, 2, 3, 4, 5, 6].map((days) => new Date(+monday + days * 86_400_000));

/** Adds the rows up as each of the app's layouts shows them. */
function assertRowsAddUp(cart: Cart, isReadyToEatPlan: boolean, name: string) {
  const { summary } = cart;
  // Lines that can't be had are left out of the sums, as the subtotal must leave them out too.
  const lines = cart.items.filter(({ is_available }) => is_available);
  const ofType = (type: string) =>
    lines.filter(({ product }) => product.product_detail_info.type === type);
  const amountOf = (some: typeof lines) =>
    sumOf(some, (line) => line.quantity * centsIn(line.price));
  const subtotal = centsIn(summary.subtotal);

  // Quantity times servings times the price of one serving: 2 of a kit with 4 servings at 900
  // cents make 7200.
  const kitsByServing = sumOf(
    ofType('RTC'),
    ({ quantity, product }) =>
      quantity *
      product.package_quantity.display_quantity *
      centsIn(product.product_detail_info.price.priceBase),
  );
  const kitsByPlan = centsIn(summary.plan_total) + centsIn(summary.serving_adjustments_total);
  const byKind =
    (isReadyToEatPlan ? kitsByServing : kitsByPlan) +
    centsIn(summary.premium_picks_total) +
    amountOf(ofType('H&E')) +
    centsIn(summary.addons_total);
  // The subtotal is reached twice, line by line and by the rows for each kind, and both have to
  // agree with it.
  assert.deepEqual([amountOf(lines), byKind], [subtotal, subtotal], name);

  const added = sumOf([...cart.serviceFees, ...summary.taxes], ({ amount }) => centsIn(amount));
  const total = subtotal - centsIn(summary.discount_total) + added - centsIn(summary.credit_total);
  assert.equal(total, centsIn(summary.grand_total), name);
}

test('In every scenario the rows of every box add up to what is charged', async (t) => {
  // Without a plan there is no subscription and so no box to add up.
  for (const { name, people } of scenarios.filter((each) => each.people[0]?.story.plan)) {
    const { carts, put } = await aSubscriber(t, name);
    const isReadyToEatPlan = people[0]?.story.plan?.startsWith('heatneat') === true;
    for (const cart of await carts()) {
      assertRowsAddUp(cart, isReadyToEatPlan, name);
      // A box that isn't active has its rows checked as it stands, but is not changed.
      if (cart.status !== 'ACTIVE') continue;
      await put(cart.id, 'RTC-101', 2, { protein: 'PRO-SALMON' });
      // The box isn't reset between the SKUs, so each sum also covers what the earlier ones left
      // in it.
      for (const sku of ['RTC-103', 'RTE-702', 'PL-801', 'PL-802']) {
        const answer = await put(cart.id, sku, 3);
        assert.equal(outcomeOf(answer), '200', sku);
        assertRowsAddUp(answer.body, isReadyToEatPlan, `${name} with ${sku}`);
      }
    }
  }
});

test('Every plan begins with a box of its size and price, in any week and province', () => {
  assert(scenarios[0]);
  const world = createWorld(scenarios[0]);
  for (const plan of plans) {
    for (let week = 0; week < 12; week++) {
      // The provinces take turns: week 5 gives 'ON'. The fallback only satisfies the type, as the
      // index stays between 0 and 3.
      const provinceCode = ['QC', 'ON', 'BC', 'NF'][week % 4] ?? '';
      const market = { world, plan, provinceCode, day: addDays('2026-05-12', 7 * week) };
      const lines = chosenFor(market);
      if (plan.code === 'vegetarian') assert(lines.every(({ product }) => isMeatless(product)));
      const charges = lines.map((line) => chargeOf(priced(line, market)));
      const servings = plan.number_of_portions * plan.number_of_recipes;
      // A plan of 4 portions and 3 recipes has to fill 12 servings and cost 12 times its portion
      // price, no more and no less.
      assert.deepEqual(
        [sumOf(charges, (charge) => charge.servings), sumOf(charges, ({ amount }) => amount)],
        [servings, servings * portionPriceOf(plan)],
        `${plan.plan_tag} on ${market.day}`,
      );
    }
  }
});

test('Orders are on their way on whatever day of the week a scenario begins', async (t) => {
  const cases = {
    'newcomer and subscriber': 1,
    'order on its way': 1,
    'two orders on their way': 2,
  };
  for (const clock of aWeekOfClocks) {
    for (const [scenario, count] of Object.entries(cases)) {
      const { upcoming, read } = await aSubscriber(t, scenario, clock);
      const orders = (await upcoming()).filter(({ status }) => status === 'ENROUTE');
      const name = `${scenario} on ${dayOf(clock)}`;
      assert.equal(orders.length, count, name);
      const { available_delivery_days, subscriptions } = await read('/user');
      // "tomorrow" falls on another weekday with each clock, and that weekday must still be among
      // those on offer.
      assert(available_delivery_days.includes(subscriptions[0].delivery_day), name);
      // This scenario delivers on a fixed weekday, which may lie further off than tomorrow.
      if (scenario === 'newcomer and subscriber') continue;
      // Days in this form sort as text. A missing order would pass as an empty text, but the count
      // above has already ruled that out.
      assert((orders[0]?.delivery_date ?? '') <= addDays(dayOf(clock), 1), name);
    }
  }
});

test("A scenario's notices lie on its weeks", async (t) => {
  const query = `{ notificationMessagingSystemCollection(limit: 10) {
    items { messageType startDate endDate disableUnskip }
  } }`;
  const cases = {
    'order on its way': ['CANCELLED', 'ACTIVE Holiday', 'ACTIVE'],
    'week moved by a day': ['ACTIVE Holiday moved', 'ACTIVE', 'ACTIVE moved'],
    'kitchen closed': ['ACTIVE', 'CANCELLED Generic for good', 'ACTIVE'],
  };
  for (const [scenario, expected] of Object.entries(cases)) {
    // Far from every holiday of the calendar.
    const { service, weeks, mark } = await aSubscriber(t, scenario, new Date('2026-03-02T17:00Z'));
    const path = `/content/graphql?query=${encodeURIComponent(query)}`;
    const { body } = await service.send('GET', path, undefined, 'local-content');
    const notices: Record<string, string>[] = body.data.notificationMessagingSystemCollection.items;
    const seen = (await weeks()).map(({ status, delivery_date, changed_delivery_date }) => {
      const day = delivery_date.slice(0, 10);
      // The start is cut to its day and the end is not. A bare day sorts before a time on that
      // same day, so the last day of a notice still counts.
      const notice = notices.find(
        ({ startDate = '', endDate = '' }) => startDate.slice(0, 10) <= day && day <= endDate,
      );
      const isMoved = changed_delivery_date !== delivery_date;
      // Absent parts drop out, so a moved week with a holiday notice reads 'ACTIVE Holiday moved'.
      return [status, notice?.messageType, notice?.disableUnskip && 'for good', isMoved && 'moved']
        .filter(Boolean)
        .join(' ');
    });
    assert.deepEqual(seen, expected, scenario);
    const refused = scenario === 'kitchen closed';
    // Only the closure refuses to bring the week back. Elsewhere the answer is 200, even in "week
    // moved by a day", where no week is cancelled.
    assert.equal((await mark('unskip', '2026-03-17')).status, refused ? 409 : 200, scenario);
  }
});

test('"every row of the bill" has an amount in every row, in any week', async (t) => {
  for (let week = 0; week < 6; week++) {
    const clock = new Date(+monday + week * 7 * 86_400_000);
    const { summary, items } = await (
      await aSubscriber(t, 'every row of the bill', clock)
    ).firstCart();
    // This sees only the amounts that stand directly in the summary; those within the list of fees
    // are looked at next.
    const zeros = Object.entries(summary).filter(([, amount]) => amount === '0.00');
    assert.deepEqual(zeros, []);
    // The box is large enough to be delivered for free.
    const waived = summary.fees.filter(({ amount }) => amount === '0.00');
    assert.partialDeepStrictEqual(waived, [{ type: 'DELIVERY' }]);
    // The partial comparison above would accept further waived fees, so their number is checked as
    // well.
    assert.equal(waived.length, 1);
    assert(items.some(({ product }) => product.product_detail_info.type === 'H&E'));
  }
});

test('The README lists every scenario', async () => {
  // Found from this module's own place, so the test runs from any working directory.
  const readme = await readFile(new URL('../README.md', import.meta.url), 'utf8');
  // The bar ties the name to the start of a table cell. The names that are missing appear in the
  // failure.
  assert.deepEqual(
    scenarios.filter(({ name }) => !readme.includes(`| ${name} `)),
    [],
  );
});
