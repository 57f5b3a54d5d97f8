import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

/** A double press whose second half comes as soon as the first one has had its outcome. */
export async function pressTwice(page: Page, button: Locator, outcome: Locator): Promise<void> {
  await button.waitFor();
  // By the page's clock the second half follows at once, however slow this machine is.
  await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5_000);
  // Only now: what came late may have moved the button.
  await button.hover();
  const box = await button.boundingBox();
  assert(box);
  const tap = () => page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
  await tap();
  await outcome.waitFor();
  await tap();
  await page.clock.resume();
}
