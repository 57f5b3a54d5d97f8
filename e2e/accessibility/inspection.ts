import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

import { barriersOn } from '../kit/accessibility.ts';
import { personAt } from '../kit/person.ts';

/** Collects the accessibility problems of each screen on a tour, and reports them all at its end. */
export function inspectionOf(page: Page) {
  const found: string[] = [];
  return {
    /** Looks at the screen once this shows on it. */
    async inspects(sign: string | RegExp | Locator): Promise<void> {
      if (typeof sign === 'string' || sign instanceof RegExp) await personAt(page).sees(sign);
      else await sign.filter({ visible: true }).first().waitFor();
      let barriers = await barriersOn(page);
      // Elements that fade in have weak colours for a moment, so it looks again until nothing changes.
      for (let before = ''; barriers.length > 0 && barriers.join() !== before;) {
        before = barriers.join();
        await page.waitForTimeout(1_000);
        barriers = await barriersOn(page);
      }
      barriers.push(...(await page.evaluate(missingNames)));
      found.push(...barriers.map((barrier) => `At ${String(sign)}: ${barrier}`));
    },
    findsNoBarrier: () => assert.deepEqual(found, []),
  };
}

/** A page says what it is twice: in the browser's tab, and in the one heading of the first level. */
function missingNames(): string[] {
  // A dialog is named after its own heading.
  const isDialog = [...document.querySelectorAll('[aria-modal="true"]')].some((box) =>
    box.checkVisibility(),
  );
  if (isDialog) return [];
  const names = [...document.querySelectorAll('h1')].filter(
    (heading) => heading.checkVisibility() && !heading.closest('[inert]'),
  );
  const faults = document.title.endsWith(' · Vessimo') ? [] : ['The page has no title.'];
  if (names.length !== 1) faults.push(`It has ${names.length} headings of the first level.`);
  return faults;
}
