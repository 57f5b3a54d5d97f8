import assert from 'node:assert/strict';

import { IN_MARCH } from '../deliveries/places.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { dishesOf, rowOf } from './home.ts';

journey(
  'At a slow first login the invitation comes into its own room, below the greeting',
  { scenario: 'subscriber with three weeks', clock: IN_MARCH },
  async ({ page, logsIn }) => {
    const tops = async () => {
      const parts = [page.getByText('Hi Camille,'), rowOf(page, '2026-03-10')];
      return Promise.all(parts.map(async (part) => (await part.boundingBox())?.y));
    };
    const letCouponCome = await holdBack(page, /\/api\/coupon\/user\//);
    await logsIn();
    await dishesOf(page, '2026-03-10').first().waitFor();
    const before = await tops();
    letCouponCome();
    // A press waits until the page stands still.
    await page.getByTestId('rewards-banner-link').hover();
    assert.deepEqual(await tops(), before);
  },
);

journey(
  'A discount that is opened right after another one was closed stays open',
  { scenario: 'discount over four boxes', clock: IN_MARCH },
  async ({ page, logsIn, press }) => {
    const banner = page.getByTestId('discount-banner').first();
    const sheet = page.getByTestId('bottom-sheet-discount-info');
    await logsIn();
    await press(banner);
    // A press waits until the sheet stands still.
    await sheet.getByRole('button').last().hover();
    await page.keyboard.press('Escape');
    await press(banner);
    await sheet.waitFor();
    // By then the end of the first one's movement has been told.
    await page.clock.runFor(1_000);
    assert.equal(await sheet.count(), 1);
  },
);
