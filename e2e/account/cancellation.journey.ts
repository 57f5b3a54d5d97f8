/*
 * These journeys cover the ways out of a subscription: cancelling with a reason, staying after
 * all, and cancelling through the chat. Most start from the Account tab by opensCard, or jump to a
 * page by opensInAccount. Faults and held-back requests are set up before the press they concern,
 * so that slow and failing answers can be observed. The requests recorded under CANCEL show at the
 * end what the app really sent, which the pages alone would not prove.
 */
import assert from 'node:assert/strict';

import type { Locator } from 'playwright-core';

import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { opensInAccount } from '../subscription/account.ts';
import { chatOf, opensCard, SUBSCRIBER } from './accountTab.ts';

/**
 * The star stands for the customer's id. The service uses this path to set faults and to look up
 * the requests it received.
 */
const CANCEL = '/api/user/*/cancel';

journey('cancelling fails, says so, and is done at the second try', SUBSCRIBER, async (tools) => {
  const { page, service, press, pressTwice, sees, missesSight, types } = tools;
  const goOn = page.getByRole('button', { name: 'Continue' });
  await opensCard(tools, /^Subscriptions/);
  // Leaves the choice of meals open in the My Menu tab, so that the end of the journey can check
  // what becomes of that page once the plan is gone.
  await press('My Menu');
  await press('Change meals');
  await press('Account');
  await press('Cancel subscription');
  await sees('You have $12.50 credit remaining');
  await sees('Maybe this is enough');
  await pressTwice(page.getByTestId('prefer-to-cancel'));

  await press('It is out of my budget');
  // The second press takes the tick away again, and without a reason Continue must be disabled.
  await press('It is out of my budget');
  assert.ok(await goOn.isDisabled());
  await press('Other');
  await types(/other reasons/, 'Moving abroad');
  // One failure only, so the second try goes through without the fault being deleted.
  await service.fail({ path: CANCEL, status: 502, times: 1 });
  // Holds the request until letItArrive is called; otherwise the answer could be there before the
  // progress bar is seen.
  const letItArrive = await holdBack(page, '**/cancel');
  await pressTwice(goOn);
  await page.getByRole('progressbar').waitFor();
  letItArrive();
  await sees('We couldn’t cancel your subscription. Please try again.');

  await press('There is too much packaging');
  await press('Continue');
  await sees('Your subscription has been cancelled');
  // Two tries, two requests: the double press on Continue sent no extra one. The first carries the
  // words typed under Other, the second the code of the reason chosen afterwards, without the old
  // words.
  assert.deepEqual(
    (await service.requests(CANCEL)).map(({ body }) => body),
    [{ reason: 'Moving abroad' }, { reason: 'PACKAGING' }],
  );

  await phoneOf(page).pressBack();
  await sees('Reactivate');
  await phoneOf(page).pressBack();
  await sees('Your Account');
  await missesSight('Wallet');

  // No box is left to fill on the page that was open there.
  await press('My Menu');
  await sees('On the menu this week');
});

journey(
  'in French, without a reason or the page of benefits, opened again and gone before the answer',
  { ...SUBSCRIBER, language: 'fr' },
  async (tools) => {
    const { page, service, press, sees, missesSight } = tools;
    const letItArrive = await holdBack(page, '**/cancel');
    // The texts of the benefits page can't be loaded, yet the button that leads on to the reasons
    // must still be there.
    await service.fail({ path: '/content/*', containing: 'cancel-benefits-page', status: 400 });
    await opensCard(tools, /^Abonnements/);
    await press(/^Annuler/);
    await press('Non merci, je préfère annuler');
    await press('Autre');
    await press('Continuer');
    await phoneOf(page).pressBack();
    // The cancellation is still held back when the reasons are opened again, so they must show
    // progress and not offer a second sending.
    await press('Non merci, je préfère annuler');
    await page.getByRole('progressbar').waitFor();
    await phoneOf(page).pressBack();
    await sees('Garder mes avantages');
    // The answer comes while the benefits page is in front. The result must appear all the same,
    // and the benefits must go.
    letItArrive();
    await sees('Votre abonnement a été annulé');
    await missesSight('Garder mes avantages');
    // The reasons were opened twice, but a single request was sent.
    assert.deepEqual(
      (await service.requests(CANCEL)).map(({ body }) => body),
      [{ reason: '' }],
    );
  },
);

