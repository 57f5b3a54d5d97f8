import type { Page } from 'playwright-core';

import { personAt, type Person } from '../kit/person.ts';

export const SUBSCRIBER = {
  scenario: 'subscriber with three weeks',
  clock: '2026-05-04T12:00-04:00',
};

/** Logs in and presses the card of the Account tab whose name begins so. */
export async function opensCard({ logsIn, press }: Person, card: RegExp, email?: string) {
  await logsIn(email);
  await press(/^(Account|Compte)$/);
  await press(card);
}

/** The conversation inside the support page. */
export function chatOf(page: Page) {
  const frame = page.frameLocator('iframe');
  return {
    says: (words: string) => frame.getByRole('log').getByText(words, { exact: true }).waitFor(),
    press: (name: string) => personAt(page).press(frame.getByRole('button', { name, exact: true })),
  };
}
