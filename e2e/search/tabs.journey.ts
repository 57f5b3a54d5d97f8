import assert from 'node:assert/strict';

import { journey } from '../kit/journey.ts';
import { menuOf } from '../menu/menu.ts';
import { IN_MAY, SEARCHES } from './menu.ts';

journey(
  'a word that only the groceries know is found there, whatever stands in its way',
  IN_MAY,
  async ({ page, service, logsIn, press, insists, pressTwice, types, sees, missesSight }) => {
    await logsIn();
    await press('My Menu');
    await press('Change meals');
    await sees('Mild Butter Chicken');
    await service.fail({ path: SEARCHES, containing: '3Grocery', status: 503 });
    await press(/^Filter & Search/);
    await types('Search products', 'juice');
    await press('View Results');
    await sees(/could not find any\s+results for "juice"/);
    await sees(/^We looked in Ready-to-cook\./);
    await sees('Nothing in Vozu & Vuz either');

    // Nobody knows yet whether the groceries have any.
    await press('Search in Groceries');
    await sees('We couldn’t load this page');
    await service.control('DELETE', 'faults');
    await insists('Cloudy Apple Juice');

    // The second half of a double press must not open the dish that comes under the finger.
    await press('Ready-to-cook');
    await pressTwice('See all products');
    await sees('Mild Butter Chicken');
    await missesSight('Product Details');

    // Filters narrow the meals alone, and without a word there is nothing to look for among groceries.
    await press(/^Filter & Search/);
    await press('Prep time');
    await page.getByRole('slider', { name: 'Prep time, at most' }).press('Home');
    await press('View Results');
    await sees("We couldn't find any matches.");
    await page
      .getByText(/Vozu & Vuz( either)?$/)
      .nth(1)
      .waitFor();
    assert.equal(await page.getByText(/ in Groceries/).count(), 0);
    await press(/^Filter & Search/);
    await types('Search products', 'juice');
    await press('View Results');
    await press('Search in Groceries');
    await sees('Cloudy Apple Juice');
  },
);

journey(
  'a skipped week is searched in French, and its groceries too',
  { clock: '2026-05-04T12:00-04:00', scenario: 'order on its way', language: 'fr' },
  async ({ page, logsIn, press, types, sees, missesSight }) => {
    const menu = menuOf(page);
    await logsIn();
    await menu.opens();
    await menu.choosesWeek(12);
    await press(/^Filtrer & Rechercher/);
    await types('Rechercher des produits', 'jus');
    await press('Résultats');
    await sees(/^Nous avons cherché dans «Prêt-à-cuisine»\./);
    await press('Chercher dans «Épicerie»');
    await page.getByRole('tab', { name: 'Épicerie', selected: true }).waitFor();
    await sees(/^Jus /);

    // Her search doesn't apply to the meals of a week that she has just unskipped.
    await press('Commander');
    await press('Modifier les repas');
    await menu.cards.first().waitFor();
    await missesSight('jus');
  },
);
