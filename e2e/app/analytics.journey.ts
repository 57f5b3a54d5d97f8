import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';

import { cardOf } from '../cart/box.ts';
import { answerForMealKit, openQuestionnaire } from '../funnel/answers.ts';
import { createsAccount, givesDelivery, PASSWORD, savesCard, subscribes } from '../funnel/forms.ts';
import { clock, isSubscribedOnce } from '../funnel/stepsKit.ts';
import { journey } from '../kit/journey.ts';
import { PATIENCE } from '../kit/person.ts';
import type { Service } from '../kit/service.ts';
import { menuOf } from '../menu/menu.ts';

const REPORTS = '/reports/analytics';

/** What the measuring services hold, a line a report, as soon as each of these is among them. */
async function received(service: Service, ...wanted: RegExp[]): Promise<string> {
  const until = Date.now() + PATIENCE;
  for (;;) {
    const reports: unknown[] = await (await fetch(service.address + REPORTS)).json();
    const lines = reports.map((report) => JSON.stringify(report)).join('\n');
    const missing = wanted.filter((pattern) => !pattern.test(lines));
    if (missing.length === 0) return lines;
    assert.ok(Date.now() < until, `Never reported: ${missing.join(', ')}\n${lines}`);
    await wait(100);
  }
}

journey('her way from the sign-up to a changed box is reported', { clock }, async (tools) => {
  const { page, press, service } = tools;
  await openQuestionnaire(tools);
  await answerForMealKit(tools);
  await createsAccount(page);
  await givesDelivery(page);
  await savesCard(page);
  await subscribes(page);
  await isSubscribedOnce(tools);
  await page.getByTestId('modal__close-button').filter({ visible: true }).click();

  await menuOf(page).opens();
  await press('Change meals');
  const more = page.locator('[data-testid$="-add-button"]').filter({ visible: true }).first();
  const [, sku = ''] = /button-(.*)-add/.exec((await more.getAttribute('data-testid')) ?? '') ?? [];
  await cardOf(page, sku).plus();
  await received(service, /"add_to_cart".*"quantity":2.*"L3-page","item_variant":"Increment"/);
  await cardOf(page, sku).minus();
  await press('Done');

  await received(
    service,
    /"abTestData":/,
    /"membershipCode":"guest"/,
    /"sign_up".*"method":"email"/,
    /"flex_signup_new".*"flex-signup-success".*"plan_tag":"\w+_\d_\d","paymentMethod":"credit-card"/,
    /"setUserId".*"userId":"\d+"/,
    /"setContactKey".*"\d+"/,
    /"identify".*kim@example.com/,
    /"membershipCode":"flex"/,
    /"postalCode":"H2J"/,
    /"facility":"\w+","facilityType":"DC"/,
    /"screen_class":"MyMenu"/,
    /"addedToCart".*"currency":"CAD"/,
    new RegExp(`"insights","eventName":"AddToCart","userToken":"\\d+","objectIDs":\\["${sku}"`),
    /"remove_from_cart".*"Decrement"/,
  );

  await press('Account');
  await press('Logout');
  const all = await received(service, /"setUserId".*"userId":null/, /"anonymize"/);
  for (const secret of [PASSWORD, '4242 ?4242', 'tok_', 'eyJ', 'Saint-Denis', '2K8', '555-?0142']) {
    assert.doesNotMatch(all, new RegExp(secret));
  }
});

journey(
  'services that refuse or never answer keep nobody from her box',
  { clock, scenario: 'subscriber with three weeks' },
  async ({ page, press, sees, service, logsIn }) => {
    await service.fail({ path: REPORTS, containing: 'setUserId', answer: 'none', times: 2 });
    await service.fail({ path: REPORTS, status: 500 });
    await service.fail({ path: '/search-insights/*', answer: 'closed' });
    await logsIn();
    await menuOf(page).opens();
    await press('Change meals');
    await cardOf(page, 'RTC-206').plus();
    await press('Done');
    await sees('2 in your box (8 servings)');
  },
);
