/*
 * Follows the offer made to a former subscriber from Home to the reactivation pages, and checks
 * that its price is right at first sight. The journeys cover other codes tried in its place, an
 * address with an extra fee, and a plan the offer does not fit. Where her circumstances differ
 * from the scenario, they are changed through the service before she logs in, so that the app
 * never shows the earlier state.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { opensInAccount } from '../subscription/account.ts';
import { asCustomer, summaryReads } from './amounts.ts';

const FORMER = { scenario: 'former subscriber', clock: '2026-05-04T12:00-04:00' };
/** Twelve servings at $9.99, less 30%, and the delivery with its taxes. */
const TOTAL_WITH_OFFER = '$95.41';

journey('a former subscriber is offered her plan, and tries other codes', FORMER, async (tools) => {
  const { page, logsIn, press, pressTwice, sees, missesSight, types, service } = tools;
  await logsIn();
  await sees('3 meals x 4 people');
  await sees('(CODE: COMEBACK30)');
  await sees(TOTAL_WITH_OFFER);

  await press('Change');
  // A button that leads away takes the place of this one.
  await pressTwice('Cancel', { outcome: () => missesSight('Apply') });
  // Home must still be selected: the second press has not opened another page.
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await press('Change');
  await types('Enter a promo code', 'WELCOME20');
  await press('Apply');
  // The refused code leaves the offer and its total in force.
  await page.getByTestId('coupon-error').waitFor();
  await sees('(CODE: COMEBACK30)');
  await sees(TOTAL_WITH_OFFER);

  await types('Enter a promo code', 'COMEBACK30');
  await press('Apply');
  // Typing the code already in force is no error, and the field closes as for a new one.
  await missesSight('Enter a promo code');

  await press('Accept offer');
  await page.getByRole('tab', { name: 'Account', selected: true }).waitFor();
  // Accepting only leads on to the account; nothing is bought yet.
  assert.deepEqual(await service.requests('/api/subscription'), []);
});

journey('in the country, what is offered holds the fee for that', FORMER, async (tools) => {
  const { logsIn, sees, service } = tools;
  await (await asCustomer(service, 'camille@example.com')).movesTo('J0T 2N0');
  await logsIn();
  // The total of $95.41 grows by $4.99 and its $0.74 of taxes.
  await sees('$101.14');
});

// The offer, the prices and the former plan come in separate answers. Each is held back in turn,
// so the result must not depend on which arrives last.
for (const [late, path] of [
  ['her offer', '/api/coupon/default'],
  ['the price list', '/api/plan'],
  ['her former subscription', '/api/user/*/subscription/last-cancelled'],
] as const) {
  journey(
    `a former subscriber to ready meals takes a kit at the price of her offer, though ${late} is late`,
    { ...FORMER, scenario: 'ready-to-eat plan' },
    async ({ page, service, logsIn, press, sees }) => {
      const camille = await asCustomer(service, 'camille@example.com');
      // The scenario starts with a running plan, so she has to cancel before there is anything to
      // reactivate. The delay is set afterwards.
      await camille.cancels();
      await service.fail({ path, delay: 2_000 });
      await logsIn();
      await sees('8 meals per week');
      await opensInAccount(page, 'Reactivation');
      // Eight meals at $12.99 are $103.92, and $11.49 for delivery makes $115.41: the full price,
      // without the offer.
      await summaryReads(page, 'Your offer (COMEBACK30) doesn’t apply to this plan.', '$115.41');

      await opensInAccount(page, 'ReactivationPlanSelection');
      await press(page.getByRole('radio', { name: /kit|Ready-to-cook/i }));
      await press(page.getByTestId('meal-plan-classic-title'));
      await press(page.getByTestId('plan-recipe-card-3'));
      await press(page.getByTestId('plan-serving-card-2'));
      const offered = ['3 meals for 2 people', '(CODE: COMEBACK30)', '$61.85'] as const;
      await summaryReads(page, ...offered);
      await press('Update');
      await page.getByTestId('reactivation-plan-screen').waitFor({ state: 'hidden' });
      // The same words are read again after the screen has gone, to show that the saved plan kept
      // the discount chosen with it.
      await summaryReads(page, ...offered);
      await press('Reactivate');
      await sees('Bon Appetit!');
      // The last box of ready meals may still be listed before this one.
      const charges = await camille.charges();
      assert.ok(charges.includes('$61.85'), `${charges}`);
    },
  );
}
