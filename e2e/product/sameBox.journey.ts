/*
 * Checks that one delivery's box is told alike on the cards of Home, Deliveries, My Menu and the
 * cart, and on the page of the dish. Where a journey needs a particular box, it is written into
 * the service before the log-in, so that the app has to read it and can't know it from its own
 * actions. The pages are then held against the service's record through comesTo, which is handed a
 * function that reads, not a value. Where both generations of the menu are run, variant gives the
 * sku that goes with a protein.
 */
import assert from 'node:assert/strict';

import type { Locator, Page } from 'playwright-core';

import { cardOf, productPageOf as counterOf } from '../cart/box.ts';
import { holdBack } from '../kit/holdBack.ts';
import { journey } from '../kit/journey.ts';
import { phoneOf } from '../kit/phone.ts';
import { comesTo, recordsOf } from '../life/records.ts';
import { clock, menuOf } from '../menu/menu.ts';
import { asCustomer } from '../plans/amounts.ts';
import { BUTTER_CHICKEN, WITH } from './dishes.ts';
import { productPageOf } from './page.ts';
import { placesOf, readCards, readDishPage, wordsFor } from './telling.ts';

const CAMILLE = 'camille@example.com';
const FIRST = '2026-05-12';
const THIRD = '2026-05-26';
const { sku: SKU, name: NAME } = BUTTER_CHICKEN;

/** A dish with another protein is a line of its own in the older one. */
const GENERATIONS = [
  { scenario: 'subscriber with three weeks', variant: (sku: string) => sku },
  { scenario: 'older menu generation', variant: (sku: string, type: string) => `${sku}-${type}` },
];

const dishAmong = (cards: Locator) => cards.filter({ hasText: NAME });

interface State {
  name: string;
  scenario?: string;
  date: string;
  protein?: 'shrimp' | 'tofu';
  takenOut?: string[];
}

const STATES: State[] = [
  { name: 'another protein in the third week', date: THIRD, protein: 'shrimp' },
  {
    name: 'too little in the third week',
    date: THIRD,
    protein: 'tofu',
    takenOut: ['RTC-207', 'RTC-202', 'RTC-204', 'RTC-205'],
  },
  { name: 'a sold-out dish', scenario: 'sold-out line', date: FIRST },
  { name: 'a grocery alone', scenario: 'box below its minimum', date: FIRST },
];

for (const { name, scenario, date, protein, takenOut = [] } of STATES) {
  const start = { scenario: scenario ?? 'subscriber with three weeks', clock };
  journey(`every page tells of the same box: ${name}`, start, async (tools) => {
    const { page, service, logsIn, press } = tools;
    const held = recordsOf(page, service);
    const camille = await asCustomer(service, CAMILLE);
    // shrimp becomes PRO-SHRIMP. The sku stays as it is, since both states with a protein run in
    // the current generation, where another protein doesn't change it.
    if (protein) await camille.puts(date, SKU, { protein: `PRO-${protein.toUpperCase()}` });
    for (const sku of takenOut) await camille.puts(date, sku, { quantity: 0 });
    await logsIn();

    for (const moment of ['after the log-in', 'after a restart']) {
      if (moment === 'after a restart') await page.reload();
      // My Menu reads the cart of the week that is chosen there, so it comes after Home and Deliveries.
      for (const [place, opens] of Object.entries(placesOf(page, date))) {
        const where = `${place}, ${moment}`;
        const cards = await opens();
        const { items } = await held.cart(date);
        // The place stands at the head of both lists, so a comparison that fails says where.
        await comesTo(
          async () => [where, ...(await readCards(cards, items))],
          [where, ...wordsFor(items)],
        );
        if (protein) {
          await press(dishAmong(cards));
          await comesTo(async () => ({ where, ...(await readDishPage(page)) }), {
            where,
            ...WITH[protein],
          });
          // This step back leaves the dish; the cart is a page of its own and takes another one.
          await phoneOf(page).pressBack();
        }
        if (place === 'the cart') await phoneOf(page).pressBack();
      }
    }
  });
}

/** Gives the proteins that have had the tick since, if only for a moment. */
async function notesTicks(page: Page) {
  // The set lives in the page and is returned as a handle, so the observer keeps filling it
  // between the steps of a journey. A reload would end both, so notesTicks has to be called after
  // it. A tick that stands already is noted with the next change to the document, not at once.
  const noted = await page.evaluateHandle(() => {
    const names = new Set<string>();
    new MutationObserver(() => {
      for (const radio of document.querySelectorAll<HTMLElement>('[role=radio][aria-checked=true]'))
        names.add(radio.innerText.split('\n')[0] ?? '');
    }).observe(document.body, { subtree: true, childList: true, attributes: true });
    return names;
  });
  return () => noted.evaluate((names) => [...names]);
}

