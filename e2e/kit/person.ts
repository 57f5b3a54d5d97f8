import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

import { outlastBurst } from './burst.ts';
import { phoneOf } from './phone.ts';

/** What can be pressed, by what a screen reader calls it. */
const PRESSABLE = ['button', 'link', 'tab', 'radio', 'checkbox', 'switch', 'menuitem'] as const;

/** How long a person waits for something, in milliseconds. The machine may be building three bundles. */
export const PATIENCE = 30_000;

/** What is pressed: its name, the words on it, or its place where no words tell it apart. */
type Target = string | RegExp | Locator;

const isLocator = (what: Target): what is Locator =>
  typeof what !== 'string' && !(what instanceof RegExp);

interface SecondHalf {
  outcome?: () => Promise<unknown>;
  /** Where it is pressed, as a part of its width. */
  across?: number;
  /** What stood there before the outcome is pressed instead, as by somebody who is a step ahead. */
  on?: Locator;
}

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

  /** A button, tab or link by its name, or else the words themselves. */
  async function find(what: Target): Promise<Locator> {
    if (isLocator(what)) return visible(what);
    const control = pressable(what);
    return (await control.count()) > 0 ? control : text(what);
  }

  /** Finds what moves or is drawn anew under the finger as soon as it stands still. */
  async function reaches(what: Target, patience = PATIENCE): Promise<Locator> {
    const until = Date.now() + patience;
    for (;;) {
      const target = await find(what);
      try {
        // Hovering waits for the same as a press does. A trial press that times out is made all the same.
        await target.hover({ timeout: 1_000 });
        return target;
      } catch (error) {
        if (Date.now() > until) throw error;
      }
    }
  }

  const person = {
    /** Waits until the words stand on the screen. */
    sees: (words: string | RegExp) => text(words).first().waitFor(),

    /** Waits until the words are gone. */
    missesSight: (words: string | RegExp) => text(words).first().waitFor({ state: 'hidden' }),

    /** Presses it once it stands still, and once the press no longer counts as part of the last one. */
    async press(what: Target, patience = PATIENCE) {
      const target = await reaches(what, patience);
      await outlastBurst(target, patience);
      // With all patience: a press that lands late on a busy machine must not be made twice.
      await target.click({ timeout: patience });
    },

    /** Presses it without that wait: for controls where each press counts, as in a box's quantities. */
    pressAtOnce: async (what: Target) => (await reaches(what)).click(),

    /** A double press. Its second half comes at once, or else as soon as the first has had its outcome. */
    async pressTwice(what: Target, { outcome, across = 0.5, on }: SecondHalf = {}) {
      const target = await reaches(what);
      await outlastBurst(target, PATIENCE);
      if (!outcome) return target.dblclick();
      // By the page's clock the second half follows at once, however slow this machine is.
      await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5_000);
      // Only now: what came late may have moved it.
      await target.hover();
      const tapOn = async (part: Locator) => {
        const { x, y, width, height } = (await part.boundingBox()) ?? assert.fail();
        return () => page.mouse.click(x + width * across, y + height / 2);
      };
      const tap = await tapOn(target);
      const tapAgain = on ? await tapOn(on) : tap;
      await tap();
      await outcome();
      await tapAgain();
      await page.clock.resume();
    },

    /** Presses what is busy or covered, and takes no press. */
    pressInVain: (what: Locator) => what.click({ force: true }),

    /**
     * Presses "Try again" where that is offered, else this button, until the goal shows. After a while the
     * app tries again by itself, and takes the offer away.
     */
    async insists(goal: Target, button?: Target) {
      const reached = (isLocator(goal) ? visible(goal) : text(goal)).first();
      const tryAgain = text('Try again').first();
      while (!(await reached.isVisible())) {
        const way = (await tryAgain.isVisible()) ? tryAgain : button;
        if (way) await person.press(way, 1_000).catch(() => {});
        await reached.waitFor({ timeout: 700 }).catch(() => {});
        if (page.isClosed()) return;
      }
    },

    /** Waits until a press would land on it. */
    canPress: async (what: Target) => (await reaches(what)).click({ trial: true }),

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
