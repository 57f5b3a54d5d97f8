/*
 * Checks the account's subscription page for people with a kit plan, with ready meals, and with no
 * subscription. Each journey logs in, opens the page directly through the app's navigation and
 * reads what it offers. Failures and settings are arranged at the local service, and have to be in
 * place before the page that needs them loads.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';

const clock = '2026-03-02T12:00-05:00';
const inScenario = (scenario: string) => ({ scenario, clock });
const SUBSCRIBER = inScenario('subscriber with three weeks');

const openSubscriptions = (page: Page) =>
  phoneOf(page).opens('MainTabs', {
    screen: 'AccountTab',
    params: { screen: 'UserSubscriptions', initial: false },
  });

const screenOf = (page: Page) => page.getByTestId('user-subscriptions-screen');

journey(
  'a subscriber reads her plan, though its price fails at first',
  SUBSCRIBER,
  async (tools) => {
    const { page, logsIn, press, sees, missesSight, service } = tools;
    await service.fail({ path: '/api/plan', status: 400 });
    await logsIn();
    await openSubscriptions(page);
    await sees('We couldn’t load the price of your plan');
    // A failed price must not hide the rest of the plan, which is known without it.
    await sees('3 recipes');

    // Without this the retry would meet the same failure.
    await service.control('DELETE', 'faults');
    await press('Try again');
    // Three recipes for four people are 12 servings, and 12 times $9.99 is $119.88.
    for (const value of ['$119.88 ($9.99/serving)', '4 servings', 'Tuesday']) await sees(value);
    await missesSight('Not available');
    await press('Skip my deliveries');
    await page.getByRole('tab', { name: 'My Menu', selected: true }).waitFor();
    await press('Back');
    await page.getByRole('tab', { name: 'Account', selected: true }).waitFor();
  },
);

journey(
  'ready meals have no servings; without cancelling there is skipping',
  inScenario('ready-to-eat plan'),
  async (tools) => {
    const { page, logsIn, sees, missesSight, service } = tools;
    await service.control('PATCH', 'remote-config', { mobile_cancellation_enabled: '0' });
    // The setting was changed after the page had opened, so the app is started again before the
    // log-in.
    await page.reload();
    await logsIn();
    await openSubscriptions(page);
    await sees('Vozu & Vuz');
    await sees('$103.92 ($12.99/serving)');
    await sees('Manage scheduled deliveries');
    await missesSight('Cancel subscription');
    // The capital letter matters: the price above contains "/serving" and must not match. Only
    // this screen's text is searched, as it stands at that moment.
    assert.doesNotMatch(await screenOf(page).innerText(), /Servings/);
  },
);

for (const [scenario, email, button] of [
  ['former subscriber', 'camille@example.com', 'Reactivate'],
  ['guest', 'alex@example.com', 'Subscribe'],
] as const) {
  journey(
    `without a subscription ${email} is offered "${button}"`,
    inScenario(scenario),
    async (tools) => {
      const { page, logsIn, press, sees } = tools;
      await logsIn(email);
      await openSubscriptions(page);
      await sees('Meal kit subscription');
      // Without exact, the name would also match a longer one that contains it, in capitals or
      // not.
      await press(screenOf(page).getByRole('button', { name: button, exact: true }));
      await screenOf(page).waitFor({ state: 'hidden' });
    },
  );
}
