import type { World } from '../../world.ts';
import { TABS } from '../shelves.ts';
import type { Product } from '../product.ts';
import type { Language } from '../words.ts';

/** For whom a record is made. */
export type Asking = {
  world: World;
  language: Language;
  /** Where the asker reaches this service: older records hold whole addresses of pictures. */
  origin: string;
};

export const dollars = (cents: number): number => cents / 100;

/** Where a product is filed, in the form that all search records share. */
export function filingOf(product: Product, language: Language) {
  const tab = TABS[product.kind];
  const codes = [
    ...product.shelves.map(({ code }) => code),
    ...(product.kind === 'grocery' ? product.addOnLists : []),
  ];
  const paths = codes.map((code) => `${tab} > ${code}`);
  // Previews of a plan look for its meals below the main tab, those of the ready-to-eat plan too.
  if (product.kind === 'ready') paths.push(`${TABS.recipe} > ${tab}`);
  // Home knows the vegetarian plan's by another code.
  if (codes.includes('3MKPlanVegetarian')) paths.push(`${tab} > 3MKVeggie`);
  return {
    categories: product.shelves.map(({ title }) => title[language]),
    categories_hierarchy: { L1: [tab], L2: paths },
  };
}
