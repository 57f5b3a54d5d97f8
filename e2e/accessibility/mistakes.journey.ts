/*
 * Three journeys send forms that are wrong or get refused, and check where the focus is
 * afterwards. leadsTo sends by a button and leadsByReturn by Enter in a field; both expect the
 * focus on the first field marked invalid. The journeys correct one field at a time, so that the
 * next mistake becomes the first. The last one covers refusals that come from the service, after
 * which the focus must stay where the person was.
 */
import type { Locator, Page } from 'playwright-core';

import { addressField } from '../address/form.ts';
import { createsAccount, givesDelivery, PASSWORD } from '../funnel/forms.ts';
import { clock, CONTACT, HOW_TO_PAY, passesQuestions } from '../funnel/stepsKit.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { CARDS, entersCard } from '../payment/card.ts';
import { opensInAccount } from '../subscription/account.ts';
import { keyboardOf } from './keyboard.ts';

/** Sends a form twice. The second time its message stands there already, and would not be read out. */
async function leadsTo(page: Page, field: string, button: Locator): Promise<void> {
  const { presses, isOn } = keyboardOf(page);
  // Both conditions must hold for one element: it is the named field and it is marked invalid.
  // Focus on a field without the mark does not pass.
  const wrongField = addressField(page, field).and(page.locator('[aria-invalid=true]'));
  for (let time = 1; time <= 2; time++) {
    // A page beneath can hold a button of the same name, as Home does with “Log in”, so the last
    // visible one is taken.
    await presses(button.filter({ visible: true }).last());
    await isOn(wrongField);
  }
}

/** By the return key a form does the same, and the person stays where they have to type. */
async function leadsByReturn(page: Page, field: string, pressedIn = field): Promise<void> {
  const wrongField = addressField(page, field).and(page.locator('[aria-invalid=true]'));
  for (let time = 1; time <= 2; time++) {
    // Pressing through the locator focuses the field first, so the second round starts from
    // `pressedIn` again even if the first moved the focus. Where `pressedIn` is another field, the
    // focus has to travel; where it is the same, it has to stay.
    await addressField(page, pressedIn).press('Enter');
    // A field that gives up the focus does so a moment after the key.
    await page.evaluate(() => new Promise((resolve) => setTimeout(resolve)));
    await keyboardOf(page).isOn(wrongField);
  }
}

journey(
  'each form of the sign-up leads to the first field that is wrong',
  { clock },
  async (tools) => {
    const { page, press, sees } = tools;
    const { presses, isOn } = keyboardOf(page);
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    await passesQuestions(tools);
    // Two mistakes at once: the email is still missing and the password too short. The email comes
    // first in the form, and the password gets its turn once the email is filled in.
    await addressField(page, 'password').fill('short');
    await leadsTo(page, 'email', button('Sign up'));
    await addressField(page, 'email').fill('alex@example.com');
    await leadsByReturn(page, 'password');
    await leadsTo(page, 'password', button('Sign up'));
    await addressField(page, 'password').fill(PASSWORD);
    await presses(button('Sign up'));
    await sees('This email has been already registered with us');
    // Both fields are valid in form and the service refused the address, so the focus is expected
    // to remain on the button.
    await isOn(button('Sign up'));
    await createsAccount(page);
    await sees(CONTACT);

    await leadsTo(page, 'name', page.getByTestId('delivery-continue'));
    await addressField(page, 'name').fill('Kim');
    await leadsTo(page, 'lastName', page.getByTestId('delivery-continue'));
    // Enter is pressed in the postal code, further down, and must lead up to the last name.
    await leadsByReturn(page, 'lastName', 'postalCode');
    await givesDelivery(page);
    await sees(HOW_TO_PAY);

    // The number is a good one and the last argument is left empty; the form has to point to the
    // name on the card.
    await entersCard(page, CARDS.good, '');
    await leadsTo(page, 'cardName', button('Save'));
    await press('Change');
    await addressField(page, 'coupon').fill('');
    await leadsTo(page, 'coupon', button('Apply'));
    await leadsByReturn(page, 'coupon');
  },
);

journey(
  'so does each form of a customer',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, logsIn, press, sees }) => {
    const button = (name: string) => page.getByRole('button', { name, exact: true });
    const phone = phoneOf(page);
    await press('Log in');
    // Home's button has the same name.
    await sees('Forgot password?');
    await leadsTo(page, 'email', button('Log in'));
    await press('Forgot password?');
    await leadsTo(page, 'email', button('Send reset email'));
    await leadsByReturn(page, 'email');
    await press('Close');
    await logsIn();

    await opensInAccount(page, 'GiftCard');
    await leadsTo(page, '', button('Redeem'));
    await leadsByReturn(page, '');
    await phone.opens('EditDelivery');
    await sees('Building type');
    // The customer's address is already filled in, so emptying the city makes it the field to be
    // led to.
    await addressField(page, 'city').fill('');
    await leadsTo(page, 'city', button('Save'));
    await leadsByReturn(page, 'city', 'phone');
    await phone.opens('UserPayment', { directToEditScreen: true });
    await press('Use my delivery address');
    await entersCard(page, CARDS.good, '');
    // “H2” is an incomplete postal code, and the name on the card is missing too. The name comes
    // first; when it is filled in below, the same button must lead to the postal code.
    await addressField(page, 'postalCode').fill('H2');
    await leadsTo(page, 'cardName', page.getByTestId('update-address-button'));
    await leadsByReturn(page, 'cardName', 'postalCode');
    await addressField(page, 'cardName').fill('Camille Tremblay');
    await leadsTo(page, 'postalCode', page.getByTestId('update-address-button'));
    await phone.opens('MainTabs', {
      screen: 'RewardsTab',
      params: { screen: 'ShareWithFriends', initial: false },
    });
    await leadsTo(page, 'share-email', button('Send'));
    await leadsByReturn(page, 'share-email');
  },
);

journey(
  'whoever is refused goes on from where they were',
  { clock },
  async ({ page, service, press, sees }) => {
    const { presses, isOn } = keyboardOf(page);
    const button = (name: string) =>
      page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
    await press('Log in');
    await addressField(page, 'email').fill('alex@example.com');
    await addressField(page, 'password').fill('dinner-at-seven');
    await presses(button('Log in'));
    await sees('The email and password entered don’t match.');
    await isOn(button('Log in'));
    await addressField(page, 'password').press('Enter');
    // The message from the first try is still on the page, so looking for it would prove nothing.
    // Counting two answers, one for the button and one for Enter, shows that the second refusal
    // has arrived.
    await service.answered('*signInWithPassword', 2);
    await isOn(addressField(page, 'password'));

    await press('Forgot password?');
    await addressField(page, 'email').fill('nobody@example.com');
    await presses(button('Send reset email'));
    await sees("We can't find a user with that e-mail address.");
    await isOn(button('Send reset email'));
  },
);
