// Measures what a person would notice. Other work on the machine shows in the times, hardly in the
// ratios: look at those.
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import { chromium, type Browser, type Page } from 'playwright-core';

import { startService } from '../local-service/server.ts';
import { benchCart } from './benchCart.ts';
import { benchMenu } from './benchMenu.ts';
import { startBundler } from './bundler.ts';
import { findChromium } from './chromium.js';
import { browserBundle, phoneBundles } from './stages/bundles.ts';

const FOLDER = 'dist/bench';
const STARTS = 15;

const median = (values: readonly number[]): number =>
  values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)] ?? NaN;

const show = (what: string, result: string) => console.log(`${what.padEnd(26)} ${result}`);

/** Builds a page around each entry, all in the same way. */
async function buildPages(entries: Readonly<Record<string, string>>): Promise<void> {
  const bundler = await startBundler('--no-dev', '--minify');
  try {
    const app = await bundler.script();
    await mkdir(FOLDER, { recursive: true });
    for (const [name, entry] of Object.entries(entries)) {
      const address = new URL(app);
      address.pathname = `${entry}.bundle`;
      const answer = await fetch(address);
      if (!answer.ok) throw new Error(await answer.text());
      await writeFile(join(FOLDER, `${name}.js`), await answer.text());
      await writeFile(
        join(FOLDER, `${name}.html`),
        `<!doctype html><style>html, body { height: 100%; margin: 0 } #root { display: flex; height: 100% }</style>
        <div id="root"></div><script src="/${name}.js"></script>`,
      );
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

/** Milliseconds from the first byte to the frame that shows the tabs. */
async function coldStart(browser: Browser, address: string): Promise<number> {
  const page = await open(browser, address);
  const entry = await page.waitForFunction(() => {
    if (!document.querySelector('[role="tab"]')) return undefined;
    return performance.now();
  });
  const time = await entry.jsonValue();
  await page.context().close();
  return time ?? NaN;
}

async function benchStarts(browser: Browser, address: string): Promise<void> {
  const times = { app: [] as number[], empty: [] as number[] };
  for (let turn = 0; turn < STARTS; turn += 1) {
    times.app.push(await coldStart(browser, `${address}/app.html`));
    times.empty.push(await coldStart(browser, `${address}/empty.html`));
  }
  const [app, empty] = [median(times.app), median(times.empty)];
  show(
    'Cold start to the tabs',
    `${(app / empty).toFixed(2)} × an empty page (aim: 1.5)   ${app.toFixed(0)} and ${empty.toFixed(0)} ms`,
  );
}

async function benchActions(browser: Browser, address: string): Promise<void> {
  const page = await open(browser, `${address}/dispatch.html`);
  await page.waitForSelector('[role="tab"]');
  await page.waitForLoadState('networkidle');
  const measure = async (products: number) => {
    await page.evaluate(`holdProducts(${products})`);
    const times: number[] = [];
    for (let turn = 0; turn < 15; turn += 1) {
      times.push(await page.evaluate<number>('microsecondsAnAction()'));
    }
    return median(times);
  };
  await measure(0);
  const few = await measure(0);
  const many = await measure(1_000);
  show(
    'An action',
    `${many.toFixed(1)} µs (aim: 20)   ${(many / few).toFixed(2)} × with 1,000 products (aim: 1)`,
  );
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

await buildPages({
  mapping: '/bench/mapping.ts',
  app: '/src/app/entry.ts',
  empty: '/bench/emptyPage.tsx',
  dispatch: '/bench/dispatch.ts',
});
const service = await startService({ port: 0, scenario: 'guest', appFolder: FOLDER });
const browser = await chromium.launch({
  executablePath: findChromium(),
  args: ['--disable-background-networking'],
});
await benchStarts(browser, service.address);
await benchActions(browser, service.address);
await benchMapping(browser, service.address);
await benchCart(browser, FOLDER, '/app.html', show);
await benchMenu(browser, FOLDER, '/app.html', show);
await browser.close();
await service.close();

for (const build of [browserBundle, phoneBundles]) {
  const { succeeded, summary, failure } = await build();
  show('Bundle', summary);
  if (!succeeded) console.error(failure);
}
