/*
 * Goes through the funnel by its side roads: back over the steps, closed and opened again,
 * reloaded, or by way of the login. What the funnel should keep and what it should forget is
 * checked at the fields and questions on the way. The journeys then end in one subscription, whose
 * confirmation or coupon has to fit the latest choices.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { answerForMealKit, answers, openQuestionnaire, QUESTIONS } from './answers.ts';
import { confirmsDelivery, createsAccount, givesDelivery, savesCard, subscribes } from './forms.ts';
import { clock, CONTACT, HOW_TO_PAY, isSubscribedOnce, sentTo } from './stepsKit.ts';

const { kind, tastes, diet, goals, servings, recipes, plan } = QUESTIONS;
const ON_FILE = '**** **** **** 4444';
/**
 * Belongs with the sentence below, which names the same plan, meals and people. Change them
 * together.
 */
const FAMILY_OF_FOUR = { servings: 4, recipes: 4, plan: /Classic/ } as const;
const THEIR_PLAN = 'You have selected Classic plan, 4 meals for 4 people per week.';

/**
 * Playwright refuses to fill a locator that matches several elements, so hidden fields of the same
 * name are left out.
 */
const field = (page: Page, name: string) =>
  page.getByTestId(`input__text-${name}`).filter({ visible: true });

journey('back from every step and on again, with nothing given twice', { clock }, async (tools) => {
  const { page, press, sees, missesSight, service } = tools;
  await openQuestionnaire(tools);
  await answerForMealKit(tools, FAMILY_OF_FOUR);
  await field(page, 'email').fill('kim@example.com');
  await press('Back');
  await answers(tools, plan);
  assert.equal(await field(page, 'email').inputValue(), 'kim@example.com');
  await createsAccount(page);
  await givesDelivery(page);
  await savesCard(page);
  await sees(ON_FILE);

  // The steps in reverse, starting from payment. After the contact step comes the plan question at
  // once: the account has been made, so its form is not shown on the way back.
  for (const earlier of [CONTACT, plan, recipes, servings, goals, diet, tastes]) {
    await phoneOf(page).pressBack();
    await sees(earlier);
  }
  await press('Back');
  await sees(kind);
  await missesSight('Back');
  // No choice is passed for these six. The confirmation for four people further down shows that
  // the earlier answers were kept.
  for (const question of [kind, tastes, diet, goals, servings, recipes]) {
    await answers(tools, question);
  }
  await answers(tools, plan, /Classic/);
  await sees('Kim Nguyen');
  await confirmsDelivery(page);
  await sees(ON_FILE);
  await subscribes(page);

  await isSubscribedOnce(tools);
  await sees(THEIR_PLAN);
  // The steps were passed twice, but account, address and card were each sent once.
  for (const path of ['/api/user', '/api/address', '/api/card']) {
    assert.equal((await sentTo(service, 'POST', path)).length, 1, path);
  }
});

journey(
  'closed, left by the phone’s button, and opened after a restart',
  { clock },
  async (tools) => {
    const { page, press, sees, missesSight } = tools;
    await openQuestionnaire(tools);
    await answers(tools, kind);
    await answers(tools, tastes, /Comfort food/);
    await sees(diet);
    await press('Back');
    // A step back inside the questionnaire keeps the answer. Compare the same box below, which is
    // empty after the questionnaire was left.
    await page.getByRole('checkbox', { name: /Comfort food/, checked: true }).waitFor();
    await press('Back');
    await sees(kind);
    // On the first question the phone's button has no earlier step to go to, so it leaves the
    // questionnaire.
    await phoneOf(page).pressBack();
    await missesSight(kind);

    await openQuestionnaire(tools);
    await answers(tools, kind);
    await page.getByRole('checkbox', { name: /Comfort food/, checked: false }).waitFor();
    await press('Back');
    await answerForMealKit(tools);
    await createsAccount(page);
    await givesDelivery(page);
    await sees(HOW_TO_PAY);
    await press('Close');
    await missesSight(HOW_TO_PAY);

    // The reload stands for the restart. Her account and address outlast it, so her name is seen
    // after the questions, while the questions begin again at the first step.
    await page.reload();
    await sees('My Menu');
    await openQuestionnaire(tools);
    await page.getByRole('img', { name: 'Step 1 of 4: My plan' }).waitFor();
    // Other answers than before the restart, so the sentence about the plan at the end can't come
    // from the first round.
    await answerForMealKit(tools, FAMILY_OF_FOUR);
    await sees('Kim Nguyen');
    await confirmsDelivery(page);
    await savesCard(page);
    await subscribes(page);
    await isSubscribedOnce(tools);
    await sees(THEIR_PLAN);
  },
);

journey(
  'a former subscriber whose e-mail is taken logs in, and gets the plan that she has just chosen',
  { clock, scenario: 'former subscriber' },
  async (tools) => {
    const { page, press, sees, service } = tools;
    await openQuestionnaire(tools);
    await answerForMealKit(tools, { plan: /Easy Prep/ });
    await createsAccount(page, 'camille@example.com');
    await sees('This email has been already registered with us');
    await press('Log in here');
    // The login form takes over the address that she typed for the new account.
    assert.equal(await field(page, 'email').inputValue(), 'camille@example.com');
    // She has her offer all the same: it is asked for again at the next step.
    await service.fail({ path: '/api/coupon/default', status: 503, times: 1 });
    await page.locator('input[type=password]').filter({ visible: true }).fill('dinner-at-six');

    await sees('Camille Roy');
    await confirmsDelivery(page);
    await sees(/COMEBACK30/);
    await subscribes(page);
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'COMEBACK30');
    // The plan chosen just now has to win over the one from her former subscription.
    await sees('You have selected Easy Prep plan, 3 meals for 2 people per week.');
  },
);
