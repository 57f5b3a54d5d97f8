/*
 * Checks that what somebody has chosen, or has on file, outlasts log-ins, lost answers, steps back
 * and new addresses. Several journeys start from a former subscriber and make the service fail
 * once, so that her data arrives late or only on a second request. Others go back and forth in the
 * questionnaire and compare what is checked or listed before and after. A fault is always set
 * before the step that sends the request, and a check that something is absent follows a wait for
 * something that is present, because `count()` does not wait.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { choosesStreet } from '../address/form.ts';
import { journey } from '../kit/journey.ts';
import { cardField, CARDS, entersCard } from '../payment/card.ts';
import { summaryReads } from '../plans/amounts.ts';
import { opensInAccount } from '../subscription/account.ts';
import {
  answerForMealKit,
  answers,
  chooses,
  continues,
  openQuestionnaire,
  QUESTIONS,
} from './answers.ts';
import {
  confirmsDelivery,
  entersDelivery,
  logsInOnTheWay,
  paysWithWallet,
  subscribes,
} from './forms.ts';
import { clock, HOW_TO_PAY, isSubscribedOnce, reachesDelivery, sentTo } from './stepsKit.ts';

const FORMER = { clock, scenario: 'former subscriber' };
const KNOWN = 'camille@example.com';
const ON_FILE = '**** **** **** 4242';
const DATES = '/api/delivery/available-cycles/*';

const subscribeButton = (page: Page) =>
  page.getByRole('button', { name: 'Subscribe' }).filter({ visible: true });

journey('a log-in on the way brings the discount despite a lost answer', FORMER, async (tools) => {
  const { page, sees, service } = tools;
  await openQuestionnaire(tools);
  await answerForMealKit(tools);
  // Only one request for the coupon is lost. The code and price in the summary below can therefore
  // come from a later one.
  await service.fail({ path: '/api/coupon/default', status: 503, times: 1 });
  await logsInOnTheWay(page, KNOWN);
  await sees('Camille Roy');
  await confirmsDelivery(page);
  await sees(ON_FILE);
  await summaryReads(page, '(CODE: COMEBACK30)', '$63.95');
  await subscribes(page);
  assert.equal((await isSubscribedOnce(tools)).coupon_code, 'COMEBACK30');
});

journey(
  'the day with which somebody goes on stands, though her former one is found afterwards',
  FORMER,
  async (tools) => {
    const { page, press, sees, service } = tools;
    const FORMER_PLAN = '/api/user/*/subscription/last-cancelled';
    await openQuestionnaire(tools);
    await answerForMealKit(tools);
    // Her former plan can't be read at first, so the form for the delivery shows a date that
    // doesn't depend on it.
    await service.fail({ path: FORMER_PLAN, status: 503, times: 1 });
    await logsInOnTheWay(page, KNOWN);
    await sees('Sunday (May 10)');
    await confirmsDelivery(page);
    // Waits until the former plan has been answered a second time. Without this, the checks below
    // could pass simply because it had not arrived yet.
    await service.answered(FORMER_PLAN, 2);
    await summaryReads(page, '(CODE: COMEBACK30)', '$63.95');
    await sees('Sunday, May 10, 2026');
    await press('Back');
    // The date has to stand in the form as well as in the summary, and is then sent as 2026-05-10.
    await sees('Sunday (May 10)');
    await confirmsDelivery(page);
    await subscribes(page);
    assert.equal((await isSubscribedOnce(tools)).initial_cycle_date, '2026-05-10');
  },
);

journey('a card that could not be read is not taken for none', FORMER, async (tools) => {
  const { page, insists, sees, service } = tools;
  await openQuestionnaire(tools);
  await answerForMealKit(tools);
  await service.fail({ path: '/api/user/*/card', status: 503, times: 1 });
  await logsInOnTheWay(page, KNOWN);
  await sees('Camille Roy');
  await confirmsDelivery(page);
  await sees(HOW_TO_PAY);
  const card = page.getByText(ON_FILE);
  const tryAgain = page.getByText('Try again', { exact: true }).filter({ visible: true });
  // Whichever comes first will do: the card, the offer to try again or an empty form. `first()` is
  // needed because a locator that matches several elements can't be waited for. Only after this
  // does the count of zero mean that no form was shown, and not that the page was still loading.
  await card.or(tryAgain).or(cardField(page, 'number')).first().waitFor();
  assert.equal(await cardField(page, 'number').count(), 0, 'She is asked for a card.');
  await insists(ON_FILE);
});

