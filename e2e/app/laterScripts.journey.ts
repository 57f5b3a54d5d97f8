import type { Page } from 'playwright-core';

import { IN_MARCH } from '../deliveries/places.ts';
import { journey } from '../kit/journey.ts';

/** What shows the tabs and tells who is signed in. */
const FIRST = /\/(entry|showApp|provider)-/;

/** Starts the app again with its first scripts alone. Gives a function that lets the others through. */
async function startWithoutLaterScripts(page: Page) {
  const html = await (await page.request.get(page.url())).text();
  const isLater = ({ pathname }: URL) =>
    pathname.startsWith('/_expo/') && !html.includes(pathname) && !FIRST.test(pathname);
  await page.route(isLater, (route) => route.abort());
  await page.reload();
  return () => page.unroute(isLater);
}

/** Waits until the script of the screens is there, with those that hold the rest of their code. */
async function screensHaveCome(page: Page) {
  await page.waitForFunction(() => {
    const come = performance.getEntriesByType('resource');
    // One that is still on its way stands in the page; those of the start are deferred.
    const coming = document.querySelector('script[src*="/_expo/"]:not([defer])');
    return !coming && come.some(({ name }) => name.includes('lazyScreens'));
  });
}

journey(
  'the app opens though its first scripts do not come at once',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, logsIn }) => {
    for (const script of [/\/showApp-/, /\/provider-/]) {
      await page.route(script, (route) => route.abort(), { times: 1 });
    }
    await page.reload();
    await logsIn();
  },
);

journey(
  'a screen whose script did not come says so, and opens at the next try',
  {},
  async (tools) => {
    const { page, press, sees } = tools;
    const mend = await startWithoutLaterScripts(page);
    await press('Log in');
    await sees('Try again');
    await mend();
    await press('Try again');
    await sees('Forgot password?');
  },
);

journey('once the app has started, screens open without a network', {}, async (tools) => {
  const { page, press, sees } = tools;
  await sees('Log in');
  await screensHaveCome(page);
  await page.context().setOffline(true);
  await press('Log in');
  await sees('Forgot password?');
});

journey(
  'a returning subscriber sees her dishes without the scripts of sheets and other screens',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, logsIn }) => {
    const dish = page.getByTestId('home-deliveries').getByTestId('product-card__picture').first();
    await logsIn();
    await dish.waitFor();
    await page.route(/\/_expo\//, async (route) => {
      const response = await route.fetch();
      const isHeavy =
        !FIRST.test(route.request().url()) && (await response.body()).length > 500_000;
      await (isHeavy ? route.abort() : route.fulfill({ response }));
    });
    await page.reload();
    await dish.waitFor();
    await page.unrouteAll({ behavior: 'ignoreErrors' });
  },
);
