/*
 * Follows a subscriber through the weeks on Home: opening a week in the menu, taking a skip back,
 * reading the orders again. Faults and held requests make the service slow or wrong at a chosen
 * moment. The rows are then found by date, and the recorded requests tell whether a press was
 * really sent. Several journeys reload the page or come back to it, so the order matters: first
 * wait until the data is there or kept, then interrupt.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { IN_MARCH } from '../deliveries/places.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { asCustomer } from '../plans/amounts.ts';
import { dishesOf, ORDERS, pillOf, rowOf, UNSKIP } from './home.ts';

/**
 * The days are given with `\b` at the end, since /Mar 3/ alone would also match March 30.
 */
const menuIsAt = (page: Page, day: RegExp) =>
  page.getByTestId('my-menu-page').getByRole('tab', { name: day, selected: true }).waitFor();

journey(
  'A subscriber looks at the box on its way, takes a skip back and shops that week',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, service, logsIn, sees, press, pressTwice, types }) => {
    await logsIn();
    await sees('Hi Camille,');
    await sees('You have $12.50 credits');
    await rowOf(page, '2026-03-03').getByText('Delivery by Tuesday, Mar 3').waitFor();
    await press(pillOf(page, '2026-03-03', 'View Details'));
    await menuIsAt(page, /Mar 3\b/);

    // What she looks for in the menu of the skipped week narrows no row of Home.
    await press(page.getByRole('tab', { name: /Mar 10\b/ }));
    await press('Filter & Search');
    await types('Search products', 'lobster');
    await press('View Results');
    await press('Home');

    // `nth` counts from 0, so this waits for a third dish, more than the search for one word
    // should leave if it reached this row.
    await dishesOf(page, '2026-03-10').nth(2).waitFor();
    const searches = JSON.stringify(await service.requests('/1/indexes/*'));
    assert.match(searches, /3MKMain > 3MKPlanFamily/);

    // The answer takes 1.5 seconds, so that the second of the two presses comes while the first is
    // still under way.
    await service.fail({ path: UNSKIP, status: 400, times: 1, delay: 1_500 });
    await pressTwice(pillOf(page, '2026-03-10', 'Unskip'));
    await sees('Oops, something went wrong.');
    // The week is back although its order can't be read again.
    await service.fail({ path: ORDERS, status: 400, times: 1 });
    await press(pillOf(page, '2026-03-10', 'Unskip'));
    await sees('Not up to date');
    await rowOf(page, '2026-03-10').getByText('Upcoming').waitFor();
    // One for the double press that failed, and one for the press that worked.
    assert.equal((await service.requests(UNSKIP)).length, 2);

    // The number is a place in the strip and not a date. Here card 1 is March 10; in the journey
    // with the closed kitchen it is March 17.
    await press(page.getByTestId('my-menu-date-select-card-1'));
    await menuIsAt(page, /Mar 10\b/);
  },
);

journey(
  'The link that appears where “Unskip” was takes no press at first',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, logsIn, pressTwice, canPress }) => {
    const link = rowOf(page, '2026-03-10').getByTestId('filled-anew');
    await logsIn();
    // Taking the skip back puts the link where the button was, so the second press would land on
    // it. The link has to be there afterwards, and then become usable.
    await pressTwice(pillOf(page, '2026-03-10', 'Unskip'), { outcome: () => link.waitFor() });
    await canPress(link);
  },
);

journey(
  'A row opens its own week although an earlier one has no order, and a dish its page',
  { scenario: 'subscriber with three weeks', clock: IN_MARCH },
  async ({ page, service, logsIn, press }) => {
    // The order is made up, with a `sku` of its own that can be recognised in the request for the
    // dish's page.
    const line = { product_id: 1, sku: 'none', name: 'Soup', type: 'recipe', quantity: 1 };
    const order = { order_id: 1, status: 'INCOMPLETE', line_items: [line] };
    // The only order is for March 24. A row that opened the menu by the order's place in the list
    // would lead to the first week instead.
    await service.fail({ path: ORDERS, body: [{ ...order, delivery_date: '2026-03-24' }] });
    await logsIn();
    await press(pillOf(page, '2026-03-24', 'Shop'));
    await menuIsAt(page, /Mar 24\b/);
    // The fourth card of the strip, which has to move for it.
    const card = await page.getByRole('tab', { name: /Mar 24\b/ }).boundingBox();
    // An element can be found and still lie beside the window, so its right edge is calculated: a
    // card at x = 320 that is 80 wide ends at 400 and fails.
    assert.ok(card && card.x + card.width <= 390, 'The chosen week is out of sight.');

    await press('Home');
    await press(dishesOf(page, '2026-03-24'));
    // The dish's page has opened when something with the made-up `sku` in its path has been
    // answered.
    await service.answered('*/none*');
  },
);

