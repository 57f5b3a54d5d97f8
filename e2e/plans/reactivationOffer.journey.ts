import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { asCustomer } from './amounts.ts';

const FORMER = { scenario: 'former subscriber', clock: '2026-05-04T12:00-04:00' };
/** Twelve servings at $9.99, less 30%, and the delivery with its taxes. */
const TOTAL_WITH_OFFER = '$95.41';

journey('a former subscriber is offered her plan, and tries other codes', FORMER, async (tools) => {
  const { page, logsIn, press, sees, missesSight, types, service } = tools;
  await logsIn();
  await sees('3 meals x 4 people');
  await sees('(CODE: COMEBACK30)');
  await sees(TOTAL_WITH_OFFER);

  await press('Change');
  await types('Enter a promo code', 'WELCOME20');
  await press('Apply');
  await page.getByTestId('coupon-error').waitFor();
  await sees('(CODE: COMEBACK30)');
  await sees(TOTAL_WITH_OFFER);

  await types('Enter a promo code', 'COMEBACK30');
  await press('Apply');
  await missesSight('Enter a promo code');

  await press('Accept offer');
  await page.getByRole('tab', { name: 'Account', selected: true }).waitFor();
  assert.deepEqual(await service.requests('/api/subscription'), []);
});

journey('in the country, what is offered holds the fee for that', FORMER, async (tools) => {
  const { logsIn, sees, service } = tools;
  await (await asCustomer(service, 'camille@example.com')).movesTo('J0T 2N0');
  await logsIn();
  await sees('$101.14');
});
