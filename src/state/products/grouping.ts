/*
 * Sorts a flat product list into the sub-categories of one top-level category. Products are first
 * collected by the category paths they carry, then the known sub-categories are walked in their
 * given order to pick up their groups, so that list decides both the order and what is shown. The
 * group that matches the customer's plan is then moved to the front, and the finished structure
 * can be reduced to one picture per sub-category.
 */
import type { SubcategoryImages } from '../categories/actions';
import type { SubcategoryModel } from '../categories/types';
import type { ProductModel } from './model';
import { leadSlugOf, moveToFront } from './planOrder';

export interface ProductGroup {
  category: SubcategoryModel;
  products: readonly ProductModel[];
}

/** The products of a top-level category by sub-category. No group is empty. */
export interface CategoryProducts {
  category: { code: string; name?: string };
  subcategories: readonly ProductGroup[];
}

/** A product that is listed under two sub-categories is in both groups. */
export function groupBySubcategory(
  products: readonly ProductModel[],
  L1CatCode: string | undefined,
  subcategories: readonly SubcategoryModel[] = [],
): ProductGroup[] {
  // Keyed by the whole path, so sub-categories with the same code under different parents stay
  // apart.
  const byPath = new Map<string, ProductModel[]>();
  for (const product of products) {
    for (const path of product.categoriesHeirarchy?.L2 ?? []) {
      // A product's paths are handled in one go, so if it names a path twice it is still the last
      // of that group, and comparing with the last entry is enough to keep it from being added
      // again.
      const group = byPath.get(path);
      if (!group) byPath.set(path, [product]);
      else if (group.at(-1) !== product) group.push(product);
    }
  }
  // A path that matches none of the given sub-categories is dropped here. With no sub-categories
  // given, the result is empty however many products there are.
  return subcategories.flatMap((category) => {
    // With "A" as the top-level code and "B" as the sub-category's, the key is "A > B". It must
    // match the records' L2 paths to the letter, spaces included.
    const group = byPath.get(`${L1CatCode} > ${category.code}`);
    return group ? [{ category, products: group }] : [];
  });
}

/** The group of the customer's own plan leads. */
export const mapProductsToCategory = (
  products: readonly ProductModel[],
  details: {
    L1CatCode: string;
    L1CatName?: string;
    L2Categories?: readonly SubcategoryModel[];
    plan?: string;
  },
): CategoryProducts => ({
  category: { code: details.L1CatCode, name: details.L1CatName },
  subcategories: moveToFront(
    groupBySubcategory(products, details.L1CatCode, details.L2Categories),
    ({ category }) => category.slug === leadSlugOf(details.plan),
  ),
});

/**
 * The first product of each group lends its picture, so the order of the products matters.
 * Sub-categories without a code share one key, and the last of them wins.
 */
export const mapFirstProductImageToCategoryCode = ({
  subcategories,
}: CategoryProducts): SubcategoryImages =>
  Object.fromEntries(
    subcategories.map(({ category, products }) => [category.code ?? '', products[0]?.image]),
  );