journey(
  'while another card is asked for, only that one subscribes',
  { ...FORMER, phone: { hasWallet: 'true' } },
  async (tools) => {
    const { page, logsIn, press, sees, service } = tools;
    const wallet = page.getByTestId('wallet-button');
    const offersNoOther = async () => {
      // The wallet's button shows that the form for another card is open. Only then is it worth
      // counting the buttons that would subscribe with the old one.
      await wallet.waitFor();
      assert.equal(await subscribeButton(page).count(), 0, 'The old card can still be charged.');
    };
    await logsIn(KNOWN);
    await openQuestionnaire(tools);
    await answerForMealKit(tools);
    await confirmsDelivery(page);
    await sees(ON_FILE);
    await press('Edit: Payment');
    await offersNoOther();
    // Nothing has been replaced yet, so leaving the form brings back the card on file.
    await press('Cancel');
    await sees(ON_FILE);

    // The bank's refusal comes once, for the card on file. The form for another card must open by
    // itself then, without a way to subscribe with the old one.
    const refusal = { status: 400, code: 'stripe-card-declined', times: 1 };
    await service.fail({ path: '/api/subscription', ...refusal });
    await subscribes(page);
    await offersNoOther();
    await paysWithWallet(page);
    await isSubscribedOnce(tools);
    // One request was refused and one accepted, which is why two requests still make one
    // subscription.
    assert.equal((await service.requests('/api/subscription')).length, 2);
    assert.equal((await sentTo(service, 'PATCH', '/api/card/*')).length, 1);
  },
);

journey('the plans stay as they are while they are compared', { clock }, async (tools) => {
  const { page, press, sees } = tools;
  const { tastes, diet, goals, servings, recipes, plan } = QUESTIONS;
  await openQuestionnaire(tools);
  await continues(tools);
  // Pressed ahead of the loop, which then goes through the questions without naming an answer.
  await chooses(tools, 'World flavours');
  for (const question of [tastes, diet, goals, servings, recipes]) await answers(tools, question);
  await answers(tools, plan, /Classic/);
  await sees('Sign up');

  // With other tastes it is no longer among the best three, and shows as the one that she has chosen.
  for (const earlier of [plan, recipes, servings, goals, diet, tastes]) {
    await press('Back');
    await sees(earlier);
  }
  // Another set of tastes gives other recommendations, while the plan chosen under the former
  // tastes has to stay checked.
  for (const taste of ['World flavours', 'Quick meals', 'Light meals', 'Simple and cheap']) {
    await chooses(tools, taste);
  }
  for (const question of [tastes, diet, goals, servings, recipes]) await answers(tools, question);
  await sees(plan);
  await page.getByRole('radio', { name: /Classic/, checked: true }).waitFor();
  await chooses(tools, /Lumora/);
  await page.getByRole('radio', { name: /Lumora/, checked: true }).waitFor();
  // Classic is no longer chosen once Lumora is, but must still be in the list, and only once.
  assert.equal(
    await page.getByRole('radio', { name: /Classic/ }).count(),
    1,
    'The plan that she had chosen is gone.',
  );
});

