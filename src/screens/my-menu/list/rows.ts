import { weakMapMemoize } from 'reselect';

import type { ProductModel } from '@/state/products/model';

export interface Section {
  /** The products of a flat list stand under none. */
  title?: string;
  products: readonly ProductModel[];
}

/** One line of the list. */
export type Row =
  | { kind: 'heading'; key: string; title: string }
  | { kind: 'card'; key: string; product: ProductModel }
  | { kind: 'several'; key: string; products: readonly ProductModel[] };

type Condition = (product: ProductModel) => boolean;

/** What is in the box leads each section; the rest keeps its order. */
export const rowsOf = (
  sections: readonly Section[],
  isInBox: Condition,
  numberOfColumns: number,
): Row[] =>
  sections.flatMap(({ title = '', products }, section) =>
    rowsOfSection(products, isInBox, numberOfColumns, section, title),
  );

/** Kept, so that a tab or a week that was seen before is there at once. */
const rowsOfSection = weakMapMemoize(
  (
    products: readonly ProductModel[],
    isInBox: Condition,
    numberOfColumns: number,
    section: number,
    title: string,
  ): Row[] => {
    const ordered = [...products.filter(isInBox), ...products.filter((each) => !isInBox(each))];
    const cards = ordered.flatMap((product, index): Row | Row[] => {
      const key = `${section}_${index}_${product.sku}`;
      if (numberOfColumns === 1) return { kind: 'card', key, product };
      return index % numberOfColumns === 0
        ? { kind: 'several', key, products: ordered.slice(index, index + numberOfColumns) }
        : [];
    });
    if (!title || cards.length === 0) return cards;
    return [{ kind: 'heading', key: `${section}_${title}`, title }, ...cards];
  },
);

/** Points that the bars above and below a list take at least. */
const BARS = 180;

/** How many rows a list can show from its top, if each is as low as its kind can be. */
export function rowsInSight(
  rows: readonly Row[],
  numberOfColumns: number,
  window: { width: number; height: number },
): number {
  const picture = (window.width - 32) / 1.44;
  const lowest = { heading: 24, card: picture + 110, several: picture / numberOfColumns + 60 };
  let top = 0;
  for (const [index, { kind }] of rows.entries()) {
    if (top >= window.height - BARS) return index;
    top += lowest[kind];
  }
  return rows.length;
}
