/*
 * Follows a payment card through being replaced: typed in the form, given by the phone's wallet,
 * expired, asked for after a move, or not there at all. Most journeys open the payment screen
 * directly, fill the form through the shared card helpers, and wait for the last four digits of
 * the new card. Some then count the requests the service received, which shows what a double press
 * or a closed wallet has sent. Failures of the service are set up by the journey itself and lifted
 * or used up before the recovery.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { choosesStreet } from '../address/form.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { placeOf } from '../kit/place.ts';
import { cardField, CARDS, entersCard } from './card.ts';

const clock = '2026-03-02T12:00-05:00';
const SUBSCRIBER = { scenario: 'subscriber with three weeks', clock };
const DECLINED = 'Sorry, we are unable to process payment using your credit card.';
const INCORRECT = 'We cannot process your card because an incorrect card number was provided.';

/**
 * The params go to the payment screen itself. With `directToEditScreen` the form is there at once;
 * without it a customer with a valid card sees that card first and has to press Edit.
 */
const openPayment = (page: Page, params = {}) =>
  phoneOf(page).opens('MainTabs', {
    screen: 'AccountTab',
    params: { screen: 'UserPayment', params, initial: false },
  });

journey('a card is mistyped, then refused, then accepted', SUBSCRIBER, async (tools) => {
  const { page, logsIn, press, pressTwice, sees, missesSight, service } = tools;
  await service.fail({ path: '/payment/status', status: 500 });
  await logsIn();
  await openPayment(page);
  await sees('**** **** **** 4242');
  await press('Edit');
  await sees('We couldn’t open the secure card form');
  // The fault is lifted first, so that "Try again" can open the form that failed a moment ago.
  await service.control('DELETE', 'faults');
  await press('Try again');

  await entersCard(page, CARDS.mistyped);
  // Shown before Save is pressed, and gone as soon as another number is typed. The refusal of the
  // next card, in contrast, comes only after saving.
  await sees(INCORRECT);
  await cardField(page, 'number').fill(CARDS.declined);
  await missesSight(INCORRECT);
  await press('Save');
  await sees(DECLINED);

  await cardField(page, 'number').fill(CARDS.good);
  await pressTwice(page.getByTestId('update-payment-info'));
  await sees('**** **** **** 4444');
  // One request for the declined card and one for the good one. The double press must not add a
  // third.
  assert.equal((await service.requests('/api/card/*')).length, 2);
  const starts = await service.requests('/payment/status');
  // The form opened successfully once, and the refusal did not make it start over.
  assert.equal(starts.filter(({ status }) => status === 200).length, 1);

  // Gathers what the service received and what the browser stores. The storage is turned into text
  // inside the page, and the numbers are then looked for with or without spaces between their
  // groups: "5555 5555" would fail, while a masked "**** 4444" may stay.
  const kept = JSON.stringify([
    await service.requests(),
    await page.evaluate(() => JSON.stringify([localStorage, sessionStorage])),
  ]);
  assert.doesNotMatch(kept, /5555 ?5555|4000 ?0000 ?0000/);
});

journey(
  'what is said of a mistyped number leaves its field in its place',
  // So much of the page a small phone shows above its keyboard.
  { ...SUBSCRIBER, window: { width: 375, height: 420 } },
  async ({ page, logsIn, sees }) => {
    await logsIn();
    await openPayment(page, { directToEditScreen: true });
    const number = cardField(page, 'number');
    // With the focus comes a phone's keyboard, and the page scrolls for what is typed next.
    await number.fill('');
    await number.fill(CARDS.good);
    // Measured with the focus set and a correct number typed, so the message about the mistyped
    // one is all that can move the field.
    const before = await placeOf(number);
    await number.fill(CARDS.mistyped);
    await sees(INCORRECT);
    assert.deepEqual(await placeOf(number), before);
  },
);

