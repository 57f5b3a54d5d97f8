/*
 * Takes three newcomers from the questionnaire to their first box, each with another kind of plan
 * and another way through the forms. The steps of `answers.ts` and `forms.ts` run in the order of
 * the screens, since each starts where the one before it ends. Each journey then checks the
 * subscription that the service received, the sentence on the confirmation and, through
 * `opensFirstBox`, the week in My Menu.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { journey } from '../kit/journey.ts';
import { personAt } from '../kit/person.ts';
import { menuOf } from '../menu/menu.ts';
import { answerForMealKit, answerForReadyToEat, openQuestionnaire } from './answers.ts';
import { createsAccount, givesDelivery, paysWithWallet, savesCard, subscribes } from './forms.ts';
import { clock, isSubscribedOnce, sentTo } from './stepsKit.ts';

/** From the confirmation to the week of May 10 in My Menu. */
async function opensFirstBox(page: Page) {
  // The confirmation is closed before the menu is opened. The wait at the end needs one element
  // that is both the week and the selected tab, so a week that is merely listed does not pass.
  await personAt(page).press(page.getByTestId('modal__close-button'));
  const menu = menuOf(page);
  await menu.opens();
  await menu
    .week(10)
    .and(page.getByRole('tab', { selected: true }))
    .waitFor();
}

journey('a meal kit, by e-mail and card, from the log-in screen', { clock }, async (tools) => {
  const { page, press, sees, service } = tools;
  await press('Log in');
  await press('Sign up');
  await answerForMealKit(tools, { servings: 4, recipes: 4, plan: /Classic/ });
  await createsAccount(page);
  await givesDelivery(page);
  await savesCard(page);
  await subscribes(page);

  assert.equal((await isSubscribedOnce(tools)).coupon_code, 'WELCOME20');
  await sees('You have selected Classic plan, 4 meals for 4 people per week.');
  await opensFirstBox(page);
  await sees("We picked 4 meals we thought you'd like");
  await sees(/In your box \(4\sservings\)/i);
  await sees('You are getting 20% off');

  // All reports are searched as one text, in the order in which they were sent.
  // "FlexUpsellDelivery" gives "Delivery", and a screen that is reported twice or out of turn
  // fails the comparison.
  const reported = JSON.stringify(await sentTo(service, 'POST', '/reports/analytics'));
  assert.deepEqual(
    [...reported.matchAll(/"screen_class":"FlexUpsell(\w+)"/g)].map(([, step]) => step),
    ['MyPlan', 'CreateAccount', 'Delivery', 'Payment', 'Subscribed'],
  );
});

journey(
  'ready-to-eat meals, with Google and the wallet',
  { clock, scenario: 'new social customer', phone: { hasWallet: 'true' } },
  async (tools) => {
    const { page, press, sees } = tools;
    await openQuestionnaire(tools);
    await answerForReadyToEat(tools, { meals: 8 });
    await press('Google');
    await press(/Noor/);
    await givesDelivery(page);
    await paysWithWallet(page);

    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'READYMEAL40');
    await sees('You have selected Vozu & Vuz plan, 8 meals per week.');
    await opensFirstBox(page);
    await sees("We picked 8 meals we thought you'd like");
    await sees(/You are getting \$40/);
  },
);

journey('a vegetarian plan, in French, with a coupon', { clock, language: 'fr' }, async (tools) => {
  const { page, press, sees, service } = tools;
  await openQuestionnaire(tools);
  await answerForMealKit(tools, { isVegetarian: true });
  await createsAccount(page);
  await givesDelivery(page);
  await savesCard(page);
  await sees('**** **** **** 4444');
  // Looks for the link only within the parent of the coupon's code, as other parts of the summary
  // may have a link with the same word.
  await press(
    page
      .getByText('WELCOME20')
      .locator('..')
      .getByText(/Changer|Modifier/),
  );
  await page.getByTestId('input__text-coupon').fill('FOURBOXES');
  await press('Valider');
  // The new code has to be on the page before she subscribes, or the old one could still be sent.
  await sees(/FOURBOXES\)/);
  await subscribes(page);

  await sees(/^Vous avez sélectionné le plan Végétarien, 3 repas pour 2 personnes/);
  const sent = await sentTo(service, 'POST', '/api/subscription');
  assert.equal(sent.length, 1);
  // In the serialised body the day has to come before the coupon for this to match.
  assert.match(JSON.stringify(sent[0]?.body), /"delivery_day":"SUNDAY".*"FOURBOXES"/);
  await opensFirstBox(page);
  await sees(/3 repas/);
  // The space before the sign is optional here, and `\s` takes a non-breaking one too.
  await sees(/50\s?%/);
});
