/*
 * Compares the bill on the screen with what the service charges, and checks how the cart behaves
 * while its box changes. Amounts are handled as whole cents, so sums can be compared exactly. Most
 * journeys open the cart through one helper, whose returned function asks for the charge again
 * when called. The others look at minimums, failed changes, positions on the page and the
 * explanations of fees.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { journey } from '../kit/journey.ts';
import type { Person } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import { placeOf } from '../kit/place.ts';
import { counterOf, findsFirstCart, IN_MAY, NOT_SAVED } from './box.ts';

const CHECKOUT = 'Review delivery & payment';

/** Logs in and opens the cart. Gives what the service will charge for that box, in cents. */
async function opensCart(tools: Person & { page: Page }) {
  const cart = await findsFirstCart(tools);
  await phoneOf(tools.page).opens('Cart', {});
  // Rounding is needed because 100 * 0.29 gives 28.999999999999996. The cart is read at the time
  // of the call, so call this after the changes it should include.
  return async () => Math.round(100 * (await cart()).summary.grand_total);
}

/** The amounts of the bill from top to bottom, in cents. Those that are struck through are left out. */
async function amountsOf(page: Page): Promise<number[]> {
  const bill = page.getByTestId(/__order-totals$/);
  await bill.waitFor();
  // While the progress bar is there the amounts may still be old, so reading waits until it is
  // gone.
  await bill.getByRole('progressbar').waitFor({ state: 'detached' });
  const lines = (await bill.innerText()).split('\n');
  return lines
    .filter((line, index) => /^-?\$[\d,.]+$/.test(line) && lines[index + 1] !== 'FREE')
    .map((line) => Number(line.replace(/[$,.]/g, '')));
}

const sum = (amounts: number[]) => amounts.reduce((all, amount) => all + amount, 0);

// The number says how many rows right after the subtotal break it down. With 0 there are none, and
// that check is skipped.
for (const [scenario, partsOfSubtotal] of [
  ['subscriber with three weeks', 0],
  ['sold-out line', 0],
  ['every row of the bill', 5],
  ['ready-to-eat plan', 1],
] as const) {
  journey(
    `the rows add up to what the service charges: ${scenario}`,
    { scenario, clock: IN_MAY },
    async (tools) => {
      const charged = await opensCart(tools);
      const [subtotal = 0, ...rows] = await amountsOf(tools.page);
      // Taken out of the rows so they are not counted twice. With one part, 5000, 5000, 999, 5999
      // gives a subtotal of 5000, parts of 5000, rows of 999 and a total of 5999.
      const parts = rows.splice(0, partsOfSubtotal);
      const total = rows.pop();
      if (partsOfSubtotal > 0) assert.equal(sum(parts), subtotal);
      assert.equal(subtotal + sum(rows), total);
      assert.equal(total, await charged());
    },
  );
}

journey(
  'a box below its minimum is emptied, and filled again from the add-ons',
  { scenario: 'box below its minimum', clock: IN_MAY },
  async (tools) => {
    const { page, press, sees } = tools;
    const charged = await opensCart(tools);
    await sees('Add $42.21 more to your order!');
    assert(await page.getByRole('button', { name: CHECKOUT }).isDisabled());

    await press('Remove Bananas');
    // The missing amount rises from $42.21 to the full $45.00, as the bananas made up $2.79.
    await sees('Add $45.00 more to your order!');
    await page.getByTestId('cart__empty').waitFor();

    const addOns = page.getByTestId('recommendation-carousel');
    await press(addOns.getByRole('button', { name: 'Add to Cart' }).nth(1));
    // The add-on costs $6.49, which leaves $38.51 of the $45.00.
    await sees('Add $38.51 more to your order!');
    assert.equal((await amountsOf(page)).at(-1), await charged());
  },
);