journey(
  'the number of evenings that somebody goes on with is bought, whichever plan she presses',
  { clock },
  async (tools) => {
    const { page, press, pressTwice, sees } = tools;
    const { tastes, diet, goals, servings, recipes, plan } = QUESTIONS;
    // Reads the texts of the cards at the moment of the call, in their order on the page, so that
    // two readings can be compared.
    const plans = () => page.getByRole('radio').filter({ visible: true }).allInnerTexts();
    const chosen = (name: RegExp) => page.getByRole('radio', { name, checked: true }).waitFor();
    await openQuestionnaire(tools);
    await continues(tools);
    await chooses(tools, 'Quick meals');
    await chooses(tools, 'World flavours');
    for (const question of [tastes, diet, goals, servings]) await answers(tools, question);
    // Five evenings are chosen while the plan recommended for these tastes comes with five.
    await answers(tools, recipes, /^5/);
    for (const earlier of [plan, recipes, servings, goals, diet]) {
      await sees(earlier);
      await press('Back');
    }

    // Pressing the same two tastes again leads to another recommendation. That one has no five
    // evenings, so the page says so and 4 is checked in its place.
    await chooses(tools, 'World flavours');
    await chooses(tools, 'Quick meals');
    for (const question of [tastes, diet, goals, servings]) await answers(tools, question);
    await sees('The plan for your answers doesn’t come with 5 meals a week.');
    await chosen(/^4/);
    await continues(tools);

    await sees(plan);
    const benefits = (toggle: string) => page.getByRole('button', { name: `${toggle} Classic` });
    // A double press has to count as one. From "Hide" it leads to "See benefits"; if both presses
    // counted, the button would be back at "Hide".
    await pressTwice(benefits('Hide'), { outcome: () => benefits('See benefits').waitFor() });
    await pressTwice(benefits('See benefits'), {
      outcome: () => benefits('Hide').waitFor(),
      across: 0.1,
    });
    await benefits('Hide').waitFor();
    // The presses were on a button of the Classic card, and must not have chosen that plan.
    await chosen(/Easy Prep/);

    const offered = await plans();
    await chooses(tools, /Classic/);
    await chosen(/Classic/);
    // Choosing a plan may change neither the order of the cards nor their texts. The wait above
    // comes first, as this reading is taken at once.
    assert.deepEqual(await plans(), offered);
    await continues(tools);
    // The four evenings that she went on with are bought, though she changed the plan afterwards.
    await sees('4 meals for 2 people per week');
  },
);

journey('only a date that was pressed can be lost', { clock }, async (tools) => {
  const { page, press, sees } = tools;
  await reachesDelivery(tools);
  await entersDelivery(page);
  await sees('Sunday (May 10)');
  await press('Back');
  await continues(tools);
  await sees('Sunday (May 10)');
  // The other street has other dates, so the suggested Sunday gives way to a Monday. She never
  // pressed a date, so no notice of a lost one may appear.
  await choosesStreet(page, '12 Robson');
  await sees('Monday (May 11)');
  assert.equal(await page.getByTestId('date-dropped').count(), 0, 'She is told of a lost date.');
});

// Each row holds the words for the title, the list of dates that the service gives, and what must
// be seen after the button is pressed. One date leads on to the payment, an empty list to a
// message.
for (const [offered, dates, outcome] of [
  [
    'a single other date',
    [{ delivery_date: '2026-05-20', week_number_date: '2026-05-17' }],
    HOW_TO_PAY,
  ],
  ['no date', [], /^There’s no delivery date/],
] as const) {
  journey(
    `the form for the delivery has an end where ${offered} is offered`,
    { clock },
    async (tools) => {
      const { page, sees, service } = tools;
      await reachesDelivery(tools);
      // Set before the street is entered. Without `times`, it isn't limited to the first request
      // for dates.
      await service.fail({ path: DATES, body: dates });
      await entersDelivery(page);
      await confirmsDelivery(page);
      await sees(outcome);
    },
  );
}

journey('what is gone at a new address has its name', FORMER, async (tools) => {
  const { page, logsIn, press, sees } = tools;
  await logsIn(KNOWN);
  await press('Accept offer');
  await opensInAccount(page, 'ReactivationPlanSelection');
  await press(page.getByRole('radio', { name: /Vozu/ }));
  await press('Update');
  // A number of meals per week shows that the ready-meal plan was taken over before the address is
  // changed.
  await sees(/^\d+ meals per week$/);
  await opensInAccount(page, 'ReactivationUpdateAddress');
  await choosesStreet(page, '12 Robson');
  await press('Update');
  await entersCard(page, CARDS.good);
  await press(page.getByTestId('update-payment-info'));
  await sees(/^12 Robson/);
  await summaryReads(page, 'Family');
  const notice = page.getByText(/available at your address/).filter({ visible: true });
  // The summary has moved on to the Family plan by now, but the notice must name the plan that was
  // lost and not its replacement.
  assert.match(await notice.innerText(), /Vozu & Vuz/);
});
