/*
 * Resizes one browser window as a tablet would when turned or shared, and checks the layout after
 * the changes. A wallet banner must stay centred, product cards must stand three, two or one in a
 * row, and the carousel in the cart must reach both edges. The sizes carry over from step to step,
 * so the order of the steps decides which width a check sees.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';

const UPRIGHT = { width: 768, height: 1024 };
const ACROSS = { width: 1024, height: 768 };
const BESIDE_ANOTHER_APP = { width: 400, height: 768 };

journey(
  'a tablet is turned, and then shares its screen',
  {
    scenario: 'subscriber with three weeks',
    window: UPRIGHT,
    phone: { frame: 'none' },
    clock: '2026-05-04T12:00-04:00',
  },
  async ({ page, logsIn, sees }) => {
    const phone = phoneOf(page);
    await logsIn();
    await phone.opens('MainTabs', {
      screen: 'AccountTab',
      params: { screen: 'Wallet', initial: false },
    });
    const banner = 'Each friend you invite earns you credits';
    // Polls, since the layout settles some time after a resize. Half of 768 plus 320 puts the
    // right edge at 704, and half of 1024 plus 320 puts it at 832.
    const standsInTheMiddle = () =>
      page.waitForFunction((words) => {
        const text = [...document.querySelectorAll('div')].find(
          ({ childElementCount, textContent }) => !childElementCount && textContent === words,
        );
        // The words fill the right half of a banner that is 640 wide.
        return text?.parentElement?.getBoundingClientRect().right === innerWidth / 2 + 320;
      }, banner);
    await sees(banner);
    await standsInTheMiddle();
    await page.setViewportSize(ACROSS);
    await standsInTheMiddle();

    await phone.opens('MainTabs', {
      screen: 'MyMenuTab',
      params: { screen: 'MyMenuProductSelection', initial: false },
    });
    await sees('Cheddar Smash Burgers');
    const standBeside = (count: number) =>
      page.waitForFunction((expected) => {
        const tops = [...document.querySelectorAll('[data-testid^=product-card-lg-]')]
          .map((card) => card.getBoundingClientRect())
          .filter(({ height }) => height > 0)
          .map(({ top }) => top);
        // Cards that share the smallest top form the first row, so their number is the number of
        // columns.
        return tops.filter((top) => top === Math.min(...tops)).length === expected;
      }, count);
    await standBeside(3);
    await page.setViewportSize(UPRIGHT);
    await standBeside(2);

    await phone.opens('Cart');
    const addOns = page.getByTestId('product-carousel').filter({ visible: true });
    await addOns.waitFor();
    const { x = 0, width = 0 } = (await addOns.boundingBox()) ?? {};
    // A missing box falls back to a width of 0, which fails here as well.
    assert.ok(x <= 0 && x + width >= UPRIGHT.width, 'The carousel ends in mid-page.');
    await phone.pressBack();

    await page.setViewportSize(BESIDE_ANOTHER_APP);
    await standBeside(1);
  },
);
