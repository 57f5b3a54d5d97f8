import { createHash } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';

import type { Page } from 'playwright-core';

/** What the app asks of the service. Its own files and pictures come at once. */
const CALLS = /:\d+\/(api|content|1\/indexes|identitytoolkit\.googleapis\.com|payment|maps)\//;

const SHORTEST = 80;
const LONGEST = 300;
/** After an answer the app may ask for something else. */
const PAUSE = 150;

/**
 * From now on each answer takes its own time, so that they come in another order for each seed. The same
 * seed gives each call the same time again.
 */
export async function slowsLine(page: Page, seed: number) {
  const asked = new Map<string, number>();
  let underWay = 0;
  let lastEnd = Date.now();

  await page.route(CALLS, async (route) => {
    const { pathname, search } = new URL(route.request().url());
    const call = `${route.request().method()} ${pathname}${search}`;
    const time = (asked.get(call) ?? 0) + 1;
    asked.set(call, time);
    const draw = createHash('md5').update(`${seed} ${time} ${call}`).digest().readUInt16BE();
    underWay += 1;
    await wait(SHORTEST + (draw / 0xffff) * (LONGEST - SHORTEST));
    // The page may have turned to something else meanwhile.
    await route.continue().catch(() => {});
    await route
      .request()
      .response()
      .catch(() => {});
    underWay -= 1;
    lastEnd = Date.now();
  });

  return {
    /** Waits until every answer is there. */
    async rests(): Promise<void> {
      while (underWay > 0 || Date.now() - lastEnd < PAUSE) await wait(20);
    },
  };
}
