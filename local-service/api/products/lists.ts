import type { Context } from 'hono';

import { isSoldIn } from '../../catalogue/lookUp.ts';
import { menuOf } from '../../catalogue/menu.ts';
import type { Product } from '../../catalogue/product.ts';
import { filingOf } from '../../catalogue/records/common.ts';
import { currentHit } from '../../catalogue/records/current.ts';
import { addOnHit, olderHit } from '../../catalogue/records/older.ts';
import { ADD_ON_LISTS, ALL_MEALS, TABS } from '../../catalogue/shelves.ts';
import type { Module } from '../../module.ts';
import { askedDay, askerOf } from './query.ts';

/** Other names for the main tab. */
const ALL_RECIPES = [ALL_MEALS, 'readyToCook'];

const tabOf = (code: string): string => (ALL_RECIPES.includes(code) ? TABS.recipe : code);

const isInTab = (product: Product, code: string): boolean => TABS[product.kind] === tabOf(code);

const isBelow = (product: Product, parent: string, code: string): boolean =>
  filingOf(product, 'en').categories_hierarchy.L2.includes(`${tabOf(parent)} > ${code}`);

/**
 * The app groups a tab's list by paths that begin with that tab's code. Only this list gives them
 * for "All meals": in a search result they would put each recipe twice into its group.
 */
function filedBelow<Hit extends ReturnType<typeof filingOf>>(tab: string, hit: Hit) {
  if (tab !== ALL_MEALS) return hit;
  const L2 = hit.categories_hierarchy.L2.map((path) => path.replace(TABS.recipe, ALL_MEALS));
  return { ...hit, categories_hierarchy: { L1: [ALL_MEALS], L2 } };
}

export const productListsModule: Module = (server, world) => {
  const offered = (c: Context) => {
    const { province } = askerOf(c, world);
    return menuOf(world, askedDay(c)).filter((product) => isSoldIn(product, province));
  };

  server.get('/api/v2/search/products/:code', (c) => {
    const code = c.req.param('code');
    const { parentCategoryCode: tab = TABS.recipe, membershipCode } = c.req.query();
    const menu = offered(c);
    const named = menu.filter(
      (product) =>
        isBelow(product, tab, code) || (ALL_RECIPES.includes(code) && isInTab(product, code)),
    );
    // The page of a category, which alone names a membership, and the lists of add-ons want that category
    // only. All others name the category of the customer's plan and want the whole tab, led by that category.
    const isOneCategory = membershipCode || Object.values(ADD_ON_LISTS).includes(code);
    const rest = isOneCategory ? [] : menu.filter((product) => isInTab(product, tab));
    const { language, province } = askerOf(c, world);
    const products = [...new Set([...named, ...rest])].map((product) =>
      filedBelow(tab, currentHit(product, { language, province })),
    );
    return c.json({ data: { products } });
  });

  server.get(`/api/search/products/${ADD_ON_LISTS.essential}`, (c) => {
    const asker = askerOf(c, world);
    return c.json(
      offered(c)
        .filter((product) => isBelow(product, TABS.grocery, ADD_ON_LISTS.essential))
        .map((product) => addOnHit(product, asker)),
    );
  });

  server.get('/api/search/products/:tab', (c) => {
    const tab = c.req.param('tab');
    const asker = askerOf(c, world);
    return c.json(
      offered(c)
        .filter((product) => isInTab(product, tab))
        .map((product) => filedBelow(tab, olderHit(product, asker))),
    );
  });

  // The app keeps this answer but shows nothing of it.
  server.get('/api/homepage', (c) => c.json({ sections: [] }));
};
