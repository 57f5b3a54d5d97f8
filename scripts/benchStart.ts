// The start of the app beside that of an empty page, in turns. No script is compiled yet in any.
import type { Browser, BrowserContextOptions } from 'playwright-core';

import { personAt } from '../e2e/kit/person.ts';
import { startService } from '../local-service/server.ts';
import { compared, type Show } from './figures.ts';

type Saved = BrowserContextOptions['storageState'];

const STARTS = 25;
const VIEWPORT = { width: 390, height: 844 };
const TABS = '[role="tab"]';
const DISHES = '[data-testid="home-deliveries"] [data-testid="product-card__picture"]';

/**
 * Runs in the page, from before its first script. Asked from outside once it has loaded, the page
 * would add the time that the question takes.
 */
function reportFrameWith(selector: string) {
  new MutationObserver((_changes, observer) => {
    if (!document.querySelector(selector)) return;
    observer.disconnect();
    requestAnimationFrame(() => console.log(`shown ${performance.now()}`));
  }).observe(document, { childList: true, subtree: true });
}

/** Milliseconds from the request for the page to the frame that shows the element. */
async function timeTo(selector: string, browser: Browser, address: string, storageState?: Saved) {
  const context = await browser.newContext({ viewport: VIEWPORT, storageState });
  const page = await context.newPage();
  await page.addInitScript(reportFrameWith, selector);
  const [report] = await Promise.all([
    page.waitForEvent('console', (message) => message.text().startsWith('shown ')),
    page.goto(address),
  ]);
  await context.close();
  return Number(report.text().slice('shown '.length));
}

/** What a subscriber's last visit has left on the phone. */
async function savedByVisit(browser: Browser, address: string): Promise<Saved> {
  const context = await browser.newContext({ viewport: VIEWPORT });
  const page = await context.newPage();
  await page.goto(address);
  await personAt(page).logsIn();
  await page.locator(DISHES).first().waitFor();
  await page.waitForTimeout(2_000);
  const saved = await context.storageState();
  await context.close();
  return saved;
}

export async function benchStart(browser: Browser, appFolder: string, show: Show) {
  const service = await startService({ port: 0, scenario: 'large menu', appFolder });
  const app = `${service.address}/app.html`;
  const saved = await savedByVisit(browser, app);
  const times = { guest: [] as number[], empty: [] as number[], subscriber: [] as number[] };
  for (let turn = 0; turn < STARTS; turn += 1) {
    times.guest.push(await timeTo(TABS, browser, app));
    times.empty.push(await timeTo(TABS, browser, `${service.address}/empty.html`));
    times.subscriber.push(await timeTo(DISHES, browser, app, saved));
  }
  await service.close();

  const empty = { name: 'an empty page', times: times.empty };
  show('Cold start to the tabs', compared(times.guest, empty, 1.55));
  show('A subscriber’s filled Home', compared(times.subscriber, empty, 2.5));
}
