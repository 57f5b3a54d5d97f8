/*
 * Drives the app through skipping a week and taking the skip back, from Home, the menu, the
 * deliveries, the list of future weeks and the cart. A journey logs in, presses what a customer
 * would press, and then reads the screen and often the requests the service has logged. Server
 * trouble comes from faults set on the service, and slow answers from holding requests back in the
 * page. Both must be in place before the press they are meant for.
 */
import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';

import { keyboardOf } from '../accessibility/keyboard.ts';
import { pillOf, rowOf as homeRowOf } from '../home/home.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { IN_MARCH, open, rowOf, weekOf } from './places.ts';

const OOPS = 'Oops, something went wrong.';
const FORBIDDEN = 'This delivery can’t be skipped';
/**
 * One pattern sets the faults, reads the log and, with ** in front, holds the request back, so
 * that all three speak of the same call.
 */
const SKIP = '/api/cart/user/*/skip';
/**
 * The New Year journey spreads this and then gives its own clock and language, which win because
 * they come later.
 */
const subscriber = { scenario: 'subscriber with three weeks', clock: IN_MARCH };

journey(
  'a week is skipped through two server errors, stays so, and comes back filled',
  subscriber,
  async ({ page, service, logsIn, press, sees }) => {
    // One press on "Skip this week" has to outlast both failures: the statuses are used up in
    // turn, and the third request gets through.
    await logsIn();
    await open(page, 'Delivery');
    const week = weekOf(page, '2026-03-17');
    await press(week.getByRole('button', { name: 'Edit Delivery' }));
    await sees('Tuesday, March 17, 2026');
    await service.fail({ path: SKIP, statuses: [500, 502] });
    await press('Skip this week');
    await week.getByText('Skipped').waitFor();
    // It has lost its dishes, and still stands where she looks.
    await page.waitForFunction(() => {
      // A card that is missing counts as -1 and fails the test, so the wait goes on until the card
      // is there and its upper edge lies less than 400 pixels below the top of the window.
      const card = document.querySelector('[data-testid="week-2026-03-17"]');
      const top = card?.getBoundingClientRect().top ?? -1;
      return top > 0 && top < 400;
    });
    // Three requests came from a single press, so the app itself repeated the first two. A fourth
    // entry would mean that it went on after its success.
    assert.deepEqual(
      (await service.requests(SKIP)).map(({ status }) => status),
      [500, 502, 200],
    );

    // The reload drops what the page held in memory. The Unskip button can only be found
    // afterwards if the skip outlived the page.
    await page.reload();
    await sees('Home');
    await open(page, 'Delivery');
    await press('Unskip Tue., Mar. 17');
    await week.getByText('3 items').waitFor();
    await week.getByText('Scheduled').waitFor();
  },
);

// The number of failures is what the app bears at one press before it gives up: three for a 500,
// but just one for a 409, which it must not repeat by itself.
for (const [how, fault] of [
  ['fails three times', { status: 500, times: 3 }],
  // That doesn't mean that the week can't be skipped.
  ['is refused', { status: 409, times: 1 }],
] as const) {
  journey(
    `a skip that ${how} says so, and can be tried again`,
    subscriber,
    async ({ page, service, logsIn, press, sees }) => {
      await logsIn();
      await open(page, 'ManageFutureDeliveries');
      await service.fail({ path: SKIP, ...fault });
      // If the app repeated a 409, that second request would succeed and the message below would
      // never come.
      await press('Skip Tuesday, March 10');
      await sees(OOPS);
      // The row has to fall back to its scheduled state, or there would be no Skip button to press
      // again.
      await rowOf(page, '2026-03-10').getByText('Delivery Scheduled').waitFor();
      await press('Skip Tuesday, March 10');
      await rowOf(page, '2026-03-10').getByText('Delivery Skipped').waitFor();
      // The failed requests and the one that worked: 3 + 1 = 4 after the server errors, 1 + 1 = 2
      // after the refusal.
      assert.equal((await service.requests(SKIP)).length, fault.times + 1);
    },
  );
}

