/*
 * Drives the app in a browser page through changes to the box, from menu cards, product page and
 * cart, and compares what the screen shows with what the service holds. Each journey starts with
 * opensMenu, which logs in and gives back the looks at the first week's cart; holds then polls the
 * service itself, so a count that is right on the screen alone does not pass. Faults are set with
 * service.fail before the press that is to meet them, and stay in force until their times are used
 * up or the faults are deleted. Later steps build on the quantities left by earlier ones, so the
 * order within a journey matters.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { productPageOf as proteinsOf } from '../product/page.ts';
import { cardOf, counterOf, IN_MAY, NOT_SAVED, opensMenu, productPageOf } from './box.ts';

const SUBSCRIBER = { scenario: 'subscriber with three weeks', clock: IN_MAY };
const CHICKEN = 'RTC-206';
/**
 * The lookahead leaves out the buttons whose names begin with Add or Remove, which may name the
 * dish too. With the s flag the dot also crosses line breaks in the card's text.
 */
const CHICKEN_CARD = /^(?!Add|Remove).*Mild Butter Chicken/s;
/**
 * The star reaches across slashes: with /add behind it, the pattern takes in a path such as
 * /api/v2/cart/12/items/add. Reads of the cart go to /api/cart/ instead, so changes and reads can
 * be slowed or failed apart from each other.
 */
const ITEMS = '/api/v2/cart/*';

journey('the menu, the product page and the cart count alike', SUBSCRIBER, async (tools) => {
  const { page, press, sees } = tools;
  const box = await opensMenu(tools);
  await press('Change meals');
  await cardOf(page, CHICKEN).plus();
  await box.holds(CHICKEN, 2);

  await press(CHICKEN_CARD);
  await productPageOf(page).shows(2);
  await productPageOf(page).plus();
  await box.holds(CHICKEN, 3);

  // The button counts portions of the whole box: three of the chicken and one each of the two
  // other dishes make 5.
  await press('Cart, 5 items');
  // Counters in the cart are named by row and not by dish, so the row is looked up in the
  // service's list. This relies on the cart showing its lines in that same order.
  const row = (await box.lines()).findIndex(({ product }) => product.sku === CHICKEN);
  const inCart = counterOf(page, `cart-item__counter-${row}`);
  await inCart.shows(3);
  await inCart.plus();
  await inCart.shows(4);
  await box.holds(CHICKEN, 4);

  // Going back passes the product page and then the menu, both opened before the cart raised the
  // count from 3 to 4. They must show the new number without being opened afresh.
  await phoneOf(page).pressBack();
  await productPageOf(page).shows(4);
  await phoneOf(page).pressBack();
  await cardOf(page, CHICKEN).shows(4);
  await press('Done');
  await sees('Order Completed! You just saved on groceries and on food waste');
  // The summary counts this dish, at four servings a portion: 4 × 4 = 16.
  await sees('4 in your box (16 servings)');
});

journey('ten quick presses on a slow line end in one truth', SUBSCRIBER, async (tools) => {
  const { page, press, sees, service } = tools;
  const box = await opensMenu(tools);
  await press('Change meals');
  const card = cardOf(page, CHICKEN);
  await card.shows(1);
  // The first is the slowest: sent side by side, it would arrive last and win.
  await service.fail({ path: ITEMS, delay: 3_000, times: 1 });
  // Without a number of times this holds for the rest of the journey, so reads of the cart are
  // late as well and may bring back a count older than the presses.
  await service.fail({ path: '/api/cart/*', delay: 800 });
  // From 1, seven presses of plus lead to 8, two of minus to 6, and the last plus to 7. The mixed
  // signs matter: a lost or reordered change would show in the result.
  for (const step of [...Array(7).fill(card.plus), card.minus, card.minus, card.plus]) await step();
  await card.shows(7);

  await box.holds(CHICKEN, 7);
  await press('Done');
  await sees('Order Completed! You just saved on groceries and on food waste');
  await sees('7 in your box (28 servings)');
  // Asked a second time because holds is content with the first match, and 7 may also be passed on
  // the way up to 8. By now the summary has settled, so a late change that moved the quantity
  // would be noticed.
  await box.holds(CHICKEN, 7);
});

