// Measures what a person would notice. Other work on the machine shows in the times, hardly in the
// ratios: look at those.
import { cp, readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import { chromium, type Browser, type Page } from 'playwright-core';

import { personAt } from '../e2e/kit/person.ts';
import { startService } from '../local-service/server.ts';
import { benchCart } from './benchCart.ts';
import { benchMenu } from './benchMenu.ts';
import { benchStart } from './benchStart.ts';
import { startBundler } from './bundler.ts';
import { bringChromium } from './chromium.js';
import { median } from './median.ts';
import { BROWSER_BUILD, browserBundle, phoneBundles } from './stages/bundles.ts';

const FOLDER = 'dist/bench';

const show = (what: string, result: string) => console.log(`${what.padEnd(26)} ${result}`);

const writePage = (name: string, scripts: readonly string[]) =>
  writeFile(
    join(FOLDER, `${name}.html`),
    `<!doctype html><style>html, body { height: 100%; margin: 0 } #root { display: flex; height: 100% }</style>
    <div id="root"></div>${scripts.map((script) => `<script src="${script}"></script>`).join('')}`,
  );

/** The app is the browser build as it is delivered, with its later scripts and its fonts. */
async function copyApp(): Promise<void> {
  await rm(FOLDER, { recursive: true, force: true });
  await cp(BROWSER_BUILD, FOLDER, { recursive: true, dereference: true });
  const page = await readFile(join(FOLDER, 'index.html'), 'utf8');
  await writePage('app', page.match(/(?<=<script src=")\/_expo[^"]+/g) ?? []);
}

/** Builds a page around each entry, minified like the app and in one script. */
async function buildPages(entries: Readonly<Record<string, string>>): Promise<void> {
  const bundler = await startBundler('--no-dev', '--minify');
  try {
    const app = await bundler.script();
    for (const [name, entry] of Object.entries(entries)) {
      const address = new URL(app);
      address.pathname = `${entry}.bundle`;
      const answer = await fetch(address);
      if (!answer.ok) throw new Error(await answer.text());
      await writeFile(join(FOLDER, `${name}.js`), await answer.text());
      await writePage(name, [`/${name}.js`]);
    }
  } finally {
    bundler.stop();
  }
}

async function open(browser: Browser, address: string): Promise<Page> {
  // A new person each time: nothing is saved, and no script is compiled yet.
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  await page.goto(address);
  return page;
}

async function timeAnAction(page: Page): Promise<number> {
  const times: number[] = [];
  for (let turn = 0; turn < 15; turn += 1) {
    times.push(await page.evaluate<number>('microsecondsAnAction()'));
  }
  return median(times);
}

async function benchActions(browser: Browser, address: string): Promise<void> {
  const page = await open(browser, `${address}/dispatch.html`);
  await page.waitForSelector('[role="tab"]');
  await page.waitForLoadState('networkidle');
  const measure = async (products: number) => {
    await page.evaluate(`holdProducts(${products})`);
    return timeAnAction(page);
  };
  await measure(0);
  const few = await measure(0);
  const many = await measure(1_000);
  show(
    'An action, a guest’s Home',
    `${many.toFixed(1)} µs (aim: 20)   ${(many / few).toFixed(2)} × with 1,000 products (aim: 1)`,
  );
  await page.context().close();
}

/** The catalogue as the service sends it, while Home, My Menu and the menu's cards all listen. */
async function benchActionsInMenu(browser: Browser): Promise<void> {
  const service = await startService({ port: 0, scenario: 'large menu', appFolder: FOLDER });
  const page = await open(browser, `${service.address}/dispatch.html`);
  const { logsIn, press } = personAt(page);
  await logsIn();
  await press('My Menu');
  await press('Change meals');
  await page.getByTestId('product-section-list').waitFor();
  await page.waitForTimeout(2_000);
  await timeAnAction(page);
  show('An action, the menu open', `${(await timeAnAction(page)).toFixed(1)} µs (aim: 20)`);
  await page.context().close();
  await service.close();
}

async function benchMapping(browser: Browser, address: string): Promise<void> {
  for (const generation of ['current', 'older']) {
    const times = { clock: [] as number[], processor: [] as number[] };
    // A fresh page each time: the first menu of a run is mapped by code that is still cold.
    for (let turn = 0; turn < 9; turn += 1) {
      const page = await open(browser, `${address}/mapping.html`);
      const session = await page.context().newCDPSession(page);
      await session.send('Performance.enable');
      const worked = async () => {
        const { metrics } = await session.send('Performance.getMetrics');
        return 1000 * (metrics.find(({ name }) => name === 'ThreadTime')?.value ?? NaN);
      };
      await page.evaluate(`void (window.map = prepareMapping('${generation}', 1000))`);
      const before = await worked();
      times.clock.push(await page.evaluate<number>('map()'));
      times.processor.push((await worked()) - before);
      await page.context().close();
    }
    show(
      `1,000 ${generation} products`,
      `mapped in ${median(times.clock).toFixed(1)} ms (aim: 20)   ${median(times.processor).toFixed(1)} ms of the processor`,
    );
  }
}

const browserBuild = await browserBundle();
if (!browserBuild.succeeded) throw new Error(browserBuild.failure);
await copyApp();
await buildPages({
  mapping: '/bench/mapping.ts',
  empty: '/bench/emptyPage.tsx',
  dispatch: '/bench/dispatch.ts',
});
const service = await startService({ port: 0, scenario: 'guest', appFolder: FOLDER });
const browser = await chromium.launch({
  executablePath: await bringChromium(),
  args: ['--disable-background-networking'],
});
await benchStart(browser, FOLDER, show);
await benchActions(browser, service.address);
await benchActionsInMenu(browser);
await benchMapping(browser, service.address);
await benchCart(browser, FOLDER, '/app.html', show);
await benchMenu(browser, FOLDER, '/app.html', show);
await browser.close();
await service.close();

show('Bundle', browserBuild.summary);
const phones = await phoneBundles();
show('Bundle', phones.summary);
if (!phones.succeeded) console.error(phones.failure);
