/*
 * Takes visitors through the check of their postal code on the way to ready meals: where there are
 * none, where the look-up keeps failing, and where the address turns out to be in another city
 * than the code. Each journey opens the questionnaire first and then goes on with the shared steps
 * for answers and forms. What a visitor was told about one place must not be carried over to the
 * next.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { journey } from '../kit/journey.ts';
import {
  answerForMealKit,
  answerForReadyToEat,
  answers,
  chooses,
  continueButton,
  continues,
  openQuestionnaire,
  QUESTIONS,
  READY_MEALS,
} from './answers.ts';
import {
  confirmsDelivery,
  createsAccount,
  entersDelivery,
  savesCard,
  subscribes,
} from './forms.ts';
import { clock, isSubscribedOnce } from './stepsKit.ts';

const NOT_HERE = 'Vozu & Vuz isn’t available in your area yet.';

/**
 * Filling replaces what stood in the field, so one code can follow another without clearing it.
 */
const enters = (page: Page, postalCode: string) => page.getByLabel('Postal code').fill(postalCode);

journey(
  'where there are no ready meals: the waitlist, then meal kits',
  { clock },
  async (tools) => {
    const { page, press, pressTwice, sees, types, service } = tools;
    await openQuestionnaire(tools);
    await chooses(tools, READY_MEALS);
    await pressTwice(continueButton(page));
    // Three codes in turn, each with its own answer: not served at all, served with ready meals,
    // and served without them. The last is written in small letters on purpose.
    await enters(page, 'Y1A 1A1');
    await sees('Unsupported postal code');
    await enters(page, 'H2X 1Y4');
    await sees('Good news!');
    await enters(page, 'v6b 1a1');
    await sees(NOT_HERE);
    await press('Join the waitlist');
    await types('Email address', 'kim@example.com');
    await press('Join the waitlist');
    await press('Got it');
    // The service keeps only the first three characters, in capitals: "v6b 1a1" becomes "V6B".
    const leads: { email: string; fsa: string }[] = await service.control('GET', 'waitlist');
    assert.deepEqual(
      leads.map(({ email, fsa }) => [email, fsa]),
      [['kim@example.com', 'V6B']],
    );

    // The good news for Montreal doesn't hold for Vancouver.
    await continues(tools);
    await enters(page, 'V6B1A1');
    await press('View plans');
    await answers(tools, QUESTIONS.tastes);
    await sees(QUESTIONS.diet);
    // Going back and on again must lead along the meal-kit questions, not return to the ready
    // meals that were turned down.
    await press('Back');
    await answers(tools, QUESTIONS.tastes);
    for (const question of [
      QUESTIONS.diet,
      QUESTIONS.goals,
      QUESTIONS.servings,
      QUESTIONS.recipes,
    ]) {
      await answers(tools, question);
    }
    await answers(tools, QUESTIONS.plan);
    // 20% of six servings at $12.49.
    await sees("You'll save $14.99");
  },
);

journey(
  'look-ups that keep failing are told, and lead to the account',
  { clock },
  async (tools) => {
    const { page, press, sees, service } = tools;
    const { kind, readyGoals, people, mealsADay, days, mealsAWeek } = QUESTIONS;
    await service.fail({ path: '/api/delivery/earliest-date', status: 400 });
    await openQuestionnaire(tools);
    // The look-up is tried again at every step, so the message comes after each question. Only the
    // first needs an answer and a postal code, and the others keep what is suggested.
    for (const question of [kind, readyGoals, people, mealsADay, days, mealsAWeek]) {
      await answers(tools, question, question === kind ? READY_MEALS : undefined);
      if (question === kind) await enters(page, 'H2X1Y4');
      await sees(/^We couldn’t check this postal code/);
      await press(page.getByTestId('availability-continue'));
    }
    await sees('Sign up');
    // From the account, Back must lead to the last question and not to the failed check.
    await press('Back');
    await sees(mealsAWeek);
  },
);

journey(
  'a visitor who asked about Montreal but lives in Vancouver gets meal kits',
  { clock },
  async (tools) => {
    const { page, press, sees } = tools;
    await openQuestionnaire(tools);
    // No code is given, so the one for Montreal is used. The street below is in Vancouver.
    await answerForReadyToEat(tools);
    await createsAccount(page);
    await entersDelivery(page, '12 Robson');
    await sees('Monday (May 11)');
    await confirmsDelivery(page);
    await press('Choose another plan');
    await answerForMealKit(tools);
    // The address is kept from before, so the second time it only has to be confirmed.
    await confirmsDelivery(page);
    await savesCard(page);
    await subscribes(page);
    await isSubscribedOnce(tools);
    await sees('You have selected Easy Prep plan, 3 meals for 2 people per week.');
  },
);
