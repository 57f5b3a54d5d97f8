/*
 * Follows a subscriber through the menu: changing a box, filtering, shopping for groceries,
 * skipped weeks, failures, and what the app asks of the service meanwhile. Most journeys sign in
 * to the same scenario and work through the shared menu helper. Several hold back or fail an
 * answer first and only then sign in or reload, so that the app meets it from the start. Checks
 * that something is absent come after a wait for something present, because counting elements does
 * not wait.
 */
import assert from 'node:assert/strict';

import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { clock, menuOf, NOT_LOADED } from './menu.ts';

const SUBSCRIBER = { clock, scenario: 'subscriber with three weeks' };
const CONGRATULATION = /^Order Completed!/;

journey(
  'a subscriber changes her meals, filters, walks through the groceries and finds it all in the cart',
  SUBSCRIBER,
  async ({ page, logsIn, press, sees }) => {
    const menu = menuOf(page);
    await logsIn();
    await menu.opens();
    await sees("What's in your box");
    await press('Change meals');

    // What is in the box leads, and stays in its place when it is taken out.
    const leading = menu.cards.first();
    // The servings show that the box has reached the list. Only then is the first card's id worth
    // remembering.
    await leading.getByText('4 servings').waitFor();
    const name = await leading.getAttribute('data-testid');
    await press(leading.getByRole('button', { name: /^Remove one/ }));
    await leading.getByText('4 servings').waitFor({ state: 'detached' });
    // The same id in first place means that the emptied card was not sorted away.
    assert.equal(await leading.getAttribute('data-testid'), name);

    await press('Filter & Search');
    await page.getByRole('textbox').or(page.getByRole('searchbox')).fill('Steak Frites');
    await page.keyboard.press('Enter');
    await press('View Results');
    await press(menu.card('RTC-102').getByRole('button', { name: 'Add to Cart' }));

    await press('Groceries');
    await press('See all products');
    await press(menu.card('PL-801').getByRole('button', { name: 'Add to Cart' }));
    await press('Done');
    await sees(CONGRATULATION);

    await press('Cart, 4 items');
    await sees('Review delivery & payment');
    await sees(/^Steak Frites/);
    await sees(/Croissants/);
  },
);

journey('a visit that changes nothing is not congratulated', SUBSCRIBER, async (tools) => {
  const { page, logsIn, press, sees } = tools;
  const menu = menuOf(page);
  await logsIn();
  await menu.opens();
  await press('Shop Add-ons');
  await page.getByRole('tab', { name: 'Groceries', selected: true }).waitFor();
  assert.equal(await page.getByRole('button', { name: 'Filter & Search' }).count(), 0);
  await press('Done');
  // Seeing the box again proves that the visit is over. Without this wait, the count below could
  // be 0 merely because the next page wasn't there yet.
  await sees("What's in your box");
  assert.equal(await page.getByText(CONGRATULATION).count(), 0);
});

journey(
  '"Shop add-ons" leads through the aisles, also when they fail at first',
  SUBSCRIBER,
  async (tools) => {
    const { page, service, logsIn, press, sees } = tools;
    const menu = menuOf(page);
    await service.fail({ path: '/api/*search/products/*', status: 400 });
    await logsIn();
    await menu.opens();
    await press('Shop add-ons');
    await service.answered('/api/search/products/*');
    await sees(NOT_LOADED);
    await service.control('DELETE', 'faults');
    // This fault covers only the v2 path. The aisles can load on the next try, while the page
    // behind one of them still fails.
    await service.fail({ path: '/api/v2/search/products/*', status: 400 });
    await press('Try again');

    await press(/^Breakfast \(\d+\)$/);
    await sees(NOT_LOADED);
    await service.control('DELETE', 'faults');
    await press('Try again');

    const syrup = menu.card('PL-803');
    await press(syrup.getByRole('button', { name: 'Add to Cart' }));
    // The first press put one in the cart; this second one makes it two, and the note about the
    // limit of 2 has to appear.
    await press(syrup.getByTestId('add-to-cart-button-PL-803-add-button'));
    await syrup.getByText(/^Order limit: 2 /).waitFor();
  },
);

