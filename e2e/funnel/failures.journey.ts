/*
 * Goes through the whole sign-up while the first request of each kind is answered in the browser,
 * in one journey with status 400 and in the other with an empty 200. The set from
 * `failsEverythingOnce` both decides which requests are let through and shows at the end which
 * ones were stopped. Because of it, each step is taken with `insists`, not with a single press.
 * The journey must end with one subscription, however many requests had to be repeated.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { journey } from '../kit/journey.ts';
import { entersCard, CARDS } from '../payment/card.ts';
import { continueButton, openQuestionnaire, QUESTIONS } from './answers.ts';
import { entersDelivery, PASSWORD } from './forms.ts';
import { clock, HOW_TO_PAY, isSubscribedOnce } from './stepsKit.ts';

/** From now on the first request of each kind gets this status and nothing else. Gives those that did. */
async function failsEverythingOnce(page: Page, status: number): Promise<Set<string>> {
  const failed = new Set<string>();
  await page.route(/:\d+\/api\/|\/content\/|accounts:signUp|\/payment\/tokens/, (route) => {
    const { pathname, searchParams } = new URL(route.request().url());
    // The `query` parameter is part of the key, so two requests to one path with different queries
    // each fail once. Without one the key ends in a space, as in "POST /api/card ".
    const call = `${route.request().method()} ${pathname} ${searchParams.get('query') ?? ''}`;
    if (failed.has(call)) return route.continue();
    // Noted before the answer is given, so a second request of the same kind goes through even if
    // it comes at once.
    failed.add(call);
    return route.fulfill({ status, json: {} });
  });
  return failed;
}

// 400 is not one of the statuses after which the app asks again by itself.
for (const [name, status] of [
  ['every request is refused once, and there is one subscription', 400],
  ['every request is answered with nothing once, and there is one subscription', 200],
] as const) {
  journey(name, { clock }, async (tools) => {
    const { page, service, press, insists } = tools;
    const shown = (testId: string) => page.getByTestId(testId).filter({ visible: true });
    await service.answered('/api/plan');
    await openQuestionnaire(tools);
    // Set only after the questionnaire is open, so what was requested before then is not
    // disturbed.
    const failed = await failsEverythingOnce(page, status);

    const { tastes, diet, goals, servings, recipes, plan } = QUESTIONS;
    for (const question of [tastes, diet, goals, servings, recipes, plan, 'Sign up']) {
      await press(continueButton(page));
      await insists(question);
    }
    await shown('input__text-email').fill('kim@example.com');
    await shown('input__text-password').fill(PASSWORD);
    await insists(page.getByTestId('input__text-lastName'), 'Sign up');
    await entersDelivery(page);
    await insists(HOW_TO_PAY, page.getByTestId('delivery-continue'));
    await insists(page.getByTestId('card-number'));
    await entersCard(page, CARDS.good, 'Kim Nguyen');
    await insists('**** **** **** 4444', page.getByTestId('update-payment-info'));
    await insists('Bon Appetit!', 'Subscribe');

    await isSubscribedOnce(tools);
    await tools.sees('You have selected Easy Prep plan, 3 meals for 2 people per week.');
    for (const path of ['user', 'address', 'card', 'subscription']) {
      // Shows that the journey did meet a failure at each of the four saving steps.
      assert.ok(failed.has(`POST /api/${path} `), path);
    }
    // The record that would say so was refused too.
    await press('Close');
    await press('My Menu');
    await insists("What's in your box");
  });
}
