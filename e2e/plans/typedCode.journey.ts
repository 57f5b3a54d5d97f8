/*
 * Checks what becomes of a promo code that is typed but not applied. The button that buys must
 * first have the code checked and let the new price or the refusal be seen; only a further press
 * buys. The journeys carry such a code through steps, log-in and pages, then look at the code in
 * the one subscription that was made. The helpers read the visible field and the place of a
 * message on the screen, since a message out of sight would not help the customer.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { continues, QUESTIONS } from '../funnel/answers.ts';
import {
  confirmsDelivery,
  createsAccount,
  givesDelivery,
  logsInOnTheWay,
  paysWithWallet,
  savesCard,
  subscribes,
} from '../funnel/forms.ts';
import {
  clock,
  CONTACT,
  HOW_TO_PAY,
  isSubscribedOnce,
  passesQuestions,
  reachesPayment,
} from '../funnel/stepsKit.ts';
import { journey } from '../kit/journey.ts';
import type { Person } from '../kit/person.ts';
import type { Service } from '../kit/service.ts';
import { opensInAccount } from '../subscription/account.ts';
import { summaryReads } from './amounts.ts';

type Tools = Person & { page: Page; service: Service };

const FIELD = 'Enter a promo code';
const WITH_FOUR_BOXES = ['(CODE: FOURBOXES)', 'First box total$48.96'] as const;
const CHECKS = '/api/coupon/is-valid/*';
/**
 * comesIntoSight measures against this height, so a message further down the page counts only
 * after scrolling.
 */
const SMALL_PHONE = { width: 320, height: 568 };

/**
 * Another page may keep its own hidden field with this label, so only the visible one counts.
 */
const field = (page: Page) => page.getByLabel(FIELD).filter({ visible: true });

/**
 * The value is read once without retrying, so the field is awaited first.
 */
async function holdsTyped(page: Page, code: string) {
  await field(page).waitFor();
  assert.equal(await field(page).inputValue(), code);
}

/** Waits until the page has scrolled there by itself. */
async function comesIntoSight(page: Page, words: string) {
  const place = page.getByText(words, { exact: true }).filter({ visible: true }).first();
  // The element is looked up once and then measured repeatedly. It must fit the window from top to
  // bottom: in one 568 high, a line from 540 to 560 counts, and one from 560 to 580 does not.
  await page.waitForFunction(
    (element) => {
      const { top, bottom } = element?.getBoundingClientRect() ?? { top: -1, bottom: 0 };
      return top >= 0 && bottom <= window.innerHeight;
    },
    await place.elementHandle(),
  );
}

/** The banner has a field only for a coupon over several boxes. */
async function isOfferedFourBoxes(tools: Tools) {
  // This has to stand before the questions are passed, so that the banner offers this coupon from
  // the start. It lasts until the faults are deleted.
  await tools.service.fail({
    path: '/api/coupon/default',
    body: { code: 'FOURBOXES', is_valid: true },
  });
  await passesQuestions(tools);
}

/**
 * Leaves the code unapplied; the caller decides whether "Apply" is pressed.
 */
async function typesInBanner({ press, types }: Tools, code: string) {
  await press('Show more');
  await press('Got another coupon code?');
  await types(FIELD, code);
}

journey(
  '"Subscribe" first checks the code that is typed, and nobody buys before the new price stands there',
  { clock, window: SMALL_PHONE },
  async (tools) => {
    const { page, press, pressTwice, sees, types, service } = tools;
    await reachesPayment(tools);
    await savesCard(page);
    await sees('**** **** **** 4444');
    await press('Change');
    await types(FIELD, 'SUMMER15');
    // With an expired code this press buys nothing and only brings the refusal into view.
    await subscribes(page);
    await comesIntoSight(page, 'Coupon has expired.');

    await types(FIELD, ' fourboxes ');
    // Spaces and small letters are accepted. The second press comes before the new price could be
    // read, so it must not buy either, as the empty list below confirms.
    await pressTwice('Subscribe', { outcome: () => summaryReads(page, ...WITH_FOUR_BOXES) });
    await comesIntoSight(page, 'First box total');
    assert.deepEqual(await service.requests('/api/subscription'), []);
    await subscribes(page);
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'FOURBOXES');
  },
);

journey(
  'after a refused code the next one can be typed at once, though Home has a field for it too',
  { scenario: 'former subscriber', clock },
  async ({ page, logsIn, press, sees, types }) => {
    await logsIn();
    await press('Review your details');
    await page.getByTestId('reactivation-screen').waitFor();
    await press('Change');
    await types(FIELD, 'SUMMER15');
    await page.keyboard.press('Enter');
    await sees('Coupon has expired.');
    // Both conditions must hold for one element, so focus in a hidden field of Home would not do.
    await field(page).and(page.locator(':focus')).waitFor();
  },
);

journey(
  'what is typed takes the place of the code in force, and of a refused one',
  { scenario: 'former subscriber', clock },
  async ({ page, logsIn, press, sees }) => {
    const isSelected = (code: string) =>
      page.waitForFunction((words) => getSelection()?.toString() === words, code);
    await logsIn();
    await press('Change');
    // A browser may put the focus there before the person does.
    await field(page).focus();
    await press(field(page));
    // The keys below go to whatever is selected. Had the press only placed the cursor, they would
    // be added to COMEBACK30 and the next check would fail.
    await isSelected('COMEBACK30');
    await page.keyboard.type('SUMMER15');
    await holdsTyped(page, 'SUMMER15');
    await page.keyboard.press('Enter');
    await sees('Coupon has expired.');
    // The refused code is selected again, so the next one can be typed over it.
    await isSelected('SUMMER15');
  },
);

