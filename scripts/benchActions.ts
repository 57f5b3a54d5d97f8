// An action that changes one slice while the whole app listens, beside one in a plain store.
import type { Browser, Page } from 'playwright-core';

import { personAt } from '../e2e/kit/person.ts';
import { startService } from '../local-service/server.ts';
import { compared, type Show } from './figures.ts';
import { processorOf } from './processor.ts';

const TURNS = 15;
const ACTIONS = 5_000;

async function timeActions(page: Page) {
  const processor = await processorOf(page);
  const timeIn = (store: 'app' | 'plain') =>
    processor.timeOf(() => page.evaluate(`dispatchTo('${store}', ${ACTIONS})`));
  const times = { app: [] as number[], plain: [] as number[] };
  // The first turn only makes both of them fast.
  for (let turn = 0; turn <= TURNS; turn += 1) {
    const [app, plain] = [await timeIn('app'), await timeIn('plain')];
    if (turn > 0) {
      times.app.push(app);
      times.plain.push(plain);
    }
  }
  return times;
}

export async function benchActions(browser: Browser, appFolder: string, show: Show) {
  const service = await startService({ port: 0, scenario: 'large menu', appFolder });
  const open = async () => {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.goto(`${service.address}/dispatch.html`);
    await page.waitForSelector('[role="tab"]');
    await page.waitForLoadState('networkidle');
    return page;
  };
  const measure = async (what: string, page: Page, most: number) => {
    const { app, plain } = await timeActions(page);
    show(what, compared(app, { name: 'a plain store', times: plain }, most));
  };

  const home = await open();
  await measure('Actions, a guest’s Home', home, 4.5);
  await home.evaluate('holdProducts(1000)');
  await measure('… with 1,000 products', home, 4.5);
  await home.close();

  // The catalogue as the service sends it, while Home, My Menu and the menu's cards all listen.
  const menu = await open();
  const { logsIn, press } = personAt(menu);
  await logsIn();
  await press('My Menu');
  await press('Change meals');
  await menu.getByTestId('product-section-list').waitFor();
  await menu.waitForTimeout(2_000);
  await measure('Actions, the menu open', menu, 6);
  await menu.close();
  await service.close();
}
