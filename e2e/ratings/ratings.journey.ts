/*
 * Takes the rating sheet that comes up after a delivery through saving, thanking, putting off and
 * a change of delivery. The journeys share one scenario and a fixed clock, since whether the app
 * asks depends on the day. What the app sent is read from the service's list of requests, which
 * shows repeated or premature calls that the page itself would not.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { choosesStreet } from '../address/form.ts';
import { savesCard } from '../funnel/forms.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { opensInAccount } from '../subscription/account.ts';

/** A Monday. The latest box came on 28 April, the next comes tomorrow. */
const TO_RATE = { scenario: 'delivery to rate', clock: '2026-05-04T12:00-04:00' };
const QUESTION = 'How did you like these products?';
const THANKS = 'Thank you for helping us out!';
const SAVE = '/api/v2/ratings/save';

/**
 * product counts from 0 down the sheet, so star(page, 1, '2 Stars') gives two stars to the second
 * product.
 */
const star = (page: Page, product: number, name: string) =>
  page.getByRole('radiogroup').nth(product).getByRole('radio', { name });

journey('a delivery is rated, although the first save fails', TO_RATE, async (tools) => {
  const { page, logsIn, press, pressTwice, sees, missesSight, service } = tools;
  await logsIn();
  await sees(QUESTION);
  await press(star(page, 1, '2 Stars'));
  await press('Too small');
  await press('Leave more feedback');
  await page.getByPlaceholder('Tell us a little bit more...').fill('We were still hungry');

  await service.fail({ path: SAVE, status: 400, times: 1 });
  // Holding the save back keeps it under way while the button is pressed twice and the phone goes
  // back, so both can be tried before the failure comes.
  const letThemArrive = await holdBack(page, `**${SAVE}`);
  await pressTwice('Save & continue');
  // Nothing closes the sheet while the stars are on their way.
  await phoneOf(page).pressBack();
  letThemArrive();
  await sees('A problem occurred, please try again');
  // The button is at the end of the sheet, the alert at its top.
  await page.waitForFunction(
    (alert) => {
      // Tells whether the alert is really in view: the topmost element 5 pixels inside its corner
      // has to belong to it. Scrolled out or covered, the alert fails this although its text is in
      // the document.
      const { x = 0, y = 0 } = alert?.getBoundingClientRect() ?? {};
      return alert?.contains(document.elementFromPoint(x + 5, y + 5));
    },
    await page.getByText('A problem occurred, please try again').elementHandle(),
  );
  assert.equal(await page.getByText(THANKS).count(), 0);

  await press('Save & continue');
  await sees(THANKS);
  await press('Continue Shopping');
  await missesSight(THANKS);
  await missesSight(QUESTION);
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();

  // The double press made one request, which failed, and the later press made the one that was
  // saved; more has to be empty.
  const [failed, saved, ...more] = await service.requests(SAVE);
  assert.deepEqual([failed?.status, saved?.status, more], [400, 200, []]);
  assert.partialDeepStrictEqual(saved?.body, {
    products: [{ rating: 2, reasons: ['portion'], comment: 'We were still hungry' }],
  });
});

journey('liking everything brings thanks and leads to the referrals', TO_RATE, async (tools) => {
  const { page, logsIn, press, sees, missesSight } = tools;
  await logsIn();
  await press(star(page, 0, '5 Stars'));
  // The sheet has no size under another tab, and has to bear that.
  for (const tab of ['Kindrell', 'Home', 'Kindrell', 'Home']) await press(tab);
  await press('Save & continue');
  await sees(THANKS);
  await press('Continue Shopping');
  await missesSight(THANKS);
  await page.getByRole('tab', { name: /Rewards|Kindrell/, selected: true }).waitFor();
  await press('Back');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

journey('the stars of one delivery are not taken over by the next', TO_RATE, async (tools) => {
  const { page, logsIn, press, sees, service } = tools;
  const products = [{ sku: 'RTC-101', name: 'Chicken' }];
  // Here fail supplies a body and no error. Orders 76 and 77 hold the same product, so the app can
  // tell their stars apart by the order alone.
  await service.fail({ path: '/api/ratings', body: { orderId: 76, products } });
  await logsIn();
  await press(star(page, 0, '5 Stars'));
  await sees('Leave more feedback');

  await service.fail({ path: '/api/v2/ratings', body: { orderId: 77, products } });
  await phoneOf(page).comeBack();
  await sees(/purchase #77/);
  assert.equal(await page.getByRole('radio', { checked: true }).count(), 0);
});

journey('ratings are put off for a day, also over a restart', TO_RATE, async (tools) => {
  const { page, logsIn, press, sees, missesSight, service } = tools;
  const timesAsked = async () => (await service.requests('/api/*ratings')).length;
  await logsIn();
  await sees(QUESTION);
  await press('Skip');
  await missesSight(QUESTION);
  // The reload has to come after the store has been written; earlier, the skip could be lost with
  // the page.
  await page.waitForFunction(() => String(localStorage.REDUX_STORE).includes('rating'));
  const before = await timesAsked();

  const credits = async () => (await service.requests('/api/user/*/credit')).length;
  let known = await credits();
  await page.reload();
  // One credit answer more than before the reload shows that the app has read from the service
  // again, so an unchanged count of rating requests means something.
  await service.answered('/api/user/*/credit', known + 1);
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  assert.equal(await timesAsked(), before);

  // What the app knows of her last address is void with a new one.
  await opensInAccount(page, 'UserProfile');
  await press('Edit');
  await choosesStreet(page, '9 Queen Street West');
  await press('Save');
  known = await credits();
  await savesCard(page);
  await service.answered('/api/user/*/credit', known + 1);
  await sees(/^9 Queen Street West/);
  assert.equal(await timesAsked(), before);
  await press('Home');

  // From 12:00 on 4 May to 12:10 on 5 May is 24 hours and 10 minutes, just past the day.
  await page.clock.setSystemTime(new Date('2026-05-05T12:10-04:00'));
  await phoneOf(page).comeBack();
  await sees(QUESTION);
  assert.deepEqual(await service.requests(SAVE), []);
});
