// A press on a card of the menu with more than 300 products, on a processor that is slowed four times.
import type { Browser, Locator } from 'playwright-core';

import { personAt } from '../e2e/kit/person.ts';
import { startService } from '../local-service/server.ts';
import { aim, median, type Show } from './figures.ts';
import { processorOf } from './processor.ts';

const SLOWDOWN = 4;
const PRESSES = 12;

interface Fiber {
  flags: number;
  child: Fiber | null;
  sibling: Fiber | null;
  alternate: Fiber | null;
  memoizedProps?: { testID?: unknown } | null;
}

declare global {
  interface Window {
    /** The cards of which any part has drawn again. */
    cardsDrawn: Set<string>;
  }
}

/** Runs in the page: listens to React as its developer tools do. */
function watchCards() {
  const HAS_DRAWN = 1;
  window.cardsDrawn = new Set();
  function visit(fiber: Fiber, outerCard?: string) {
    const id = String(fiber.memoizedProps?.testID);
    const card = id.startsWith('product-card-lg-') ? id : outerCard;
    if (card && fiber.flags & HAS_DRAWN) window.cardsDrawn.add(card);
    if (fiber.child === fiber.alternate?.child) return;
    for (let child = fiber.child; child; child = child.sibling) visit(child, card);
  }
  const hook = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_renderer: number, root: { current: Fiber }) => visit(root.current),
  };
  Object.assign(window, { __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });
}

/** How many frames begin until the count reads differently, and when the last of them is done. */
const timeToCount = (button: Locator, countId: string) =>
  button.evaluate(async (element: HTMLElement, id) => {
    const read = () => document.querySelector(`[data-testid="${id}"]`)?.textContent;
    const before = read();
    let frames = 0;
    await new Promise(requestAnimationFrame);
    await new Promise((resolve) => setTimeout(resolve));
    const start = performance.now();
    element.click();
    do {
      await new Promise(requestAnimationFrame);
      frames += 1;
    } while (read() === before && frames < 300);
    await new Promise((resolve) => setTimeout(resolve));
    return { frames, time: performance.now() - start };
  }, countId);

export async function benchCart(browser: Browser, appFolder: string, show: Show) {
  const service = await startService({ port: 0, scenario: 'large menu', appFolder });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
  const page = await context.newPage();
  const { press, logsIn } = personAt(page);
  await page.addInitScript(watchCards);
  await page.goto(`${service.address}/app.html`);
  await logsIn();
  await press('My Menu');
  await press('Change meals');
  const count = page
    .getByTestId('product-section-list')
    .getByTestId(/-count$/)
    .first();
  const countId = (await count.getAttribute('data-testid')) ?? '';
  const buttons = ['add', 'subtract'].map((name) =>
    page.getByTestId(countId.replace(/count$/, `${name}-button`)),
  );
  await page.waitForTimeout(1_500);
  const processor = await processorOf(page);
  await processor.slowDown(SLOWDOWN);
  await page.evaluate(() => window.cardsDrawn.clear());

  const presses = [];
  while (presses.length < PRESSES) {
    for (const button of buttons) {
      presses.push(await timeToCount(button, countId));
      // The answers of the service count too: they must not draw other cards either.
      await page.waitForTimeout(700);
    }
  }
  const frames = Math.max(...presses.map((each) => each.frames));
  const time = median(presses.map((each) => each.time));
  const cards = await page.evaluate(() => window.cardsDrawn.size);
  show(
    'A press on a card',
    `counted in frame ${frames} ${aim(frames, 1)}   ${time.toFixed(0)} ms   ` +
      `cards drawn again: ${cards} ${aim(cards, 1)}`,
  );
  await context.close();
  await service.close();
}
