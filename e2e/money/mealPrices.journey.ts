/*
 * Checks that the price a dish shows is the price it costs. The journeys read the words on the
 * product page, the menu card and the cart, and several also read the cart's subtotal from the
 * service before and after a change and compare the difference in cents. The subtotal is read
 * again only once the change has been answered or confirmed on the page. Others follow the words
 * alone, as a box fills up, gets room again, or changes its protein.
 */
import assert from 'node:assert/strict';

import { findsFirstCart, IN_MAY } from '../cart/box.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { productPageOf } from '../product/page.ts';

interface Dish {
  plan: 'meal kits' | 'ready meals';
  language: 'en' | 'fr';
  sku: string;
  /**
   * When given, it is chosen before the price is read; without it the dish is added as its page
   * opens.
   */
  protein?: string;
  /** What every place says that it costs. */
  words: string;
  /** What the bill charges for one more, in cents. */
  charged: number;
}

/**
 * The words name a price per serving, while the bill takes the whole dish. RTC-102 at 13,99 $
 * counts four servings, 5596 cents; RTC-101 on ready meals counts two, 3098 cents; RTE-702 counts
 * one, 1099 cents.
 */
const DISHES: Dish[] = [
  {
    plan: 'meal kits',
    language: 'en',
    sku: 'RTE-702',
    words: '$10.99 per serving',
    charged: 1099,
  },
  {
    plan: 'meal kits',
    language: 'fr',
    sku: 'RTC-102',
    words: '13,99 $ par portion',
    charged: 4 * 1399,
  },
  {
    plan: 'ready meals',
    language: 'en',
    sku: 'RTE-702',
    words: '$10.99 per serving',
    charged: 1099,
  },
  {
    plan: 'ready meals',
    language: 'fr',
    sku: 'RTC-101',
    protein: 'Filets de saumon',
    words: '15,49 $ par portion',
    charged: 2 * 1549,
  },
];

/**
 * Looked up by a dish's plan, so a new kind of plan in Dish needs its scenario here too.
 */
const SCENARIOS = { 'meal kits': 'every row of the bill', 'ready meals': 'ready-to-eat plan' };

for (const { plan, language, sku, protein, words, charged } of DISHES) {
  journey(
    `on a plan of ${plan}, ${sku} reads "${words}" and costs that`,
    { scenario: SCENARIOS[plan], language, clock: IN_MAY },
    async (tools) => {
      const { page, service, press } = tools;
      const { opens, chooses } = productPageOf(page);
      const cart = await findsFirstCart(tools);
      // Fetches the cart at each call and turns dollars into whole cents. The rounding matters
      // because decimals are not exact: 100 * 1.1 gives 110.00000000000001, which would fail a
      // strict comparison.
      const subtotal = async () => Math.round(100 * Number((await cart()).summary.subtotal));
      const before = await subtotal();

      await opens(sku);
      if (protein) await chooses(protein);
      await page.getByTestId('product-detail__price').getByText(words).waitFor();
      await press(page.getByTestId('product-detail__add-to-cart'));
      // The subtotal comes from the service, so it must have taken the dish before the second
      // reading, or the difference would be zero.
      await service.answered('/api/v2/cart/*/items/add');
      assert.equal((await subtotal()) - before, charged);

      await phoneOf(page).opens('Cart', {});
      // More than one line can bear the same price, and a wait on several matches throws; the
      // first one is enough here.
      await page
        .getByTestId(/^cart-item__price-text/)
        .getByText(words)
        .first()
        .waitFor();
    },
  );
}

journey(
  'a ninth ready meal in a plan of eight is told at its own price, until there is room for it',
  { scenario: 'ready-to-eat plan', clock: IN_MAY },
  async (tools) => {
    const { page, press } = tools;
    const [OWN, OF_PLAN] = ['$10.99 per serving', 'Save $2.00 per serving'];
    await findsFirstCart(tools);
    await press('My Menu');
    await press('Change meals');
    await press('Comfort food');
    const card = page.getByTestId('product-card-lg-RTE-702');
    await card.getByText(OWN).waitFor();
    await press(card.getByTestId('add-to-cart-button-RTE-702'));
    // The count on the button shows that the ninth meal is in, before the cart is opened.
    await card.getByTestId('add-to-cart-button-RTE-702-count').waitFor();

    await phoneOf(page).opens('Cart', {});
    const prices = page.getByTestId(/^cart-item__price-text/);
    // With no first() this also demands that a single line bears the dish's own price: the ninth,
    // beyond the plan's eight.
    await prices.getByText(OWN).waitFor();
    const bins = page.getByTestId(/^cart-item__remove-button/);
    await press(bins.first());
    await prices.getByText(OF_PLAN).waitFor();
    // Indexes start at zero, so index 8 is the ninth line. Once it is gone, eight meals are left
    // and the box is exactly full.
    await bins.nth(8).waitFor({ state: 'detached' });
    // It is one of the plan's eight now. Another one like it would be the ninth again.
    await phoneOf(page).pressBack();
    await card.getByText(OWN).waitFor();
    await phoneOf(page).opens('Cart', {});
    // Takes the box from eight meals to seven. The next one would be the eighth, so the card goes
    // back to the price of the plan.
    await press(bins.first());
    await phoneOf(page).pressBack();
    await card.getByText(OF_PLAN).waitFor();
  },
);