journey(
  'the second half of a double press finds nothing where “Skip” or “Unskip” was',
  subscriber,
  async ({ page, logsIn, press, pressTwice, canPress, sees }) => {
    await logsIn();
    await press('My Menu');
    // The outcome waits for the state to which the first press leads. Were the second press to
    // reach an Unskip button in the same place, the week would not stay skipped.
    await pressTwice('Skip', { outcome: () => sees(/^SKIPPED/) });
    // The same tab is still selected, so the second press has not switched the menu either.
    await page
      .getByRole('tab', { name: 'Ready-to-cook', selected: true })
      .filter({ visible: true })
      .waitFor();

    await open(page, 'Delivery');
    const week = weekOf(page, '2026-03-10');
    // The week was skipped in the menu above, which is why its card offers Unskip here. The name
    // goes on after that word, hence the pattern.
    await pressTwice(week.getByRole('button', { name: /^Unskip/ }), {
      outcome: () => week.getByText('Scheduled').waitFor(),
    });
    // The card now offers "Shop now", which must be there for a later, deliberate press and not
    // have been set off by the second one.
    await canPress(week.getByRole('button', { name: 'Shop now' }));
  },
);

journey(
  'a press on what stood there before a week was skipped or taken back does nothing',
  subscriber,
  async ({ page, service, logsIn, press, pressTwice, canPress, sees }) => {
    await logsIn();
    await press('My Menu');
    // Here the second press is aimed at another button, the cart's, and not at the place of the
    // first.
    await pressTwice('Skip', {
      outcome: () => sees(/^SKIPPED/),
      on: page.getByTestId('cart-button').filter({ visible: true }),
    });
    await open(page, 'ManageFutureDeliveries');
    // A second skipped week is needed, so that another Unskip button stands on the page when March
    // 10 is taken back.
    await press('Skip Tuesday, March 17');
    await rowOf(page, '2026-03-17').getByText('Delivery Skipped').waitFor();
    await open(page, 'Delivery');
    const week = weekOf(page, '2026-03-10');
    await pressTwice('Unskip Tue., Mar. 10', {
      outcome: () => week.getByText('Scheduled').waitFor(),
      on: page.getByRole('button', { name: 'Unskip Tue., Mar. 17' }),
    });
    await canPress(week.getByRole('button', { name: 'Shop now' }));
    // Two skips and one unskip, for March 10, March 17 and March 10 again. A second "unskip" would
    // show that the press on the button of March 17 had got through.
    assert.deepEqual(
      (await service.requests('/api/cart/user/*')).map(({ path }) => path.split('/').at(-1)),
      ['skip', 'skip', 'unskip'],
    );
  },
);

journey(
  'a week without a cart is skipped and taken back across New Year, in French',
  { ...subscriber, clock: '2026-11-30T12:00-05:00', language: 'fr' },
  async ({ page, service, logsIn, press, sees }) => {
    await logsIn();
    // This fault has no number of times, and is lifted by hand below before the page is tried
    // again.
    await service.fail({ path: '/api/user/*/future-skipped-cart', status: 400 });
    await open(page, 'ManageFutureDeliveries');
    await sees('Impossible de charger cette page');
    await service.control('DELETE', 'faults');
    await press('Réessayer');
    await sees('Décembre 2026');
    await sees('Janvier 2027');
    // From November 30 the list reaches over the turn of the year, so the date under which the row
    // is found must carry 2027.
    await press('Sauter mardi 5 janvier');
    await rowOf(page, '2027-01-05').getByText('Livraison sautée').waitFor();
    await press('Commander mardi 5 janvier');
    await rowOf(page, '2027-01-05').getByText('Livraison planifiée').waitFor();
    const sent = await service.requests('/api/cart/user/*');
    // Weeks without a cart have calls of their own. A plain "skip" or "unskip" among the last
    // parts of the paths would fail here.
    assert.deepEqual(
      sent.map(({ path }) => path.split('/').at(-1)),
      ['skip-future', 'unskip-future'],
    );
  },
);

