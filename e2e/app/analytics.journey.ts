/*
 * Checks what the app reports to analytics services while customers sign up, change a box or a
 * plan, and come back, and that failing services do not hold them up. `received` asks the test
 * service for the reports until the wanted ones are there, and returns them all as text. That text
 * is then searched for what must not be in it, or reduced by `deedsIn` to an ordered list of
 * events. Reports come in after the press that caused them, so a late one is awaited before a list
 * is compared.
 */
import assert from 'node:assert/strict';
import { setTimeout as wait } from 'node:timers/promises';

import { cardOf } from '../cart/box.ts';
import { answerForMealKit, openQuestionnaire } from '../funnel/answers.ts';
import { createsAccount, givesDelivery, PASSWORD, savesCard, subscribes } from '../funnel/forms.ts';
import { open, weekOf } from '../deliveries/places.ts';
import { clock, isSubscribedOnce } from '../funnel/stepsKit.ts';
import { journey } from '../kit/journey.ts';
import { PATIENCE } from '../kit/person.ts';
import type { Service } from '../kit/service.ts';
import { phoneOf } from '../kit/phone.ts';
import { menuOf } from '../menu/menu.ts';
import { CARDS, entersCard } from '../payment/card.ts';
import { opensInAccount } from '../subscription/account.ts';

const REPORTS = '/reports/analytics';

/** The reports at the analytics services, one per line, once each of the `wanted` ones is there. */
async function received(service: Service, ...wanted: RegExp[]): Promise<string> {
  // The deadline is set once, so all the patterns of a call share the same patience.
  const until = Date.now() + PATIENCE;
  for (;;) {
    // Every round reads the whole list anew, so a pattern can also be met by a report from before
    // the call.
    const reports: unknown[] = await (await fetch(service.address + REPORTS)).json();
    // JSON escapes line breaks within a text, and a dot in a pattern matches none, so a pattern
    // with `.*` has to be met within a single report.
    const lines = reports.map((report) => JSON.stringify(report)).join('\n');
    const missing = wanted.filter((pattern) => !pattern.test(lines));
    if (missing.length === 0) return lines;
    // Comes after the look for missing patterns, so what arrives in the last round still counts.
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
  await press(page.getByTestId('modal__close-button'));

  await menuOf(page).opens();
  await press('Change meals');
  const more = page.locator('[data-testid$="-add-button"]').filter({ visible: true }).first();
  // Cuts the dish out of the test id: one that ends in `button-RTC-206-add-button` gives
  // `RTC-206`. The search report is compared with it below.
  const [, sku = ''] = /button-(.*)-add/.exec((await more.getAttribute('data-testid')) ?? '') ?? [];
  await cardOf(page, sku).plus();
  // The report of the plus has to carry the quantity 2 and the variant `Increment`. It is awaited
  // before the minus sends a report of its own.
  await received(service, /"add_to_cart".*"quantity":2.*"L3-page","item_variant":"Increment"/);
  await cardOf(page, sku).minus();
  await press('Done');

  // The patterns may be met in any order, but within one the order of the keys counts, since the
  // text keeps the order in which they were sent. A plan tag such as `classic_4_4` fits
  // `\w+_\d_\d`.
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
  // The logout has to clear the user at the services. As its reports are awaited, the text
  // searched below covers the whole way from the sign-up to here.
  const all = await received(service, /"setUserId".*"userId":null/, /"anonymize"/);
  // Each entry is a pattern, so a space or hyphen before a question mark may be there or not. The
  // postal code is reported as `H2J` above, but `2K8` must not appear anywhere.
  for (const secret of [PASSWORD, '4242 ?4242', 'tok_', 'eyJ', 'Saint-Denis', '2K8', '555-?0142']) {
    assert.doesNotMatch(all, new RegExp(secret));
  }
});

/** The named events in the order in which they were sent, without what anybody pressed or looked at. */
const deedsIn = (lines: string): string[] =>
  lines
    .split('\n')
    .map((line) => JSON.parse(line))
    .filter(({ sink, name }) => sink === 'events' && !/^(pressable|screen_view)$/.test(name))
    .map(({ name, parameters: { event_action = '', event_label = '' } }) =>
      `${name} ${event_action} ${event_label}`.trim(),
    );

