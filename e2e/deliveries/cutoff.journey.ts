/*
 * Follows what happens to open pages when the time for changing a box runs out overnight. The
 * journeys log in on the last evening, open or change something, and let sleepsUntil move the time
 * and bring the app back. Afterwards a page must either stay with its week and offer no more
 * changes, or give way to the menu of the next week that can be changed. Both the service and the
 * page have a clock, and the two have to agree.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { cardOf } from '../cart/box.ts';
import { rowOf } from '../home/home.ts';
import { journey } from '../kit/journey.ts';
import type { Person } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import type { Service } from '../kit/service.ts';

/** The box of Tuesday, March 10 can be changed until midnight. */
const LAST_EVENING = {
  scenario: 'subscriber with three weeks',
  clock: '2026-03-04T21:00-05:00',
};
const MILK = 'PL-816';

type Tools = Person & { page: Page; service: Service };

/** She takes up the phone where she has left it, and the weeks are read anew. */
async function sleepsUntil(now: string, { page, service }: Tools) {
  // The service's clock goes first, so that the reads made on coming back are answered for the new
  // time. Setting the page's time fires no timers; coming back is what sets off the reads. The
  // wait for the response begins before that, or a quick answer could be missed.
  await service.control('POST', 'clock', { now });
  await page.clock.setSystemTime(now);
  const orders = page.waitForResponse(/upcoming-deliveries/);
  await phoneOf(page).comeBack();
  await orders;
}

const NEXT_MORNING = '2026-03-05T08:00-05:00';
const CLOSED = 'This delivery can no longer be modified at this time';

const visible = (page: Page, id: string | RegExp) => page.getByTestId(id).filter({ visible: true });

/**
 * Counts what can still be pressed: a disabled Add or Remove button is left out, so 0 means that
 * the page offers no change.
 */
const changesOn = (page: Page) =>
  page.getByRole('button', { name: /^(Add|Remove)/, disabled: false }).filter({ visible: true });

async function addsMilk({ page, press }: Tools) {
  await press('My Menu');
  await press('Shop add-ons');
  await press(/^Dairy and eggs/);
  await cardOf(page, MILK).add();
  await cardOf(page, MILK).shows(1);
}

journey(
  'the milk of the last evening is still there in the morning, and no more comes a week later',
  LAST_EVENING,
  async (tools) => {
    const { page, service, logsIn, press, sees } = tools;
    const phone = phoneOf(page);
    await logsIn();
    await addsMilk(tools);
    // The add must be answered before the clock passes midnight; otherwise it could reach the
    // service too late and be refused.
    await service.answered('/api/v2/cart/*/items/add');

    await sleepsUntil(NEXT_MORNING, tools);
    await sees('Tue., Mar. 10');
    await sees(CLOSED);
    await cardOf(page, MILK).shows(1);
    assert.equal(await changesOn(page).count(), 0);

    await press(visible(page, 'cart-button'));
    await sees('Order for Tue., Mar. 10');
    await sees('Milk, 2%');
    await phone.pressBack();
    await sees(CLOSED);

    // Back on the menu she finds the box, and beside it the one that can be filled now.
    await phone.pressBack();
    await phone.pressBack();
    await sees(/^ON ITS WAY/);
    await press('Mar 17 Scheduled');
    await press('Shop add-ons');
    await press(/^Dairy and eggs/);
    await cardOf(page, MILK).add();
    await press(visible(page, 'cart-button'));
    await sees('Order for Tue., Mar. 17');
  },
);

const PAGES: [name: string, opens: (tools: Tools) => Promise<void>, says: string | RegExp][] = [
  [
    '“Change meals”',
    ({ press }) => press('Change meals'),
    /^ON ITS WAY Delivery by Tue.,\sMar.\s10/,
  ],
  [
    'a dish',
    async ({ page, press }) => press(visible(page, 'weekly-summary').getByRole('link').first()),
    CLOSED,
  ],
  ['the cart', ({ page, press }) => press(visible(page, 'cart-button')), 'Order for Tue., Mar. 10'],
];
for (const [name, opens, says] of PAGES) {
  journey(`${name} stays with its week overnight`, LAST_EVENING, async (tools) => {
    const { page, logsIn, press, sees } = tools;
    await logsIn();
    await press('My Menu');
    await opens(tools);
    // Shows that the page did offer changes in the evening. Without this, finding none in the
    // morning would prove nothing.
    await changesOn(page).first().waitFor();
    await sleepsUntil(NEXT_MORNING, tools);
    // count does not wait, so the text of the closed week has to appear before the buttons are
    // counted.
    await sees(says);
    assert.equal(await changesOn(page).count(), 0);
  });
}

journey(
  'a page that was left behind another tab, or for a week, gives way to the menu with its date',
  LAST_EVENING,
  async (tools) => {
    const { page, logsIn, press, sees } = tools;
    await logsIn();
    await addsMilk(tools);
    await press('Home');
    await sleepsUntil(NEXT_MORNING, tools);
    // The row of March 31 is the sign on Home that the list of weeks is the new one, before the
    // menu is opened.
    await rowOf(page, '2026-03-31').waitFor();
    await press('My Menu');
    await sees(/^UPCOMING Change by Mar\s11/);
    await page.getByRole('tab', { name: 'Mar 17 Scheduled', selected: true }).waitFor();

    // Milk is added again, now for March 17, to leave a page of that week open. By March 18 that
    // week is over as well, and the menu must move on to March 24.
    await addsMilk(tools);
    await sleepsUntil('2026-03-18T08:00-04:00', tools);
    await page.getByRole('tab', { name: 'Mar 24 Scheduled', selected: true }).waitFor();
  },
);
