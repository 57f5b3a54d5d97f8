import assert from 'node:assert/strict';

import { continues, QUESTIONS } from '../funnel/answers.ts';
import { confirmsDelivery, paysWithWallet, savesCard, subscribes } from '../funnel/forms.ts';
import { clock, CONTACT, isSubscribedOnce, reachesPayment } from '../funnel/stepsKit.ts';
import { journey } from '../kit/journey.ts';
import { opensInAccount } from '../subscription/account.ts';
import { summaryReads } from './amounts.ts';

const FIELD = 'Enter a promo code';
const WITH_FOUR_BOXES = ['(CODE: FOURBOXES)', 'First box total$48.96'] as const;

journey(
  '"Subscribe" first checks the code that is typed, and nobody buys before the new price stands there',
  { clock },
  async (tools) => {
    const { page, press, pressTwice, sees, types, service } = tools;
    await reachesPayment(tools);
    await savesCard(page);
    await sees('**** **** **** 4444');
    await press('Change');
    await types(FIELD, 'SUMMER15');
    await subscribes(page);
    await page.getByTestId('coupon-error').getByText('Coupon has expired.').waitFor();
    await subscribes(page);
    await service.answered('/api/coupon/is-valid/SUMMER15', 2);
    assert.equal(await page.getByLabel(FIELD).evaluate((field) => field.matches(':focus')), true);

    await types(FIELD, ' fourboxes ');
    await pressTwice('Subscribe', { outcome: () => summaryReads(page, ...WITH_FOUR_BOXES) });
    await summaryReads(page, ...WITH_FOUR_BOXES);
    assert.deepEqual(await service.requests('/api/subscription'), []);
    await subscribes(page);
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'FOURBOXES');
  },
);

journey(
  'no step of the sign-up is left with a typed code that isn’t checked',
  { clock, window: { width: 320, height: 568 } },
  async (tools) => {
    const { page, press, sees, types } = tools;
    const opensForm = async () => {
      await press('Show more');
      await press('Got another coupon code?');
    };
    const code = page.getByLabel(FIELD).filter({ visible: true });
    await reachesPayment(tools);
    await press('Change');
    await types(FIELD, 'FOURBOXES');
    await press('Apply');
    await summaryReads(page, ...WITH_FOUR_BOXES);

    await press('Back');
    await sees(CONTACT);
    await opensForm();
    await types(FIELD, 'SUMMER15');
    await confirmsDelivery(page);
    await page.getByTestId('coupon-error').getByText('Coupon has expired.').waitFor();
    assert.equal(await code.evaluate((field) => field.matches(':focus')), true);
    await press('Back');

    await sees(QUESTIONS.plan);
    await opensForm();
    await types(FIELD, 'THANKS10');
    await continues(tools);
    await sees('$10 off your next box');
    await sees(QUESTIONS.plan);
    await continues(tools);
    await sees(CONTACT);
    await confirmsDelivery(page);
    await summaryReads(page, '(CODE: THANKS10)', 'First box total$76.43');
  },
);

journey(
  'the wallet stays closed until the typed code has its price',
  { clock, phone: { hasWallet: 'true' } },
  async (tools) => {
    const { page, press, types, service } = tools;
    await reachesPayment(tools);
    await press('Change');
    await types(FIELD, 'FOURBOXES');
    await press(page.getByTestId('wallet-button'));
    await summaryReads(page, ...WITH_FOUR_BOXES);
    assert.equal(await page.locator('dialog').count(), 0);
    assert.deepEqual(await service.requests('/api/card'), []);
    await paysWithWallet(page);
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'FOURBOXES');
  },
);

journey(
  '"Reactivate" buys nothing with a code that is refused or can’t be checked, until it is taken back',
  { scenario: 'former subscriber', clock: '2026-05-04T12:00-04:00' },
  async (tools) => {
    const { page, logsIn, press, sees, types, service } = tools;
    await logsIn();
    await sees('(CODE: COMEBACK30)');
    await opensInAccount(page, 'Reactivation');
    await press(page.getByTestId('plan-summary').getByRole('button', { name: 'Change' }));
    await types(FIELD, 'WELCOME20');
    const refused = (reason: string) =>
      page.getByTestId('coupon-error').getByText(reason).waitFor();
    await service.fail({ path: '/api/coupon/is-valid/*', status: 503 });
    await press('Reactivate');
    await refused('A problem occurred, please try again');
    await service.control('DELETE', 'faults');
    await press('Reactivate');
    await refused('Coupon does not apply.');
    assert.deepEqual(await service.requests('/api/subscription'), []);
    await press('Cancel');
    await press('Reactivate');
    assert.equal((await isSubscribedOnce(tools)).coupon_code, 'COMEBACK30');
  },
);