journey(
  'no weight breaks within its brackets, however large the letters are',
  { ...SUBSCRIBER, language: 'fr', fontScale: 1.25, window: { width: 360, height: 740 } },
  async ({ page, logsIn, press }) => {
    const menu = menuOf(page);
    await logsIn();
    await menu.opens();
    await press('Épicerie');
    await press(/^Fruits et légumes \(\d+\)$/);
    // Measures the brackets alone: in "Pommes (340g)" the range runs from character 7 to the end
    // at 13. Text on one line gives one rectangle, a break inside the brackets gives two. Without
    // a text node the list is empty, which fails the check for exactly one as well.
    const lines = await menu.cards.getByText('(340g)').evaluate(({ firstChild: text }) => {
      const weight = document.createRange();
      if (!(text instanceof Text)) return [];
      weight.setStart(text, text.data.indexOf('('));
      weight.setEnd(text, text.length);
      return [...weight.getClientRects()];
    });
    assert.equal(lines.length, 1);
  },
);

journey(
  'the page "Tous" shows the meals by sub-category',
  { ...SUBSCRIBER, language: 'fr' },
  async (tools) => {
    const { page, logsIn, press } = tools;
    await logsIn();
    await phoneOf(page).opens('MainTabs', {
      screen: 'MyMenuTab',
      params: { screen: 'L2Category', params: { L1Slug: '3mkmain' }, initial: false },
    });
    await press(/^Tous \(\d+\)$/);
    await page.getByRole('heading', { name: 'Classique' }).waitFor();
    await menuOf(page).cards.first().getByText('par portion').waitFor();
  },
);

