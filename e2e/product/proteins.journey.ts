/*
 * Takes one dish through its choice of protein, from the product's page and from the menu, and
 * holds the shown prices and messages against the cart lines that the service has stored. Two
 * generations of the menu run through it: in the current one a swap changes the protein of a line,
 * in the older one it also changes the line's sku. The box reader is made before the log-in, so
 * that it hears the add request that tells it which cart to read.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { boxReaderOf, clock, productPageOf } from './page.ts';

const CURRENT = { scenario: 'subscriber with three weeks', clock };
const OLDER = { scenario: 'older menu generation', clock };
/** The phone's clock jumps there, and a service that is a second behind would not jump with it. */
const UP_TO_DATE = { ...CURRENT, habits: [] };
const ADDS = '/api/v2/cart/*/items/add';
const CHICKEN = 'RTC-101';

journey('the protein that is chosen is priced, added and swapped', UP_TO_DATE, async (tools) => {
  const { page, service, logsIn, press, sees, missesSight } = tools;
  const { opens, chooses, seesChosen, bar } = productPageOf(page);
  const box = boxReaderOf(page, service);
  await logsIn();
  await opens(CHICKEN);
  await seesChosen('Chicken');
  await bar.getByText('$9.99 per serving').waitFor();

  await chooses('Salmon');
  await bar.getByText('$13.49 per serving').waitFor();
  await sees(/^Contains: .*Salmon|^Contains: .*Fish/);
  await press(/^Add to Cart/);
  await sees('Item added to cart');
  await sees('4 servings');
  assert.deepEqual(await box(CHICKEN), ['1 RTC-101 PRO-SALMON']);

  // The cart is read every five minutes, also while somebody is making up their mind.
  await chooses('Firm tofu');
  // The wait is set up before the clock moves; set up afterwards, it could miss an answer that had
  // already come. 06:30 is six and a half minutes, past the five after which the cart is read.
  const read = page.waitForResponse(/\/api\/cart\/\w+$/);
  await page.clock.fastForward('06:30');
  await read;
  await seesChosen('Firm tofu');

  // Fails once, so the first press leaves the salmon in the box and the second, with the same
  // choice still ticked, goes through.
  await service.fail({ path: ADDS, status: 400, times: 1 });
  await press('Update now');
  await sees(/couldn.t/i);
  await missesSight(/has been updated/);
  assert.deepEqual(await box(CHICKEN), ['1 RTC-101 PRO-SALMON']);

  await press('Update now');
  await sees('Firm tofu has been updated in your cart');
  assert.deepEqual(await box(CHICKEN), ['1 RTC-101 PRO-TOFU']);

  // After a reload the tick has to come from the stored box, as the choice made on the page is
  // gone.
  await page.reload();
  await sees('My Menu');
  await opens(CHICKEN);
  await seesChosen('Firm tofu');
});

for (const speed of ['0', '1']) {
  journey(
    `in an older week the tapped variant replaces the other (speed ${speed})`,
    OLDER,
    async (tools) => {
      const { page, service, logsIn, press, sees, missesSight } = tools;
      const { opens, chooses, seesChosen, bar } = productPageOf(page);
      const box = boxReaderOf(page, service);
      // The storage is emptied and the page reloaded after the new speed is set, so that the app
      // starts without what localStorage held before.
      await service.control('PATCH', 'remote-config', { atc_speed: speed });
      await page.evaluate(() => localStorage.clear());
      await page.reload();
      await logsIn();
      await opens(CHICKEN);
      await seesChosen('Chicken');

      await chooses('Salmon');
      await bar.getByText('$13.49').waitFor();
      await press(/^Add to Cart/);
      await sees('Item added to cart');
      assert.deepEqual(await box(CHICKEN), ['1 RTC-101-SALMON PRO-SALMON']);

      await chooses('Firm tofu');
      // $13.49 for the salmon in the box less $3.50 makes $9.99 for the tofu.
      await bar.getByText('Save $3.50 per serving').waitFor();
      await service.fail({ path: ADDS, status: 400, times: 1 });
      await press('Update now');
      await sees(/couldn.t/i);
      await missesSight(/^Firm tofu has been updated/);
      assert.deepEqual(await box(CHICKEN), ['1 RTC-101-SALMON PRO-SALMON']);

      await press('Update now');
      await sees('Firm tofu has been updated in your cart');
      assert.deepEqual(await box(CHICKEN), ['1 RTC-101-TOFU PRO-TOFU']);
    },
  );
}

for (const [start, line] of [
  [CURRENT, '1 RTC-101 PRO-SALMON'],
  [OLDER, '1 RTC-101-SALMON PRO-SALMON'],
] as const) {
  journey(
    `the menu asks for the protein before it adds a meal (${start.scenario})`,
    start,
    async (tools) => {
      const { page, service, logsIn, press, pressTwice, sees, missesSight } = tools;
      const { chooses, seesChosen } = productPageOf(page);
      const box = boxReaderOf(page, service);
      await logsIn();
      await page.evaluate(() =>
        window.openRoute('MainTabs', {
          screen: 'MyMenuTab',
          params: { screen: 'MyMenuProductSelection', params: { initialCategory: '3MKMain' } },
        }),
      );
      await press('Classic');
      await press(page.getByTestId(`add-to-cart-button-${CHICKEN}`));
      await seesChosen('Chicken');
      await chooses('Salmon');
      await page.getByTestId('protein-sheet__price').getByText('$13.49 per serving').waitFor();
      // Two presses still have to leave a quantity of 1 in the expected line.
      await pressTwice(page.getByRole('dialog').getByRole('button', { name: 'Add to Cart' }));
      await sees('Item added to cart');
      await missesSight('Customize Your Meal!');
      assert.deepEqual(await box(CHICKEN), [line]);
      assert.match(JSON.stringify(await service.requests(ADDS)), /"size":"4"/);
    },
  );
}
