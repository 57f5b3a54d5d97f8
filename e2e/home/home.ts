/*
 * Gives Home's journeys one shared way to find a delivery row by its date, such as `2026-03-10`,
 * and what is in it.
 */
import type { Page } from 'playwright-core';

export const ORDERS = '/api/user/*/upcoming-deliveries';
export const UNSKIP = '/api/cart/user/*/unskip';

export const rowOf = (page: Page, date: string) => page.getByTestId(`home-delivery-${date}`);

/**
 * The label has to begin with the word and a comma: `Shop` becomes /^Shop,/.
 */
export const pillOf = (page: Page, date: string, word: string) =>
  rowOf(page, date).getByRole('button', { name: new RegExp(`^${word},`) });

export const dishesOf = (page: Page, date: string) => rowOf(page, date).getByRole('link');
