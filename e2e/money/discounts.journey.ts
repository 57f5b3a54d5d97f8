/*
 * Plays a customer's discount through a browser page, with a clock and scenario set for each
 * journey, and holds the home screen, wallet, cart and bill to the same story. A journey logs in,
 * changes the plan, the box, the time or the service's answers, and then waits for the words that
 * must appear or go. Where an answer has to be fresh, the requests already made are counted first
 * and one more is awaited. Faults are set before the step that meets them, and lifted before the
 * step that should recover.
 */
import assert from 'node:assert/strict';

import type { Page } from 'playwright-core';

import { counterOf } from '../cart/box.ts';
import { rowOf } from '../home/home.ts';
import { journey } from '../kit/journey.ts';
import { personAt } from '../kit/person.ts';
import { phoneOf } from '../kit/phone.ts';
import { asCustomer, summaryReads } from '../plans/amounts.ts';
import { opensInAccount } from '../subscription/account.ts';

/** A Monday. Of her discount over four boxes, the first is used: the next takes 30% off. */
const FOUR_BOXES = { scenario: 'discount over four boxes', clock: '2026-03-02T12:00-05:00' };
const NEXT = /30% off/;

const choosesKind = (page: Page, name: RegExp) =>
  personAt(page).press(page.getByRole('radio', { name }));

/**
 * Resolves only when the edit screen has left the page. Callers open another screen right after
 * it, and would otherwise leave while the change is still being confirmed.
 */
async function editsPlan(page: Page, kind: RegExp) {
  await opensInAccount(page, 'EditFlexSubscription');
  await choosesKind(page, kind);
  await personAt(page).press(page.getByTestId('edit-subscription__confirm'));
  await page.getByTestId('edit-flex-subscription-screen').waitFor({ state: 'detached' });
}

journey(
  'a discount rests beside ready meals, and goes on with meal kits',
  FOUR_BOXES,
  async (tools) => {
    const { page, logsIn, press, sees, missesSight } = tools;
    await logsIn();
    await sees(NEXT);
    await editsPlan(page, /Vozu & Vuz|Ready-to-eat/);
    await opensInAccount(page, 'Wallet');
    await sees('Earn Credits');
    await press('Home');
    await missesSight(NEXT);

    await editsPlan(page, /kit|Ready-to-cook/i);
    await opensInAccount(page, 'Wallet');
    // Still one of four: the time on ready meals has used up none of her boxes.
    await sees('1 out of 4 used');
    await press('Home');
    await sees(NEXT);
  },
);

journey(
  'what could not be read of her discounts and credit is read when she comes back',
  FOUR_BOXES,
  async (tools) => {
    const { page, service, logsIn, press, sees } = tools;
    const paths = ['/api/user/*/card', '/api/coupon/user/*', '/api/user/*/credit'];
    // The faults stand before the login, so the app starts without its card, coupons and credit.
    // They are lifted before the phone comes back, and that return alone, with no reload or retry,
    // has to fetch them again.
    for (const path of paths) await service.fail({ path, status: 503 });
    await logsIn();
    await opensInAccount(page, 'Wallet');
    await sees('We couldn’t load your credits');
    await service.control('DELETE', 'faults');
    await phoneOf(page).comeBack();
    await sees('$12.50');
    await press('Home');
    await sees(NEXT);
  },
);

