/*
 * Checks which protein the page of an ordered dish names, first while the phone still remembers
 * the choice and then after a restart. The box gets shrimp before login, the clock is moved past
 * the last moment for changes, and reads opens the same dish from several places. A reload makes
 * the app forget, after which the page must admit that the protein is not known.
 */
import assert from 'node:assert/strict';

import { dishesOf } from '../home/home.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { comesTo } from '../life/records.ts';
import { clock } from '../menu/menu.ts';
import { asCustomer } from '../plans/amounts.ts';
import { BUTTER_CHICKEN, WITH } from '../product/dishes.ts';
import { readDishPage } from '../product/telling.ts';
import { open } from './places.ts';

const WEEK = '2026-05-12';

// The lines of an order don't say which protein a dish came with.
journey(
  'a dish of a box that has left has the protein that was chosen, as long as the phone remembers it',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, service, logsIn, press, sees }) => {
    const phone = phoneOf(page);
    const turnsOn = async (now: string) => {
      await service.control('POST', 'clock', { now });
      await page.clock.setSystemTime(now);
      await phone.comeBack();
    };
    // Each entry opens its own screen and gives back the links of the dishes there, so reads can
    // treat the three alike.
    const places = {
      async Home() {
        await press('Home');
        return dishesOf(page, WEEK);
      },
      async Deliveries() {
        await open(page, 'Delivery');
        return page.getByTestId('arriving-delivery').getByRole('link');
      },
      async 'past deliveries'() {
        await open(page, 'PastDeliveries');
        return page.getByTestId('past-order').first().getByRole('link');
      },
    };
    const reads = async (
      place: keyof typeof places,
      moment: string,
      expected: Awaited<ReturnType<typeof readDishPage>> = WITH.nobodyKnowsWhich,
    ) => {
      const where = `${place}, ${moment}`;
      const cards = await places[place]();
      await press(cards.filter({ hasText: BUTTER_CHICKEN.name }));
      // The place and moment stand on both sides of the comparison, so they change nothing in it
      // but appear in a failure.
      await comesTo(async () => ({ where, ...(await readDishPage(page)) }), { where, ...expected });
      const choices = page.getByRole('radio', { disabled: false }).filter({ visible: true });
      // The choices may be shown, but none can be pressed: the protein of an ordered dish is
      // settled.
      assert.equal(await choices.count(), 0, where);
      await phone.pressBack();
    };

    const camille = await asCustomer(service, 'camille@example.com');
    // Has to come before the login: the app learns of the shrimp by reading the box while it can
    // still be changed.
    await camille.puts(WEEK, BUTTER_CHICKEN.sku, { protein: 'PRO-SHRIMP' });
    await logsIn();
    await turnsOn('2026-05-08T12:00-04:00');
    await page.getByTestId(`home-delivery-${WEEK}`).getByText('On its way').waitFor();
    await reads('Home', 'on its way', WITH.shrimp);
    await reads('Deliveries', 'on its way', WITH.shrimp);
    await page.reload();
    await reads('Home', 'on its way after a restart');
    await reads('Deliveries', 'on its way after a restart');
    await turnsOn('2026-05-14T12:00-04:00');
    // The restart before this has already cleared the memory, so the delivered box is expected
    // without a known protein.
    await reads('past deliveries', 'delivered');
    await page.reload();
    await sees('Home');
    await reads('past deliveries', 'delivered after a restart');
  },
);
