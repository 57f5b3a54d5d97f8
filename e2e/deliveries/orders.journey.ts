/*
 * Looks at orders that have been placed: the pages of the history, the invoice of an order, and
 * the box still on its way after a cancellation. The history is judged both by its buttons and by
 * the page numbers the service was asked for. The other two find an order by its card, and the
 * last one follows the same card over several screens.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { IN_MARCH, open } from './places.ts';

const HISTORY = '/api/order/user/*/history';

journey(
  'a year of orders comes ten at a time, and a page that fails is asked for again',
  { scenario: 'a year of orders', clock: IN_MARCH },
  async ({ page, service, logsIn, press, sees, missesSight }) => {
    await logsIn();
    await open(page, 'PastDeliveries');
    // The list draws its cards as they come near, so its end is reached by scrolling.
    const pressAtEnd = async (name: string) => {
      const button = page.getByRole('button', { name, disabled: false });
      await button.scrollIntoViewIfNeeded();
      await press(name);
    };
    await sees('Delivered');
    // The page reads its orders anew, though they came with her record.
    await service.answered(HISTORY, 2);
    await service.fail({ path: HISTORY, status: 400, times: 1 });
    await pressAtEnd('Load more');
    await sees('We couldn’t load your orders');
    await pressAtEnd('Try again');
    for (let more = 0; more < 4; more++) await pressAtEnd('Load more');
    await missesSight('Load more');

    const pages = (await service.requests(HISTORY)).map(({ query }) => query.page);
    // The opening reads are cut off by taking the last six. Load more asks for page 1 and fails,
    // Try again asks for 1 once more, and four further presses bring 2 to 5. A failure therefore
    // neither skips a page nor moves the count on.
    assert.deepEqual(pages.slice(-6), ['1', '1', '2', '3', '4', '5']);
  },
);

journey(
  'the invoice of an order on its way opens for its customer',
  { scenario: 'two orders on their way', clock: IN_MARCH },
  async ({ page, logsIn, press, sees }) => {
    await logsIn();
    await open(page, 'Delivery');
    await sees('On its way · Tomorrow');
    await sees('On its way · Wed., Mar. 4');
    const order = page.getByTestId('arriving-delivery').last();
    // Keeps the digits alone, so Order #1234 becomes 1234. Finding that number in the frame shows
    // that the invoice belongs to this order and not to the other one on its way.
    const number = (await order.getByText(/^Order #/).innerText()).replace(/\D/g, '');
    await press(order.getByText('View Invoice'));
    await page.frameLocator('iframe').getByText(number).first().waitFor();
  },
);

journey(
  'a customer who cancels keeps the box that is on its way in sight, with its invoice',
  { scenario: 'order on its way', clock: IN_MARCH },
  async ({ page, logsIn, press, sees }) => {
    const seesOrder = async (screen: string) => {
      // The card has the same identifier on each screen, so it is looked up inside the screen that
      // is meant.
      const order = page.getByTestId(screen).getByTestId('arriving-delivery');
      await order.getByText('On its way · Tomorrow').waitFor();
      await order.getByText('View Invoice').waitFor();
    };
    await logsIn();
    await press('Account');
    await press(/^Subscriptions/);
    await press('Cancel subscription');
    await press('No thanks, I prefer to cancel');
    await press('It is out of my budget');
    await press('Continue');
    await sees('Your subscription has been cancelled');
    await press('Close');
    await open(page, 'Delivery');
    await seesOrder('upcoming-deliveries-list');
    await press('My Menu');
    await seesOrder('my-menu-anonymous-screen');
    // It is read with her record, though no plan is in that any more.
    await page.reload();
    await sees('Accept offer');
    await seesOrder('home-screen');
  },
);
