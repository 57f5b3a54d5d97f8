import type { Page } from 'playwright-core';

/**
 * Holds the requests to an address back until the journey calls the function that it gets: what shows only
 * meanwhile can be seen then, however slow this machine is.
 */
export async function holdBack(page: Page, address: string | RegExp): Promise<() => void> {
  const { promise, resolve } = Promise.withResolvers<void>();
  await page.route(address, (route) => promise.then(() => route.continue()));
  return resolve;
}
