/*
 * Sets the filter of ingredients to avoid in the page and compares the menu left there with a list
 * worked out from the service's own data. `without` computes that list and `seesOnly` scrolls
 * through the menu until both agree or its time is up. The first journey runs once per language
 * and carries one choice over two weeks, the second picks allergens one by one, and the third
 * looks at the notices for what the filter leaves open. The first two check their menu data before
 * they log in, so that data which no longer shows the case fails there.
 */
import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { dishesOf, IN_MAY, seesOnly, type Dish } from './menu.ts';

/**
 * The name of the group is an allergen of its own beside the species: RTC-502 carries both Cod and
 * Fish.
 */
const FISH = ['Fish', 'Anchovies', 'Cod', 'Haddock', 'Salmon', 'Trout'];
const SHELLFISH = ['Lobster', 'Scallops', 'Shrimp'];
const hasAnchovies = ({ allergens }: Dish) => allergens.includes('Anchovies');

/** With its usual protein, which the index has first: that is how a card puts a dish into the box. */
const without = (avoided: string[], dishes: Dish[]) =>
  dishes.filter(
    (dish, place) =>
      dishes.findIndex(({ sku }) => sku === dish.sku) === place &&
      !dish.allergens.some((name) => avoided.includes(name)),
  );

/**
 * The journey reads the same keys in both languages, so a label added to one must be added to the
 * other. `nextWeek` is tied only at its start, since the tab's name may go on after the date.
 */
const WORDS = {
  en: {
    menu: 'My Menu',
    change: 'Change meals',
    filters: 'Filter & Search',
    ingredients: 'Ingredients to avoid',
    fish: 'Fish',
    pill: 'Avoid Fish',
    results: 'View Results',
    done: 'Done',
    nextWeek: /^May\.? 19/,
  },
  fr: {
    menu: 'Mon Menu',
    change: 'Modifier les repas',
    filters: 'Filtrer & Rechercher',
    ingredients: 'Ingrédients à éviter',
    fish: 'Poisson',
    pill: 'Éviter Poisson',
    results: 'Résultats',
    done: 'Fini',
    nextWeek: /^mai 19/,
  },
};

for (const language of ['en', 'fr'] as const) {
  journey(
    `somebody who avoids fish meets none, not even the anchovies of another week (${language})`,
    { ...IN_MAY, language },
    async ({ page, service, logsIn, press, sees }) => {
      const words = WORDS[language];
      const thisWeek = await dishesOf(service, '2026-05-12');
      const nextWeek = await dishesOf(service, '2026-05-19');
      // Without this contrast the second half would prove nothing: the filter is chosen in a week
      // that has no anchovies, and must still leave them out of the week that has.
      assert.ok(!thisWeek.some(hasAnchovies) && nextWeek.some(hasAnchovies));

      await logsIn('camille@example.com');
      await press(words.menu);
      await press(words.change);
      await press(words.filters);
      await press(words.ingredients);
      await press(words.fish);
      await sees(words.pill);
      await press(words.results);
      await seesOnly(page, without(FISH, thisWeek));

      await press(words.done);
      // The filter is not set again for this week; the choice made above has to carry over.
      await press(words.nextWeek);
      await press(words.change);
      await seesOnly(page, without(FISH, nextWeek));
    },
  );
}

journey(
  'avoiding all fish but cod leaves out a stock of some fish, and avoiding shrimp the shrimp curry',
  IN_MAY,
  async ({ page, service, logsIn, press, sees }) => {
    const thisWeek = await dishesOf(service, '2026-05-12');
    const nextWeek = await dishesOf(service, '2026-05-19');
    const codInFishStock = thisWeek.find(({ sku }) => sku === 'RTC-502');
    // With Cod allowed, 'Fish' is still among the avoided names, so `without` drops this dish for
    // its second allergen.
    assert.deepEqual(codInFishStock?.allergens, ['Cod', 'Fish']);
    const curries = nextWeek.filter(({ sku }) => sku === 'RTC-108');
    // At least one protein makes the curry free of shrimp. A filter that was content with any
    // matching entry would keep the dish, while `without` goes by the first entry of each sku.
    assert.ok(curries.some(({ allergens }) => !allergens.includes('Shrimp')));

    await logsIn('camille@example.com');
    await press('My Menu');
    await press('Change meals');
    await press('Filter & Search');
    await press('Ingredients to avoid');
    await press('Fish');
    await press('Fish: choose one by one');
    // The press on the group has ticked Cod too, so this one unticks it and leaves the other five
    // names avoided.
    await press('Cod');
    await press('View Results');
    await seesOnly(
      page,
      without(
        FISH.filter((name) => name !== 'Cod'),
        thisWeek,
      ),
    );

    await press('Done');
    await press(/^May\.? 19/);
    await press('Change meals');
    await press(/^Filter & Search/);
    // The choice of fish would otherwise still apply, and the menu would be narrower than
    // `without(SHELLFISH, nextWeek)`.
    await press('Clear all');
    await press('Ingredients to avoid');
    await press('Shellfish');
    await sees('Avoid Shellfish');
    await press('View Results');
    await seesOnly(page, without(SHELLFISH, nextWeek));
  },
);

journey(
  'what the filter can’t hide is told: allergens that it doesn’t know, and a protein that brings shrimp back',
  IN_MAY,
  async ({ page, logsIn, press, sees, missesSight }) => {
    await logsIn('camille@example.com');
    await press('My Menu');
    await press('Change meals');
    // Only the kits hold shrimp.
    await press('Vozu & Vuz');
    await press('Filter & Search');
    await press('Ingredients to avoid');
    await sees('Not covered by this filter: Soy');
    await press('Shellfish');
    await page.getByTestId('search-input-autocomplete').fill('beef tacos');
    await press('View Results');

    await press('Ready-to-cook');
    await press(
      page.getByTestId('product-card-lg-RTC-201').getByRole('button', { name: 'Add to Cart' }),
    );
    await press(/^Ground chicken/);
    // Chicken brings in nothing that is avoided, so no notice may show yet. The shrimp brings one,
    // which names the milk as well although only shellfish is avoided.
    await missesSight(/^Contains/);
    await press(/^Shrimp/);
    await sees('Contains: Milk, Shrimp');
  },
);
