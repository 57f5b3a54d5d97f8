import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

/** No control on any screen is more Tab stops away than this. */
const MOST_STOPS = 60;

/** Somebody who has a keyboard and nothing else. */
export function keyboardOf(page: Page) {
  const hasFocus = (control: Locator) => control.and(page.locator(':focus'));

  /** Tabs to a control. Every stop on the way has to be in sight, with a ring around it. */
  async function reaches(control: Locator, key: 'Tab' | 'Shift+Tab' = 'Tab'): Promise<void> {
    await control.filter({ visible: true }).first().waitFor();
    for (let stop = 0; (await hasFocus(control).count()) === 0; stop++) {
      assert.ok(stop < MOST_STOPS, `${key} does not lead to ${String(control)}.`);
      await page.keyboard.press(key);
      await page.waitForFunction(isFocusInSight).catch(async () => {
        assert.fail(`The focus can't be seen on ${await page.locator(':focus').ariaSnapshot()}`);
      });
    }
  }

  return {
    reaches,
    async presses(control: Locator, key?: 'Shift+Tab'): Promise<void> {
      await reaches(control, key);
      await page.keyboard.press('Enter');
    },
    isOn: (control: Locator) => hasFocus(control).waitFor(),
    /** Goes round both ways: nothing but what stands in the dialog takes the focus. */
    async staysIn(dialog: Locator): Promise<void> {
      await hasFocus(dialog.or(dialog.locator('*'))).waitFor();
      for (const key of ['Tab', 'Shift+Tab']) {
        for (let stop = 0; stop < 12; stop++) {
          await page.keyboard.press(key);
          const isInside = await dialog.evaluate(
            (box) =>
              box.contains(document.activeElement) || document.activeElement === document.body,
          );
          assert.ok(isInside, `${key} leads out of ${String(dialog)}.`);
        }
      }
    },
  };
}

export function isFocusInSight(): boolean {
  const focused = document.activeElement;
  // Between the last control and the first, the focus is in the browser's own bars.
  if (!focused || focused === document.body) return true;
  const { x, y, width, height } = focused.getBoundingClientRect();
  const { outlineStyle, outlineWidth } = getComputedStyle(focused);
  const hasRing = outlineStyle !== 'none' && parseFloat(outlineWidth) > 0;
  return hasRing && focused.contains(document.elementFromPoint(x + width / 2, y + height / 2));
}
