/*
 * Checks how weeks are dated and labelled: their cut-off in other time zones, a delivery moved by
 * a day, an order beside a skipped week and a holiday, and discounts that pass from week to week.
 * A week is found under its regular date, even where the screen shows another.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { IN_MARCH, open, rowOf, weekOf } from './places.ts';

/**
 * All three are the same moment, 04:59 UTC on March 5. That is 8:59 p.m. in Vancouver, 11:59 p.m.
 * in Toronto and already 12:59 a.m. of the next day in Halifax, while the delivery stays on March
 * 10.
 */
const CUTOFFS = [
  ['America/Vancouver', 'en', 'Tue., Mar. 10', 'UPCOMING Change by Mar 04, 8:59 p.m. PST'],
  ['America/Toronto', 'fr', 'Mar. 10 mars', 'À VENIR Modifiable avant le 04 mars, 11h59 p.m. HNE'],
  ['America/Halifax', 'en', 'Tue., Mar. 10', 'UPCOMING Change by Mar 05, 12:59 a.m. AST'],
] as const;

for (const [timeZone, language, date, cutoff] of CUTOFFS) {
  journey(
    `in ${timeZone} a week keeps its day, and its cut-off is on the phone’s clock`,
    { scenario: 'subscriber with three weeks', clock: IN_MARCH, timeZone, language },
    async ({ logsIn, press, sees }) => {
      await logsIn();
      await press(/^(My|Mon) Menu$/);
      await sees(date);
      await sees(cutoff);
    },
  );
}

journey(
  'a week moved by a day shows its new date everywhere, and is skipped under its own',
  { scenario: 'week moved by a day', clock: IN_MARCH },
  async ({ page, service, logsIn, press, sees }) => {
    await logsIn();
    await press('My Menu');
    await sees('Wed., Mar. 11');
    await sees('March 11');
    await press('Skip');
    await sees(/^SKIPPED Unskip by/);
    const [skip] = await service.requests('/api/cart/user/*/skip');
    // The customer sees March 11, but the service knows the week by March 10. Sending the date on
    // the screen would name a week that it doesn't have.
    assert.deepEqual(skip?.body, { delivery_date: '2026-03-10' });

    await press('Manage future weeks');
    // The row, too, is kept under the regular date and only shows the moved one.
    await rowOf(page, '2026-03-10').getByText('Wed 11').waitFor();
    await open(page, 'Delivery');
    await sees('Unskip Wed., Mar. 11');
  },
);

journey(
  'an order on its way stands beside a skipped week and a holiday',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ logsIn, press, sees, missesSight }) => {
    await logsIn();
    await press('My Menu');
    await sees(/^SKIPPED Unskip by Mar\s04/);
    await press('Mar 3 On its way');
    await sees('ON ITS WAY Delivery by Tomorrow');
    await sees('View Invoice');
    await press('Mar 17 Scheduled');
    await sees(/town festival/);
    await press('Mar 10 Skipped');
    // The note belongs to March 17 alone and must go when another week is chosen.
    await missesSight(/town festival/);
    await sees(/^SKIPPED Unskip by Mar\s04/);
  },
);

journey(
  'the discounts move up when a skipped week is taken back, and stay when a box leaves',
  { scenario: 'discount over four boxes', clock: IN_MARCH },
  async ({ page, service, logsIn, press }) => {
    await logsIn();
    await open(page, 'Delivery');
    const banner = (date: string, text: string) => weekOf(page, date).getByText(text).waitFor();
    // While March 17 is skipped, the 20% it could have goes to March 24. Taking the skip back
    // gives March 17 its 20% and moves March 24 on to 10%.
    await banner('2026-03-17', 'Unskip for 20% off');
    await banner('2026-03-24', 'You are getting 20% off');
    await press('Unskip Tue., Mar. 17');
    await banner('2026-03-17', 'You are getting 20% off');
    await banner('2026-03-24', 'You are getting 10% off');

    // The coupon can't be read again after the cut-off, and the next week gets no more for that.
    await service.fail({ path: '/api/coupon/user/*', status: 400 });
    await service.control('POST', 'clock', { now: '2026-03-05T10:00-05:00' });
    await page.clock.setSystemTime('2026-03-05T10:00-05:00');
    await phoneOf(page).comeBack();
    // March 31 only appears with the new weeks, so the banners below are read after the refresh
    // and not before it.
    await weekOf(page, '2026-03-31').waitFor();
    await banner('2026-03-17', 'You are getting 20% off');
    await banner('2026-03-24', 'You are getting 10% off');
  },
);
