import { createHash } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';

import type { Page } from 'playwright-core';

/** What the app asks of the service. Its own files and pictures come at once. */
const CALLS = /:\d+\/(api|content|1\/indexes|identitytoolkit\.googleapis\.com|payment|maps)\//;

const SHORTEST = 80;
const LONGEST = 300;

/** Nobody answers there but this module. */
const MARK = '/end-of-the-line';

/**
 * From now on each answer takes its own time, so that they come in another order for each seed. The same
 * seed gives each call the same time again.
 */
export async function slowsLine(page: Page, seed: number) {
  const asked = new Map<string, number>();
  let calls = 0;
  let underWay = 0;

  await page.route(CALLS, async (route) => {
    const { pathname, search } = new URL(route.request().url());
    const call = `${route.request().method()} ${pathname}${search}`;
    const time = (asked.get(call) ?? 0) + 1;
    asked.set(call, time);
    const draw = createHash('md5').update(`${seed} ${time} ${call}`).digest().readUInt16BE();
    calls += 1;
    underWay += 1;
    await wait(SHORTEST + (draw / 0xffff) * (LONGEST - SHORTEST));
    // The page may have turned to something else meanwhile.
    await route.continue().catch(() => {});
    const answer = await route
      .request()
      .response()
      .catch(() => null);
    await answer?.finished();
    underWay -= 1;
  });
  await page.route(`**${MARK}`, (route) => route.fulfill({ status: 204 }));

  return {
    /** Waits until every answer is there, and the page has drawn what follows from them. */
    async rests(): Promise<void> {
      for (let before: number | undefined; before !== calls;) {
        while (underWay > 0) await wait(20);
        before = calls;
        await page.evaluate(finishWork, MARK);
      }
    },
  };
}

/** Lets the page do all that it has to do. What it asks for then is on the line before the mark. */
async function finishWork(mark: string): Promise<void> {
  for (let turn = 0; turn < 3; turn++) {
    await scheduler.postTask(() => {}, { priority: 'background' });
  }
  await fetch(mark);
}
