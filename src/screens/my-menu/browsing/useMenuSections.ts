import { weakMapMemoize } from 'reselect';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';

import type { ProductGroup } from '@/state/products/grouping';
import type { ProductModel } from '@/state/products/model';
import type { ListInSight } from '../list/MemoizedProductCardList';
import type { Section } from '../list/rows';

interface Inputs {
  listKey: string;
  meals: readonly ProductModel[];
  /** The same by sub-category; none until the names of these are known. */
  groups: readonly ProductGroup[];
  areNamesAwaited: boolean;
}

/** How long meals wait for the names of their sections, in milliseconds. */
const PATIENCE = 1_000;

/**
 * The meals of a menu in their sections, whose names have a source of their own. Where that is slow, the
 * meals are shown without. When the names come after all, what has been seen by then stays where it is,
 * and the others are sorted in below.
 */
export function useMenuSections({ listKey, meals, groups, areNamesAwaited }: Inputs) {
  const list = useRef<ListInSight>(null);
  const [flat, setFlat] = useState<{ listKey: string; seen?: readonly string[] }>();
  const isFlat = flat?.listKey === listKey;
  const seen = isFlat ? flat.seen : undefined;
  const hasNames = groups.length > 0;

  const canBeFlat = meals.length > 0 && !hasNames && !isFlat;
  useEffect(() => {
    if (!canBeFlat) return undefined;
    const timer = setTimeout(() => setFlat({ listKey }), areNamesAwaited ? PATIENCE : 0);
    return () => clearTimeout(timer);
  }, [canBeFlat, areNamesAwaited, listKey]);

  const isToBeSorted = isFlat && hasNames && !seen;
  useLayoutEffect(() => {
    if (isToBeSorted) setFlat({ listKey, seen: list.current?.productsSoFar() ?? [] });
  }, [isToBeSorted, listKey]);

  return {
    list,
    isWaiting: canBeFlat && areNamesAwaited,
    sections: sectionsOf(meals, isToBeSorted ? NO_GROUPS : groups, seen),
  };
}

const NO_GROUPS: readonly ProductGroup[] = [];

const sectionsOf = weakMapMemoize(
  (
    meals: readonly ProductModel[],
    groups: readonly ProductGroup[],
    seen: readonly string[] = [],
  ): readonly Section[] => {
    if (groups.length === 0) return [{ products: meals }];
    const first = seen.flatMap((sku) => meals.find((meal) => meal.sku === sku) ?? []);
    const sorted = groups.map(({ category, products }) => ({
      title: category.title,
      products: products.filter((product) => !first.includes(product)),
    }));
    return first.length > 0 ? [{ products: first }, ...sorted] : sorted;
  },
);