journey(
  'A week that a notice locks stays skipped, also when the notices did not come at the start',
  { scenario: 'kitchen closed', clock: IN_MARCH },
  async ({ page, service, logsIn, press }) => {
    // A locator is looked up anew at each use, so this one still serves after the reload.
    const unskip = pillOf(page, '2026-03-17', 'Unskip');
    await logsIn();
    await rowOf(page, '2026-03-17').getByText('Skipped').waitFor();
    await unskip.waitFor({ state: 'detached' });
    // The reload starts from what the phone has stored, so the orders must have been stored before
    // it.
    await phoneOf(page).keeps('line_items');

    // `containing` limits the fault to the notices. Other content under the same path still
    // arrives.
    const notices = { path: '/content/*', containing: 'notificationMessagingSystem' };
    await service.fail({ ...notices, status: 400, times: 1 });
    await page.reload();
    // Without the notices the week looks open and offers the button. The press must lead to the
    // lock, not to the service, which the empty list at the end confirms.
    await press(unskip);
    await unskip.waitFor({ state: 'detached' });

    await press(page.getByTestId('my-menu-date-select-card-1'));
    await menuIsAt(page, /Mar 17\b/);
    assert.deepEqual(await service.requests(UNSKIP), []);
  },
);

journey(
  'A discount opens from its week, where it takes the skip back, and the closed invitation returns',
  { scenario: 'discount over four boxes', clock: IN_MARCH },
  async ({ page, logsIn, press, sees }) => {
    const invitation = page.getByTestId('rewards-banner-link');
    await logsIn();
    await sees('You are getting 30% off');
    await invitation.waitFor();
    await press('Close');
    await invitation.waitFor({ state: 'detached' });

    // Looked for inside the row of March 17, because the discount covers several boxes and may
    // have a banner in others.
    const banner = rowOf(page, '2026-03-17').getByTestId('discount-banner');
    const sheet = page.getByTestId('bottom-sheet-discount-info');
    await press(banner);
    await sheet.waitFor();
    // A notification leads Home, also from a sheet of Home's own.
    await phoneOf(page).receivePush({ data: { message: 'Dinner is on its way' } });
    await press('Dinner is on its way');
    // The sheet has to be gone before the banner is pressed again, or the next wait could be met
    // by the old one.
    await sheet.waitFor({ state: 'detached' });

    await press(banner);
    await sheet.waitFor();
    // Behind the sheet it is seen, and can't be pressed.
    await sees('Who would you cook for?');
    await invitation.waitFor({ state: 'detached' });
    await press(sheet.getByRole('button', { name: /unskip/i }).last());
    await pillOf(page, '2026-03-17', 'Shop').waitFor();
    // This press also shows that the sheet has closed, since the invitation could not be pressed
    // behind it.
    await press(invitation);
    await sees('Sharing is saving!');
  },
);

