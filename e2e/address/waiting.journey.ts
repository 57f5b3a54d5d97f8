/*
 * Follows a move that is held back until the customer enters a card: it has to outlast going back
 * and a restart, remind of itself, and give way when the customer returns to the old street.
 * `movesWithoutCard` brings the app into that state and `savesNewCard` enters a card later; the
 * journeys vary what happens around these steps. What the pages show is checked against the
 * address requests that the service has recorded. The last journey stands apart and measures the
 * list of suggestions.
 */
import assert from 'node:assert/strict';

import { SUBSCRIBER } from '../account/accountTab.ts';
import { journey, type Tools } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { CARDS, entersCard } from '../payment/card.ts';
import { opensInAccount } from '../subscription/account.ts';
import { addressField, choosesStreet, opensAddress } from './form.ts';

const UNIT = 'Unit/suite/apt. (optional)';
/**
 * This note stands on a page as long as a move is held, while `CARD_ASKED` stands on the card form
 * itself. The journeys tell the two states apart by them.
 */
const WAITS = 'We’ll save your new details once you enter your card.';
const CARD_ASKED = 'As a security measure, kindly enter your credit card information.';

/** Moves, is asked for the card, and goes back without it: to the form, and out of that. */
async function movesWithoutCard({ page, press, sees, missesSight }: Tools, street: string) {
  await opensAddress(page);
  await choosesStreet(page, street);
  await press('Save');
  await sees(CARD_ASKED);
  await phoneOf(page).pressBack();
  // The card form has to be gone before the second press of the phone's button, since the two
  // presses are meant for two different pages.
  await missesSight(CARD_ASKED);
  await sees(WAITS);
  await phoneOf(page).pressBack();
  await addressField(page, 'street').waitFor({ state: 'detached' });
}

/**
 * Needs the card form to be open already, and returns once the masked number is shown, so callers
 * may leave the page afterwards. The 4444 differs from the 4242 that the subscriber has before, so
 * the old card cannot pass for the new one.
 */
async function savesNewCard({ page, press, sees }: Tools) {
  await entersCard(page, CARDS.good);
  await press(page.getByTestId('update-payment-info'));
  await sees('**** **** **** 4444');
}

journey(
  'a move that waits for the card is in the form again, after a restart too, and takes along what is changed there',
  SUBSCRIBER,
  async (tools) => {
    const { page, service, logsIn, press, types, sees } = tools;
    await logsIn();
    await movesWithoutCard(tools, '9 Queen Street West');
    await page.reload();
    await page.getByRole('tab', { name: 'Account' }).waitFor();

    await opensAddress(page);
    await sees(WAITS);
    // The form shows the held street, though the address in force is still 4200 Rue Saint-Denis.
    assert.equal(await addressField(page, 'street').inputValue(), '9 Queen Street West');
    await types('Phone', '514 555 0199');
    await press('Save');
    await sees(CARD_ASKED);
    // Save has been pressed twice by now, once before the restart and once after it, and still
    // nothing may have been sent.
    assert.deepEqual(await service.requests('/api/address/*'), []);

    await phoneOf(page).pressBack();
    await phoneOf(page).pressBack();
    await opensInAccount(page, 'UserPayment');
    // The number typed as 514 555 0199 is shown as (514) 555-0199 beside the held street, so the
    // change made after the restart has joined the move.
    await sees(/we deliver to:\s9 Queen Street West\sToronto, ON, M5V\s2A4\s\(514\) 555-0199/);
    await savesNewCard(tools);
    await opensInAccount(page, 'UserProfile');
    await sees(/^9 Queen Street West/);
    await sees('(514) 555-0199');
  },
);

journey(
  'after a restart three pages remind of a move that waits, and lead to the card and back',
  SUBSCRIBER,
  async (tools) => {
    const { page, logsIn, press, sees, missesSight } = tools;
    await logsIn();
    await movesWithoutCard(tools, '9 Queen Street West');
    await page.reload();
    // Starts on a page that shows the reminder and ends on that same page, so the steps after each
    // call can go on from there.
    const looksAtCard = async () => {
      await press('Update your card');
      await sees(/we deliver to:\s9 Queen Street West/);
      await phoneOf(page).pressBack();
      await missesSight(CARD_ASKED);
    };
    await looksAtCard();
    await press('Kindrell');
    await press('4200 Rue Saint-Denis');
    await looksAtCard();
    await sees('Your order will be delivered to');
    await opensInAccount(page, 'UserProfile');
    await looksAtCard();
    // The profile keeps the old street as long as the card is missing.
    await sees(/^4200 Rue Saint-Denis/);

    await press('Home');
    await press('Update your card');
    // Cancel is another way out of the card form. It has to keep the move as the phone's button
    // does, which the next press of the reminder proves.
    await press('Cancel');
    await missesSight(CARD_ASKED);
    await press('Update your card');
    await entersCard(page, CARDS.good);
    await press(page.getByTestId('update-payment-info'));
    // The greeting is awaited first, so that the missing note means that it is gone, not that the
    // page has yet to come.
    await sees(/^Hi Camille/);
    await missesSight(WAITS);
    await press('Account');
    await sees(/^9 Queen Street West/);
    await missesSight(WAITS);
  },
);

