/*
 * Follows the focus of somebody with only a keyboard while dialogs open, sheets rise and pages
 * move. Each journey first brings the focus to a known place, then lets something happen, and
 * checks where the focus is and whether it can be seen. `keyboardOf` does the walking, while
 * `isFocusInSight` runs inside the page.
 */
import assert from 'node:assert/strict';

import type { Locator } from 'playwright-core';

import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock } from '../menu/menu.ts';
import { choosesDay, opensInAccount } from '../subscription/account.ts';
import { isFocusInSight, keyboardOf } from './keyboard.ts';

journey(
  'the keyboard stays in the dialogs of the account, and is back where it was afterwards',
  // A Thursday, on which a change to Monday costs a delivery and is asked about.
  { scenario: 'western province', clock: '2026-05-07T12:00-04:00' },
  async ({ page, logsIn }) => {
    const { presses, isOn, staysIn } = keyboardOf(page);
    // The opener is pressed by keyboard, so it holds the focus when the dialog comes. After Escape
    // the focus must be on that same control again.
    const asks = async (opener: Locator, question: string) => {
      await presses(opener);
      await staysIn(page.getByRole('dialog', { name: question }));
      await page.keyboard.press('Escape');
      await isOn(opener);
    };
    await logsIn();
    await opensInAccount(page, 'UserSubscriptions');
    await opensInAccount(page, 'EditFlexSubscription');
    // With the day changed, “Save” brings up the question that the next line expects.
    await choosesDay(page, 'Monday');
    await asks(page.getByRole('button', { name: 'Save' }), 'Confirm delivery day change');
    await opensInAccount(page, 'PrivacySettings');
    await asks(page.getByRole('link', { name: 'Delete account' }), 'Delete account');
  },
);

const ABOVE_ALL_TABS = [
  'CalendarOverlayModal',
  'ConfirmationModal',
  'DeliveryConfirmation',
  'DeliveryDateModal',
  'RatingsConfirmationModal',
  'SkipWeekModal',
  'UnskipModal',
  'UpsellModal',
];

journey(
  'the keyboard stays in the dialogs above all tabs',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, logsIn }) => {
    const dialog = page.getByRole('dialog');
    const phone = phoneOf(page);
    await logsIn();
    for (const name of ABOVE_ALL_TABS) {
      await phone.opens(name, { deliveryDate: '2026-05-12' });
      await keyboardOf(page).staysIn(dialog);
      await phone.pressBack();
      // The next round looks for any dialog, so one that is still closing would be taken for the
      // new one.
      await dialog.waitFor({ state: 'detached' });
    }
  },
);

journey(
  'a sheet that covers a part of the page hides none of it from the keyboard',
  { scenario: 'delivery to rate', clock },
  async ({ page, logsIn }) => {
    const { reaches } = keyboardOf(page);
    const sheet = page.getByRole('dialog');
    await logsIn();
    await reaches(sheet.getByRole('button', { name: 'Skip' }));
    // Back out of the sheet and in again: it must not hold the focus as a dialog does. `reaches`
    // checks every stop on the way, so a control hidden beneath the sheet fails here.
    await reaches(page.getByRole('button', { name: /^Shop/ }).first(), 'Shift+Tab');
    await reaches(sheet.getByRole('button', { name: 'Skip' }));
  },
);

journey(
  'a sheet that rises over the control with the focus leaves it in sight',
  { scenario: 'delivery to rate', clock },
  async ({ page, logsIn }) => {
    // Holds the ratings back so that the card can get the focus before the sheet is there.
    const letRatingsCome = await holdBack(page, '**/api/ratings*');
    await logsIn();
    const card = page.getByRole('link', { name: 'Oven Fish and Chips' });
    await keyboardOf(page).reaches(card);
    // Taken before the sheet rises. The card may move afterwards, but this spot tells when the
    // sheet has covered it.
    const place = await card.boundingBox();
    assert.ok(place);
    letRatingsCome();
    await page.waitForFunction(
      ({ x, y, width, height }) =>
        document.elementFromPoint(x + width / 2, y + height / 2)?.closest('[role="dialog"]'),
      place,
    );
    await page.waitForFunction(isFocusInSight);
  },
);

journey(
  'a page that moves on by itself leaves the focus behind',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, logsIn }) => {
    await logsIn();
    const shop = page.getByRole('button', { name: /^Shop/ }).first();
    await keyboardOf(page).reaches(shop);
    // So does a screen reader that reads on.
    await page.getByText('Made for you').evaluate((heading) => {
      // Listens before it scrolls, so the event can't be missed. Scroll events of an inner element
      // don't bubble, hence `capture`.
      const hasScrolled = new Promise<void>((resolve) => {
        document.addEventListener('scroll', () => resolve(), { capture: true, once: true });
      });
      heading.scrollIntoView();
      return hasScrolled;
    });
    // Gives timers in the page two seconds in which they could bring the focus back into view.
    await page.clock.runFor(2_000);
    // This also fails if the focus was lost, because `isFocusInSight` is true when the body has
    // it.
    assert.ok(!(await page.evaluate(isFocusInSight)));
  },
);

journey(
  'whoever has left the page is not called back by a button that went before',
  { clock },
  async ({ page }) => {
    const first = page.getByRole('button').filter({ visible: true }).first();
    const logIn = page.getByRole('button', { name: 'Log in', exact: true });
    await keyboardOf(page).reaches(logIn);
    // Jumps an hour ahead and stops there. From here on the page's timers run only in the steps of
    // `runFor`: 50 milliseconds, then 1,000.
    await page.clock.pauseAt(new Date(Date.parse(clock) + 3_600_000));
    await logIn.evaluate((button) => button.remove());
    // A slow page: the neighbour is to get the focus in a moment, and keys are pressed before.
    await page.clock.runFor(50);
    await first.focus();
    // From the first button this leads out of the page, which leaves the body as the active
    // element.
    await page.keyboard.press('Shift+Tab');
    await page.clock.runFor(1_000);
    assert.equal(await page.evaluate(() => document.activeElement?.tagName), 'BODY');
  },
);
