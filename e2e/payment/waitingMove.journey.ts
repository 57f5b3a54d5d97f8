/*
 * Drives a change of address that takes effect only once a card is entered, and checks whether it
 * is kept, completed or dropped. Going back from the card's page leaves the move waiting, while
 * "Cancel" pressed there right after "Save" drops it. The first journey and the last pair share a
 * helper that stops in the waiting state, then finish through the checkout or the sign-up. The two
 * notices below tell the outcomes apart.
 */
import assert from 'node:assert/strict';

import { addressField, choosesStreet, opensAddress } from '../address/form.ts';
import {
  confirmsDelivery,
  entersDelivery,
  paysWithWallet,
  savesCard,
  subscribes,
} from '../funnel/forms.ts';
import {
  clock,
  HOW_TO_PAY,
  isSubscribedOnce,
  passesQuestions,
  reachesDelivery,
} from '../funnel/stepsKit.ts';
import { journey, type Tools } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { opensInAccount } from '../subscription/account.ts';

const WAITS = 'We’ll save your new details once you enter your card.';
const STAYS = 'Nothing was changed.';
/**
 * The street goes into the pattern unescaped, so it must hold no signs with a meaning in a regular
 * expression. The \s also accepts a line break or a non-breaking space before the street.
 */
const goesTo = (street: string) => new RegExp(`we deliver to:\\s${street}`);

/** Moves, is asked for the card, and goes back without it. */
async function movesWithoutCard({ page, press, sees, missesSight }: Tools, street: string) {
  await opensAddress(page);
  await choosesStreet(page, street);
  await press('Save');
  await sees(goesTo(street));
  // The first step back leaves the card's page for the address, where the notice must stand; the
  // second leaves the address too.
  await phoneOf(page).pressBack();
  await missesSight(goesTo(street));
  await sees(WAITS);
  await phoneOf(page).pressBack();
  // The same notice is looked for on the next page, so this screen must be out of the document
  // first, or its own text could answer for the other.
  await page.getByTestId('edit-delivery-screen').waitFor({ state: 'detached' });
}

journey(
  'a move that waits is completed by the card of the checkout, and outlasts its “Cancel”',
  { scenario: 'subscriber with three weeks', clock },
  async (tools) => {
    const { page, logsIn, press, sees, missesSight } = tools;
    await logsIn();
    await phoneOf(page).opens('Cart', {});
    await press('Review delivery & payment');
    await movesWithoutCard(tools, '9 Queen Street West');
    await sees(WAITS);
    await press('Edit: Payment');
    await sees(goesTo('9 Queen Street West'));
    // Here the move was already waiting when the card's page was opened, so "Cancel" only closes
    // that page and the notice remains.
    await press('Cancel');
    await sees(WAITS);
    await press('Edit: Payment');
    await savesCard(page);
    await sees(/9 Queen Street West, Toronto/);
    await missesSight(WAITS);
    await sees('**** **** **** 4444');
  },
);

journey(
  'who cancels a move on the card’s page stays where she lives, whatever card comes later',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, service, logsIn, press, sees, missesSight }) => {
    await logsIn();
    await phoneOf(page).opens('Cart', {});
    await press('Review delivery & payment');
    await press('Edit: Delivery Address');
    await choosesStreet(page, '9 Queen Street West');
    await press('Save');
    await sees(goesTo('9 Queen Street West'));
    await press('Cancel');
    await sees(STAYS);
    await sees(/4200 Rue Saint-Denis, Montréal/);
    await missesSight(WAITS);

    // After a reload the card is entered from the account, so a move still remembered anywhere
    // would show up as an address on the card's page.
    await page.reload();
    await page.getByRole('tab', { name: 'Account' }).waitFor();
    await opensInAccount(page, 'UserPayment');
    await press('Edit');
    await missesSight(/we deliver to/);
    await savesCard(page);
    await sees('**** **** **** 4444');
    // The new card must not have sent the cancelled address after all.
    assert.deepEqual(await service.requests('/api/address/*'), []);
  },
);

journey(
  'a first address that is cancelled on the card’s page leaves an empty form in the checkout',
  { clock },
  async (tools) => {
    const { page, press, sees } = tools;
    await reachesDelivery(tools);
    await press('Close');
    await phoneOf(page).opens('Checkout', { title: 'Order' });
    await entersDelivery(page);
    await press('Save');
    await sees(goesTo('4200 Rue Saint-Denis'));
    await press('Cancel');
    await sees(STAYS);
    // inputValue reads once without retrying, so the notice above has to be awaited first.
    for (const name of ['name', 'street', 'city', 'phone']) {
      assert.equal(await addressField(page, name).inputValue(), '');
    }
  },
);

for (const way of ['card', 'wallet'] as const) {
  journey(
    `who has moved, and enters her ${way} in the sign-up, buys once she has seen the new address, date and price`,
    { clock, phone: { hasWallet: String(way === 'wallet') } },
    async (tools) => {
      const { page, service, logsIn, sees, missesSight } = tools;
      await logsIn('alex@example.com');
      await movesWithoutCard(tools, '12 Robson Street');
      await passesQuestions(tools);
      await sees(WAITS);
      await confirmsDelivery(page);
      await sees(HOW_TO_PAY);
      await sees(goesTo('12 Robson Street'));
      // Either way only brings in the card here. The wallet does not buy yet, as the empty list of
      // subscription requests shows further down.
      await (way === 'card' ? savesCard : paysWithWallet)(page);
      await sees(/^12 Robson Street, Vancouver/);
      await missesSight(WAITS);
      await sees('Monday (May 11)');
      // The delivery is confirmed a second time, because the address and the date have only now
      // become definite.
      await confirmsDelivery(page);
      await sees('First box total');
      await sees('Monday, May 11, 2026');
      assert.deepEqual(await service.requests('/api/subscription'), []);
      await subscribes(page);
      // The day that was shown as "Monday (May 11)" and "Monday, May 11, 2026" must be the one
      // that is ordered.
      assert.equal((await isSubscribedOnce(tools)).initial_cycle_date, '2026-05-11');
    },
  );
}
