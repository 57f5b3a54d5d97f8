/*
 * Six journeys walk through the shop, from the guest's Home to the offer for a former subscriber,
 * and hand each page or overlay to `inspects` once it is open. The argument is a text or locator
 * that belongs to the state meant, so it has to be one that the previous page doesn't show.
 * findsNoBarrier closes each of the six, after the last inspection. The seventh journey works
 * differently: it stops the page's clock to check what a screen reader is given to read when a
 * product is refused.
 */
import assert from 'node:assert/strict';

import { cardOf } from '../cart/box.ts';
import { open } from '../deliveries/places.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock, menuOf, NOT_LOADED } from '../menu/menu.ts';
import { productPageOf } from '../product/page.ts';
import { inspectionOf } from './inspection.ts';

// On the smallest phone most pages scroll, which the keyboard has to manage too.
const SMALL = { width: 320, height: 568 };

journey(
  'no barrier meets a guest, or a customer without a plan',
  { window: SMALL, clock },
  async (tools) => {
    const { page, service, logsIn, press, missesSight } = tools;
    const { inspects, findsNoBarrier } = inspectionOf(page);
    const phone = phoneOf(page);
    await inspects('Dinner is sorted');
    await menuOf(page).opens();
    await inspects('Skip for now');
    await press('Skip for now');
    // The prompt has to be gone first, or the cards would be inspected with it still lying over
    // them.
    await missesSight('Skip for now');
    await inspects(menuOf(page).cards);

    await press('Home');
    await press('Log in');
    // The first press was on Home's button and opened the form; this one sends the form empty,
    // which brings up the message inspected next.
    await press('Log in');
    await inspects('Email is required');
    await press('Forgot password?');
    await tools.types('Enter your email', 'alex@example.com');
    await inspects('Send reset email');
    await press('Send reset email');
    await inspects('Email Sent');
    await press('Back to log in');
    await press('Close');

    await logsIn('alex@example.com');
    await inspects('See the plans');
    await phone.opens('EnablePermissions');
    await inspects('Enable notifications');
    // The address belongs to the test service, so the page shown inside the app doesn't depend on
    // the network outside.
    await phone.opens('WebView', {
      title: 'Terms',
      uri: `${service.address}/web/conditions-of-use`,
    });
    // The text lies inside the frame, where a search on the page itself would not find it.
    await inspects(page.frameLocator('iframe').getByText('Terms'));
    await phone.opens('UpdateApp');
    await inspects('Time To Update!');
    findsNoBarrier();
  },
);

journey(
  'no barrier stands in the menu, its filters or the page of a dish',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, service, logsIn, press, sees, types }) => {
    const { inspects, findsNoBarrier } = inspectionOf(page);
    const menu = menuOf(page);
    const product = productPageOf(page);
    await logsIn();
    await menu.opens();
    await inspects('1 in your box (4 servings)');
    await press('Shop add-ons');
    // The number in brackets is left open, so the check holds for “Bakery (3)” as for “Bakery
    // (12)”.
    await inspects(/^Bakery \(\d+\)$/);
    await press(/^Bakery \(\d+\)$/);
    await inspects(menu.card('PL-801'));
    await press(menu.card('PL-801').getByRole('link'));
    await inspects('Ingredients');
    // Two steps back, first to the list with the card, then to the overview with the Bakery
    // heading. Each is awaited before the next press, because “Back” has the same name on the
    // pages and could otherwise be pressed on the one that is leaving.
    for (const beneath of [menu.card('PL-801'), page.getByText(/^Bakery \(/)]) {
      await press('Back');
      await beneath.waitFor();
    }
    await press('Back');

    await press('Change meals');
    await inspects(menu.cards.getByText('4 servings'));
    await press('Filter & Search');
    await types('Search products', 'Lemon-Thyme');
    await inspects(page.getByTestId('suggestions-list'));
    await page.keyboard.press('Enter');
    // “Peanut” stands last because it is a choice, not a section: the sections are opened before
    // it is pressed, and it leads to “Avoid Peanut”.
    for (const section of ['Ingredients to avoid', 'Prep time', 'Calories per portion', 'Peanut']) {
      await press(section);
    }
    await inspects('Avoid Peanut');
    await press('View Results');
    await cardOf(page, 'RTC-101').add();
    await inspects('Customize Your Meal!');

    // Without a limit on the number of times, this fault stays until it is deleted. It must be in
    // place before the page opens, and gone before “Try again”, which would otherwise fail as
    // well.
    await service.fail({ path: '/api/v2/product/*', status: 400 });
    await product.opens('RTC-201');
    await inspects(NOT_LOADED);
    await service.control('DELETE', 'faults');
    await press('Try again');
    await sees('Follow the recipe');
    await press(/^Add to Cart/);
    await inspects('Item added to cart');
    await press('Follow the recipe');
    await inspects('Recipe Instructions');
    findsNoBarrier();
  },
);

