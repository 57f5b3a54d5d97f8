// The menu with more than 300 products, on a processor that is slowed four times.
import type { Browser, Locator, Page } from 'playwright-core';

import { personAt } from '../e2e/kit/person.ts';
import { startService } from '../local-service/server.ts';

type Show = (what: string, result: string) => void;

const SLOWDOWN = 4;
const PRESSES = 25;
/** Points a frame: a firm flick of the thumb, kept up from the first card to the last. */
const SCROLL_STEP = 60;
const CARDS = '[data-testid^="product-card-lg-"]';

/** The length of every frame from the top of the list to its end, and how much was drawn at once. */
const scrollThrough = (page: Page) =>
  page.getByTestId('product-section-list').evaluate(
    async (list, { step, cards }) => {
      const nextFrame = () => new Promise<number>(requestAnimationFrame);
      const frames: number[] = [];
      let mostDrawn = 0;
      let before = await nextFrame();
      for (let top = 0; top < list.scrollHeight - list.clientHeight; top += step) {
        list.scrollTop = top;
        const now = await nextFrame();
        frames.push(now - before);
        before = now;
        mostDrawn = Math.max(mostDrawn, list.querySelectorAll(cards).length);
      }
      return { frames, mostDrawn };
    },
    { step: SCROLL_STEP, cards: CARDS },
  );

async function timeScrolling(page: Page): Promise<string> {
  const { frames, mostDrawn } = await scrollThrough(page);
  const late = frames.filter((length) => Math.round(length) > 50).length;
  return (
    `longest frame ${Math.max(...frames).toFixed(0)} ms (aim: 50)   ` +
    `${late} of ${frames.length} longer   at most ${mostDrawn} cards drawn`
  );
}

/** Milliseconds from a press to the end of the first frame that shows the choice with its cards. */
const timeToShow = (choice: Locator) =>
  choice.evaluate(async (element: HTMLElement) => {
    const isShown = () =>
      element.ariaSelected === 'true' &&
      [...document.querySelectorAll('[data-testid="product-card__picture"]')].some((picture) =>
        picture.checkVisibility({ opacityProperty: true }),
      );
    if (isShown()) throw new Error('What is to be pressed is chosen already.');
    const start = performance.now();
    element.click();
    do {
      await new Promise(requestAnimationFrame);
      if (performance.now() - start > 15_000) throw new Error('The press showed nothing.');
    } while (!isShown());
    await new Promise((resolve) => setTimeout(resolve));
    return performance.now() - start;
  });

/** Goes back and forth between two choices. The first round only reads them. */
async function timeBetween(page: Page, choices: readonly Locator[]) {
  const times: number[] = [];
  for (let round = 0; times.length < PRESSES; round += 1) {
    for (const choice of choices) {
      const time = await timeToShow(choice);
      if (round > 0) times.push(time);
      // A card of the carousel takes one press a second.
      await page.waitForTimeout(round > 0 ? 600 : 1_500);
    }
  }
  const sorted = times.toSorted((one, other) => one - other);
  return `${sorted[Math.floor(sorted.length / 2)]?.toFixed(0)} ms (aim: 100)`;
}

export async function benchMenu(browser: Browser, appFolder: string, path: string, show: Show) {
  const service = await startService({ port: 0, scenario: 'large menu', appFolder });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const { press, logsIn } = personAt(page);
  const processor = await context.newCDPSession(page);
  const slowDown = (rate: number) => processor.send('Emulation.setCPUThrottlingRate', { rate });
  const weeks = page.getByTestId('date-carousel').getByRole('tab').filter({ hasText: /\d/ });
  const twoWeeks = [weeks.nth(1), weeks.nth(0)];
  const openMenu = () => page.getByRole('tab', { name: 'My Menu' }).click();

  await page.goto(service.address + path);
  await openMenu();
  await press('Skip for now');
  await slowDown(SLOWDOWN);
  show('A guest’s held week', await timeBetween(page, twoWeeks));

  await slowDown(1);
  await press('Home');
  await logsIn();
  await openMenu();
  await page.getByTestId('weekly-summary').waitFor();
  await slowDown(SLOWDOWN);
  show('A subscriber’s held week', await timeBetween(page, twoWeeks));

  await press('Change meals');
  await page.getByTestId('product-section-list').waitFor();
  const twoTabs = [2, 0].map((index) => page.getByTestId(`menu-category-${index}`));
  show('A held category', await timeBetween(page, twoTabs));

  show('Scrolling the menu', await timeScrolling(page));
  await context.close();
  await service.close();
}