journey(
  'the payment step keeps a typed code on the way to the other steps and back',
  { clock },
  async (tools) => {
    const { page, press, sees, types } = tools;
    await reachesPayment(tools);
    await savesCard(page);
    await press('Change');
    await types(FIELD, 'FOURBOXES');
    await press('Edit: Delivery information');
    await press('Update');
    await sees(HOW_TO_PAY);
    await holdsTyped(page, 'FOURBOXES');
    await press('Back');
    await sees(CONTACT);
    await confirmsDelivery(page);
    await holdsTyped(page, 'FOURBOXES');
    // The first press has the code checked and shows its price, the second one buys.
    await subscribes(page);
    await summaryReads(page, ...WITH_FOUR_BOXES);
    await subscribes(page);
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'FOURBOXES');
  },
);

journey(
  'a refused code holds nobody up in the sign-up, and nobody back from the price that stands there',
  { clock },
  async (tools) => {
    const { page, press, sees } = tools;
    await isOfferedFourBoxes(tools);
    await press('Back');
    await sees(QUESTIONS.plan);
    await typesInBanner(tools, 'SUMMER15');
    await press('Apply');
    await sees('Coupon has expired.');
    await continues(tools);
    await createsAccount(page);
    await givesDelivery(page);
    await savesCard(page);
    await holdsTyped(page, 'SUMMER15');
    // The refused code is still in the field, so this press shows the refusal again while the
    // price of FOURBOXES stands. The next press buys at that price.
    await subscribes(page);
    await comesIntoSight(page, 'Coupon has expired.');
    await summaryReads(page, 'First box total$48.96');
    await subscribes(page);
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'FOURBOXES');
  },
);

journey(
  'a typed code outlasts the log-in, and is checked for whoever is there then',
  { clock, scenario: 'former subscriber' },
  async (tools) => {
    const { page, sees, service } = tools;
    await isOfferedFourBoxes(tools);
    await typesInBanner(tools, 'WELCOME20');
    // From here on the service gives its own default offer again, so after the log-in she gets
    // COMEBACK30 instead of the coupon arranged above.
    await service.control('DELETE', 'faults');
    await logsInOnTheWay(page, 'camille@example.com');
    await sees('Camille Roy');
    await confirmsDelivery(page);
    await holdsTyped(page, 'WELCOME20');
    // Neither typing nor logging in has sent the code; it is checked only when she subscribes, and
    // so for the person then logged in.
    assert.deepEqual(await service.requests(CHECKS), []);
    await subscribes(page);
    await comesIntoSight(page, 'Coupon does not apply.');
    // The refusal has been seen, so this press buys with the code in force.
    await subscribes(page);
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'COMEBACK30');
  },
);

journey(
  'the wallet stays closed until the typed code has its price',
  { clock, phone: { hasWallet: 'true' } },
  async (tools) => {
    const { page, press, types, service } = tools;
    await reachesPayment(tools);
    await press('Change');
    await types(FIELD, 'FOURBOXES');
    await press(page.getByTestId('wallet-button'));
    await summaryReads(page, ...WITH_FOUR_BOXES);
    // count does not wait, so the new price is awaited first; by then a wallet opened by the press
    // would be there.
    assert.equal(await page.locator('dialog').count(), 0);
    assert.deepEqual(await service.requests('/api/card'), []);
    // With the code already priced, the wallet opens and completes the purchase without a separate
    // "Subscribe".
    await paysWithWallet(page);
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'FOURBOXES');
  },
);

journey(
  'a former subscriber’s code goes with her from page to page, and "Cancel" buys without it',
  { scenario: 'former subscriber', clock: '2026-05-04T12:00-04:00' },
  async (tools) => {
    const { page, logsIn, press, sees, missesSight, types, service } = tools;
    await logsIn();
    await sees('(CODE: COMEBACK30)');
    await press('Change');
    await types(FIELD, 'WELCOME20');
    await press('Apply');
    await sees('Coupon does not apply.');
    await press('Accept offer');
    await page.getByTestId('reactivation-screen').waitFor();
    await holdsTyped(page, 'WELCOME20');
    await opensInAccount(page, 'ReactivationPlanSelection');
    await types(FIELD, 'THANKS10');
    // Saving the plan does not apply the code; it travels on to the next page as typed.
    await press('Update');
    await missesSight('Update');
    await holdsTyped(page, 'THANKS10');

    await service.fail({ path: CHECKS, status: 503 });
    // "Apply" on Home has already asked for one check, so the two presses bring the count to 2 and
    // 3. Waiting for the count matters in the second round, where the same message already stands
    // from the first.
    for (const times of [2, 3]) {
      await press('Reactivate');
      await service.answered(CHECKS, times);
      await comesIntoSight(page, 'A problem occurred, please try again');
    }
    assert.deepEqual(await service.requests('/api/subscription'), []);
    // The checks still fail at this point, so the purchase can go through only because "Cancel"
    // has dropped the typed code and nothing is left to check.
    await press('Cancel');
    await press('Reactivate');
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'COMEBACK30');
  },
);
