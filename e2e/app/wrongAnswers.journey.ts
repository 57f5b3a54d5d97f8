/*
 * Gives the app faulty, missing or late answers and checks that customers keep what they had and
 * can go on. Faults are set on the service, while null entries and delays are put in between in
 * the browser. Many journeys first let a good answer arrive, then set the fault, then reload or
 * return to the app. Counts of earlier requests tell a new answer from one that came before.
 */
import assert from 'node:assert/strict';

import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { opensInAccount } from '../subscription/account.ts';

const SUBSCRIBER = { scenario: 'subscriber with three weeks' };
const CREDIT = '/api/user/*/credit';

journey('wrong answers take nothing from a customer', SUBSCRIBER, async (tools) => {
  const { page, service, logsIn, press, sees } = tools;
  await logsIn();
  await service.answered(CREDIT);
  // The saved store is JSON that holds further JSON as text, hence the backslashes before the
  // quotes. The credit must be saved before the faults begin, or there would be nothing to lose.
  await page.waitForFunction(() => /storeCredit\\":\\"\d/.test(localStorage.REDUX_STORE));

  for (const path of ['/api/user', CREDIT, '/api/user/*/upcoming-deliveries']) {
    await service.fail({ path, body: { message: 'Busy' } });
  }
  // Counted before the reload, so that waiting for one more proves the bad answer has arrived
  // before the saved store is read.
  const reads = (await service.requests('/api/user')).length;
  await page.reload();
  await service.answered('/api/user', reads + 1);
  await press('Account');
  await sees('Logout');
  const saved: string = await page.evaluate(() => localStorage.REDUX_STORE);
  assert.match(saved, /Saint-Denis/);
  assert.match(saved, /storeCredit\\":\\"\d/);
});

journey(
  'a record that never comes is given up, and asked for when one returns',
  { ...SUBSCRIBER, clock: '2026-05-06T09:00-04:00' },
  async ({ page, service, press, types, sees, missesSight }) => {
    // The fault below works once. Letting the first read finish keeps that read from using it up
    // before the login.
    await service.answered('/api/user');
    await service.fail({ path: '/api/user', answer: 'none', times: 1 });
    await press('Log in');
    await types('Enter your email', 'camille@example.com');
    await types('Enter your password', 'dinner-at-six');
    // Listening starts before the press, as a request sent in between would be missed.
    const asked = page.waitForRequest('**/api/user?*');
    await press('Log in');
    await asked;
    // The clock may jump only once the request is out, because time that passes earlier does not
    // count towards its timeout.
    await page.clock.fastForward(30_000);
    await sees(/A problem occurred|Something went wrong/i);
    await phoneOf(page).comeBack();
    await phoneOf(page).keeps('camille@');
    await missesSight('Enter your password');
  },
);

journey(
  'a web page that never comes can be tried again, and its cookie ends with the run',
  { ...SUBSCRIBER, clock: '2026-05-06T09:00-04:00' },
  async ({ page, service, logsIn, press, sees }) => {
    await logsIn();
    await service.fail({ path: '/web/conditions-of-use', answer: 'none', times: 1 });
    const asked = page.waitForRequest('**/web/conditions-of-use');
    const uri = `${service.address}/web/conditions-of-use`;
    await phoneOf(page).opens('WebView', { title: 'Terms', uri, header: { Cookie: 'fbtoken=' } });
    await asked;
    await page.clock.fastForward(30_000);
    await sees('We couldn’t load this page');
    await press('Try again');
    await page.getByTitle('Terms').contentFrame().getByText('Terms').first().waitFor();
    // The header was passed with an empty value, yet the cookie must hold something by now. After
    // the reload it must be gone.
    assert.match(await page.evaluate(() => document.cookie), /fbtoken=.+/);
    await page.reload();
    await sees('My Menu');
    assert.equal(await page.evaluate(() => document.cookie), '');
  },
);

journey(
  'a subscriber is asked for notifications also when the version comes last',
  { ...SUBSCRIBER, platform: 'ios' },
  async ({ page, service, logsIn, sees }) => {
    await logsIn();
    await service.answered(CREDIT);
    const reads = (await service.requests(CREDIT)).length;
    // The version is held until the credit has been answered once more after the new start, which
    // forces the order in which the version comes last.
    const letVersionCome = await holdBack(page, '**/api/version');
    await page.goto(`${service.address}/?platform=ios&notifications=undetermined`);
    await service.answered(CREDIT, reads + 1);
    letVersionCome();
    await sees(/notifications/i);
  },
);

journey(
  'who has nothing yet gets through, in whichever way the service says so',
  { scenario: 'guest' },
  async ({ page, service, logsIn, sees }) => {
    await logsIn('alex@example.com');
    // Nothing is said in three ways: a 404, an empty object and an empty list. Each is set for
    // three paths at once and cleared before the next round, so the ways do not mix.
    for (const none of [{ status: 404 }, { body: {} }, { body: [] }]) {
      for (const what of ['subscription/last-cancelled', 'card', 'credit']) {
        await service.fail({ path: `/api/user/*/${what}`, ...none });
      }
      await page.reload();
      await sees('See the plans');
      await opensInAccount(page, 'UserPayment');
      await sees('Add');
      await service.control('DELETE', 'faults');
    }
  },
);

/** Without one of them, another would pass for what the customer has or pays. */
const COUNTED = /^(subscriptions|variable_coupon.*)$/;

/** The same answer with null in front of the entries of each list. */
function withNulls(value: unknown): unknown {
  if (typeof value !== 'object' || value === null) return value;
  // An empty list stays empty, so that having nothing still reads as nothing. Otherwise [{ a: [1]
  // }] becomes [null, { a: [null, 1] }].
  if (Array.isArray(value)) return value.length > 0 ? [null, ...value.map(withNulls)] : value;
  const parts = Object.entries(value);
  // A part with a counted name is passed on whole, so lists deeper inside it get no null either.
  return Object.fromEntries(
    parts.map(([name, part]) => [name, COUNTED.test(name) ? part : withNulls(part)]),
  );
}

for (const scenario of [
  'subscriber with three weeks',
  'older menu generation',
  'ready-to-eat plan',
])
  journey(
    `null among the entries of a list costs nothing else: ${scenario}`,
    { scenario },
    async ({ page, logsIn, sees }) => {
      await logsIn();
      // Set after the login, so the first answers come unchanged and those after the reload carry
      // the nulls.
      await page.route(/\/api\/(user|cart|order|coupon)\b/, async (route) => {
        const response = await route.fetch();
        await route.fulfill({ response, json: withNulls(await response.json()) });
      });
      await page.reload();
      await page
        .getByTestId(/^home-delivery-/)
        .getByRole('link')
        .first()
        .waitFor();
      await opensInAccount(page, 'Delivery');
      await sees(/^\d+ items$/);
      await phoneOf(page).opens('Cart');
      await sees('Your order summary');
      await sees('Taxes');
      await phoneOf(page).opens('MainTabs', { screen: 'MyMenuTab' });
      await sees(/^What.s in your box$/);
    },
  );
