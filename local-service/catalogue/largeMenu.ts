import type { Product } from './product.ts';
import { products } from './products/index.ts';
import { words } from './words.ts';

const EDITIONS = [2, 3, 4, 5, 6, 7];

const recipes = products.filter(({ kind }) => kind === 'recipe');

/** Numbered copies of every recipe, which put more than 300 on one tab to measure the app with. */
export const copies: readonly Product[] = EDITIONS.flatMap((edition) =>
  recipes.map((product) => ({
    ...product,
    sku: `${product.sku}-${edition}`,
    name: words(`${product.name.en} No. ${edition}`, `${product.name.fr} nº ${edition}`),
  })),
);
