/*
 * Walks through the review before checkout: whether its bill adds up, and how cards and addresses
 * are corrected from it. Most journeys log in, reach the review through the cart and open one of
 * its forms; guests go straight to the checkout. Faults are set just before the save or read that
 * is to fail, and the same form is then used again to show that nothing typed was lost. What
 * counts at the end is the review itself, which has to show the new card or address.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { addressField, choosesStreet, opensAddress } from '../address/form.ts';
import { IN_MAY } from '../cart/box.ts';
import { journey } from '../kit/journey.ts';
import { personAt, type Person } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import { CARDS, entersCard } from '../payment/card.ts';
import { asCustomer } from '../plans/amounts.ts';

const CAMILLE = { scenario: 'subscriber with three weeks', clock: IN_MAY } as const;
const ONLY_CONTACT_SAVED = 'We saved your contact details, but not your address. Please try again.';

/**
 * Expects a customer who is already logged in. The wait for the heading makes sure that the review
 * is open before its rows are read or pressed.
 */
async function reviews({ page, press, sees }: Person & { page: Page }) {
  await phoneOf(page).opens('Cart', {});
  await press('Review delivery & payment');
  await sees('Checkout');
}

const savesCard = (page: Page) => personAt(page).press(page.getByTestId('update-payment-info'));

const sum = (amounts: number[]) => amounts.reduce((all, amount) => all + amount, 0);

// The number says how many rows directly below the subtotal are its parts. They explain the
// subtotal and must not be added to it again.
for (const [scenario, partsOfSubtotal] of [
  ['discount over four boxes', 0],
  ['every row of the bill', 5],
  ['ready-to-eat plan', 1],
] as const) {
  journey(`the review's rows add up: ${scenario}`, { scenario, clock: IN_MAY }, async (tools) => {
    await tools.logsIn();
    await reviews(tools);
    await tools.sees(/^This order will be automatically placed/);
    const bill = tools.page.getByTestId(/^checkout__order-(totals|summary)$/);
    const lines = (await bill.innerText()).split('\n');
    // Keeps the lines that are nothing but an amount and drops one followed by FREE, as it is not
    // charged. Amounts become whole cents, so sums are exact: -$10.00 gives -1000 and $1,234.50
    // gives 123450. This relies on two decimals in each amount.
    const [subtotal = 0, ...rows] = lines
      .filter((line, index) => /^-?\$[\d,.]+$/.test(line) && lines[index + 1] !== 'FREE')
      .map((line) => Number(line.replace(/[$,.]/g, '')));
    // The parts come off the front and the total off the end, which leaves the rows that change
    // the price. With 6000, -1000 and 500, the total has to be 5500. A bill without amounts fails,
    // since its total is undefined and not 0.
    const parts = rows.splice(0, partsOfSubtotal);
    const total = rows.pop();
    if (partsOfSubtotal > 0) assert.equal(sum(parts), subtotal);
    assert.equal(subtotal + sum(rows), total);
  });
}

journey(
  'a card is refused, then another accepted, and the review shows it',
  CAMILLE,
  async (tools) => {
    const { page, logsIn, press, sees } = tools;
    await logsIn();
    await reviews(tools);
    await press('Edit: Payment');
    await entersCard(page, CARDS.declined);
    await savesCard(page);
    await sees('Sorry, we are unable to process payment using your credit card.');
    // Typed into the form that is still open after the refusal, without pressing Edit again.
    await entersCard(page, CARDS.good);
    await savesCard(page);
    await sees('**** **** **** 4444');
  },
);