journey(
  'a skipped week shows the menu, stays skipped, and comes back with its box',
  { clock, scenario: 'order on its way' },
  async ({ page, service, logsIn, press, sees, missesSight }) => {
    const menu = menuOf(page);
    await logsIn();
    await menu.opens();
    await menu.choosesWeek(5);
    await sees(/^Order #\d+$/);
    await press('View all past deliveries');
    await sees('Delivered');
    await menu.choosesWeek(19);
    await sees(/town festival/);
    await sees('Shop add-ons');

    // Earlier weeks have caused cart reads too. With 3 of them so far, the wait below is for the
    // 4th, which belongs to the skipped week.
    const reads = (await service.requests('/api/cart/*')).length;
    await menu.choosesWeek(12);
    await service.answered('/api/cart/*', reads + 1);
    await menu.cards.first().waitFor();
    // The cards are there by now, so a count of 0 means that they offer no such button, not that
    // they are still to come.
    assert.equal(await page.getByRole('button', { name: 'Add to Cart' }).count(), 0);
    await missesSight('Shop add-ons');

    await press('Unskip');
    await sees("What's in your box");
  },
);

journey(
  'the filters are asked for what the tab holds, not for what is left of it',
  SUBSCRIBER,
  async (tools) => {
    const { page, logsIn, press } = tools;
    const milk = page.getByRole('checkbox', { name: /Milk/ });
    await logsIn();
    await menuOf(page).opens();
    await press('Change meals');
    await press('Filter & Search');
    await press('Ingredients to avoid');
    await press(milk);
    await press('View Results');

    await press('Filter & Search, 1 filter applied');
    await press('Ingredients to avoid');
    // The same checkbox takes the filter off again. It must still be on offer, although the meals
    // left on the tab are those that passed the filter.
    await press(milk);
    await press('View Results');
    // The exact name matters: "Filter & Search, 1 filter applied" contains it too, and would pass
    // while the filter is still on.
    await page.getByRole('button', { name: 'Filter & Search', exact: true }).waitFor();
  },
);

journey(
  'meals don’t wait for the names of their sections, and stand still when these come late',
  SUBSCRIBER,
  async ({ page, logsIn, press, sees }) => {
    const menu = menuOf(page);
    // Set up before sign-in, so the request for the section names can't get through first.
    const letNamesCome = await holdBack(page, /subcategoriesCollection/);
    await logsIn();
    await menu.opens();
    await press('Change meals');
    const inSight = menu.card('RTC-102');
    await menu.cards.first().waitFor();
    await menu.list.evaluate((list) => {
      list.scrollTop = 2_500;
    });
    // Hovering may scroll the card into view, so its place is measured only afterwards.
    await inSight.getByText('Steak Frites').hover();
    const before = await inSight.boundingBox();

    // Also while another page lies over the list.
    await press(inSight.getByText('Steak Frites'));
    await sees('Product Details');
    // The names arrive while the dish's page covers the list. The wait that follows is therefore
    // for an attached list, not a visible one.
    letNamesCome();
    await page.getByTestId('product-section-list').waitFor({ state: 'attached' });
    await phoneOf(page).pressBack();
    await inSight.waitFor();
    assert.deepEqual(await inSight.boundingBox(), before);
    // Scrolling on until a section's heading shows proves that the names were really taken in, and
    // not just ignored to keep the list still.
    await menu.list.evaluate((list) => {
      list.scrollTop += 800;
    });
    await sees('Family');
  },
);

journey(
  'the second half of a double press does not land on the next screen’s button',
  { clock, scenario: 'order on its way' },
  async ({ page, service, logsIn, press, pressTwice, canPress, sees }) => {
    const menu = menuOf(page);
    // Presses twice quickly, then checks that the next screen's button can be pressed. Had the
    // second press landed on it, that screen would have moved on already.
    const leadsTo = async (name: string, next: string) => {
      await pressTwice(name);
      await canPress(next);
    };
    await logsIn();
    await menu.opens();
    await menu.choosesWeek(19);
    await leadsTo('Change meals', 'Done');
    await press('Filter & Search');
    await press('Included in your plan');
    await leadsTo('View Results', 'Done');
    await leadsTo('Filter & Search, 1 filter applied', 'View Results');
    await sees('Applied filters');
    await press('View Results');
    await leadsTo('Done', 'Change meals');

    // This week is skipped, so "Unskip" comes up behind the filters. The filter chosen in the
    // other week still counts here, hence the button's longer name.
    await menu.choosesWeek(12);
    await press('Filter & Search, 1 filter applied');
    await leadsTo('View Results', 'Unskip');
    // A stray second press would have unskipped the week, and the service's list of requests would
    // show it.
    assert.deepEqual(await service.requests('/api/cart/user/*/unskip'), []);
  },
);

/** The weeks, what is in their boxes, and what pays for them: another phone may have changed that. */
const REFRESH =
  /^\/api\/(user(\/\d+\/(card|credit|upcoming-deliveries))?|coupon\/user\/\d+|cart\/\d+) /;

journey(
  'a menu that nobody touches asks for nothing again but the refresh',
  SUBSCRIBER,
  async (tools) => {
    const { page, service, logsIn, press } = tools;
    const menu = menuOf(page);
    await logsIn();
    await menu.opens();
    await press('Change meals');
    await menu.cards.first().getByText('4 servings').waitFor();
    // Path, query and body together identify a request, so the same search for another week is not
    // taken for a repetition. Images and reports are left out.
    const asked = async () =>
      (await service.requests())
        .map(({ path, query, body }) => `${path} ${JSON.stringify([query, body])}`)
        .filter((request) => !/^\/(images|reports)/.test(request));
    const before = (await asked()).length;
    const cartReads = (await service.requests('/api/cart/*')).length;

    await page.clock.fastForward('03:00');
    await page.clock.fastForward('02:30');
    // Five and a half minutes have been skipped in two steps. Three further cart reads show that
    // the refresh has really happened; without them, the check below could pass on an app that did
    // nothing.
    await service.answered('/api/cart/*', cartReads + 3);
    // What the start has left for later may still come, but comes for the first time.
    const all = await asked();
    // Keeps a request from after the mark that was also made earlier. With a mark of 2 and the
    // requests a, b, a, c, the second a counts, as its first place is 0; c is new and does not.
    const again = all.filter((each, place) => place >= before && all.indexOf(each) < place);
    assert.deepEqual(
      again.filter((request) => !REFRESH.test(request)),
      [],
    );
  },
);

journey(
  'after a start without the service, the menu says so and recovers',
  SUBSCRIBER,
  async (tools) => {
    const { page, service, logsIn, press, sees } = tools;
    await logsIn();
    // Her record never comes, also when the cart is back: it would have the cart read by itself.
    await page.route(/\/api\/user(\?|$)/, () => {});
    await service.fail({ path: '/api/cart/*', status: 400 });
    // She is signed in already, so the reload starts the app with her session but with neither her
    // record nor her cart.
    await page.reload();
    await menuOf(page).opens();
    // Looked for within the weekly summary, so that a button of the same name elsewhere on the
    // page is not taken for it.
    const tryAgain = page.getByTestId('weekly-summary').getByRole('button', { name: 'Try again' });
    await tryAgain.waitFor();
    // Lifts the cart's fault only. The user request is caught in the browser and stays unanswered,
    // so the press on the button has to bring the box back.
    await service.control('DELETE', 'faults');
    await press(tryAgain);
    await sees('1 in your box (4 servings)');
  },
);