journey(
  'nothing of the plan is left while the record is slow after a cancellation, or does not come',
  SUBSCRIBER,
  async (tools) => {
    const { page, service, press, sees, insists } = tools;
    const home = page.getByTestId('home-screen');
    const subscriptions = page.getByTestId('user-subscriptions-screen');
    await opensCard(tools, /^Subscriptions/);
    await press('Cancel subscription');
    await press('No thanks, I prefer to cancel');
    await press('There is too much packaging');
    // The pattern asks for a question mark right after “user”, so it holds the loading of the
    // record but lets the cancellation under /api/user/…/cancel pass.
    const letRecordCome = await holdBack(page, /\/api\/user\?/);
    await press('Continue');
    await sees('Your subscription has been cancelled');
    await press('Close');
    await subscriptions.getByRole('progressbar').first().waitFor();
    // The old record would still offer a cancellation; while the new one is on its way, only
    // progress may be shown.
    assert.equal(await subscriptions.getByText('Cancel subscription').count(), 0);
    await press('Home');
    await home.getByRole('progressbar').first().waitFor();
    assert.equal(await home.getByText('Upcoming').count(), 0);

    // The fault is set before the held request is let go, so that this very request runs into it.
    await service.fail({ path: '/api/user', status: 400 });
    letRecordCome();
    await home.getByTestId('try-again').waitFor();
    // Without this, loading the record again would meet the same fault.
    await service.control('DELETE', 'faults');
    await insists('Reactivate your previous plan');
  },
);

journey(
  'whoever has ticked a reason sees both ways to go on, also on a small phone with large texts',
  { ...SUBSCRIBER, window: { width: 320, height: 568 }, fontScale: 1.3 },
  async ({ page, logsIn, press }) => {
    await logsIn();
    await opensInAccount(page, 'CancelSubscriptionReasons');
    for (const reason of ['It is time consuming', 'Other', 'There is too much packaging']) {
      await press(reason);
      for (const name of ['I don’t want to cancel', 'Continue']) {
        const button = await page.getByRole('button', { name }).elementHandle();
        // Polls until the button can really be seen, since an element can be in the document and
        // still be covered or scrolled away.
        await page.waitForFunction((control) => {
          const { x, width, top, bottom } = control?.getBoundingClientRect() ?? new DOMRect();
          // Asks which element lies on top at the middle of the button's width; the button itself
          // or something inside it counts. Outside the window there is no element, and the answer
          // is no.
          const isSeen = (y: number) =>
            control?.contains(document.elementFromPoint(x + width / 2, y));
          // Tests one pixel inside the upper and lower edge: for a button from 500 to 548, the
          // points 501 and 547. A button cut off at either end fails.
          return isSeen(top + 1) && isSeen(bottom - 1);
        }, button);
      }
    }
  },
);