journey(
  'beside a "+" stands what it costs, also for a dish that is in the full box',
  { scenario: 'every row of the bill', clock: IN_MAY },
  async (tools) => {
    const { page, service, press } = tools;
    const cart = await findsFirstCart(tools);
    const subtotal = async () => Math.round(100 * Number((await cart()).summary.subtotal));
    const lines = page.getByTestId(/^cart-item__price-text/);
    const included = lines.getByText('Included with your plan');
    const own = lines.getByText('$9.99 per serving');

    // The plan has three meals, and four are in the box: none of them is included more than another.
    await phoneOf(page).opens('Cart', {});
    // Waits for a third line at $9.99. The count of included lines after it does not wait, and
    // would be zero on an empty page as well.
    await own.nth(2).waitFor();
    assert.equal(await included.count(), 0);
    // Removes the fourth meal. The three that remain fill the plan exactly, and all three must
    // then read as included.
    await press(page.getByTestId(/^cart-item__remove-button/).nth(3));
    await included.nth(2).waitFor();
    await service.answered('/api/v2/cart/*/items/remove');
    const before = await subtotal();

    await phoneOf(page).opens('MainTabs', {
      screen: 'MyMenuTab',
      params: { screen: 'MyMenuProductSelection', params: { initialCategory: '3MKMain' } },
    });
    const card = page.getByTestId('product-card-lg-RTC-207');
    await card.getByText('$9.99 per serving').waitFor();
    await press(card.getByTestId('add-to-cart-button-RTC-207-add-button'));
    await service.answered('/api/v2/cart/*/items/add');
    // A fourth meal is beyond the plan of three and is charged in full: four servings at $9.99,
    // 3996 cents.
    assert.equal((await subtotal()) - before, 4 * 999);
    await phoneOf(page).opens('Cart', {});
    await own.nth(2).waitFor();
    assert.equal(await included.count(), 0);
  },
);

journey(
  'a swap in a full box costs what stands beside its button',
  { scenario: 'every row of the bill', clock: IN_MAY },
  async (tools) => {
    const { page, press, sees } = tools;
    const { opens, chooses, bar } = productPageOf(page);
    const cart = await findsFirstCart(tools);
    const subtotal = async () => Math.round(100 * Number((await cart()).summary.subtotal));
    const before = await subtotal();
    await opens('RTC-101');
    await bar.getByText('$13.49 per serving').waitFor();
    await chooses('Firm tofu');
    // Salmon at $13.49 gives way to tofu at $9.99, which is $3.50 less per serving. Over four
    // servings the subtotal must fall by 1400 cents, hence the subtraction the other way round
    // below.
    await bar.getByText('Save $3.50 per serving').waitFor();
    await press('Update now');
    await sees('Firm tofu has been updated in your cart');
    await bar.getByText('$9.99 per serving').waitFor();
    assert.equal(before - (await subtotal()), 4 * 350);
  },
);

// The same walk on two menus and in two languages. `words` is the price with salmon and `usual`
// the price with chicken, each as that menu's card writes it.
for (const { scenario, language, salmon, chicken, shelf, takeOut, words, usual } of [
  {
    scenario: 'every row of the bill',
    language: 'en',
    salmon: 'Salmon',
    chicken: 'Chicken',
    shelf: 'Classic',
    takeOut: 'Remove Lemon-Thyme Chicken',
    words: '$13.49 per serving',
    usual: '$9.99 per serving',
  },
  {
    scenario: 'older menu generation',
    language: 'fr',
    salmon: 'Filets de saumon',
    chicken: 'Poitrines de poulet',
    shelf: 'Classique',
    takeOut: 'Retirer Poulet citron et thym',
    words: '13,49 $',
    usual: '9,99 $',
  },
] as const) {
  journey(
    `the menu tells what a dish costs with the protein in the box (${scenario})`,
    { scenario, language, clock: IN_MAY },
    async ({ page, service, logsIn, press }) => {
      const { opens, chooses, seesChosen } = productPageOf(page);
      await logsIn();
      await opens('RTC-101');
      // In this scenario the dish has to be put in the box with salmon first. In the other one its
      // page shows salmon as chosen without that step.
      if (scenario === 'older menu generation') {
        await chooses(salmon);
        await press(page.getByTestId('product-detail__add-to-cart'));
        await service.answered('/api/v2/cart/*/items/add');
      }
      await seesChosen(salmon);

      await phoneOf(page).opens('MainTabs', {
        screen: 'MyMenuTab',
        params: { screen: 'MyMenuProductSelection', params: { initialCategory: '3MKMain' } },
      });
      await press(shelf);
      const card = page.getByTestId('product-card-lg-RTC-101');
      await card.getByText(words).waitFor();

      // The sheet begins with the usual protein again, and the card names its price.
      await phoneOf(page).opens('Cart', {});
      await press(takeOut);
      // The removal must have gone through before the menu is looked at, since the card's price
      // follows the protein in the box.
      await page.getByRole('button', { name: takeOut }).waitFor({ state: 'detached' });
      await phoneOf(page).pressBack();
      await card.getByText(usual).waitFor();
      await press(card.getByTestId('add-to-cart-button-RTC-101'));
      await seesChosen(chicken);
      await page.getByTestId('protein-sheet__price').getByText(usual).waitFor();
    },
  );
}