journey(
  'whoever chooses their own street again stays there with their apartment, whatever card comes later',
  SUBSCRIBER,
  async (tools) => {
    const { page, service, logsIn, press, types, sees, missesSight } = tools;
    await logsIn();
    await opensAddress(page);
    await types(UNIT, '12');
    await press('Save');
    // Another apartment in the same street needs no card: the form closes right after Save.
    await addressField(page, 'street').waitFor({ state: 'detached' });

    await movesWithoutCard(tools, '9 Queen Street West');
    await opensAddress(page);
    // The 7 is typed while the held street is in the form. Choosing their own street again has to
    // bring back the 12 that was saved, not keep the 7.
    await types(UNIT, '7');
    await choosesStreet(page, '4200 Rue Saint-Denis');
    assert.equal(await addressField(page, 'unit').inputValue(), '12');
    await press('Save');
    await addressField(page, 'street').waitFor({ state: 'detached' });

    await opensInAccount(page, 'UserPayment');
    await sees('**** **** **** 4242');
    await missesSight(/we deliver to/);
    await press('Edit');
    // Had the move to Queen Street still been held, this card would have let it go through.
    await savesNewCard(tools);
    await opensInAccount(page, 'UserProfile');
    await sees(/^4200 Rue Saint-Denis, 12/);
    // Two saves went through without a card, and two address requests are allowed. Neither the
    // abandoned move nor the later card may add a third.
    assert.equal((await service.requests('/api/address/*')).length, 2);
  },
);

journey(
  'a former subscriber who stays after all buys boxes to their own street',
  { scenario: 'former subscriber', clock: SUBSCRIBER.clock },
  async (tools) => {
    const { page, service, logsIn, press, sees, missesSight } = tools;
    // Stops right after Update, because what follows depends on the street: a new one brings the
    // card form, their own one takes the note away.
    const goesTo = async (street: string) => {
      await opensInAccount(page, 'ReactivationUpdateAddress');
      await choosesStreet(page, street);
      await press('Update');
    };
    await logsIn();
    await press('Accept offer');
    await goesTo('9 Queen Street West');
    await sees(CARD_ASKED);
    await press(page.getByTestId('reactivation-payment-screen').getByTestId('modal__close-button'));
    await page.getByTestId('reactivate-button').waitFor();
    await page.getByTestId('reactivation-screen').getByText(WAITS).waitFor();

    await opensInAccount(page, 'ReactivationUpdateAddress');
    await sees(WAITS);
    await goesTo('4200 Rue Saint-Denis');
    // The address step shows the same words, so the note is looked up within the reactivation
    // screen alone.
    await page.getByTestId('reactivation-screen').getByText(WAITS).waitFor({ state: 'detached' });
    await opensInAccount(page, 'ReactivationUpdatePayment');
    await missesSight(CARD_ASKED);
    await savesNewCard(tools);
    await sees(/^4200 Rue Saint-Denis/);
    const moves = await service.requests('/api/address/*');
    // Whatever was sent has to name their own street, and an empty list passes too. `Object` lets
    // a body of null be read without an error, giving undefined for the street.
    assert.ok(moves.every(({ body }) => Object(body).address_line_1 === '4200 Rue Saint-Denis'));
  },
);

journey(
  'a step that the tab has kept open goes on from the move that was made elsewhere',
  { scenario: 'former subscriber', clock: SUBSCRIBER.clock },
  async (tools) => {
    const { page, logsIn, press, sees } = tools;
    await logsIn();
    await opensInAccount(page, 'ReactivationUpdateAddress');
    // Leaves the step open in the Account tab, while the move is made in the form of another
    // route.
    await press('Home');
    await movesWithoutCard(tools, '9 Queen Street West');
    await press('Account');
    await sees(WAITS);
    // No route was opened again, so the field that stood there all the time has to have taken over
    // the new street.
    assert.equal(await addressField(page, 'street').inputValue(), '9 Queen Street West');
  },
);

/** What remains of an iPhone's window above its keyboard. */
const ABOVE_KEYBOARD = { width: 390, height: 508 };

journey(
  'the suggestions for a street come into sight above the keyboard',
  { ...SUBSCRIBER, platform: 'ios', window: ABOVE_KEYBOARD },
  async ({ page, logsIn }) => {
    await logsIn();
    await opensAddress(page);
    await addressField(page, 'street').fill('9');
    const rows = page.getByTestId('address-suggestions').getByRole('button');
    await rows.first().waitFor();
    const last = await rows.last().elementHandle();
    // Asks again and again until the list has settled. In a window 508 high the last row has to
    // end at 508 or above; a missing row counts as Infinity, which keeps the wait going.
    await page.waitForFunction(
      (row) => (row?.getBoundingClientRect().bottom ?? Infinity) <= window.innerHeight,
      last,
    );
  },
);