journey(
  'a dish of a later week says nothing of its protein before that box is read',
  { scenario: 'subscriber with three weeks', clock },
  async ({ page, service, logsIn, press, sees, insists }) => {
    const camille = await asCustomer(service, CAMILLE);
    const { id } = await camille.puts(THIRD, SKU, { protein: 'PRO-SHRIMP' });
    const { bar, seesChosen } = productPageOf(page);
    const opensDish = async () => press(dishAmong(await placesOf(page, THIRD).Home()));
    await logsIn();
    await page.reload();

    // The cart is held back after the reload and before the dish is opened, so that the product's
    // answer comes first and the page has to bear the gap.
    const letBoxCome = await holdBack(page, `**/api/cart/${id}`);
    const ticked = await notesTicks(page);
    await opensDish();
    await page.getByTestId('product-detail-skeleton').waitFor();
    await service.answered('/api/v2/product/*');
    letBoxCome();
    await comesTo(() => readDishPage(page), WITH.shrimp);
    // A default tick shown while the box was still unread would stand in this list before Shrimp,
    // even if it was gone again by now.
    assert.deepEqual(await ticked(), ['Shrimp']);

    await page.reload();
    await service.fail({ path: `/api/cart/${id}`, status: 400 });
    await opensDish();
    await sees('We couldn’t load the protein options.');
    // With the cart unread the page can't know the protein, so neither a tick nor the order bar
    // may appear. Once the faults are lifted, both have to come.
    assert.equal((await readDishPage(page)).ticked, null);
    assert.equal(await bar.count(), 0);
    await service.control('DELETE', 'faults');
    await insists(bar);
    await seesChosen('Shrimp');
  },
);

