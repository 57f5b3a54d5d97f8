import type { Page } from 'playwright-core';

import { personAt } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';

/** A field of the address form on the page in front, by the name of its value: "postalCode". */
export const addressField = (page: Page, name: string) =>
  page.getByTestId(`input__text-${name}`).filter({ visible: true }).last();

/** Opens the form of a customer who has an address, and waits until it holds that. */
export async function opensAddress(page: Page): Promise<void> {
  await phoneOf(page).opens('EditDelivery');
  const city = await addressField(page, 'city').elementHandle();
  await page.waitForFunction(
    (field) => field instanceof HTMLInputElement && field.value !== '',
    city,
  );
}

/** Types a street of the local service, such as "4200 Rue Saint-Denis", and takes the first suggestion. */
export async function choosesStreet(page: Page, street: string): Promise<void> {
  await addressField(page, 'street').fill(street);
  const suggestions = page.getByTestId('address-suggestions');
  await personAt(page).press(suggestions.getByRole('button').first());
  await suggestions.waitFor({ state: 'detached' });
}
