/*
 * Follows invitations and free boxes from the rewards tab to the mail that the friend gets. Lost
 * answers, failures and double presses are provoked on the way, and the service's mails and
 * requests are then counted, since a page that reports success can't show that something was sent
 * twice. The mail also links the two sides: the code that a friend signs up with is read from the
 * letter.
 */
import assert from 'node:assert/strict';

import { answerForMealKit, openQuestionnaire } from '../funnel/answers.ts';
import { createsAccount, givesDelivery, savesCard } from '../funnel/forms.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import type { Service } from '../kit/service.ts';
import { summaryReads } from '../plans/amounts.ts';

const start = { scenario: 'friends invited' };
const ALREADY_SHARED =
  'A free meal box has already shared with this recipient. Please enter another email.';
const CONGRATS = 'Congrats! 1 free meal box has been sent to your friend!';

const mailsOf = async (service: Service): Promise<string[]> =>
  (await service.control('GET', 'mails')).map(
    ({ to, subject }: { to: string; subject: string }) => `${to}: ${subject}`,
  );

journey(
  'a friend is invited, invited again and reminded',
  start,
  async ({ page, press, types, sees, logsIn, service }) => {
    await logsIn();
    await press('Kindrell');
    await press(/^Treat a friend to dinner/);
    await sees('$50.00');
    await press('More information');
    // Outside a text element the words would crash a phone; here they would only lose their look.
    const explanation = page.getByText(/^Once your referral has signed up/);
    const ink = await explanation.evaluate((words) => getComputedStyle(words).color);
    assert.equal(ink, 'rgb(255, 255, 255)');
    await phoneOf(page).pressBack();
    await press('Other options');
    assert.match((await phoneOf(page).shared()).join(), /^http.*invitation\?from=\d+$/);

    await types('Your friend’s email', 'write to kim@example.com');
    await press('Send');
    await sees('Invalid email address');
    // The invitation goes out, and only its answer is lost.
    await service.fail({ path: '/api/coupon/giveget/*', answer: 'lost', times: 1 });
    // The space at the end has to be trimmed, as the mail list below holds the bare address.
    // Congratulations despite the lost answer, with one invitation in that list, mean that the
    // loss was got over without a second mail.
    await types('Your friend’s email', 'kim@example.com ');
    await press('Send');
    await sees(CONGRATS);
    await sees('$75.00');

    // The capital K makes no new friend: the address counts as the one already invited, and stays
    // in the field to be corrected.
    await types('Your friend’s email', 'Kim@example.com');
    await press('Send');
    await sees(ALREADY_SHARED);
    assert.equal(await page.getByLabel('Your friend’s email').inputValue(), 'Kim@example.com');

    await press('Discounts shared with friends');
    await service.fail({ path: '/api/coupon/giveget/*', answer: 'lost', times: 1 });
    await press('Remind kim@example.com');
    await sees('Sent!');
    // Two answers were lost on the way, yet two mails are expected and not four.
    assert.deepEqual(await mailsOf(service), [
      'kim@example.com: Camille invites you to dinner',
      'kim@example.com: Camille is still keeping you a seat',
    ]);
  },
);

journey(
  'an invited friend signs up with the code of the letter, and pays for the delivery alone',
  { ...start, clock: '2026-05-04T12:00-04:00' },
  async (tools) => {
    const { page, press, types, sees, logsIn, service } = tools;
    await logsIn();
    await press('Kindrell');
    await press(/^Treat a friend to dinner/);
    await types('Your friend’s email', 'kim@example.com');
    await press('Send');
    await sees(CONGRATS);
    await press('Account');
    await press('Logout');

    const [letter] = await service.control('GET', 'mails');
    const [, code = ''] = /the code (\w+)/.exec(letter.text) ?? [];
    await openQuestionnaire(tools);
    await answerForMealKit(tools);
    await createsAccount(page);
    await givesDelivery(page);
    await savesCard(page);
    // The step up to the parent finds the Change that stands beside WELCOME20, and not another one
    // on the page.
    await press(page.getByText('WELCOME20').locator('..').getByText('Change'));
    await types('Enter a promo code', code);
    // The taxes come to $1.50: with the $9.99 they make the total of $11.49, which leaves nothing
    // for the meals.
    await press('Apply');
    // $9.99, and the taxes on that.
    await summaryReads(page, `(CODE: ${code})`, 'First box total$11.49');
  },
);