journey(
  'a double press on a reason never cancels, though the buttons come under the finger',
  { ...SUBSCRIBER, window: { width: 375, height: 667 } },
  async ({ page, service, logsIn, press, pressTwice }) => {
    // Gives the vertical middle in the window, for example 624 for a top of 600 and a height of
    // 48. A control that isn't shown has no box, and the journey fails there.
    const middleOf = async (control: Locator) => {
      const { y, height } = (await control.boundingBox()) ?? assert.fail();
      return y + height / 2;
    };
    const reason = { name: 'There is too much packaging' };
    const row = page.getByRole('checkbox', reason);
    const goOn = page.getByRole('button', { name: 'Continue' });
    await logsIn();
    await opensInAccount(page, 'CancelSubscriptionReasons');
    // The place of Continue before a reason is ticked. The wait and the scrolling below are
    // measured from it, so it must be taken first.
    const inBar = await middleOf(goOn);
    await press('Other');
    // The page scrolls to the buttons first.
    await page.waitForFunction(
      ([button, bottom]) => (button?.getBoundingClientRect().bottom ?? Infinity) < bottom,
      [await goOn.elementHandle(), inBar + 50] as const,
    );
    // The wheel acts on what lies under the pointer, so the pointer is moved over the page first.
    await page.mouse.move(180, 300);
    // Brings the row to the height where Continue stood: with the row at 300 and Continue at 624,
    // the wheel turns by -324 and the content moves down by 324. The second press then falls where
    // the button may appear.
    await page.mouse.wheel(0, (await middleOf(row)) - inBar);
    await pressTwice(row, {
      outcome: () => page.getByRole('checkbox', { ...reason, checked: true }).waitFor(),
    });
    await press('I don’t want to cancel');
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
    // A second press that had hit Continue would have left a request here.
    assert.deepEqual(await service.requests(CANCEL), []);
  },
);

journey('a customer who stays is taken home, still subscribed', SUBSCRIBER, async (tools) => {
  const { page, service, press, sees } = tools;
  await opensCard(tools, /^Subscriptions/);
  await press('Cancel subscription');
  await press('Keep my benefits');
  await sees('Your credits have been applied');

  await press('Account');
  await press(/^Subscriptions/);
  await press('Cancel subscription');
  await press('No thanks, I prefer to cancel');
  await press('I don’t want to cancel');
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  // Covers both ways of staying, from the benefits and from the reasons.
  assert.deepEqual(await service.requests(CANCEL), []);
});

for (const [language, places] of [
  ['en', ['My Menu, Manage future weeks', 'Account, Subscriptions']],
  ['fr', ['Mon Menu, Semaines à venir', 'Compte, Abonnements']],
] as const) {
  journey(
    `what is offered in place of a cancellation is where it says, in "${language}"`,
    { ...SUBSCRIBER, language },
    async ({ page, logsIn, press, sees }) => {
      await logsIn();
      await opensInAccount(page, 'CancelSubscriptionBenefits');
      // The phrase is first looked for as it stands in the text of the page.
      for (const place of places) await sees(new RegExp(place));
      await phoneOf(page).pressBack();
      // Then the same phrases serve as directions: joined and split at the commas they give “My
      // Menu”, “Manage future weeks”, “Account”, “Subscriptions”, pressed in this order. The
      // button awaited below shows that the last one led to the subscription.
      for (const name of places.join(', ').split(', ')) await press(name);
      await page.getByTestId('edit-subscription-button').waitFor();
    },
  );
}

journey(
  'the other way to cancel leads through the chat, and the app learns of it',
  { ...SUBSCRIBER, language: 'fr' },
  async (tools) => {
    const { page, service, press, sees, missesSight } = tools;
    const chat = chatOf(page);
    await opensCard(tools, /^Paramètres/);
    await press(/^Confidentialité/);
    await press('Désinscription');
    await press('Annuler mon abonnement');
    // Ending the chat without cancelling must lead back to the question, where the customer can
    // still change their mind.
    await chat.press('Terminer le clavardage');
    await press("J'ai changé d'avis");

    await press('Désinscription');
    await press('Annuler mon abonnement');
    await chat.press('Je veux annuler');
    await chat.press('Oui, annulez-le');
    await chat.says('Votre abonnement est annulé. Revenez quand vous voulez.');
    await chat.press('Terminer le clavardage');

    // The app shows the result only after the chat has been ended, though the cancellation was
    // made inside it.
    await sees('Votre abonnement a été annulé');
    await missesSight('Voulez-vous vraiment vous désabonner?');
    await phoneOf(page).pressBack();
    await sees('Notifications');
    await phoneOf(page).pressBack();
    await sees('Votre compte');
    await missesSight('Portefeuille');
    // The credit, written with a comma in French, must have gone with the plan.
    await missesSight(/12,50/);
    // The app sent no cancellation of its own; it learned of the one made in the chat.
    assert.deepEqual(await service.requests(CANCEL), []);
  },
);
