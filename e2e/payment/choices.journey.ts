/*
 * Checks that changing between ways to pay, or between billing addresses, loses nothing typed. It
 * compares the form's values by label before and after each step, and saves only at the end.
 */
import assert from 'node:assert/strict';

import { choosesStreet } from '../address/form.ts';
import { changesBetween, changesBy, readValues, type Changes } from '../kit/formValues.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { CARDS, entersCard } from './card.ts';

const WITH_WALLET = { scenario: 'subscriber with three weeks', phone: { hasWallet: 'true' } };

journey(
  'a look at the other ways to pay leaves all that was typed in place',
  WITH_WALLET,
  async (tools) => {
    const { page, logsIn, press, types, sees } = tools;
    // Runs a step and demands exactly the expected changes, so a field that changes unasked fails
    // the journey as well.
    const changes = async (act: () => Promise<unknown>, expected: Changes) =>
      assert.deepEqual(await changesBy(page, act), expected);

    await logsIn();
    await phoneOf(page).opens('MainTabs', {
      screen: 'AccountTab',
      params: { screen: 'UserPayment', params: { directToEditScreen: true }, initial: false },
    });
    await press('Credit Card');
    await changes(() => entersCard(page, CARDS.good), {
      'Name on card': 'Camille Tremblay',
      'Card number': '5555 5555 5555 4444',
      'Expiry date': '12/60',
      'Security code': '987',
    });
    await press('Use my delivery address');
    await changes(() => choosesStreet(page, '9 Queen Street West'), {
      'Street address': '9 Queen Street West',
      City: 'Toronto',
      Province: 'Ontario',
      'Postal code': 'M5V 2A4',
    });
    // Edits the city the suggestion filled in, so a form that restored the suggested address would
    // be caught.
    await changes(() => types('City', 'North York'), { City: 'North York' });

    const typed = await readValues(page);
    // Each pair leaves the address and returns to it; the first presses the same button twice.
    for (const [away, back] of [
      ['Use my delivery address', 'Use my delivery address'],
      ['Google Pay', 'Credit Card'],
    ] as const) {
      await press(away);
      // Makes sure that the fields have really gone before the return, or the comparison would
      // prove nothing.
      await page.getByLabel('City').waitFor({ state: 'hidden' });
      await press(back);
      assert.deepEqual(changesBetween(typed, await readValues(page)), {});
    }
    await press('Update');
    await sees('**** **** **** 4444');
    await sees(/^9 Queen Street West\s+North York, ON/);
  },
);