journey(
  'whoever mistypes an address and corrects it sees that the invitation was sent',
  { ...start, window: { width: 360, height: 780 } },
  async ({ page, press, types, sees, logsIn }) => {
    await logsIn();
    await press('Kindrell');
    await press(/^Treat a friend to dinner/);
    await types('Your friend’s email', 'noor.example.com');
    await press('Send');
    await sees('Invalid email address');
    await types('Your friend’s email', 'noor@example.com');
    await press('Send');
    // The page scrolls smoothly until the header no longer hides it.
    const isSeen = (words: Element | null) => {
      // Without an element the corner is 0, 0 and the result false, so the wait goes on. Otherwise
      // the topmost element one pixel inside the words has to belong to them, which a header lying
      // over them prevents.
      const { x, y } = words?.getBoundingClientRect() ?? new DOMRect();
      return !!words?.contains(document.elementFromPoint(x + 1, y + 1));
    };
    await page.waitForFunction(isSeen, await page.getByText(CONGRATS).elementHandle());
  },
);

journey(
  'the invitation, opened again while it is sent, waits for the same answer',
  start,
  async ({ page, press, pressInVain, types, sees, logsIn, service }) => {
    const path = '/api/coupon/giveget/lead';
    const field = page.getByLabel('Your friend’s email');
    await logsIn();
    await press('Kindrell');
    await press(/^Treat a friend to dinner/);
    await types('Your friend’s email', 'kim@example.com');
    // Held back from before the press, the invitation is still under way when the screen is left
    // and opened again. The new screen has to know of it: its button does nothing and the address
    // still stands in the field.
    const letItArrive = await holdBack(page, `**${path}`);
    await press('Send');
    await phoneOf(page).pressBack();
    await press(/^Treat a friend to dinner/);
    await pressInVain(page.getByTestId('share-field__send-button'));
    assert.equal(await field.inputValue(), 'kim@example.com');
    letItArrive();
    await sees(CONGRATS);
    assert.equal(await field.inputValue(), '');
    assert.equal((await service.requests(path)).length, 1);
  },
);

journey(
  'the last free box is sent once, however often the button is pressed',
  start,
  async ({ page, press, types, sees, missesSight, logsIn, service }) => {
    const path = '/api/user/*/promotion/freebox';
    await logsIn();
    await press('Kindrell');
    await press(/^Free boxes to give: 1/);
    await sees('Send 1 free meal box to your 1 friend!');
    await types('Email address', 'lou@example.com');

    await service.fail({ path, status: 504, times: 1 });
    await press('Send');
    await sees('A problem occurred, please try again');
    // Counted before the next press, this shows that the app didn't repeat the failed request by
    // itself; a repeated one could give the box twice.
    assert.equal((await service.requests(path)).length, 1);

    // Both presses before the page is drawn again.
    await page.getByTestId('share-field__send-button').evaluate((button) => {
      // Both clicks are dispatched in one run of the script, with no pause in which the page could
      // disable the button.
      for (let half = 0; half < 2; half++) {
        button.dispatchEvent(new MouseEvent('click', { bubbles: true }));
      }
    });
    await sees(CONGRATS);
    await press('You can refer more friends');
    await missesSight('Free meal boxes');
    // The failed request and one more make two, so the second click of the pair sent nothing.
    assert.equal((await service.requests(path)).length, 2);
    assert.deepEqual(await mailsOf(service), ['lou@example.com: Camille sends you a free box']);

    await phoneOf(page).pressBack();
    await sees('Good food is better shared');
    await missesSight(/^Free boxes to give/);
  },
);

journey(
  'what could not be read is told and can be asked for again',
  start,
  async ({ page, press, sees, logsIn, service }) => {
    await service.fail({ path: '/api/user/*/promotion', status: 400 });
    await logsIn();
    await press('Kindrell');
    await sees('We couldn’t load this page');
    // The first fault has no limit and must be lifted before trying again; the next one, with
    // times: 1, ends by itself.
    await service.control('DELETE', 'faults');
    await press('Try again');

    await service.fail({ path: '/api/coupon/*/achieved-amount', status: 400, times: 1 });
    await press(/^Treat a friend to dinner/);
    await sees('We couldn’t load your credits');
    // Credits that couldn't be read may not pass for credits of nothing.
    assert.equal(await page.getByText('$0.00').filter({ visible: true }).count(), 0);
    await press('Try again');
    await sees('$25.00');
  },
);

journey(
  'the referral screen closes when its customer signs out',
  start,
  async ({ page, press, sees, logsIn }) => {
    await logsIn();
    await press('Kindrell');
    await press(/^Treat a friend to dinner/);
    await sees('My Vessimo Credits');
    await press('Account');
    await press('Logout');
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
    await press('Kindrell');
    // The guest who takes her place leaves the tab as it is.
    await page.waitForFunction(() => /isAnonymous\\*":true/.test(localStorage.REDUX_STORE));
    await page.getByTestId('rewards-screen-no-subscription').waitFor();
    // Unlike the wait above, this counts hidden elements too, so a screen that was merely covered
    // would be found.
    assert.equal(await page.getByTestId('unified-referral-screen').count(), 0);
  },
);