journey(
  'what is pressed on a slow line arrives, though the app is closed before an answer comes',
  SUBSCRIBER,
  async (tools) => {
    const { page, press, service } = tools;
    const box = await opensMenu(tools);
    await press('Change meals');
    await press('Groceries');
    await service.fail({ path: ITEMS, delay: 10_000 });
    const bakery = ['PL-801', 'PL-813', 'PL-815'];
    for (const sku of bakery) await cardOf(page, sku).add();
    await press('Done');
    // Waits until all three changes have reached the service. Leaving sooner could cut off a
    // request that was still to be sent, which is another case than a missing answer.
    await service.asked(ITEMS, bakery.length);
    // Taken before the page is left, to record what had been answered while the app was still
    // open. An empty list also shows that changes to different dishes go out together: with one
    // waiting for the other, three could not have arrived before a first answer.
    const answered = (await service.requests(ITEMS)).filter(({ status }) => status);
    await page.goto('about:blank');
    assert.deepEqual(answered, []);
    for (const sku of bakery) await box.holds(sku, 1);
  },
);

journey('each request fails once, and the next press works', SUBSCRIBER, async (tools) => {
  const { page, press, sees, insists, service } = tools;
  const box = await opensMenu(tools);
  await press('Change meals');
  const card = cardOf(page, CHICKEN);

  await service.fail({ path: `${ITEMS}/add`, status: 503, times: 1 });
  await card.plus();
  await sees(NOT_SAVED);
  // The refused plus is taken back on the screen, from 2 to 1. The fault is used up by then, so
  // the same button works at the next press.
  await card.shows(1);
  await card.plus();
  await box.holds(CHICKEN, 2);

  await service.fail({
    path: `${ITEMS}/remove`,
    status: 409,
    code: 'delivery_date_unavailable',
    times: 1,
  });
  await card.minus();
  await sees('This week’s box can no longer be changed.');
  await card.shows(2);
  await card.minus();
  await box.holds(CHICKEN, 1);

  // Only the reading of the cart fails here. The plus goes to the other path and is saved, so the
  // box is right at 1 + 1 = 2 while the app cannot confirm it.
  await service.fail({ path: '/api/cart/*', status: 400 });
  await card.plus();
  await press('Done');
  const OUT_OF_DATE = 'We couldn’t refresh your box. It may have changed.';
  await sees(OUT_OF_DATE);
  await sees('2 in your box (8 servings)');
  // The fault has no limit of its own and must be lifted before the next holds, which reads the
  // cart under the same path.
  await service.control('DELETE', 'faults');
  await insists(page.getByTestId('weekly-summary').filter({ hasNotText: OUT_OF_DATE }));
  await box.holds(CHICKEN, 2);
  await sees('2 in your box (8 servings)');
});

journey('a change on its way stays with its week', SUBSCRIBER, async (tools) => {
  const { page, press, sees, service } = tools;
  const box = await opensMenu(tools);
  await press('Change meals');
  await service.fail({ path: ITEMS, delay: 2_500, times: 1 });
  await cardOf(page, CHICKEN).plus();
  await cardOf(page, CHICKEN).plus();
  await press('Back');
  await press(/May 19/);
  await sees('Tue., May. 19');
  // The look at the cart keeps the address of the first week's read, so it still tells about May
  // 12 while May 19 is open.
  await box.holds(CHICKEN, 3);
  // Both changes must have been answered before the count is checked, or a late answer could still
  // spoil it. The open week has 3 items; the box of May 12 now has 3 + 1 + 1 = 5, which must not
  // appear here.
  await service.answered(ITEMS, 2);
  await page.getByRole('button', { name: 'Cart, 3 items' }).filter({ visible: true }).waitFor();
  await press(/May 12/);
  await sees('3 in your box (12 servings)');
});

journey('a protein swap that fails half-way loses no meal', SUBSCRIBER, async (tools) => {
  const { page, press, sees, service } = tools;
  const box = await opensMenu(tools);
  await press(CHICKEN_CARD);
  await productPageOf(page).plus();
  await box.holds(CHICKEN, 2, 'PRO-CHICKEN-BREAST');

  await press(/Tofu/i);
  // Limited to a request that contains TOFU, so that an add which puts the old protein back is not
  // the one that fails. The swap takes the old meal out first, and its two portions have to return
  // with chicken breast.
  await service.fail({ path: `${ITEMS}/add`, containing: 'TOFU', status: 503, times: 1 });
  await press('Update now');
  await sees('We couldn’t change your meal. Your box is as it was.');
  await box.holds(CHICKEN, 2, 'PRO-CHICKEN-BREAST');

  await press('Update now');
  await sees(/has been updated in your cart/);
  await phoneOf(page).pressBack();
  await press('Change meals');
  await cardOf(page, CHICKEN).plus();
  // The swap carried both portions over, and the card's plus adds a third with the new protein: 2
  // + 1 = 3.
  await box.holds(CHICKEN, 3, 'PRO-TOFU');
});

