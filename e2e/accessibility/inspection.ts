import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

import { barriersOn } from '../kit/accessibility.ts';
import { personAt } from '../kit/person.ts';

/** Gathers the barriers of the screens that a tour passes, and tells of all of them at its end. */
export function inspectionOf(page: Page) {
  const found: string[] = [];
  return {
    /** Looks at the screen once this shows on it. */
    async inspects(sign: string | RegExp | Locator): Promise<void> {
      if (typeof sign === 'string' || sign instanceof RegExp) await personAt(page).sees(sign);
      else await sign.filter({ visible: true }).first().waitFor();
      let barriers = await barriersOn(page);
      // What is still fading in has colours that nobody has to read, and other ones a moment later.
      for (let before = ''; barriers.length > 0 && barriers.join() !== before;) {
        before = barriers.join();
        await page.waitForTimeout(1_000);
        barriers = await barriersOn(page);
      }
      found.push(...barriers.map((barrier) => `At ${String(sign)}: ${barrier}`));
    },
    findsNoBarrier: () => assert.deepEqual(found, []),
  };
}
