/*
 * Walks through the pages that the header of the app leads to, above all the one for the address,
 * and checks where closing them or going back ends. The journeys press the words that a customer
 * sees, then wait for a tab or a text that proves the place. The last one also moves the customer,
 * through the address form and the card form, before it reads the header again.
 */
import { SUBSCRIBER } from '../account/accountTab.ts';
import { IN_MARCH } from '../deliveries/places.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { CARDS, entersCard } from '../payment/card.ts';
import { opensInAccount } from '../subscription/account.ts';
import { choosesStreet } from './form.ts';

for (const tab of ['Account', 'Kindrell']) {
  journey(`the address page leads back to ${tab}`, SUBSCRIBER, async (tools) => {
    const { page, logsIn, press, sees } = tools;
    await logsIn();
    await press('My Menu');
    await press(tab);
    await press('4200 Rue Saint-Denis');
    await press('Edit my address');
    await page.getByTestId('update-address-button').last().waitFor();
    // Two pages lie over the tab here: the phone's button takes away the form, and Close then
    // takes away the address page beneath it.
    await phoneOf(page).pressBack();
    await sees('Your order will be delivered to');
    await press('Close');
    await page.getByRole('tab', { name: tab, selected: true }).waitFor();
  });
}

journey(
  'left by the tabs and found again, the address page belongs to Account',
  SUBSCRIBER,
  async ({ page, logsIn, press, sees }) => {
    await logsIn();
    await press('Kindrell');
    await press('4200 Rue Saint-Denis');
    await sees('Your order will be delivered to');
    await press('Home');
    await press('Account');
    // Close is pressed without opening the address again, so this passes only if the page was
    // still there when Account was pressed.
    await press('Close');
    await page.getByTestId('profile-page').filter({ visible: true }).waitFor();
  },
);

journey('the phone’s button leads a guest back from the postal code', {}, async (tools) => {
  const { page, press, sees } = tools;
  await press('Kindrell');
  await press('H4T 0A1');
  await sees(/^Your postal code helps/);
  await phoneOf(page).pressBack();
  await page.getByRole('tab', { name: 'Kindrell', selected: true }).waitFor();
});

journey(
  'a former subscriber finds both pages in the header, though no box comes',
  { scenario: 'former subscriber' },
  async ({ page, logsIn, press, sees, missesSight }) => {
    await logsIn();
    await press('Kindrell');
    await press('Deliveries');
    await page.getByRole('tab', { name: 'Past Orders' }).waitFor();
    await press('Close');
    await press('Delivery address');
    await sees('4200 Rue Saint-Denis');
    // The street is awaited first, so that the missing words are looked for on a page that has
    // come.
    await missesSight('Your order will be delivered to');
  },
);

journey(
  'on the day of a delivery the header names it, as Home does',
  { clock: '2026-05-06T08:00-04:00', scenario: 'newcomer and subscriber' },
  async ({ page, logsIn, press, sees }) => {
    await logsIn();
    await sees('On its way');
    await press('Kindrell');
    await page.getByRole('link', { name: 'Deliver Today' }).filter({ visible: true }).waitFor();
  },
);

journey(
  'a customer who moves while a box is on its way reads that it goes to the former address',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, logsIn, press, sees }) => {
    await logsIn();
    await phoneOf(page).opens('EditDelivery');
    await choosesStreet(page, '10 Boulevard Saint-Laurent');
    await press('Save');
    // Save alone does not finish a move: the card form comes in between, and the update is
    // confirmed only after it.
    await entersCard(page, CARDS.good);
    await press(page.getByTestId('update-payment-info'));
    await sees('Your information has been updated.');

    // After a restart both streets have to come from what was stored, not from what the form left
    // in memory.
    await page.reload();
    await press('Kindrell');
    await press('Deliver Tomorrow');
    await press('Close');
    // The header names the street of the box under way, while the page behind it gives the new
    // street for the next orders. Mixing up the two fails at one of these steps.
    await press('to 4200 Rue Saint-Denis');
    await sees('On its way · Tomorrow');
    await sees('Your next orders will be delivered to');
    await sees('10 Boulevard Saint-Laurent');
    await opensInAccount(page, 'UserProfile');
    await sees(/^10 Boulevard Saint-Laurent/);
    await page.getByTestId('user-profile-screen').getByText('On its way · Tomorrow').waitFor();
  },
);
