/*
 * Helpers for journeys that change a subscription from the account tab: they open a screen there,
 * choose a delivery day and list the changes that the service was asked for.
 */
import type { Page } from 'playwright-core';

import { personAt } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import type { Service } from '../kit/service.ts';

export const PROBLEM = 'A problem occurred, please try again';

export const opensInAccount = (page: Page, screen: string) =>
  phoneOf(page).opens('MainTabs', { screen: 'AccountTab', params: { screen, initial: false } });

/**
 * The field may exist on more than one screen at a time, so only the one on show counts.
 */
export const dayField = (page: Page) =>
  page.getByTestId('delivery-day-input').filter({ visible: true });

export async function choosesDay(page: Page, day: string): Promise<void> {
  const { press } = personAt(page);
  await press(dayField(page));
  await press(page.getByRole('dialog').last().getByText(day, { exact: true }).last());
  // Returns only once the field shows the day, so a caller can save straight away.
  await dayField(page).getByText(day).waitFor();
}

/** What was asked of the running subscription: "400 delivery-day/MONDAY". */
export const changesAsked = async (service: Service): Promise<string[]> =>
  (await service.requests('/api/subscription/*/*')).map(
    ({ status, path }) => `${status} ${path.split('/').slice(4).join('/')}`,
  );
