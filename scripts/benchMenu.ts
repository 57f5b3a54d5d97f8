// The menu with more than 300 products, on a processor that is slowed four times, beside a plain one.
import type { Browser, Locator } from 'playwright-core';

import { personAt } from '../e2e/kit/person.ts';
import { startService } from '../local-service/server.ts';
import { aim, compared, type Show } from './figures.ts';
import { processorOf } from './processor.ts';

const SLOWDOWN = 4;
const PRESSES = 25;
/** Points a frame: a firm flick of the thumb, kept up from the first card to the last. */
const SCROLL_STEP = 60;
const CARDS = '[data-testid^="product-card-lg-"]';

/** How many frames begin after a press until one shows the choice with its cards. That one is done, too. */
const framesToShow = (choice: Locator) =>
  choice.evaluate(async (element: HTMLElement) => {
    const isShown = () =>
      element.ariaSelected === 'true' &&
      [...document.querySelectorAll('[data-testid="product-card__picture"]')].some((picture) =>
        picture.checkVisibility({ opacityProperty: true }),
      );
    if (isShown()) throw new Error('What is to be pressed is chosen already.');
    let frames = 0;
    element.click();
    do {
      await new Promise(requestAnimationFrame);
      frames += 1;
      if (frames > 900) throw new Error('The press showed nothing.');
    } while (!isShown());
    await new Promise((resolve) => setTimeout(resolve));
    return frames;
  });

/** Scrolls on by a frame, and tells how many cards are drawn and whether that was the last. */
const scrollOn = (list: Locator) =>
  list.evaluate(
    async (element, { step, cards }) => {
      element.scrollTop += step;
      await new Promise(requestAnimationFrame);
      await new Promise((resolve) => setTimeout(resolve));
      return {
        drawn: element.querySelectorAll(cards).length,
        isLast: element.scrollTop + element.clientHeight >= element.scrollHeight - 1,
      };
    },
    { step: SCROLL_STEP, cards: CARDS },
  );

export async function benchMenu(browser: Browser, appFolder: string, show: Show) {
  const service = await startService({ port: 0, scenario: 'large menu', appFolder });
  const open = async (path: string) => {
    const page = await browser.newPage({ viewport: { width: 390, height: 844 } });
    await page.goto(service.address + path);
    return { page, processor: await processorOf(page) };
  };
  const [{ page, processor }, plain] = [await open('/app.html'), await open('/plainMenu.html')];
  await plain.processor.slowDown(SLOWDOWN);

  let tab = 0;
  /** In turns with the app, so that both meet the same machine. */
  const timePlainMenu = () => {
    tab = 1 - tab;
    return plain.processor.timeOf(() => framesToShow(plain.page.getByRole('tab').nth(tab)));
  };

  /** Goes back and forth between two choices. The first round only reads them. */
  const showChoices = async (what: string, choices: readonly Locator[], most: number) => {
    const times = { app: [] as number[], plain: [] as number[] };
    let frames = 0;
    await processor.slowDown(SLOWDOWN);
    for (let round = 0; times.app.length < PRESSES; round += 1) {
      for (const choice of choices) {
        let frame = 0;
        const time = await processor.timeOf(async () => {
          frame = await framesToShow(choice);
        });
        const plainTime = await timePlainMenu();
        if (round > 0) {
          times.app.push(time);
          times.plain.push(plainTime);
          frames = Math.max(frames, frame);
        }
        // A card of the carousel takes one press a second.
        await page.waitForTimeout(round > 0 ? 600 : 1_500);
      }
    }
    await processor.slowDown(1);
    const ratio = compared(times.app, { name: 'a plain menu', times: times.plain }, most);
    show(what, `${ratio}   shown in frame ${frames} ${aim(frames, 1)}`);
  };

  const { press, logsIn } = personAt(page);
  const weeks = page.getByTestId('date-carousel').getByRole('tab').filter({ hasText: /\d/ });
  const twoWeeks = [weeks.nth(1), weeks.nth(0)];
  const openMenu = () => page.getByRole('tab', { name: 'My Menu' }).click();

  await openMenu();
  await press('Skip for now');
  await showChoices('A guest’s held week', twoWeeks, 0.9);

  await press('Home');
  await logsIn();
  await openMenu();
  await page.getByTestId('weekly-summary').waitFor();
  await showChoices('A subscriber’s held week', twoWeeks, 1.3);

  await press('Change meals');
  const list = page.getByTestId('product-section-list');
  await list.waitFor();
  const twoTabs = [2, 0].map((index) => page.getByTestId(`menu-category-${index}`));
  await showChoices('A held category', twoTabs, 1.9);

  await processor.slowDown(SLOWDOWN);
  const times = { frames: [] as number[], plain: [] as number[] };
  let mostDrawn = 0;
  for (let isLast = false; !isLast;) {
    const time = await processor.timeOf(async () => {
      const seen = await scrollOn(list);
      mostDrawn = Math.max(mostDrawn, seen.drawn);
      isLast = seen.isLast;
    });
    times.frames.push(time);
    if (times.frames.length % 50 === 0) times.plain.push(await timePlainMenu());
  }
  // The median of the slowest in fifty: one frame in a hundred takes as long.
  const slowest = times.frames
    .toSorted((one, other) => other - one)
    .slice(0, times.frames.length / 50);
  const ratio = compared(slowest, { name: 'a plain menu', times: times.plain }, 1.3);
  show('Scrolling the menu', `${ratio}   at most ${mostDrawn} cards drawn ${aim(mostDrawn, 6)}`);
  await page.close();
  await plain.page.close();
  await service.close();
}
