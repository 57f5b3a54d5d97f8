/*
 * Checks that what reaches Home late neither moves nor covers what is being looked at or pressed.
 * The usual course is to hold a request back, wait until the rest of the page stands, let the
 * answer go and look again. Where time matters, the page's clock is driven by hand, so that
 * delayed movements have run before the last look.
 */
import assert from 'node:assert/strict';

import { IN_MARCH, open } from '../deliveries/places.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { choosesDay, opensInAccount } from '../subscription/account.ts';
import { dishesOf, ORDERS, pillOf, rowOf } from './home.ts';

journey(
  'At a slow first login the invitation comes into its own room, below the greeting',
  { scenario: 'subscriber with three weeks', clock: IN_MARCH },
  async ({ page, logsIn }) => {
    // Gives the upper edges of the greeting and of the first week. A part that is not visible has
    // no box and would give undefined, which is why a dish of that week is waited for before the
    // first measurement.
    const tops = async () => {
      const parts = [page.getByText('Hi Camille,'), rowOf(page, '2026-03-10')];
      return Promise.all(parts.map(async (part) => (await part.boundingBox())?.y));
    };
    const letCouponCome = await holdBack(page, /\/api\/coupon\/user\//);
    await logsIn();
    await dishesOf(page, '2026-03-10').first().waitFor();
    const before = await tops();
    letCouponCome();
    // Hovering would scroll the page where something lies over the link for a moment.
    const link = await page.waitForSelector('[data-testid=rewards-banner-link]');
    // Measured only when the link has stopped moving, since a place read during the movement would
    // say nothing about the end.
    await link.waitForElementState('stable');
    // Compared exactly: a shift of a single pixel fails.
    assert.deepEqual(await tops(), before);
  },
);

journey(
  'News that comes while the top of Home is in sight hides neither the greeting nor the warning above it',
  { scenario: 'card expired', clock: '2026-05-28T12:00-04:00' },
  async ({ page, service, logsIn, sees }) => {
    await logsIn();
    await dishesOf(page, '2026-06-09').first().waitFor();
    const now = '2026-06-04T12:00-04:00';
    await service.control('POST', 'clock', { now });
    // The page has a clock of its own, so it is set to the same moment as the service. Setting it
    // this way changes the date without running any timers.
    await page.clock.setSystemTime(now);
    await phoneOf(page).comeBack();
    await sees('Hot days ahead');
    // The page would follow a moment later.
    await page.clock.runFor(1_000);
    for (const words of [/^Your credit card has expired/, /^Hi Camille/]) {
      // The place is measured from the top of the window, so a negative `y` means that the words
      // have been scrolled out above it.
      const place = await page.getByText(words).boundingBox();
      assert.ok(place && place.y >= 0, `${words} is out of sight.`);
    }
  },
);

journey(
  'News that pushes the weeks down puts no “Unskip” under the finger',
  {
    scenario: 'subscriber with three weeks',
    clock: '2026-05-28T12:00-04:00',
    // Nothing has to be scrolled: at its top, Home lets the news push the weeks.
    window: { width: 390, height: 1200 },
  },
  async ({ page, service, logsIn, press, sees, canPress }) => {
    await logsIn();
    await open(page, 'ManageFutureDeliveries');
    await press('Skip Tuesday, June 16');
    await press('Home');
    const unskip = pillOf(page, '2026-06-16', 'Unskip');
    await canPress(unskip);

    const now = '2026-06-04T12:00-04:00';
    await service.control('POST', 'clock', { now });
    await page.clock.setSystemTime(now);
    // Only the news is held back. The deliveries can refresh meanwhile, which keeps the two
    // movements of the weeks apart.
    const letNewsCome = await holdBack(page, '**/content/**');
    await phoneOf(page).comeBack();
    // The weeks have moved themselves, and can be pressed again.
    await rowOf(page, '2026-06-09').getByText('On its way').waitFor();
    await canPress(unskip);
    // The clock jumps five seconds ahead and then stands still. From here no timer can lift the
    // cover over the weeks before it has been looked at.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5_000);
    letNewsCome();
    await sees('Hot days ahead');
    // Asks which element lies at the middle of the button. For a button at x = 300 that is 80
    // wide, this is the point at 340. If that element is not part of the button, a press there
    // would not reach it.
    const isCovered = await unskip.evaluate((button) => {
      const { x, y, width, height } = button.getBoundingClientRect();
      return !button.contains(document.elementFromPoint(x + width / 2, y + height / 2));
    });
    assert.ok(isCovered, 'The week takes a press that was meant for a dish.');
    // With time running again the cover can go, and the button must be usable once more.
    await page.clock.resume();
    await canPress(unskip);
  },
);

journey(
  'After another delivery day, its boxes have their room kept beneath the one on its way',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, logsIn, press }) => {
    await logsIn();
    await opensInAccount(page, 'EditFlexSubscription');
    await choosesDay(page, 'Friday');
    // Held back before saving, so that the time between the old boxes and the new ones lasts long
    // enough to be seen.
    const letOrdersCome = await holdBack(page, `**${ORDERS}`);
    await press('Save');
    // The Tuesday box disappears at once, the one on its way stays, and the placeholder keeps the
    // room until the Friday box, March 13, is there.
    await rowOf(page, '2026-03-10').waitFor({ state: 'detached' });
    await rowOf(page, '2026-03-03').getByText('On its way').waitFor();
    const room = page.getByTestId('home-deliveries-skeleton');
    await room.waitFor();
    letOrdersCome();
    await rowOf(page, '2026-03-13').waitFor();
    await room.waitFor({ state: 'detached' });
  },
);

journey(
  'A discount that is opened right after another one was closed stays open',
  { scenario: 'discount over four boxes', clock: IN_MARCH },
  async ({ page, logsIn, press }) => {
    const banner = page.getByTestId('discount-banner').first();
    const sheet = page.getByTestId('bottom-sheet-discount-info');
    await logsIn();
    await press(banner);
    // A press waits until the sheet stands still.
    await sheet.getByRole('button').last().hover();
    await page.keyboard.press('Escape');
    await press(banner);
    await sheet.waitFor();
    // By then the end of the first one's movement has been told.
    await page.clock.runFor(1_000);
    // `count()` looks once and does not wait. Before the second had run, it would also find a
    // sheet that was about to be closed by the first one's ending.
    assert.equal(await sheet.count(), 1);
  },
);
