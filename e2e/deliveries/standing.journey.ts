/*
 * Follows one week through its states and checks that every place names it alike. The first
 * journey walks through all the screens after each change, and then moves the clock past the
 * cut-off. The other two look at a cut-off that passes while a box is being filled, and at a box
 * below its minimum. Service and page have clocks of their own, so a journey that has both agree
 * on a new day must set both.
 */
import assert from 'node:assert/strict';

import { cardOf } from '../cart/box.ts';
import { rowOf as homeRowOf } from '../home/home.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { IN_MARCH, open, rowOf, weekOf } from './places.ts';

/**
 * The list, the deliveries and Home find the week under this date, also when the words on the
 * screen change.
 */
const WEEK = '2026-03-10';

/**
 * The words for a week that will come are each place's own. All others are the same everywhere. Only a
 * box that comes is promised at the top of a page.
 */
const COMES = {
  home: 'Upcoming',
  card: 'Scheduled',
  header: /^UPCOMING Change by Mar\s04/,
  deliveries: 'Scheduled',
  list: 'Delivery Scheduled',
  cart: 'Scheduled',
  promises: 1,
};
/**
 * Still open to changes until the same cut-off, but not promised to anyone.
 */
const TOO_SMALL = {
  home: 'Incomplete',
  card: 'Incomplete',
  header: /^INCOMPLETE Change by Mar\s04/,
  deliveries: 'Incomplete',
  list: 'Incomplete',
  cart: 'Incomplete',
  promises: 0,
};
/**
 * Has the same keys as the other two, so that one walk can check any of them.
 */
const SKIPPED = {
  home: 'Skipped',
  card: 'Skipped',
  header: /^SKIPPED Unskip by Mar\s04/,
  deliveries: 'Skipped',
  list: 'Delivery Skipped',
  cart: 'Skipped',
  promises: 0,
};

journey(
  'a week stands the same everywhere, from the full box over a small one and a skip to its delivery',
  { scenario: 'subscriber with three weeks', clock: IN_MARCH },
  async ({ page, service, logsIn, press, sees }) => {
    const phone = phoneOf(page);
    // The order of the screens matters. Going back from the future weeks must land on the menu,
    // whose tab and heading are read next, and going back from the cart must return there, too.
    const reads = async (words: typeof COMES | typeof TOO_SMALL | typeof SKIPPED) => {
      await press('Home');
      // Exact, since the name of one state could otherwise be found within a longer text.
      await homeRowOf(page, WEEK).getByText(words.home, { exact: true }).waitFor();
      await open(page, 'Delivery');
      await weekOf(page, WEEK).getByText(words.deliveries, { exact: true }).waitFor();
      await open(page, 'ManageFutureDeliveries');
      await rowOf(page, WEEK).getByText(words.list, { exact: true }).waitFor();
      await phone.pressBack();
      await page.getByRole('tab', { name: `Mar 10 ${words.card}`, selected: true }).waitFor();
      await sees(words.header);
      await phone.opens('Cart');
      await page.getByTestId('cart__order-status-pill').getByText(words.cart).waitFor();
      await phone.pressBack();
      await press('Kindrell');
      await page.getByTestId('rewards-screen').waitFor();
      const promise = page.getByRole('link', { name: 'Deliver Tue., Mar. 10' });
      // Counting doesn't wait, which is why the screen itself is awaited first. A promise on a
      // page left behind is not visible and doesn't count.
      assert.equal(await promise.filter({ visible: true }).count(), words.promises);
    };
    // Both clocks have to be on the new time before the app comes back, because it looks at the
    // time and asks the service again on its return.
    const turnsOn = async (now: string) => {
      await service.control('POST', 'clock', { now });
      await page.clock.setSystemTime(now);
      await phone.comeBack();
    };

    await logsIn();
    await reads(COMES);

    // A single dish is not worth a truck.
    await phone.opens('Cart');
    const lines = page.getByTestId(/^cart-item__remove-button/);
    // The box starts with three dishes. The first press must remove the line at index 2 and leave
    // two, the second the line at index 1 and leave one. Without the wait, the second press could
    // hit a line that is just leaving.
    for (const left of [2, 1]) {
      await press(lines.first());
      await lines.nth(left).waitFor({ state: 'detached' });
    }
    await sees(/need a total of \$45 to schedule your order/);
    await phone.pressBack();
    await reads(TOO_SMALL);

    await press('My Menu');
    await press('Skip');
    await reads(SKIPPED);

    await press('My Menu');
    await press('Unskip');
    await reads(COMES);

    // The app knows by itself that the cut-off has passed, before the service says so.
    await press('My Menu');
    // With every answer held back, what follows can only come from the app's own reckoning. The
    // hold must stand before the clocks move.
    const letAnswersCome = await holdBack(page, '**/api/**');
    await turnsOn('2026-03-05T10:00-05:00');
    const cards = page.getByRole('tab', { name: /^Mar 10/ }).filter({ visible: true });
    // The first locator finds any tab of March 10, this one only the order. Together they show
    // that the week has turned into the order and doesn't stand beside it.
    const order = cards.and(page.getByRole('tab', { name: 'Mar 10 On its way' }));
    await press(order);
    await sees(/^ON ITS WAY Delivery by Tue/);
    assert.equal(await cards.count(), 1);
    assert.equal(await page.getByRole('button', { name: /^Skip/ }).count(), 0);
    letAnswersCome();
    // March 31 is new in the row of weeks, so its tab tells that the fresh answers have arrived.
    // The same checks are then made again on the service's word.
    await page.getByRole('tab', { name: /^Mar 31/ }).waitFor();
    await press(order);
    await sees('View Invoice');
    assert.equal(await cards.count(), 1);
    await press('Manage future weeks');
    await rowOf(page, WEEK).waitFor({ state: 'detached' });
    await open(page, 'Delivery');
    await sees('On its way · Tue., Mar. 10');
    await weekOf(page, WEEK).waitFor({ state: 'detached' });
    await press('Home');
    await homeRowOf(page, WEEK).getByText('On its way').waitFor();
  },
);