journey(
  'the wallet is closed half-way, gives a bad card, then a good one',
  { ...SUBSCRIBER, phone: { hasWallet: 'true' } },
  async ({ page, logsIn, press, pressTwice, sees, service }) => {
    // The wallet button is pressed twice in a row, and a choice must still be possible in the
    // sheet that opens.
    const choosesInWallet = async (name: string) => {
      await pressTwice(page.getByTestId('wallet-button'));
      await press(page.getByRole('dialog', { name: 'Google Pay' }).getByRole('button', { name }));
    };
    await logsIn();
    await openPayment(page, { directToEditScreen: true });
    await choosesInWallet('Cancel');
    assert.equal(await page.getByTestId('payment-error').count(), 0);
    await choosesInWallet('declined');
    await sees(DECLINED);
    await choosesInWallet('Mastercard');
    await sees('**** **** **** 4444');
    // The declined card and the accepted one. Closing the wallet has sent nothing.
    assert.equal((await service.requests('/api/card/*')).length, 2);
  },
);

journey(
  'an expired card gives way to one with a billing address of its own',
  { scenario: 'card expired', clock, language: 'fr' },
  async ({ page, logsIn, press, sees, missesSight, types }) => {
    await logsIn();
    await openPayment(page);
    await sees(/Votre carte est expirée/);
    await press('Modifier');
    // The empty name is deliberate: the first try to save must be stopped with the request for a
    // name, and succeed once it is given.
    await entersCard(page, CARDS.good, '');
    await press('Utiliser mon adresse de livraison');
    await page.getByTestId('input__text-city').fill('Laval');
    await press(page.getByTestId('update-address-button'));
    await sees('Nom sur la carte requis');
    await types('Nom sur la carte', 'C. Roy');
    await press(page.getByTestId('update-address-button'));
    await sees('C. Roy');
    await sees(/Laval, QC/);
    await missesSight(/Votre carte est expirée/);
  },
);

journey(
  'a card that has expired holds no box back, and the cart leads to where it is replaced',
  { scenario: 'card expired', clock },
  async ({ page, logsIn, press, sees, missesSight }) => {
    const status = page.getByTestId('cart__order-status-pill').filter({ visible: true });
    await logsIn();
    await press('My Menu');
    await press('Cart, 3 items');
    // The expired card leaves the order scheduled; the review screen must warn of the card and
    // still promise that the order will be placed.
    await status.getByText('Scheduled').waitFor();
    await press('Review delivery & payment');
    await sees(/^Your card has expired/);
    await sees(/^This order will be automatically placed/);

    await phoneOf(page).pressBack();
    await sees(/^Your credit card has expired/);
    await press('Update now.');
    await entersCard(page, CARDS.good);
    await press('Save');
    await sees('**** **** **** 4444');
    await press('My Menu');
    await press('Cart, 3 items');
    // Looked for in the cart again, where the notice stood before the card was replaced.
    await missesSight(/^Your credit card has expired/);
  },
);

journey('a move outlasts a reload and follows the card', SUBSCRIBER, async (tools) => {
  const { page, logsIn, press, sees } = tools;
  await logsIn();
  await phoneOf(page).opens('EditDelivery');
  await choosesStreet(page, '77 Rue Saint-Denis');
  await press(page.getByTestId('update-address-button'));
  await sees(/As a security measure, kindly/);

  await page.reload();
  // After a reload the app has to be up before a screen can be opened in it.
  await page.getByRole('tab', { name: 'Account' }).waitFor();
  await openPayment(page);
  await sees(/we deliver to:\s77 Rue Saint-Denis/);
  // Edit is not pressed here: the form is already open, because the move still waits for the card.
  await entersCard(page, CARDS.good);
  await press('Save');
  await sees('Your information has been updated.');
  await sees('**** **** **** 4444');
});

journey(
  'that there is no card is found out without a press, once the line is back',
  { scenario: 'guest', clock },
  async ({ page, service, logsIn, sees, missesSight }) => {
    // Fails a single read, so the next one gets through. It is set after the login and again after
    // the reload, so that the screen under test meets it and not the start of the app.
    const failOnce = () => service.fail({ path: '/api/user/*/card', status: 503, times: 1 });
    await logsIn('alex@example.com');
    await failOnce();
    await openPayment(page);
    await sees('We couldn’t load this page');
    await phoneOf(page).comeBack();
    // The offer to add a card may come only after a read that succeeded. A failed read says
    // nothing about whether there is one.
    await sees('Add');
    await page.reload();
    await page.getByRole('tab', { name: 'Account' }).waitFor();
    await failOnce();
    await phoneOf(page).opens('Checkout', { title: 'Order' });
    await sees('We couldn’t load your card');
    await phoneOf(page).comeBack();
    await cardField(page, 'number').waitFor();
    await missesSight('We couldn’t load your card');
  },
);