for (const { scenario, variant } of GENERATIONS) {
  const start = { scenario, clock };

  for (const place of ['Home', 'Deliveries'] as const) {
    journey(
      `what is ticked on a page opened from ${place} can be saved (${scenario})`,
      start,
      async ({ page, service, logsIn, press, sees }) => {
        const held = recordsOf(page, service);
        await logsIn();
        await press(dishAmong(await placesOf(page, FIRST)[place]()));
        await productPageOf(page).chooses('Firm tofu');
        await press('Update now');
        await sees('Firm tofu has been updated in your cart');
        // With RTC-201 for the sku this would be "1 RTC-201 PRO-TOFU" in the current generation
        // and "1 RTC-201-TOFU PRO-TOFU" in the older one.
        await comesTo(() => held.lines(FIRST, SKU), [`1 ${variant(SKU, 'TOFU')} PRO-TOFU`]);
      },
    );
  }

  journey(
    `a dish is put back as it was while its page stays open, and as usual after that (${scenario})`,
    start,
    async ({ page, service, logsIn, press }) => {
      const TACOS = 'RTC-201';
      const WITH_TURKEY = `1 ${variant(TACOS, 'GROUND-TURKEY')} PRO-GROUND-TURKEY`;
      const held = recordsOf(page, service);
      const { opens, seesChosen } = productPageOf(page);
      const camille = await asCustomer(service, CAMILLE);
      await camille.puts(FIRST, variant(TACOS, 'GROUND-TURKEY'), { protein: 'PRO-GROUND-TURKEY' });
      await logsIn();
      await opens(TACOS);
      await seesChosen('Ground turkey');
      // Noting begins once the turkey is ticked, so another tick during the removal and the return
      // shows up in the assertion below.
      const ticked = await notesTicks(page);
      await counterOf(page).minus();
      await comesTo(() => held.lines(FIRST, TACOS), []);
      await counterOf(page).add();
      await comesTo(() => held.lines(FIRST, TACOS), [WITH_TURKEY]);
      assert.deepEqual(await ticked(), ['Ground turkey']);

      // This time the dish is removed in the cart, while its page stays open beneath. The tick
      // outlasts that, but a page opened afresh starts from Ground beef, with nothing left in the
      // box to go by.
      await phoneOf(page).opens('Cart');
      await press('Remove Beef Tacos');
      await comesTo(() => held.lines(FIRST, TACOS), []);
      await phoneOf(page).pressBack();
      await seesChosen('Ground turkey');
      await phoneOf(page).pressBack();
      await opens(TACOS);
      await seesChosen('Ground beef');
    },
  );

  journey(
    `shrimp that is avoided by now isn’t put back, and the page shows what is (${scenario})`,
    start,
    async ({ page, service, logsIn, press }) => {
      const TACOS = 'RTC-201';
      const held = recordsOf(page, service);
      const camille = await asCustomer(service, CAMILLE);
      // The shrimp goes into the box before shellfish is avoided, so the box holds a protein that
      // the page may show but not add again.
      await camille.puts(FIRST, variant(TACOS, 'SHRIMP'), { protein: 'PRO-SHRIMP' });
      await logsIn();
      await menuOf(page).opens();
      await press('Change meals');
      await press('Filter & Search');
      await press('Ingredients to avoid');
      await press('Shellfish');
      await phoneOf(page).opens('Cart');
      await press('Beef Tacos');
      await productPageOf(page).seesChosen('Shrimp');
      await counterOf(page).minus();
      // The list had moved to the shrimp, at its other end.
      await page.waitForFunction(() => {
        // Being ticked isn't enough: an x above 0 means that the left edge of Ground beef has come
        // back into the window.
        const ticked = document.querySelector('[role=radio][aria-checked=true]');
        return (
          ticked?.textContent?.startsWith('Ground beef') && ticked.getBoundingClientRect().x > 0
        );
      });
      await counterOf(page).add();
      await comesTo(() => held.lines(FIRST, TACOS), ['1 RTC-201 PRO-GROUND-BEEF']);
    },
  );

  journey(
    `“Recipe details” opens with the protein that is ticked in the sheet (${scenario})`,
    start,
    async ({ page, service, logsIn, press, sees }) => {
      const CHICKEN = 'RTC-101';
      const held = recordsOf(page, service);
      const { chooses, seesChosen } = productPageOf(page);
      await logsIn();
      await menuOf(page).opens();
      await press('Change meals');
      await press('Classic');
      // Adding from the card asks for the protein first. The final comparison allows a single
      // line, so the sheet may not have added the chicken by itself.
      await cardOf(page, CHICKEN).add();
      await seesChosen('Chicken');
      await chooses('Salmon');
      await press('Recipe details');
      await sees(/^Contains: .*Salmon/);
      await seesChosen('Salmon');
      await press(/^Add to Cart/);
      await comesTo(
        () => held.lines(FIRST, CHICKEN),
        [`1 ${variant(CHICKEN, 'SALMON')} PRO-SALMON`],
      );
    },
  );

  journey(
    `the card of a dish tells the calories and the price that it has in the box (${scenario})`,
    start,
    async ({ page, service, logsIn, press }) => {
      const camille = await asCustomer(service, CAMILLE);
      // The plain dish is taken out first. In the older generation the shrimp has a sku of its own
      // and would otherwise join it as a second line.
      await camille.puts(FIRST, SKU, { quantity: 0 });
      await camille.puts(FIRST, variant(SKU, 'SHRIMP'), { protein: 'PRO-SHRIMP' });
      await logsIn();
      await menuOf(page).opens();
      await press('Change meals');
      await press(/^Family/);
      const card = menuOf(page).card(SKU);
      await card.getByText('In your box with Shrimp').waitFor();
      // Takes the prices and calories in the order of the card's text, so a second price on the
      // card would also fail the comparison.
      const facts = async () => (await card.innerText()).match(/\$[\d.]+|\d+ cals/g);
      await comesTo(facts, ['$12.49', WITH.shrimp.calories]);
    },
  );
}

journey(
  'a dish that has sold out says so on its card and on its own page',
  { scenario: 'sold-out line', clock },
  async ({ page, logsIn, press, sees }) => {
    const LINGUINE = 'RTC-104';
    await logsIn();
    await press((await placesOf(page, FIRST).Home()).filter({ hasText: 'Lobster Linguine' }));
    await sees(/^Contains: Lobster/);
    await sees('Sold Out');
    await phoneOf(page).pressBack();
    await menuOf(page).opens();
    await press('Change meals');
    await press('Classic');
    await menuOf(page).card(LINGUINE).getByText('Sold Out').waitFor();
  },
);

journey('a guest goes from protein to protein to read of them', { clock }, async (tools) => {
  const { page, service } = tools;
  const { opens, chooses, bar } = productPageOf(page);
  await service.answered('/api/user');
  await opens(SKU);
  // Both proteins are chosen in turn on one open page, so the second reading fails if anything of
  // the shrimp is left.
  for (const [name, told] of [
    ['Shrimp', WITH.shrimp],
    ['Firm tofu', WITH.tofu],
  ] as const) {
    await chooses(name);
    await comesTo(() => readDishPage(page), told);
  }
  assert.equal(await bar.count(), 0);
});