journey('a protein swap in which the app is closed loses no meal', SUBSCRIBER, async (tools) => {
  const { page, press, service } = tools;
  const box = await opensMenu(tools);
  await press(CHICKEN_CARD);
  await press(/Tofu/i);
  await service.fail({ path: `${ITEMS}/add`, answer: 'none', times: 1 });
  await press('Update now');
  await service.asked(`${ITEMS}/add`);
  // The old meal is already out and the new one not yet in, the worst moment to close the app.
  // After the reload the app itself has to finish the swap, since nothing more is pressed.
  await box.holds(CHICKEN, 0);
  await page.reload();
  await box.holds(CHICKEN, 1, 'PRO-TOFU');
});

journey(
  'in an older week, a swap in which the app is closed leaves one meal, if not at the first reading',
  { scenario: 'older menu generation', clock: IN_MAY },
  async (tools) => {
    const { page, press, service } = tools;
    const box = await opensMenu(tools);
    await press(CHICKEN_CARD);
    await press(/Tofu/i);
    await service.fail({ path: `${ITEMS}/remove`, answer: 'none', times: 1 });
    await press('Update now');
    // In this menu the tofu meal has a sku of its own, and the swap adds it before removing the
    // old one. With the removal unanswered, the service holds both meals for a while.
    await box.holds(`${CHICKEN}-TOFU`, 1);
    await box.holds(CHICKEN, 1);

    // Counted after the last holds, because its polling reads the same path and would be counted
    // too. The two further answers then belong to the reloaded page, whose readings fail, so the
    // leftover meal stays until the app comes back with the fault gone.
    const asked = (await service.requests('/api/cart/*')).length;
    await service.fail({ path: '/api/cart/*', method: 'GET', status: 400 });
    await page.reload();
    await service.answered('/api/cart/*', asked + 2);
    await service.control('DELETE', 'faults');
    await phoneOf(page).comeBack();
    await box.holds(CHICKEN, 0);
    await box.holds(`${CHICKEN}-TOFU`, 1);
  },
);

// The clock stands still between the halves, and no late read could be repeated.
const AT_ONCE = { ...SUBSCRIBER, habits: [] };
journey('the second half of a double press changes no dish', AT_ONCE, async (tools) => {
  const { page, press, pressTwice } = tools;
  const box = await opensMenu(tools);
  await press('Change meals');
  await press('Groceries');
  const card = cardOf(page, 'PL-801');
  // Where the minus will be.
  await pressTwice(page.getByTestId('add-to-cart-button-PL-801'), {
    outcome: () => card.shows(1),
    across: 0.1,
  });
  await box.holds('PL-801', 1);

  // The counter takes the place of "Update now".
  for (const [protein, sku, across] of [
    ['Firm tofu', 'PRO-TOFU', 0.1],
    ['Chicken', 'PRO-CHICKEN-BREAST', 0.9],
  ] as const) {
    // The first round aims at the left end, where the minus appears, and the second at the right
    // end, where the plus does. A second half that got through would leave 0 or 2 portions instead
    // of 1. Changing to tofu and back to chicken makes both rounds real swaps.
    await proteinsOf(page).opens(CHICKEN);
    await proteinsOf(page).chooses(protein);
    await pressTwice('Update now', { outcome: () => productPageOf(page).shows(1), across });
    await box.holds(CHICKEN, 1, sku);
    await productPageOf(page).shows(1);
    await phoneOf(page).pressBack();
  }

  await press(/^Cart, /);
  const rows = page.getByTestId(/^cart-item__remove-button/);
  const before = await box.lines();
  await pressTwice(rows.first(), {
    // Waits for the old last row to go: with four lines before, the row at index 3 disappears and
    // three are left. The next row moves up under the finger, where the second half must not
    // remove it.
    outcome: () => rows.nth(before.length - 1).waitFor({ state: 'detached' }),
  });
  await counterOf(page, 'cart-item__counter-0').shows(1);
});

journey('a dish leaves the cart at once after the one below it', SUBSCRIBER, async (tools) => {
  const { page, press } = tools;
  const box = await opensMenu(tools);
  await press(/^Cart, /);
  const bins = page.getByTestId(/^cart-item__remove-button/);
  await bins.nth(2).scrollIntoViewIfNeeded();
  // Measured before the removal, and after scrolling, because the tap below goes to bare
  // coordinates in the window. Unlike a double press, this is a second, meant press on another
  // dish, and must not be swallowed.
  const above = (await bins.nth(1).boundingBox()) ?? assert.fail();
  // The first line is left out: the second and third dishes are the ones that have to go.
  const [, ...dishes] = await box.lines();
  await press(bins.nth(2));
  await bins.nth(2).waitFor({ state: 'detached' });
  await page.touchscreen.tap(above.x + 20, above.y + 20);
  for (const { product } of dishes) await box.holds(product.sku, 0);
});

