/*
 * Gives the payment journeys their card numbers, named by the outcome they stand for, and fills in
 * the form that is visible, as hidden copies of a field may exist beside it.
 */
import type { Page } from 'playwright-core';

/**
 * The mistyped number fails the card checksum: its sum is 79, where a multiple of ten is needed.
 */
export const CARDS = {
  good: '5555555555554444',
  declined: '4000000000000002',
  wrongCode: '4000000000000127',
  mistyped: '4242424242424241',
};

export const cardField = (page: Page, part: 'number' | 'expiration' | 'cvc') =>
  page.getByTestId(`card-${part}`).filter({ visible: true });

/** Fills in the card form, and leaves the saving to the journey. */
export async function entersCard(page: Page, number: string, name = 'Camille Tremblay') {
  await page.getByTestId('input__text-cardName').filter({ visible: true }).fill(name);
  await cardField(page, 'number').fill(number);
  await cardField(page, 'expiration').fill('1260');
  await cardField(page, 'cvc').fill('987');
}
