// Photographs the pages that the README shows, from the last browser build: `node scripts/drawScreens.ts`.
import { fileURLToPath } from 'node:url';

import { chromium, type Page } from 'playwright-core';
import sharp from 'sharp';

import { personAt, type Person } from '../e2e/kit/person.ts';
import { startService } from '../local-service/server.ts';
import { bringChromium } from './chromium.js';
import { BROWSER_BUILD } from './stages/bundles.ts';

const PHONE = { width: 390, height: 844 };
const WIDTH = 1800;
/** So that the picture changes with the pages, and not with the day. */
const CLOCK = new Date('2026-06-01T09:00-04:00');

/**
 * Port 0 lets the system choose a free one, so the pages have to take their address from the
 * service.
 */
const service = await startService({
  port: 0,
  scenario: 'newcomer and subscriber',
  clock: CLOCK,
  appFolder: BROWSER_BUILD,
});
const browser = await chromium.launch({
  executablePath: await bringChromium(),
  args: ['--disable-background-networking'],
});

/**
 * Filled in the order of the walks below, which is also the order from left to right in the
 * finished picture.
 */
const pictures: string[] = [];

async function photograph(page: Page) {
  await page.waitForLoadState('networkidle');
  // What slides or fades in has arrived by then.
  await page.waitForTimeout(1_500);
  // As base64 the picture can stand in the last page's markup itself, with no file in between.
  pictures.push((await page.screenshot()).toString('base64'));
}

/**
 * Each walk gets a context of its own, so no login or storage passes from one to the next. At a
 * scale of 2, a photograph is 780 by 1688 pixels.
 */
async function openApp(walk: (page: Page, person: Person) => Promise<void>) {
  const context = await browser.newContext({
    viewport: PHONE,
    timezoneId: 'America/Toronto',
    locale: 'en-CA',
    hasTouch: true,
    deviceScaleFactor: 2,
  });
  const page = await context.newPage();
  // This has to come before the page is opened, or the app's first scripts would read the real
  // time.
  await page.clock.install({ time: CLOCK });
  await page.goto(service.address);
  await walk(page, personAt(page));
  await context.close();
}

await openApp(async (page, { press, sees }) => {
  await press('Sign up');
  await sees('Continue');
  await photograph(page);
});
await openApp(async (page, { press, sees, logsIn }) => {
  await logsIn();
  await sees('Deliveries');
  await photograph(page);
  await press('My Menu');
  await press('Change meals');
  await sees('Done');
  await photograph(page);
  // Pictures that are in the page but hidden can't be pressed, so they are left out before the
  // first is taken.
  await press(page.getByTestId('product-card__picture').filter({ visible: true }).first());
  await sees('Description');
  await photograph(page);
  await press(/^Cart/);
  await sees('Your order summary');
  await photograph(page);
});

const page = await browser.newPage({ viewport: { width: WIDTH, height: 764 } });
// The padding takes 44 of the 1800 points and the four gaps 96, which leaves 332 for each of the
// five pictures, and about 718 for their height. Without "min-width: 0" they would not shrink
// below their own width.
await page.setContent(`<style>
    body { margin: 0; padding: 22px; display: flex; gap: 24px; background: #fff9f2 }
    img { flex: 1; min-width: 0; border-radius: 18px; box-shadow: 0 1px 8px #0003 }
  </style>
  ${pictures.map((picture) => `<img src="data:image/png;base64,${picture}">`).join('')}`);
const whole = await page.screenshot({ fullPage: true });
// A palette holds at most 256 colours, which makes the file much smaller.
await sharp(whole)
  .png({ palette: true })
  .toFile(fileURLToPath(new URL('../docs/screens.png', import.meta.url)));

await browser.close();
await service.close();