journey(
  'an impatient press that meets the late answer to a skip does not take it back',
  subscriber,
  async ({ page, service, logsIn, pressTwice, canPress }) => {
    await logsIn();
    await open(page, 'ManageFutureDeliveries');
    const row = rowOf(page, '2026-03-17');
    // The hold must stand before the press, or the answer could come before the row was seen
    // waiting.
    const letAnswerCome = await holdBack(page, `**${SKIP}`);
    await pressTwice('Skip Tuesday, March 17', {
      // The row shows that it is busy, five seconds pass on the page's clock, and only then does
      // the answer come. Unskip thus appears where an impatient customer is still pressing.
      outcome: async () => {
        await row.getByRole('progressbar').first().waitFor();
        await page.clock.runFor(5_000);
        letAnswerCome();
        await row.getByRole('button', { name: /^Unskip/ }).waitFor();
      },
    });
    await canPress(row.getByRole('button', { name: /^Unskip/ }));
    // The button may be pressed by now, yet the press that met the answer has sent nothing.
    assert.deepEqual(await service.requests('/api/cart/user/*/unskip'), []);
  },
);

journey(
  'a week in which the kitchen is closed is offered nowhere',
  { scenario: 'kitchen closed', clock: IN_MARCH, language: 'fr' },
  async ({ page, logsIn, press, sees }) => {
    const CLOSED = 'Cette livraison ne peut plus être modifiée';
    // "Commander" begins the French name of the button that takes a skip back. Counting doesn't
    // wait, so each count below comes after the words for the closed week have appeared. Before
    // that, zero could simply mean that the page was still empty.
    const isOffered = () =>
      page
        .getByText(/^Commander/)
        .filter({ visible: true })
        .count();
    await logsIn();
    await homeRowOf(page, '2026-03-17').getByText('Sautée').waitFor();
    await homeRowOf(page, '2026-03-17').getByText(CLOSED).waitFor();
    assert.equal(await isOffered(), 0);
    await press('Mon Menu');
    await press(page.getByRole('tab', { name: /17 Sautée/ }));
    await sees('SAUTÉE');
    await sees(CLOSED);
    assert.equal(await isOffered(), 0);
    await open(page, 'Delivery');
    await weekOf(page, '2026-03-17').getByText(CLOSED).waitFor();
    assert.equal(await isOffered(), 0);
    await open(page, 'ManageFutureDeliveries');
    await rowOf(page, '2026-03-17').getByText(CLOSED).waitFor();
    assert.equal(await isOffered(), 0);
  },
);

journey(
  'a week that may not be skipped says so when that is tried, and is offered no more',
  { scenario: 'box that may not be emptied', clock: IN_MARCH },
  async ({ page, service, logsIn, press }) => {
    await logsIn();
    await open(page, 'ManageFutureDeliveries');
    await press('Skip Tuesday, March 17');
    // The reason is told twice, in an alert at once and then in the row, where it takes the place
    // of the buttons.
    await page.getByRole('alert').getByText(FORBIDDEN).waitFor();
    await rowOf(page, '2026-03-17').getByText(FORBIDDEN).waitFor();
    assert.equal(await rowOf(page, '2026-03-17').getByRole('button').count(), 0);
    // A refusal for good is not repeated by the app, unlike the server errors in the first
    // journey.
    assert.equal((await service.requests(SKIP)).length, 1);
  },
);

