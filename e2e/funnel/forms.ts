import type { Page } from 'playwright-core';

import { addressField, choosesStreet } from '../address/form.ts';
import { personAt } from '../kit/person.ts';
import { CARDS, entersCard } from '../payment/card.ts';

/** What a newcomer types into the last three steps of the sign-up, in either language. */
export const PASSWORD = 'Dinner-at-6';

const shown = (page: Page, testId: string) => page.getByTestId(testId).filter({ visible: true });

export async function createsAccount(page: Page, email = 'kim@example.com') {
  await shown(page, 'input__text-email').fill(email);
  await shown(page, 'input__text-password').fill(PASSWORD);
  await personAt(page).press(/^(Sign up|S'inscrire)$/);
}

/** From the same step, with an account that is there already. */
export async function logsInOnTheWay(page: Page, email: string) {
  await personAt(page).press(/^(Log in here|Connectez-vous ici)$/);
  await shown(page, 'input__text-email').fill(email);
  await shown(page, 'input__text-password').fill('dinner-at-six');
}

/** Fills in the delivery form and leaves the button to the journey. */
export async function entersDelivery(page: Page, street = '4200 Rue Saint-Denis') {
  await addressField(page, 'name').fill('Kim');
  await addressField(page, 'lastName').fill('Nguyen');
  await addressField(page, 'phone').fill('5145550142');
  await choosesStreet(page, street);
}

/** Chooses the date of the first delivery in the calendar: "2026-05-12". */
export async function choosesDate(page: Page, date: string) {
  const { press } = personAt(page);
  await press(page.getByTestId('selected-subscription-date'));
  await press(page.getByTestId(`delivery-calendar.day_${date}`));
  await press(page.getByTestId('delivery_day_update'));
}

/** The button at the end of the delivery form, or of its summary. */
export const confirmsDelivery = (page: Page) =>
  personAt(page).press(page.getByTestId('delivery-continue'));

export async function givesDelivery(page: Page, street?: string) {
  await entersDelivery(page, street);
  await confirmsDelivery(page);
}

export async function savesCard(page: Page, number = CARDS.good) {
  await entersCard(page, number, 'Kim Nguyen');
  await personAt(page).press(page.getByTestId('update-payment-info'));
}

export const subscribes = (page: Page) => personAt(page).press(/^(Subscribe|S'abonner)$/);

/** Needs `phone: { hasWallet: 'true' }`. Saves the wallet's good card, which subscribes at once. */
export async function paysWithWallet(page: Page) {
  const { press } = personAt(page);
  await press(page.getByTestId('wallet-button'));
  await press(page.locator('dialog').getByRole('button').first());
}