// `as const` keeps each scenario with its own banner as a pair, so that the first stays an exact
// name and the second a text or a pattern.
for (const [scenario, banner] of [
  ['discount over four boxes', 'You are getting 30% off'],
  ['card expired', /^Your credit card has expired/],
] as const) {
  journey(
    `Home fills from what was saved, and nothing moves when the service answers: ${scenario}`,
    { scenario, clock: IN_MARCH },
    async ({ page, service, logsIn, sees }) => {
      await logsIn();
      // The banners must have been stored before the reload, since Home is to fill from them.
      await phoneOf(page).keeps('homeBanners');

      const letAnswerCome = await holdBack(page, /\/api\/user\?/);
      // The orders come 300 milliseconds late and the customer's record waits for its release, so
      // the rows that are waited for next can come from storage.
      await service.fail({ path: ORDERS, delay: 300 });
      await page.reload();
      for (const date of ['03-10', '03-17', '03-24']) {
        await dishesOf(page, `2026-${date}`).first().waitFor();
      }
      await page.getByText('Made for you').waitFor();
      // A font that arrives later could change the height of the text and would look like a
      // movement.
      await page.evaluate(() => document.fonts.ready);

      // A handle leaves the set inside the page, where the observer goes on adding to it. A plain
      // `evaluate` would bring back a copy of the first moment only.
      const looks = await page.evaluateHandle(() => {
        const seen = new Set<string>();
        const look = () => {
          const parts = '[data-testid^=home-deliver], [data-testid=delivery-carousel]';
          const tops = [...document.querySelectorAll(parts)].map(
            (part) => part.getBoundingClientRect().top,
          );
          // Joined into text because a set compares text by its content. Tops of 120 and 360 give
          // "120,360"; the same places again add nothing, and 121 instead of 120 adds a second
          // entry.
          seen.add(tops.join());
        };
        // The first look comes before any change, so the places from the start are in the set.
        look();
        new MutationObserver(look).observe(document.body, { childList: true, subtree: true });
        return seen;
      });
      letAnswerCome();
      await sees(banner);
      // The second answer is waited for: the login has already had one, and the reload asks again.
      await service.answered('/api/user/*/card', 2);
      await service.answered('/api/coupon/user/*', 2);
      await service.answered(ORDERS, 2);
      const seen = await looks.evaluate((all) => [...all]);
      // A single entry means that the places were the same at each look. On failure the list shows
      // where the parts went.
      assert.equal(seen.length, 1, seen.join('\n'));
    },
  );
}

journey(
  'Orders that fail to come can be asked for again, and having none is said too',
  { scenario: 'subscriber with three weeks', clock: IN_MARCH },
  async ({ page, service, logsIn, press, sees }) => {
    await service.fail({ path: ORDERS, status: 400, times: 1 });
    // The credit keeps failing for the whole journey, while the orders fail once. So the check for
    // the missing hint below is made with the credit still absent.
    await service.fail({ path: '/api/user/*/credit', status: 400 });
    await logsIn();
    await sees('Hi Camille');
    await sees('We couldn’t load your orders');
    await press('Try again');
    await dishesOf(page, '2026-03-10').first().waitFor();
    // That the credit failed says nothing about them.
    assert.equal(await page.getByText('Not up to date').count(), 0);

    // An empty list is a proper answer, and has to be told apart from orders that could not be
    // loaded.
    await service.fail({ path: ORDERS, body: [] });
    await page.reload();
    await sees('No deliveries are planned at the moment.');
  },
);

journey(
  'What was changed on another phone shows when she comes back, and covers nothing until then',
  { scenario: 'subscriber with three weeks', clock: IN_MARCH },
  async ({ page, service, logsIn }) => {
    const dishes = dishesOf(page, '2026-03-10');
    await logsIn();
    await dishes.nth(2).waitFor();
    // The change is made directly at the service, as the same customer, and the page is not told.
    // The dish's name comes back, so that its disappearance can be watched.
    const dish = await (await asCustomer(service, 'camille@example.com')).leavesOutADish();
    const letOrdersCome = await holdBack(page, `**${ORDERS}`);
    // Begun before the page comes back and awaited after it; a request that had already gone out
    // would be missed.
    const isAsked = page.waitForRequest(`**${ORDERS}`);
    // They are read once a minute at most.
    await page.clock.fastForward(60_000);
    await phoneOf(page).comeBack();
    await isAsked;
    // Playwright hovers only where the element itself would receive the pointer, so this fails if
    // something lies over the dish while the orders are awaited.
    await dishes.filter({ hasText: dish }).hover();
    letOrdersCome();
    await dishes.filter({ hasText: dish }).waitFor({ state: 'detached' });
    // There were at least three, and the one left out is gone. A row that had been emptied or
    // filled anew would not give two.
    assert.equal(await dishes.count(), 2);
  },
);

journey(
  'News from another screen is told on arrival',
  { scenario: 'subscriber with three weeks', clock: IN_MARCH },
  async ({ page, logsIn, sees }) => {
    // The parameters are nested as the screens are: the tabs, then the Home tab, then Home, which
    // receives the news.
    const arrive = (homeScreenProps: object) =>
      phoneOf(page).opens('MainTabs', {
        screen: 'HomeTab',
        params: { screen: 'Home', params: { homeScreenProps } },
      });
    await logsIn();
    // Home is already open and filled, so the news has to reach a screen that is there and not one
    // that is just being built.
    await dishesOf(page, '2026-03-10').first().waitFor();
    await arrive({ toast: { show: true, text: 'Glad you are staying', type: 'success' } });
    await sees('Glad you are staying');
  },
);
