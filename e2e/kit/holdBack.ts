import type { Page } from 'playwright-core';

/**
 * Holds back the requests to an address until the journey calls the function that it gets. What shows only in
 * the meantime can be checked then, however slow this machine is.
 */
export async function holdBack(page: Page, address: string | RegExp): Promise<() => void> {
  const { promise, resolve } = Promise.withResolvers<void>();
  await page.route(address, (route) => promise.then(() => route.continue()));
  return resolve;
}
