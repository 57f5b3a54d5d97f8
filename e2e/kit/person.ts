import type { Locator, Page } from 'playwright-core';

import { phoneOf } from './phone.ts';

/** What can be pressed, by what a screen reader calls it. */
const PRESSABLE = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch', 'menuitem'] as const;

/** How long a person waits for something, in milliseconds. The machine may be building three bundles. */
export const PATIENCE = 30_000;

export type Person = ReturnType<typeof personAt>;

/**
 * The person with the phone. They know what they read and nothing of how the page is made, so screens
 * that lie covered beneath the current one don't exist for them.
 */
export function personAt(page: Page) {
  const visible = (locator: Locator): Locator => locator.filter({ visible: true });
  const text = (words: string | RegExp): Locator => visible(page.getByText(words, { exact: true }));

  const pressable = (name: string | RegExp): Locator =>
    visible(
      PRESSABLE.map((role) => page.getByRole(role, { name, exact: true })).reduce((all, one) =>
        all.or(one),
      ),
    );

  const person = {
    /** Waits until the words stand on the screen. */
    sees: (words: string | RegExp) => text(words).first().waitFor(),

    /** Waits until the words are gone. */
    missesSight: (words: string | RegExp) => text(words).first().waitFor({ state: 'hidden' }),

    /**
     * Presses a button, tab or link by its name, or else the words themselves. What moves or is drawn anew
     * under the finger is pressed as soon as it stands still.
     */
    async press(name: string | RegExp) {
      const until = Date.now() + PATIENCE;
      for (;;) {
        const control = pressable(name);
        const target = (await control.count()) > 0 ? control : text(name);
        try {
          // It waits for the same as a press. A trial press that runs out of time lands all the same.
          await target.hover({ timeout: 1_000 });
        } catch (error) {
          if (Date.now() > until) throw error;
          continue;
        }
        // With all patience: a press that lands late on a busy machine must not be made twice.
        return await target.click();
      }
    },

    /** Fills in the field with this label key by key: a text that appears at once looks like autofill. */
    async types(label: string | RegExp, words: string) {
      const field = visible(page.getByLabel(label));
      await field.click();
      await field.press('ControlOrMeta+a');
      await field.pressSequentially(words);
    },
  };

  return {
    ...person,
    /** From a guest's Home, in either language, until the customer's record is there. */
    async logsIn(email = 'camille@example.com') {
      const LOG_IN = /^(Log in|Se connecter)$/;
      await person.press(LOG_IN);
      await visible(page.getByLabel(/email|courriel/i)).fill(email);
      // A password that appears at once is taken for a password manager's, and sent by itself.
      await visible(page.locator('input[type=password]')).fill('dinner-at-six');
      await phoneOf(page).keeps(email);
      await page.locator('input[type=password]').waitFor({ state: 'detached' });
    },
  };
}
