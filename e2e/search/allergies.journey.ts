import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { dishesOf, IN_MAY, seesOnly, type Dish } from './menu.ts';

const FISH = ['Fish', 'Anchovies', 'Cod', 'Haddock', 'Salmon', 'Trout'];
const isWithoutFish = ({ allergens }: Dish) => !allergens.some((name) => FISH.includes(name));
const hasAnchovies = ({ allergens }: Dish) => allergens.includes('Anchovies');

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
    `who avoids fish meets none, not even the anchovies of another week (${language})`,
    { ...IN_MAY, language },
    async ({ page, service, logsIn, press, sees }) => {
      const words = WORDS[language];
      const thisWeek = await dishesOf(service, '2026-05-12');
      const nextWeek = await dishesOf(service, '2026-05-19');
      assert.ok(!thisWeek.some(hasAnchovies) && nextWeek.some(hasAnchovies));
      // With its usual protein: that is how a card puts it into the box.
      const safe = (dishes: Dish[]) =>
        dishes.filter((dish) => isWithoutFish(dishes.find(({ sku }) => sku === dish.sku) ?? dish));

      await logsIn('camille@example.com');
      await press(words.menu);
      await press(words.change);
      await press(words.filters);
      await press(words.ingredients);
      await press(words.fish);
      await sees(words.pill);
      await press(words.results);
      await seesOnly(page, safe(thisWeek));

      await press(words.done);
      await press(words.nextWeek);
      await press(words.change);
      await seesOnly(page, safe(nextWeek));
    },
  );
}
