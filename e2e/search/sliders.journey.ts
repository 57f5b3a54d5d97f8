/*
 * Drags the two handles of the calorie slider by mouse and by touch, moves them by keyboard, and
 * reads the range from the texts on the screen. Positions are worked out from where the handles
 * stand at the start, and every step goes on from the range that the one before it left.
 */
import assert from 'node:assert/strict';

import type { Locator } from 'playwright-core';

import { journey } from '../kit/journey.ts';
import { IN_MAY } from './menu.ts';

/**
 * The box is null for an element that isn't visible, and the assert stops there. The point holds
 * only until the handle moves, so it is measured anew before each drag by touch.
 */
async function middleOf(locator: Locator) {
  const box = await locator.boundingBox();
  assert.ok(box);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

journey(
  'a slider follows a mouse, a finger and the keyboard, and its section stays open',
  IN_MAY,
  async ({ page, logsIn, press, sees, missesSight }) => {
    await logsIn('camille@example.com');
    await press('My Menu');
    await press('Change meals');
    await press(/^Filter & Search/);
    await press('Calories per portion');
    const least = page.getByRole('slider', { name: 'Calories per portion, at least' });
    const most = page.getByRole('slider', { name: 'Calories per portion, at most' });
    const [start, end] = [await middleOf(least), await middleOf(most)];
    // Taken while the handles stand at 0 and 1200, the ends of the scale: 600 lies halfway between
    // them.
    const xOf = (calories: number) => start.x + ((end.x - start.x) * calories) / 1200;

    // The mouse lets go over the heading.
    await page.mouse.move(end.x, end.y);
    await page.mouse.down();
    await page.mouse.move(xOf(600), end.y - 70, { steps: 8 });
    await sees('0 - 600');
    // While the button is held, only the range beside the slider follows; the pill comes with the
    // release.
    await missesSight('Under 600 calories');
    await page.mouse.up();
    await sees('Under 600 calories');

    // The finger wanders off the track, and beyond the other handle.
    const screen = await page.context().newCDPSession(page);
    // Sends raw touch events through the browser's debugging protocol. The finger gets there in
    // three moves and ends 60 pixels above its start.
    const dragFinger = async (from: { x: number; y: number }, toX: number) => {
      await screen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [from] });
      for (const part of [0.2, 0.6, 1]) {
        const point = { x: from.x + (toX - from.x) * part, y: from.y - 60 * part };
        await screen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints: [point] });
      }
      await screen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    };
    await dragFinger(await middleOf(least), xOf(900));
    // The finger goes on to 900, but the upper handle stands at 600, so the lower one stops a step
    // of 50 short of it.
    await sees('550 to 600 calories');
    // The handles now overlap, and the lower one can still be taken.
    const lower = await middleOf(least);
    // Start and target are both shifted by 5 pixels, so the handle travels the full way to 300
    // although it is taken off its middle.
    await dragFinger({ ...lower, x: lower.x - 5 }, xOf(300) - 5);
    await sees('300 to 600 calories');

    await most.press('ArrowRight');
    await sees('300 to 650 calories');
    assert.equal(await most.getAttribute('aria-valuetext'), '650 calories');
    // At its far end the upper handle sets no limit, so only the lower bound is named. Once that
    // is back at its start too, no filter is left.
    await most.press('End');
    await sees('Over 300 calories');
    await least.press('Home');
    await missesSight('Applied filters');
  },
);