// Starts at 11:58 p.m. on March 4, a minute before the cut-off. Two minutes later it is midnight,
// and the week is closed.
journey(
  'a cut-off that passes while a box is being filled closes all that stands on the page',
  { scenario: 'subscriber with three weeks', clock: '2026-03-04T23:58-05:00' },
  async ({ page, logsIn, press, sees }) => {
    // Only buttons that can be pressed count. Those that stay on the page but are disabled are
    // fine.
    const changes = page
      .getByRole('button', { name: /^(Add one|Remove)/, disabled: false })
      .filter({ visible: true });
    await logsIn();
    await press('My Menu');
    await press('Change meals');
    // There must be something to change first, or the zeros below would prove nothing.
    await changes.first().waitFor();
    await page.clock.fastForward(2 * 60_000);
    await sees(/^ON ITS WAY/);
    assert.equal(await changes.count(), 0);
    await phoneOf(page).opens('Cart');
    await sees('In transit');
    assert.equal(await changes.count(), 0);
  },
);

journey(
  'nobody is congratulated on a box that is too small to be sent, nor told that it was picked for them',
  { scenario: 'box below its minimum', clock: IN_MARCH, language: 'fr' },
  async ({ page, logsIn, press, sees }) => {
    const PICKED = /^Nous avons pré-selectionné/;
    const DONE = /^Commande terminée/;
    const FISH = 'RTC-207';
    await logsIn();
    await press('Mon Menu');
    await sees(/^1 dans votre boîte/);
    assert.equal(await page.getByText(PICKED).count(), 0);

    await press('Modifier les repas');
    // The dish now has four portions but is still the only one, so the box remains incomplete and
    // the congratulation must stay away.
    await cardOf(page, FISH).add();
    await press('Fini');
    await sees('1 dans votre boîte (4 portions)');
    await sees(/^INCOMPLÈTE/);
    assert.equal(await page.getByText(DONE).count(), 0);

    await press('Modifier les repas');
    // One more of the same dish lifts the box over its minimum. Now the congratulation is due, and
    // the heading changes with it.
    await cardOf(page, FISH).plus();
    await press('Fini');
    await sees(/^Commande terminée\s! Vous venez de réduire votre facture d'épicerie/);
    await sees(/^À VENIR/);
  },
);
