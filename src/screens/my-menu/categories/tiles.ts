import { L1_CATEGORIES_CODE } from '@/services/content';
import type { CategoryModel } from '@/state/categories/types';
import type { ProductGroup } from '@/state/products/grouping';
import { allProducts } from '../browsing/allProducts';

/** A sub-category, as its card shows it. */
export interface Tile {
  code: string;
  title: string;
  image?: string | null;
  /** 0 until the products are there. */
  count: number;
}

/** The sub-categories of a category. Among the meals "All" comes first. */
export function tilesOf(category: CategoryModel, groups: readonly ProductGroup[] = []): Tile[] {
  const tiles = category.subcategories.map(({ code = '', title = '', imageSrc }) => ({
    code,
    title,
    image: imageSrc,
    count: groups.find((group) => group.category.code === code)?.products.length ?? 0,
  }));
  const all = allProducts();
  if (category.code !== L1_CATEGORIES_CODE.Main || tiles.some(({ code }) => code === all.code)) {
    return tiles;
  }
  const products = groups.flatMap((group) => group.products);
  const count = new Set(products.map(({ sku }) => sku)).size;
  return [{ ...all, image: products[0]?.image, count }, ...tiles];
}