journey(
  'a box of groceries is promised no discount, after a restart neither',
  FOUR_BOXES,
  async (tools) => {
    const { page, service, logsIn, press, sees } = tools;
    const [first, second] = ['2026-03-10', '2026-03-17'].map((date) => rowOf(page, date));
    // Without an argument this looks in the row of the first date; the other row is passed in by
    // name.
    const offers = (row = first) => row?.getByTestId('discount-banner');
    await logsIn();
    await offers()?.getByText('You are getting 30% off').waitFor();
    await offers()?.getByText('Up to $40').waitFor();
    await phoneOf(page).opens('Cart', {});
    const lines = page.getByTestId(/^cart-item__remove-button/);
    await lines.first().waitFor();
    // Empties the cart from the top. With three lines it waits for index 2 to go, then 1, then 0,
    // so that each press meets a list that has already shrunk and no line is pressed twice.
    for (let left = await lines.count(); left > 0; left -= 1) {
      await press(lines.first());
      await lines.nth(left - 1).waitFor({ state: 'detached' });
    }
    await press('Add to Cart: Bananas');
    await lines.first().waitFor();
    await phoneOf(page).pressBack();
    await offers()?.waitFor({ state: 'detached' });
    // The box of the following week must offer the 30% while the box of groceries has lost its
    // banner.
    await offers(second)
      ?.getByText(/30% off/)
      .waitFor();

    await press('My Menu');
    await sees(/Bananas/);
    await page
      .getByTestId('discount-banner')
      .filter({ visible: true })
      .waitFor({ state: 'detached' });

    await press('Home');
    // Counted before the reload, because answers from earlier reads would otherwise satisfy the
    // wait and the check could run on an old state.
    const reads = (await service.requests('/api/cart/*')).length;
    await page.reload();
    await service.answered('/api/cart/*', reads + 1);
    await offers(second)
      ?.getByText(/30% off/)
      .waitFor();
    // A count does not wait. It means something only after the second row has drawn its banner;
    // before that, zero could just be a page still loading.
    assert.equal(await offers()?.count(), 0);
  },
);

journey(
  'a box that has left keeps its discount, though its use is listed only after the delivery',
  { ...FOUR_BOXES, clock: '2026-03-04T21:00-05:00' },
  async ({ page, service, logsIn, sees, missesSight }) => {
    const path = '/api/order/user/*/coupon/*';
    // Listening starts before the login that causes the request, or the response could pass
    // unheard. It is awaited further down, when its body is needed.
    const uses = page.waitForResponse(/\/order\/user\/\d+\/coupon\//);
    await logsIn();
    await sees(NEXT);
    await phoneOf(page).keeps('discountedDates');
    // The list of uses as it stood before the box left is given as the answer from here on, so the
    // app cannot learn of the new use from the service.
    await service.fail({ path, body: await (await uses).json() });

    const now = '2026-03-05T08:00-05:00';
    // The service and the page keep separate clocks, and both move eleven hours on, from 21:00 to
    // 08:00. With one left behind they would disagree on whether the box has left.
    await service.control('POST', 'clock', { now });
    await page.clock.setSystemTime(now);
    // Coming back to the app and starting it anew must end alike: the 30% is not offered a second
    // time, and the skipped box reads 20%.
    for (const open of [phoneOf(page).comeBack, () => page.reload()]) {
      const reads = (await service.requests(path)).length;
      await open();
      await service.answered(path, reads + 1);
      await sees('Unskip for 20% off');
      await missesSight(NEXT);
    }
  },
);

journey('a discount that meets its cap is told in dollars', FOUR_BOXES, async (tools) => {
  const { page, logsIn } = tools;
  await logsIn();
  await phoneOf(page).opens('Cart', {});
  const bill = page.getByTestId('cart__order-totals');
  // Thirty per cent reaches the $40 cap at $133.33. The first box lies below that and shows the
  // percentage; one more of its first item takes it over, and the bill names the dollars instead.
  await bill.getByText('-30%').waitFor();
  await counterOf(page, 'cart-item__counter-0').plus();
  await bill.getByText('-$40.00').waitFor();
});

journey(
  'a customer who comes back for ready meals sees what they cost, and that the offer is not for them',
  { scenario: 'former subscriber', clock: '2026-05-04T12:00-04:00' },
  async (tools) => {
    const { page, service, logsIn, press, sees } = tools;
    await logsIn();
    await sees('(CODE: COMEBACK30)');
    await opensInAccount(page, 'Reactivation');
    await press(page.getByTestId('plan-summary').getByRole('button', { name: 'Edit' }));
    await choosesKind(page, /Vozu & Vuz|Ready-to-eat/);
    await press('Update');
    // Twelve times $12.99 is $155.88, so nothing has been taken off for the offer. The same string
    // is compared with the charge below, which ties what the summary promised to what was paid.
    const total = '$155.88';
    await summaryReads(
      page,
      'Price per serving$12.99',
      'Your offer (COMEBACK30) doesn’t apply to this plan.',
      `First box total${total}`,
    );
    await press('Reactivate');
    await sees('Bon Appetit!');
    const camille = await asCustomer(service, 'camille@example.com');
    assert.equal((await camille.charges())[0], total);
  },
);
