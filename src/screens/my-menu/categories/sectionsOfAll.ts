import type { CategoryModel } from '@/state/categories/types';
import { groupL1ProductsByL2 } from '@/state/products/menuGroups';
import type { ProductModel } from '@/state/products/model';
import type { Section } from '../list/rows';

/** All means all: the meals that no sub-category holds come first, under no heading. */
export function sectionsOfAll(
  products: readonly ProductModel[],
  category: CategoryModel | undefined,
): Section[] {
  const groups = category ? groupL1ProductsByL2(products, category) : [];
  const grouped = new Set(groups.flatMap((group) => group.products));
  return [
    { products: products.filter((product) => !grouped.has(product)) },
    ...groups.map((group) => ({ title: group.category.title, products: group.products })),
  ];
}
