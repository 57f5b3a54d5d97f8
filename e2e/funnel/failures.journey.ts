import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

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
    const call = `${route.request().method()} ${pathname} ${searchParams.get('query') ?? ''}`;
    if (failed.has(call)) return route.continue();
    failed.add(call);
    return route.fulfill({ status, json: {} });
  });
  return failed;
}

/** Presses "Try again" where that is offered, else the step's own button, until the goal shows. */
async function insists(page: Page, goal: Locator, button?: Locator) {
  const reached = goal.filter({ visible: true }).first();
  const tryAgain = page.getByText('Try again', { exact: true }).filter({ visible: true }).first();
  while (!(await reached.isVisible())) {
    const way = (await tryAgain.isVisible()) ? tryAgain : button;
    await way?.click({ timeout: 1_000 }).catch(() => {});
    await reached.waitFor({ timeout: 700 }).catch(() => {});
    if (page.isClosed()) return;
  }
}

// 400 is not one of the statuses after which the app asks again by itself.
for (const [name, status] of [
  ['every request is refused once, and there is one subscription', 400],
  ['every request is answered with nothing once, and there is one subscription', 200],
] as const) {
  journey(name, { clock }, async (tools) => {
    const { page, service } = tools;
    const shown = (testId: string) => page.getByTestId(testId).filter({ visible: true });
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    await service.answered('/api/plan');
    await openQuestionnaire(tools);
    const failed = await failsEverythingOnce(page, status);

    const { tastes, diet, goals, servings, recipes, plan } = QUESTIONS;
    for (const question of [tastes, diet, goals, servings, recipes, plan, 'Sign up']) {
      await continueButton(page).click();
      await insists(page, page.getByText(question));
    }
    await shown('input__text-email').fill('kim@example.com');
    await shown('input__text-password').fill(PASSWORD);
    await insists(page, shown('input__text-lastName'), button('Sign up'));
    await entersDelivery(page);
    await insists(page, page.getByText(HOW_TO_PAY), shown('delivery-continue'));
    await insists(page, shown('card-number'));
    await entersCard(page, CARDS.good, 'Kim Nguyen');
    await insists(page, page.getByText('**** **** **** 4444'), shown('update-payment-info'));
    await insists(page, page.getByText('Bon Appetit!'), button('Subscribe'));

    await isSubscribedOnce(tools);
    await tools.sees('You have selected Easy Prep plan, 3 meals for 2 people per week.');
    for (const path of ['user', 'address', 'card', 'subscription']) {
      assert.ok(failed.has(`POST /api/${path} `), path);
    }
    // The record that would say so was refused too.
    await button('Close').click();
    await page.getByRole('tab', { name: 'My Menu' }).click();
    await insists(page, page.getByText("What's in your box"));
  });
}
