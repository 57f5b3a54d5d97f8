// Measures what a person would notice, each time beside a yardstick: the least that could do the same. Such a
// ratio has an aim, and so has a count: both are the same on a slow machine and beside other work.
import { cp, readFile, rm, writeFile } from 'node:fs/promises';
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { benchActions } from './benchActions.ts';
import { benchCart } from './benchCart.ts';
import { benchMapping } from './benchMapping.ts';
import { benchMenu } from './benchMenu.ts';
import { benchStart } from './benchStart.ts';
import { startBundler } from './bundler.ts';
import { bringChromium } from './chromium.js';
import { readable } from './command.ts';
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

const browserBuild = await browserBundle();
if (!browserBuild.succeeded) throw new Error(readable(browserBuild.failure));
await copyApp();
await buildPages({
  mapping: '/bench/mapping.ts',
  empty: '/bench/emptyPage.tsx',
  dispatch: '/bench/dispatch.ts',
  plainMenu: '/bench/plainMenu.tsx',
});
const browser = await chromium.launch({
  executablePath: await bringChromium(),
  args: ['--disable-background-networking'],
});
await benchStart(browser, FOLDER, show);
await benchActions(browser, FOLDER, show);
await benchMapping(browser, FOLDER, show);
await benchCart(browser, FOLDER, show);
await benchMenu(browser, FOLDER, show);
await browser.close();

show('Bundle', browserBuild.summary);
const phones = await phoneBundles();
show('Bundle', phones.summary);
if (!phones.succeeded) console.error(readable(phones.failure));