journey(
  '“+” and “Skip” cost the reads that show them, and “Skip” one of the rest',
  AT_ONCE,
  async (tools) => {
    const { page, press, sees, service } = tools;
    const box = await opensMenu(tools);
    await press('Change meals');
    const card = cardOf(page, CHICKEN);
    const untilRead = async (path: string, act: () => Promise<void>) => {
      // Counted before the act, so that a read set off by the press itself is the one waited for.
      const before = (await service.requests(path)).length;
      await act();
      await service.answered(path, before + 1);
    };
    const someSecondsPass = () => page.clock.runFor(10_000);
    // Each plus brings one read of the orders at once and another when the page's clock has run on
    // ten seconds. Waiting for both keeps one round's reads out of the next.
    for (const quantity of [2, 3, 4]) {
      await untilRead('/api/user/*/upcoming-deliveries', card.plus);
      await box.holds(CHICKEN, quantity);
      await untilRead('/api/user/*/upcoming-deliveries', someSecondsPass);
    }
    await press('Done');
    await press('Skip');
    await sees(/^SKIPPED/);
    await untilRead('/api/coupon/user/*', someSecondsPass);
    await press('Unskip');
    await service.answered('/api/cart/user/*/unskip');

    const asked = (await service.requests('/api/*'))
      .filter(({ headers }) => headers['user-agent'] !== 'node')
      .map(({ method, path }) => `${method} ${path.replace(/^\/api|\/\d+/g, '')}`);
    /** What was asked for after the last of these changes, and before the next one. */
    const after = (change: string) => {
      const later = asked.slice(asked.lastIndexOf(change) + 1);
      return later
        .slice(
          0,
          later.findIndex((call) => call.startsWith('POST')),
        )
        .sort();
    };
    const WEEK = 'GET /cart';
    const ORDERS = 'GET /user/upcoming-deliveries';
    // Home shows the orders, and those that come at once may be late.
    assert.deepEqual(after('POST /v2/cart/items/add'), [WEEK, ORDERS, ORDERS]);
    const WEEKS = ['GET /user/cart', 'GET /user/future-skipped-cart'];
    const CUSTOMER = ['GET /user', 'GET /user/card', 'GET /user/credit', 'GET /coupon/user'];
    const REST = [WEEK, WEEK, WEEK, ORDERS, ...CUSTOMER];
    assert.deepEqual(after('POST /cart/user/skip'), [WEEK, ...WEEKS, ORDERS, ...REST].sort());
  },
);

journey(
  'in an older week "Update now" replaces the meal',
  { scenario: 'older menu generation', clock: IN_MAY },
  async (tools) => {
    const { press, sees } = tools;
    const box = await opensMenu(tools);
    const before = await box.lines();
    await press(CHICKEN_CARD);
    await press(/Tofu/i);
    await press('Update now');
    await sees(/has been updated in your cart/);
    await box.holds(CHICKEN, 0);
    await box.holds(`${CHICKEN}-TOFU`, 1);
    // The tofu meal is a line of its own here, so an equal number of lines shows that it replaced
    // the old one and was not put beside it.
    assert.equal((await box.lines()).length, before.length);
  },
);

journey(
  'the last dish of a box that may not be emptied stays, and can change its protein',
  { scenario: 'box that may not be emptied', clock: IN_MAY },
  async (tools) => {
    const { page, press, sees, service } = tools;
    const box = await opensMenu(tools);
    const STEAK = 'RTC-102';
    await press(/Steak Frites/);
    await productPageOf(page).minus();
    await sees('Cart cannot be empty for selected week');
    // The app refuses by itself: no change was sent to the service.
    assert.deepEqual(await service.requests(ITEMS), []);

    await phoneOf(page).pressBack();
    await press('Change meals');
    await cardOf(page, CHICKEN).add();
    await press(page.getByTestId('protein-sheet__add-button'));
    await box.holds(CHICKEN, 1);
    await press('Done');
    await press(/Steak Frites/);
    // The same minus that was refused before goes through now, because the chicken keeps the box
    // from being empty. That makes the chicken the last dish, on which the swap and the next
    // refusal are tried.
    await productPageOf(page).minus();
    await box.holds(STEAK, 0);
    await phoneOf(page).pressBack();

    await press(CHICKEN_CARD);
    await press(/Tofu/i);
    await press('Update now');
    await sees(/has been updated in your cart/);
    await productPageOf(page).minus();
    await sees('Cart cannot be empty for selected week');
    await box.holds(CHICKEN, 1, 'PRO-TOFU');
  },
);
