import { mkdir, rm, writeFile } from 'node:fs/promises';
import test from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

import type { BrowserContext, Page } from 'playwright-core';

import type { Habit } from '../../local-service/habits.ts';
import { openBrowser } from './browser.ts';
import { PATIENCE, personAt, type Person } from './person.ts';
import { openService, type Service } from './service.ts';

const FAILURES = fileURLToPath(new URL('../failures/', import.meta.url));

/**
 * No journey takes this many seconds, unless it waits for what never comes. Beside the builds of all bundles
 * they take several times as long as on a quiet machine.
 */
const LONGEST = 300;

type Start = {
  /** The world that the journey begins in: a name from local-service/README.md. */
  scenario?: string;
  /**
   * What the service does as other services may. An empty list is for a journey that counts requests: it
   * always meets the usual service.
   */
  habits?: readonly Habit[];
  language?: 'en' | 'fr';
  platform?: 'android' | 'ios';
  /** What time it is for the app and the service, such as "2026-05-06T09:00-04:00". It runs on. */
  clock?: string;
  /** Where the phone is; Toronto when absent. */
  timeZone?: string;
  /** The size of the phone's texts; 1 is the normal one. */
  fontScale?: number;
  /** More of the phone that the browser plays, as in `{ notifications: 'undetermined' }`. */
  phone?: Readonly<Record<string, string>>;
  window?: { width: number; height: number };
  /** 2 for pictures that somebody will look at closely. It costs every frame four times the pixels. */
  pixelRatio?: number;
  /** The first page; the app itself when absent. */
  path?: string;
};

export type Tools = Person & { page: Page; service: Service };

/**
 * A person's way through the app, from a world of its own. It waits for what the person sees, never for
 * time to pass. When it fails, a picture of the page and the service's log are left in e2e/failures.
 */
export function journey(name: string, start: Start, walk: (tools: Tools) => Promise<void>): void {
  test(name, async () => {
    const clock = start.clock ? new Date(start.clock) : undefined;
    // First: without a browser, a service that is left open would keep the file from ending.
    const context = await openPhone(start);
    const service = await openService(start.scenario ?? 'guest', clock, start.habits);
    const page = await context.newPage();
    const notes = takeNotes(page, service.address);
    const file = `${FAILURES}${name.replace(/[^\p{L}\d]+/gu, '-')}`;
    await rm(`${file}.png`, { force: true });
    await rm(`${file}.log`, { force: true });

    try {
      if (clock) await page.clock.install({ time: clock });
      await page.goto(service.address + addressOf(start));
      await Promise.race([walk({ page, service, ...personAt(page) }), tooLong()]);
      if (notes.faults.length > 0) throw new Error(notes.faults.join('\n'));
    } catch (error) {
      await mkdir(FAILURES, { recursive: true });
      await page.screenshot({ path: `${file}.png` }).catch(() => {});
      const requests = (await service.requests()).map(
        ({ status, method, path, query, body = '' }) =>
          `${status} ${method} ${path} ${JSON.stringify(query)} ${JSON.stringify(body)}`.slice(
            0,
            400,
          ),
      );
      await writeFile(`${file}.log`, [...notes.all, '', ...requests, ''].join('\n'));
      if (error instanceof Error) error.message += `\nPicture and log: ${file}.{png,log}`;
      throw error;
    } finally {
      // A request that is still held back would end after its test.
      await page.unrouteAll({ behavior: 'ignoreErrors' });
      await context.close();
      await service.close();
    }
  });
}

/** Ends the journey in our own way: the test runner's leaves no picture, and the browser open. */
async function tooLong(): Promise<never> {
  await wait(LONGEST * 1000, undefined, { ref: false });
  throw new Error(`The journey took longer than ${LONGEST} seconds.`);
}

async function openPhone(start: Start): Promise<BrowserContext> {
  const { language = 'en', timeZone, window, pixelRatio = 1 } = start;
  const browser = await openBrowser();
  const context = await browser.newContext({
    viewport: window ?? { width: 390, height: 844 },
    locale: `${language}-CA`,
    timezoneId: timeZone ?? 'America/Toronto',
    hasTouch: true,
    deviceScaleFactor: pixelRatio,
  });
  context.setDefaultTimeout(PATIENCE);
  return context;
}

function addressOf({ path = '/', platform, fontScale, phone }: Start): string {
  const query = new URLSearchParams(phone);
  if (platform) query.set('platform', platform);
  if (fontScale) query.set('fontScale', String(fontScale));
  return query.size > 0 ? `${path}?${query}` : path;
}

/**
 * Listens to the page. An exception that nobody caught and a request that leaves this machine are faults
 * in any journey.
 */
function takeNotes(page: Page, address: string) {
  const all: string[] = [];
  const faults: string[] = [];
  page.on('console', (message) => all.push(`${message.type()}: ${message.text()}`));
  page.on('pageerror', (error) => {
    all.push(String(error.stack));
    faults.push(`The app threw: ${error.message}`);
  });
  page.on('request', (request) => {
    const url = request.url();
    if (/^https?:/.test(url) && new URL(url).origin !== address) {
      faults.push(`The app asked another machine: ${url}`);
    }
  });
  return { all, faults };
}