journey(
  'a press that leaves too little in the box says so in sight, and moves no line',
  { scenario: 'subscriber with three weeks', clock: IN_MAY },
  async (tools) => {
    const { page, press, sees, missesSight } = tools;
    await opensCart(tools);
    const lines = page.getByTestId(/^cart-item__remove-button/);
    // However far the page was scrolled for a press.
    const place = () =>
      lines.first().evaluate((line) => {
        let { top } = line.getBoundingClientRect();
        // Scrolling down by 100 lowers the line's top by 100 and raises a parent's scrollTop by
        // 100, so the sum moves only when the layout does.
        for (let part = line.parentElement; part; part = part.parentElement) top += part.scrollTop;
        return top;
      });
    await sees(/more for FREE delivery!$/);
    const before = await place();
    for (const left of [2, 1]) {
      await press(lines.last());
      // Counting from 0, the line at index 2 disappears when two are left. Waiting for that keeps
      // the second press from hitting a line that is already on its way out.
      await lines.nth(left).waitFor({ state: 'detached' });
    }
    const header = page.getByRole('alert').filter({ hasText: 'Add $5.04 more to your order!' });
    await header.getByText('You’ll need a total of $45 to schedule your order.').waitFor();
    const { y = 0, height = 0 } = (await header.boundingBox()) ?? {};
    // The notice must lie below the top edge and end above where the first line stood. Without a
    // box, y is 0 and this fails.
    assert.ok(y > 0 && y + height < before, 'It is out of sight.');
    await page.getByRole('progressbar', { name: /FREE delivery/ }).waitFor({ state: 'detached' });
    assert.equal(await place(), before);

    await counterOf(page, 'cart-item__counter-0').plus();
    await missesSight(/to schedule your order/);
    await sees(/more for FREE delivery!$/);
    assert.equal(await place(), before);
  },
);

journey(
  'an add-on that is added below the box moves nothing under the finger',
  { scenario: 'subscriber with three weeks', clock: IN_MAY },
  async (tools) => {
    const { page, press } = tools;
    await opensCart(tools);
    const addOns = page.getByTestId('recommendation-carousel');
    const add = addOns.getByRole('button', { name: 'Add to Cart' }).first();
    // Hovering scrolls the button into view beforehand, so that the press itself causes no
    // scrolling between the two measurements.
    await add.hover();
    const before = await placeOf(addOns);
    await press(add);
    // The box starts with three lines, so a fourth shows that the add-on is in before the place is
    // compared.
    await page
      .getByTestId(/^cart-item__remove-button/)
      .nth(3)
      .waitFor();
    assert.deepEqual(await placeOf(addOns), before);
  },
);

journey(
  'a change or a refresh that fails in the cart is told, and the next press works',
  { scenario: 'subscriber with three weeks', clock: IN_MAY },
  async (tools) => {
    const { page, press, sees, missesSight, service } = tools;
    const charged = await opensCart(tools);
    const first = counterOf(page, 'cart-item__counter-0');
    await service.fail({ path: '/api/v2/cart/*/items/add', status: 400, times: 1 });
    await first.plus();
    await sees(NOT_SAVED);
    // The refused addition must not stay on the counter, which goes back to 1.
    await first.shows(1);

    // Only reading the cart fails, so the removal itself gets through: after the fault is cleared,
    // the dish is gone.
    await service.fail({ path: '/api/cart/*', method: 'GET', status: 400 });
    await press('Remove Spaghetti and Meatballs');
    await sees('We couldn’t refresh your box. It may have changed.');
    await missesSight(CHECKOUT);

    await service.control('DELETE', 'faults');
    await press('Try again');
    await missesSight('Spaghetti and Meatballs');
    await first.plus();
    await first.shows(2);
    assert.equal((await amountsOf(page)).at(-1), await charged());
  },
);

journey(
  'the last dish of a promised box stays in the cart, which says why',
  { scenario: 'box that may not be emptied', clock: IN_MAY },
  async (tools) => {
    await opensCart(tools);
    // Skips buttons whose name begins with "Remove one", so the press takes away the whole line.
    await tools.press(/^Remove (?!one )/);
    await tools.sees('Cart cannot be empty for selected week');
    // The refusal comes from the app itself, as no request to change the cart was sent.
    assert.deepEqual(await tools.service.requests('/api/v2/cart/*'), []);
  },
);

journey(
  'taxes and fees explain themselves, and the frozen box leads to frozen food',
  { scenario: 'every row of the bill', clock: IN_MAY },
  async (tools) => {
    const { page, press, sees, missesSight } = tools;
    await opensCart(tools);
    await press('More information: Taxes');
    await sees('QST');
    // Drawn, but not yet the one that hears keys.
    await page.locator('[aria-label=Close]:focus').waitFor();
    await page.keyboard.press('Escape');
    await missesSight('QST');

    await press('More information: Frozen box');
    await sees(/^Add \$23\.01 more in/);
    await press('frozen products');
    await sees('Done');
    await sees('Frozen');
    // Only the shelves that hold something frozen are left.
    await sees('Fruit and vegetables');
    await missesSight('Bakery');

    // The link leads there again, whatever she has looked at in the store since.
    await press('Ready-to-cook');
    await sees(/results for "frozen"/);
    await press(/^Cart, \d+ items$/);
    await press('More information: Frozen box');
    await press('frozen products');
    await sees('Fruit and vegetables');

    // The next visit has all the shelves again.
    await press('Done');
    await press('Shop Add-ons');
    await sees('Bakery');
  },
);