journey(
  'a change that fails stays in its form, and closes it once saved',
  CAMILLE,
  async (tools) => {
    const { page, service, logsIn, press, sees } = tools;
    await logsIn();
    await reviews(tools);
    await press('Edit: Delivery Address');
    await addressField(page, 'name').fill('Camomille');
    await addressField(page, 'unit').fill('4B');
    // An answer with an empty body counts as a failed save of the address. The name is saved apart
    // from it, hence a message that tells the two halves apart.
    await service.fail({ path: '/api/address/*', body: {}, times: 1 });
    await press('Save');
    await sees(ONLY_CONTACT_SAVED);
    assert.equal(await addressField(page, 'unit').inputValue(), '4B');

    await press('Save');
    await sees(/^Camomille Roy/);
    // The form is opened anew, so the unit now comes from what was saved and not from the field
    // left open.
    await opensAddress(page);
    assert.equal(await addressField(page, 'unit').inputValue(), '4B');
  },
);

for (const change of ['skips', 'cancels'] as const) {
  journey(`no bill is promised once she ${change} on another phone`, CAMILLE, async (tools) => {
    const { page, service, logsIn, press, sees, missesSight } = tools;
    await logsIn();
    await phoneOf(page).opens('Cart', {});
    await sees('Scheduled');
    // The cart is already open and says Scheduled when the change is made elsewhere. The review
    // must therefore go by a newer state than the one the page started with.
    await (await asCustomer(service, 'camille@example.com'))[change]();
    await press('Review delivery & payment');
    await sees('Skipped');
    await missesSight(/^This order will be automatically placed/);
  });
}

journey('a move waits for the card, and then leads back to the review', CAMILLE, async (tools) => {
  const { page, service, logsIn, press, sees } = tools;
  await logsIn();
  await reviews(tools);
  await press('Edit: Delivery Address');
  await choosesStreet(page, '77 Rue Saint-Denis');
  await press('Save');
  await sees('As a security measure, kindly enter your credit card information.');
  await phoneOf(page).pressBack();
  // Going back from the card form leads to the address as it was typed, not to the one on record.
  assert.equal(await addressField(page, 'street').inputValue(), '77 Rue Saint-Denis');

  await press('Save');
  await entersCard(page, CARDS.good);
  // Checked with the card filled in but not yet sent: up to here the move has not reached the
  // service. The address goes out after the card, and when it is then refused she lands on the
  // address form and goes through both steps again.
  assert.deepEqual(await service.requests('/api/address*'), []);
  await service.fail({ path: '/api/address/*', status: 400, times: 1 });
  await savesCard(page);
  await sees('Profile & Delivery');

  await press('Save');
  await entersCard(page, CARDS.good);
  await savesCard(page);
  // The \s in the postal code also accepts a non-breaking space.
  await sees(/77 Rue Saint-Denis, Montréal, QC, H2J\s2K8$/);
  await sees('**** **** **** 4444');
});

journey(
  'a first card that is entered for a move is not asked for again',
  { scenario: 'guest', clock: IN_MAY },
  async ({ page, logsIn, press, sees }) => {
    await logsIn('alex@example.com');
    await phoneOf(page).opens('Checkout', { title: 'Order' });
    await sees('Use my delivery address');
    await press('Edit: Delivery Address');
    await choosesStreet(page, '9 Queen Street West');
    await press('Save');
    await entersCard(page, CARDS.good, 'Alex');
    await savesCard(page);
    await sees(/9 Queen Street West, Toronto/);
    await sees('**** **** **** 4444');
  },
);

journey(
  'a card is asked for only when the service has said that there is none',
  { scenario: 'guest', clock: IN_MAY },
  async ({ page, service, logsIn, press, sees, missesSight }) => {
    await logsIn('alex@example.com');
    await service.fail({ path: '/api/user/*/card', status: 400, times: 1 });
    await phoneOf(page).opens('Checkout', { title: 'Order' });
    // A card that could not be read is not the same as no card. The form comes after the second
    // reading, which succeeds and finds none.
    await sees('We couldn’t load your card');
    await press('Try again');
    await entersCard(page, CARDS.good, 'Alex');
    await savesCard(page);
    await missesSight('Checkout');
    await phoneOf(page).opens('Checkout', { title: 'Order' });
    await sees('**** **** **** 4444');
  },
);