journey(
  'no barrier stands in the cart or at the checkout',
  { scenario: 'every row of the bill', clock },
  async ({ page, logsIn, press }) => {
    const { inspects, findsNoBarrier } = inspectionOf(page);
    const phone = phoneOf(page);
    await logsIn();
    await phone.opens('Cart');
    await inspects('Essential add-ons');
    await press('More information: Taxes');
    await inspects('QST');
    await page.keyboard.press('Escape');
    await press('Review delivery & payment');
    await inspects('**** **** **** 4242');
    await press('Edit: Delivery Address');
    await inspects('Building type');
    await press('Back');
    await press('Edit: Payment');
    await inspects('Use my delivery address');
    // This overlay and the confirmation after it are opened by name with the data they show, so no
    // order has to be placed to inspect them.
    await phone.opens('CalendarOverlayModal', {
      availableDates: [{ delivery_date: '2026-05-12' }],
    });
    await inspects('June');
    await phone.opens('ConfirmationModal', { deliveryDate: '2026-05-12' });
    await inspects('Hooray!');
    findsNoBarrier();
  },
);

journey(
  'no barrier stands on Home or among the deliveries',
  { scenario: 'discount over four boxes', clock },
  async ({ page, service, logsIn, press, missesSight }) => {
    const { inspects, findsNoBarrier } = inspectionOf(page);
    const menu = menuOf(page);
    const products = [{ sku: 'RTC-101', name: 'Chicken' }];
    // Here the call supplies an answer of its own, an order with one product to rate. It is set
    // before the login, so that Home already finds it when it loads.
    await service.fail({ path: '/api/ratings', body: { orderId: 76, products } });
    await logsIn();
    await press(page.getByRole('radio', { name: '2 Stars' }));
    await inspects('Leave more feedback');
    await press('Skip');
    // The questions about the rating must be away before Home itself is inspected.
    await missesSight('Leave more feedback');
    await inspects('Made for you');
    await press(page.getByTestId('discount-banner').first());
    await inspects('Select meals');
    await press('Select meals');

    await menu.opens();
    // Two weeks in different states: week 5 offers an invoice, week 19 still shows meals to choose
    // from.
    await menu.choosesWeek(5);
    await inspects('View Invoice');
    await menu.choosesWeek(19);
    await inspects(menu.cards);
    await phoneOf(page).opens('UnskipModal');
    await inspects('Your week is skipped');
    await open(page, 'ManageFutureDeliveries');
    await inspects('Delivery Skipped');
    await open(page, 'Delivery');
    await inspects('Edit Delivery');
    // Several deliveries can carry this button; the first one is enough.
    await press(page.getByRole('button', { name: 'Edit Delivery' }).first());
    await inspects('Skip this week');
    await press('Close');
    await press('Past Orders');
    await inspects('Delivered');
    findsNoBarrier();
  },
);

journey(
  'no barrier stands on the page of a dish in an older week',
  { scenario: 'older menu generation', clock },
  async ({ page, logsIn }) => {
    const { inspects, findsNoBarrier } = inspectionOf(page);
    await logsIn();
    await productPageOf(page).opens('RTC-101');
    await inspects('Protein options');
    findsNoBarrier();
  },
);

journey(
  'no barrier stands in the offer to a former subscriber',
  { scenario: 'back with an expired card', clock },
  async ({ page, logsIn, press }) => {
    const { inspects, findsNoBarrier } = inspectionOf(page);
    await logsIn();
    await inspects('(CODE: COMEBACK30)');
    await press('Change');
    await inspects('Apply');
    findsNoBarrier();
  },
);

journey(
  'of a product that is refused at once, a screen reader hears just that',
  { scenario: 'sold-out line', clock },
  async ({ page, logsIn, pressAtOnce }) => {
    const add = page.getByRole('button', { name: 'Add to Cart: Strawberries' });
    await logsIn();
    await productPageOf(page).opens('PL-804');
    // The product has to be loaded before the clock stops, since timers of the page stand still
    // from then on.
    await add.waitFor();
    // However slow this machine is, the refusal comes before anything is said.
    await page.clock.pauseAt((await page.evaluate(() => Date.now())) + 5_000);
    await pressAtOnce(add);
    // The answer of the service arrives although the clock is paused, so the refusal is on the
    // page before a delayed announcement could be made.
    await page.getByRole('alert').getByText('Sold Out').waitFor();
    await add.waitFor();
    // Lets 200 milliseconds pass on the page's clock, so that an announcement waiting on a short
    // timer would come out now.
    await page.clock.runFor(200);
    // The count takes in elements that can't be seen as well, so a text meant for screen readers
    // alone would be found too.
    assert.equal(await page.getByText('Strawberries: 1 in your cart').count(), 0);
  },
);