journey(
  'what a subscriber does with her weeks and her plan is reported once',
  { clock, scenario: 'subscriber with three weeks' },
  async ({ page, press, types, sees, service, logsIn }) => {
    const phone = phoneOf(page);
    await press('Log in');
    await types('Enter your email', 'camille@example.com');
    await types('Enter your password', 'breakfast-at-six');
    await press('Log in');
    // The failed login is reported before the right one is tried, which fixes the order of the
    // first two entries in the list below.
    await received(service, /"login_error"/);
    await phone.pressBack();
    await logsIn();

    await open(page, 'Delivery');
    const week = weekOf(page, '2026-05-12');
    await press(week.getByRole('button', { name: 'Edit Delivery' }));
    await press('Skip this week');
    await press(/^Unskip/);
    // The three items are back in the week, so the skip has been undone before the cart is opened.
    await week.getByText('3 items').waitFor();
    await phone.opens('Cart');
    await press('Review delivery & payment');
    await sees('Checkout');

    await opensInAccount(page, 'UserSubscriptions');
    await press('Edit');
    await press(page.getByTestId('meal-plan-classic'));
    await press(page.getByTestId('plan-recipe-card-4'));
    await press('Save');
    // The change of plan comes last and is awaited here, so the list is complete when it is
    // compared. Presses can only be checked at this point, since `deedsIn` leaves them out.
    const lines = await received(
      service,
      /"flex_subscription".*"plan_tag":"classic_4_4"/,
      /"begin_checkout".*"value":118.87/,
      /"pressable".*"plan_tag":"classic_4_4"/,
      /"screen_name":"upcoming_orders"/,
    );
    // Comparing the whole list is what proves that each deed was reported once: a second `login`
    // would make it longer. An event without action and label is left with its name alone.
    assert.deepEqual(deedsIn(lines), [
      'login_error submit loginModal.errors.invalid-credentials',
      'login',
      'weekly_selection Skip Week-0',
      'weekly_selection Unskip Week-0',
      'begin_checkout',
      'flex_subscription save-flex-subscription 1002',
    ]);
  },
);

journey(
  'a former subscriber’s way back is reported once',
  { clock, scenario: 'former subscriber' },
  async ({ page, press, sees, service, logsIn }) => {
    await logsIn();
    await press('Review your details');
    await opensInAccount(page, 'ReactivationUpdatePayment');
    await entersCard(page, CARDS.declined);
    await press(page.getByTestId('update-payment-info'));
    await sees(/^Sorry, we are unable to process payment/);
    await entersCard(page, CARDS.good);
    await press(page.getByTestId('update-payment-info'));
    // Spoils one request only, so the first press of the button fails and the second one succeeds.
    await service.fail({ path: '/api/subscription', status: 400, times: 1 });
    await press(page.getByTestId('reactivate-button'));
    await sees('An error has occurred. Please resubscribe.');
    await press(page.getByTestId('reactivate-button'));
    await sees('Bon Appetit!');

    const lines = await received(service, /"flex-reactivate-success".*"plan_tag":"\w+_\d_\d"/);
    assert.deepEqual(
      deedsIn(lines).map((deed) => deed.replace(/ \d+$/, '')),
      [
        'login',
        'payment_set_error flex-payment-save-error Saving payment info error',
        'flex_reactivate reactivation-payment-success Payment Save Button',
        'flex_reactivate_error save-flex-subscription Reactivation Error',
        'flex_reactivate flex-reactivate-success',
      ],
    );
  },
);

journey(
  'services that refuse or never answer keep nobody from her box',
  { clock, scenario: 'subscriber with three weeks' },
  async ({ page, press, sees, service, logsIn }) => {
    // The faults differ in kind: no answer at all, an error status, and a closed connection. They
    // are set before the login, which sends reports itself.
    await service.fail({ path: REPORTS, containing: 'setUserId', answer: 'none', times: 2 });
    await service.fail({ path: REPORTS, status: 500 });
    await service.fail({ path: '/search-insights/*', answer: 'closed' });
    await logsIn();
    await menuOf(page).opens();
    await press('Change meals');
    await cardOf(page, 'RTC-206').plus();
    await press('Done');
    // No report is read here. The proof is the box, which counts the dish in spite of the faults.
    await sees('2 in your box (8 servings)');
  },
);
