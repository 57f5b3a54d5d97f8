/*
 * Redeems gift cards in a browser and follows the credit from the form to the account, once in
 * English and once in French. Both journeys let `service.fail` shape the next redeem call, by a
 * delay alone or by a 502, and then check what the form says and what credit remains. Each step
 * builds on the credit left by the ones before.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { opensCard, SUBSCRIBER } from './accountTab.ts';

const REDEEM = '/api/giftcard/*';
const INVALID = 'Please input a valid gift card code';

journey('a gift card comes off the bill at once, and only once', SUBSCRIBER, async (tools) => {
  const { page, service, logsIn, press, sees, missesSight, types } = tools;
  const phone = phoneOf(page);
  await logsIn();
  await phone.opens('Cart');
  await sees('-$12.50');
  await phone.pressBack();
  await press('Account');
  await press('Redeem a gift card');

  await types('Enter your code', '  ');
  await press('Redeem');
  await sees(INVALID);
  await types('Enter your code', 'GIFT-25');
  await missesSight(INVALID);
  // Sets no status, so the answer is only late: the second Enter falls into those 500 ms.
  await service.fail({ path: REDEEM, delay: 500, times: 1 });
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await sees('$25.00 credits have been added to your account!');
  // The blank code counts here too, and must not have reached the service.
  assert.equal((await service.requests(REDEEM)).length, 1);

  await press('Redeem another gift card');
  await types('Enter your code', 'GIFT-25');
  await press('Redeem');
  await sees(INVALID);

  await phone.pressBack();
  // 12.50 from the start plus 25.00 from the one redemption that counted.
  await sees('Store Credit: $37.50');
  await phone.opens('Cart');
  await sees('-$37.50');
});

journey(
  'a failure of the service is not blamed on the card, and the next visit begins afresh',
  { language: 'fr' },
  async (tools) => {
    const { page, service, press, sees, types } = tools;
    await opensCard(tools, /^Utiliser une carte-cadeau/, 'alex@example.com');
    await service.fail({ path: REDEEM, status: 502, times: 1 });
    await types('Entrez votre code', 'GIFT-50');
    await press('Utiliser');
    await sees('Un problème est survenu, essayez de nouveau.');
    // Sends the code that is still in the field, without typing it again.
    await press('Utiliser');
    await sees(/^50,00\s\$ de crédits ont été ajoutés/);

    await phoneOf(page).pressBack();
    await sees(/^Crédit En Magasin: 50,00/);
    await press('Utiliser une carte-cadeau');
    assert.equal(await page.getByLabel('Entrez votre code').inputValue(), '');
  },
);
