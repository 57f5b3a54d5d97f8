/*
 * Checks that Home and the cart catch up with a customer's change by themselves while some answers
 * are still old or held back. Each journey signs in, skips a week, edits or cancels the
 * subscription or takes out a dish, and then waits for the result on a screen. Three of them share
 * a scenario with late boxes; the others time or replace single answers themselves. Where an
 * answer matters, the wait for it is set up before the step that causes it.
 */
import assert from 'node:assert/strict';

import { cardOf, IN_MAY, opensMenu } from '../cart/box.ts';
import { ORDERS, pillOf, rowOf } from '../home/home.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { choosesDay, opensInAccount } from '../subscription/account.ts';

/** The customer's record has each change at once, weeks and orders have it a second later. */
const LATE_BOXES = {
  scenario: 'subscriber with three weeks',
  clock: IN_MAY,
  habits: ['lateBoxes'],
} as const;

journey(
  'some seconds after a skip, the discount stands beside the next week',
  { scenario: 'every row of the bill', clock: IN_MAY },
  async ({ page, logsIn, press, sees }) => {
    await logsIn();
    await rowOf(page, '2026-05-12').getByText('You are getting $10 off').waitFor();
    // Now the app knows all boxes, and that the next one is charged in full.
    const isRead = page.waitForResponse(/\/api\/cart\/\d+$/);
    // The wait for a box is already set up here, because waitForResponse only notices answers that
    // arrive after it was called.
    await phoneOf(page).comeBack();
    await isRead;
    await press('My Menu');
    await press('Skip');
    await sees(/^SKIPPED/);
    await press('Home');
    await rowOf(page, '2026-05-19').getByText('You are getting $10 off').waitFor();
  },
);

journey(
  'after two skips, the discount stands beside its next week at once, and moves no “Unskip” later',
  { scenario: 'every row of the bill', clock: IN_MAY },
  async ({ page, logsIn, press, sees }) => {
    // The address holds only a cart's id, so the body has to tell whether this is the box of May
    // 19.
    const boxIsRead = () =>
      page.waitForResponse(
        async (answer) =>
          /\/api\/cart\/\d+$/.test(answer.url()) &&
          (await answer.json()).delivery_date.startsWith('2026-05-19'),
      );
    const skips = async (week: RegExp) => {
      await press(week);
      await press('Skip');
      await sees(/^SKIPPED/);
    };
    const unskip = pillOf(page, '2026-05-26', 'Unskip');
    await logsIn();
    await press('My Menu');
    // Skipping May 26 must be followed by a read of May 19, so the app knows that box before May
    // 12 is skipped too.
    const isRead = boxIsRead();
    await skips(/May 26/);
    await isRead;

    await skips(/May 12/);
    // With the box answers held back from here on, the discount beside May 19 has to come from
    // what the app already knows.
    const letBoxesCome = await holdBack(page, /\/api\/cart\/\d+$/);
    await press('Home');
    await rowOf(page, '2026-05-19').getByText('You are getting $10 off').waitFor();
    const place = await unskip.boundingBox();
    const isReadAgain = boxIsRead();
    letBoxesCome();
    await isReadAgain;
    // The late boxes have arrived by now, and a button that had moved could be missed by a finger
    // already on its way.
    assert.deepEqual(await unskip.boundingBox(), place);
  },
);

journey(
  'some seconds after a change of plan, the cart has its meals and their price',
  LATE_BOXES,
  async ({ page, logsIn, press, sees }) => {
    await logsIn();
    await press('My Menu');
    await sees('Mild Butter Chicken');
    await opensInAccount(page, 'EditFlexSubscription');
    await press(page.getByTestId('plan-recipe-card-4'));
    await press('Save');
    await page.getByTestId('edit-flex-subscription-screen').waitFor({ state: 'detached' });
    await phoneOf(page).opens('Cart');
    await sees('$159.84');
  },
);

journey(
  'some seconds after a change of day, Home has the boxes of the new one',
  LATE_BOXES,
  async ({ page, logsIn, press }) => {
    await logsIn();
    await opensInAccount(page, 'EditFlexSubscription');
    await choosesDay(page, 'Friday');
    await press('Save');
    await rowOf(page, '2026-05-15').getByText('Mild Butter Chicken').waitFor();
  },
);

journey(
  'some seconds after a cancellation, Home offers the way back',
  LATE_BOXES,
  async ({ page, service, logsIn, press, sees }) => {
    await logsIn();
    await opensInAccount(page, 'CancelSubscriptionBenefits');
    await press('No thanks, I prefer to cancel');
    await press('It is out of my budget');
    // Late is only what was read before, and a subscriber's past plan wasn't.
    await service.fail({ path: '/api/user/*/subscription/last-cancelled', body: null, times: 2 });
    // The fault is set before this press: the past plan is answered with null twice, and the offer
    // still has to appear.
    await press('Continue');
    await sees('Your subscription has been cancelled');
    await press('Close');
    await press('Home');
    await sees('30% off your next box, and 15% off the one after');
  },
);

journey(
  'some seconds after a dish was taken out, Home lists it no more, though the orders were late',
  { scenario: 'subscriber with three weeks', clock: IN_MAY, habits: [] },
  async (tools) => {
    const { page, service, press } = tools;
    // The wait for the orders starts together with opening the menu, which keeps the answer from
    // before the dish is taken out. It is played back once further down as the late one.
    const [orders, box] = await Promise.all([
      page.waitForResponse(`**${ORDERS}`).then((answer) => answer.json()),
      opensMenu(tools),
    ]);
    await press('Change meals');
    await service.fail({ path: ORDERS, body: orders, times: 1 });
    await cardOf(page, 'RTC-206').minus();
    await box.holds('RTC-206', 0);
    await press('Done');
    await press('Home');
    const row = rowOf(page, '2026-05-12');
    // The dish that stays is awaited first. A row not yet drawn would also lack the other dish,
    // and the next wait would pass too early.
    await row.getByText('Oven Fish and Chips').waitFor();
    await row.getByText('Mild Butter Chicken').waitFor({ state: 'detached' });
  },
);