// Each round skips the week again and takes it back from another place: Home, the menu, the
// deliveries, the list of future weeks and the cart. The order matters, since each round needs the
// week skipped and starts from the screen on which the last one ended.
journey(
  'wherever a skip is taken back, the customer reads once that the box starts over',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, service, logsIn, press, sees }) => {
    const WEEK = '2026-03-10';
    const NEWS = /^This box starts over/;
    const news = page.getByTestId('filled-anew').filter({ visible: true });
    // Without "exact" the name would match "Unskip" as well, because names are otherwise compared
    // by part and without regard to case.
    const skip = page.getByRole('button', { name: 'Skip', exact: true }).filter({ visible: true });
    // Asks what lies at the middle of the button. For one at (20, 600) that is 100 wide and 40
    // high, the point is (70, 620). The button itself or something inside it counts as free.
    // Whatever covers it does not, nor does a point outside the window, where nothing is found.
    const isFree = () =>
      skip.evaluate((button) => {
        const { x, y, width, height } = button.getBoundingClientRect();
        return button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
      });
    // The pause runs on real time, not on the page's clock, and the loop has no limit of its own.
    const skipsAgain = async () => {
      await press('My Menu');
      // While the button is covered a press would scroll the page, and a scrolled heading has no buttons.
      while (!(await isFree())) await wait(50);
      await press('Skip');
      await sees(/^SKIPPED/);
    };
    await logsIn();
    await press(pillOf(page, WEEK, 'Unskip'));
    await homeRowOf(page, WEEK).getByText(NEWS).waitFor();
    await press(news);
    await page.getByRole('button', { name: 'Done' }).waitFor();
    await press('Home');
    await pillOf(page, WEEK, 'Shop').waitFor();
    // Once read, the news must be gone from Home. This waits for it to leave the page, not just to
    // be hidden.
    await news.waitFor({ state: 'detached' });

    await press('My Menu');
    await press('Done');
    await sees(/^We picked 3 meals/);
    await skipsAgain();
    await press('Unskip');
    await sees(NEWS);

    await skipsAgain();
    await open(page, 'Delivery');
    await press('Unskip Tue., Mar. 10');
    await weekOf(page, WEEK).getByText(NEWS).waitFor();

    await open(page, 'ManageFutureDeliveries');
    await press('Skip Tuesday, March 10');
    await press('Unskip Tuesday, March 10');
    await rowOf(page, WEEK).getByText(NEWS).waitFor();
    // Nobody has chosen anything yet for a week that has no cart.
    await press('Skip Tuesday, April 7');
    await press('Unskip Tuesday, April 7');
    // The count below doesn't wait, so the answer for April 7 has to be in first. Otherwise news
    // that came late would be missed.
    await service.answered('/api/cart/user/*/unskip-future');
    // The one left belongs to March 10, and April 7 has added none.
    assert.equal(await news.count(), 1);

    // Back from the list, so that the next skip can start from the menu.
    await phoneOf(page).pressBack();
    await skipsAgain();
    await phoneOf(page).opens('Cart');
    await press('Add to Cart: Bananas');
    await press('Unskip Tue., Mar. 10');
    await sees(NEWS);
  },
);

journey(
  'a skip is taken back while nothing can be read: the box says so, and comes at another try',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, service, logsIn, press, pressAtOnce, sees }) => {
    await logsIn();
    await press('My Menu');
    await press(page.getByRole('tab', { name: /Mar 10\b/ }));
    await sees(/^SKIPPED/);
    // Only reading fails. The request that takes the skip back is no GET and still gets through.
    await service.fail({ path: '/api/user/*', method: 'GET', status: 400 });
    await service.fail({ path: '/api/cart/*', method: 'GET', status: 400 });
    // The box is read again some seconds later, which would bring the message too.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5_000);
    await pressAtOnce('Unskip');
    await sees('We couldn’t load your box');
    await page.clock.resume();
    // The faults must be lifted before "Try again", which would otherwise fail as well.
    await service.control('DELETE', 'faults');
    await press('Try again');
    await sees('Mild Butter Chicken');
  },
);

journey(
  'after taking a skip back on a slow line, the keyboard goes on from the same place',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, logsIn, sees }) => {
    await logsIn();
    await open(page, 'Delivery');
    // The order stands above the weeks, and moves them down when it comes.
    await sees('View Invoice');
    const week = weekOf(page, '2026-03-10');
    const edit = week.getByRole('button', { name: /^Edit Delivery/ });
    const isBusy = week.getByRole('progressbar').first();
    const keyboard = keyboardOf(page);
    // The button that has the focus here is the one that will disappear when the skip is taken
    // back.
    await keyboard.reaches(week.getByRole('button', { name: /^Unskip/ }));
    // The box is read twice, and the card is free for a moment in between.
    const letWeeksCome = await holdBack(page, '**/api/user/*/cart');
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5_000);
    await page.keyboard.press('Enter');
    await edit.waitFor();
    // This is the free moment: the card shows Edit and is no longer busy, while the weeks are
    // still held back.
    await isBusy.waitFor({ state: 'detached' });
    // The second hold must be set before the first is let go, or the box could be read before
    // anyone stopped it.
    const letBoxCome = await holdBack(page, /\/api\/cart\/\d+/);
    letWeeksCome();
    await isBusy.waitFor();
    // The card stays busy for 200 milliseconds of the page's time, enough for the focus to get
    // lost if nothing kept it.
    await page.clock.runFor(200);
    letBoxCome();
    await page.clock.resume();
    await keyboard.isOn(edit);
  },
);
