/*
 * Narrows the menu by filters, searches and grocery pills, and compares what is left with the
 * dishes that the service itself lists for the day. Most expectations are plain conditions on that
 * list, handed to `seesOnly`, which reads the whole menu by scrolling. Other journeys cover a
 * search service that fails, the place at which a new search opens, and the tab at which a plan
 * opens the menu. Within a journey, filters stay on until something clears them, so later steps
 * often build on earlier ones.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { menuOf } from '../menu/menu.ts';
import { dishesOf, IN_MAY, SEARCHES, seesOnly, type Dish } from './menu.ts';

const FILTERS = /^Filter & Search/;

journey(
  'each filter narrows the menu, alone and with all the others, and the badge counts the pills',
  IN_MAY,
  async ({ page, service, logsIn, press, sees }) => {
    const dishes = await dishesOf(service, '2026-05-12');
    // Only the entry with the usual protein counts here, one number for each sku. The calorie
    // filter below needs it, because a dish may be found by a lighter protein than the one its
    // card adds.
    const usualCalories = new Map(
      dishes.flatMap(({ sku, isPrimary, calories }) => (isPrimary ? [[sku, calories]] : [])),
    );
    // Opens the section, then moves the handle down from where it stands. Three steps of five
    // minutes take the prep time from 45 to 30, and eight steps of 50 take the calories from 1200
    // to 800.
    const lower = async (name: string, steps: number) => {
      const handle = page.getByRole('slider', { name: `${name}, at most` });
      await press(name);
      for (let step = 0; step < steps; step++) await handle.press('ArrowLeft');
    };
    const tick = async (section: string | RegExp, name: string) => {
      await press(section);
      await press(name);
    };
    // Each row ties a choice on the screen to the pill it must produce and to `keeps`, the same
    // rule written as a condition on the data. A change to one of the three needs the other two
    // changed with it.
    const filters = [
      {
        pill: 'Included in your plan',
        choose: () => press('Included in your plan'),
        keeps: (dish: Dish) => dish.QC?.plan_prices.family_4_3 === 9.99,
      },
      {
        pill: 'Avoid Peanut',
        choose: () => tick('Ingredients to avoid', 'Peanut'),
        keeps: (dish: Dish) => !dish.allergens.includes('Peanut'),
      },
      {
        pill: '0m - 30m',
        choose: () => lower('Prep time', 3),
        // 1800 seconds are the 30 minutes of the pill, and a dish that takes exactly that long
        // stays.
        keeps: (dish: Dish) => dish.prep_time_seconds <= 1800,
      },
      {
        pill: 'Under 800 calories',
        choose: () => lower('Calories per portion', 8),
        // The card puts the usual protein into the box, whichever the dish was found by.
        keeps: (dish: Dish) => dish.calories <= 800 && (usualCalories.get(dish.sku) ?? 0) <= 800,
      },
      {
        pill: 'Chicken',
        choose: () => tick(/^Protein/, 'Chicken'),
        keeps: (dish: Dish) => dish.variant_sku.includes('CHICKEN'),
      },
    ];

    await logsIn('camille@example.com');
    await press('My Menu');
    await press('Change meals');
    // Six rounds: each of the five filters by itself, then all of them together.
    for (const chosen of [...filters.map((filter) => [filter]), filters]) {
      await press(FILTERS);
      // Each round starts from nothing, or the pills of the round before would be counted too.
      await press('Clear all');
      for (const { choose, pill } of chosen) {
        await choose();
        await page.getByRole('button', { name: `Remove the filter ${pill}` }).waitFor();
      }
      // `count` reads once and does not wait, which is why each pill is awaited in the loop
      // before.
      assert.equal(await page.getByTestId(/^applied-filter-/).count(), chosen.length);
      await press('View Results');

      const left = dishes.filter((dish) => chosen.every(({ keeps }) => keeps(dish)));
      // A filter that kept everything or nothing would let a broken page pass, so the data must
      // show a real difference.
      assert.ok(left.length > 0 && left.length < dishes.length);
      await seesOnly(page, left);
      assert.equal(await page.getByTestId('filter-button').innerText(), String(chosen.length));
    }

    // The five filters of the last round are still on. Gluten and the lowest prep time are added
    // to them to empty the menu.
    await press(FILTERS);
    await tick('Ingredients to avoid', 'Gluten');
    await press('Prep time');
    await page.getByRole('slider', { name: 'Prep time, at most' }).press('Home');
    await press('View Results');
    await sees("We couldn't find any matches.");
  },
);

journey(
  'a plan of ready meals opens the menu at these, and includes no meal kit',
  { ...IN_MAY, scenario: 'ready-to-eat plan' },
  async ({ page, service, logsIn, press, sees }) => {
    await logsIn('camille@example.com');
    await press('My Menu');
    await press('Change meals');
    await page.getByRole('tab', { name: 'Vozu & Vuz', selected: true }).waitFor();
    await press(FILTERS);
    await press('Included in your plan');
    await press('View Results');
    await press('Ready-to-cook');
    await sees("We couldn't find any matches.");
    await press('Vozu & Vuz');
    // The list is not narrowed by plan, although the filter is still on: every ready meal among
    // the bowls has to stay.
    const readyMeals = await dishesOf(service, '2026-05-12', '3MKReadyToEat');
    await press('Bowls');
    await seesOnly(
      page,
      readyMeals.filter(({ categories }) => categories.includes('Bowls')),
    );
  },
);

journey(
  'a French vegetarian finds every vegetarian dish, and a name by its accent',
  { ...IN_MAY, language: 'fr' },
  async ({ page, service, logsIn, press, types }) => {
    const dishes = await dishesOf(service, '2026-05-12');
    await logsIn('camille@example.com');
    await press('Mon Menu');
    await press('Modifier les repas');
    await press(/^Filtrer & Rechercher/);
    await press(/^Protéine/);
    await press('Végétarien');
    await press('Résultats');
    // A dish counts by its protein or by its category. The category is in English here, since
    // `dishesOf` asks the English index whatever language the page has.
    await seesOnly(
      page,
      dishes.filter(
        ({ variant_sku, categories }) =>
          variant_sku === 'PRO-VEGETARIAN' || categories.includes('Vegetarian'),
      ),
    );

    // The vegetarian filter is not cleared, so the dish searched for next has to pass it too.
    await press(/^Filtrer & Rechercher/);
    await types('Rechercher des produits', 'à la fét');
    await press('Chakchouka à la féta');
    await press('Résultats');
    await seesOnly(
      page,
      dishes.filter(({ sku }) => sku === 'RTC-405'),
    );
  },
);

journey(
  'a name in quotes, a name without a match, and a search service that is down',
  IN_MAY,
  async ({ page, service, logsIn, press, insists, types, sees, missesSight }) => {
    const dishes = await dishesOf(service, '2026-05-12');
    const searchFor = async (text: string) => {
      await press(FILTERS);
      await types('Search products', text);
      await press('View Results');
    };
    const addresses: string[] = [];
    const logged: string[] = [];
    // Both listeners start before the log-in, so that the check at the end covers the whole
    // journey.
    page.on('request', (request) => addresses.push(request.url()));
    page.on('console', (message) => logged.push(message.text()));

    await logsIn('camille@example.com');
    await press('My Menu');
    await press('Change meals');
    await sees('Mild Butter Chicken');
    await searchFor('"beef tacos"');
    await seesOnly(
      page,
      dishes.filter(({ sku }) => sku === 'RTC-201'),
    );

    // Quotes, brackets and an operator must be taken as plain text. The message puts its own
    // quotes around what was typed, hence the one before zzz and the one after the last bracket.
    await searchFor('zzz") OR (');
    await sees(/could not find any\s+results for "zzz"\) OR \("/);

    // The whole menu was there before, and needs no service.
    await service.fail({ path: SEARCHES, status: 503 });
    await press('See all products');
    await sees('Mild Butter Chicken');

    await searchFor('risotto');
    await sees('We couldn’t load this page');
    // A failed search must not be passed off as one without matches.
    await missesSight(/could not find any|find any matches/);
    // The fault was set without a number of times, so it is removed before the dish is looked for.
    await service.control('DELETE', 'faults');
    await insists('Mushroom Risotto');

    // What was searched for ends with the visit.
    await press('Done');
    await press('Change meals');
    await sees('Mild Butter Chicken');

    // Shows that the failure did reach the console, so the list checked next is not empty for want
    // of logging.
    assert.ok(logged.some((line) => line.startsWith('Algolia search error:')));
    // Comparing with an empty list, instead of counting, makes a failure print the lines
    // concerned.
    assert.deepEqual(
      [...addresses, ...logged].filter((line) => line.includes('menu-of-')),
      [],
    );
  },
);

journey(
  'a search opens at its first dish, however far down the last one was read',
  IN_MAY,
  async ({ page, logsIn, press, types }) => {
    const { list, cards } = menuOf(page);
    await logsIn('camille@example.com');
    await press('My Menu');
    await press('Change meals');
    // The second word is the real test: the first round leaves the list at 800, and the new search
    // has to bring it back to 0.
    for (const word of ['with', 'chicken']) {
      await press(FILTERS);
      await types('Search products', word);
      await press('View Results');
      await cards.first().waitFor();
      assert.equal(await list.evaluate(({ scrollTop }) => scrollTop), 0);
      await list.evaluate((menu) => {
        menu.scrollTop = 800;
      });
    }
  },
);

journey(
  'the first grocery pill narrows the groceries, also when it is pressed',
  IN_MAY,
  async ({ page, service, logsIn, press }) => {
    await logsIn('camille@example.com');
    await press('My Menu');
    await press('Change meals');
    await press('Groceries');
    // A locator is looked up again at each use. If the press moved the pills about, `first` would
    // stand for another one when its text is read.
    const first = page.getByTestId(/^l2-category-list-/).first();
    // A grocery card shows that the tab has changed, so the pill pressed next belongs to the
    // groceries.
    await page
      .getByTestId(/^product-card-lg-PL-/)
      .first()
      .waitFor();
    await press(first);
    // The pill's text doubles as the category to look for in the data, so stray white space has to
    // go.
    const shelf = (await first.innerText()).trim();
    const groceries = await dishesOf(service, '2026-05-12', '3Grocery');
    await seesOnly(
      page,
      groceries.filter(({ categories }) => categories.includes(shelf)),
    );
  },
);
