/*
 * Sorts products into the sub-categories of one category and leaves out the groups that stay
 * empty. A guest gets the sub-categories in their given order; for a customer the one that fits
 * the plan is moved to the front first. Both ways end in the same mapping, which may put one
 * product into several groups but never twice into one.
 */
import type { CategoryModel } from '../categories/types';
import type { ProductGroup } from './grouping';
import type { ProductModel } from './model';
import { PLANS_TO_SLUGS } from './planOrder';

type Subcategories = CategoryModel['subcategories'];

/**
 * The meals of the menu by the sub-categories of `category`, whichever top-level category they are
 * filed under. No group is empty.
 */
export const groupL1ProductsByL2 = (
  products: readonly ProductModel[],
  { subcategories }: Pick<CategoryModel, 'subcategories'>,
  planPrefix = '',
  isAnonymous = false,
): ProductGroup[] =>
  isAnonymous
    ? groupAnonymousL1ProductsByL2(products, subcategories)
    : groupLoggedInL1ProductsByL2(products, subcategories, planPrefix);

/** In the order of the sub-categories. */
const groupAnonymousL1ProductsByL2 = (
  products: readonly ProductModel[],
  subcategories: Subcategories,
): ProductGroup[] => mapProductsToCategories(products, subcategories);

/** The sub-category of the customer's plan ("family") leads. */
function groupLoggedInL1ProductsByL2(
  products: readonly ProductModel[],
  subcategories: Subcategories,
  planPrefix: string,
): ProductGroup[] {
  const planSlug = PLANS_TO_SLUGS[planPrefix];
  // An unknown plan has no slug, so nothing matches and the given order stands.
  const ofPlan = subcategories.filter(({ slug }) => planSlug && slug?.includes(planSlug));
  const others = subcategories.filter((subcategory) => !ofPlan.includes(subcategory));
  // Further matches are in neither list: with "family" leading, "family-feasts" gets no group.
  return mapProductsToCategories(products, [...ofPlan.slice(0, 1), ...others]);
}

function mapProductsToCategories(
  products: readonly ProductModel[],
  subcategories: Subcategories,
): ProductGroup[] {
  // Codes are worked out once per product, not again for every sub-category. A path without ">" is
  // used whole, because indexOf gives -1 and the slice then starts at 0.
  const filed = products.map((product) => ({ product, codes: subcategoryCodesOf(product) }));
  return subcategories
    .map((category) => ({
      category,
      products: filed
        .filter(({ codes }) => category.code !== undefined && codes.includes(category.code))
        .map(({ product }) => product),
    }))
    .filter((group) => group.products.length > 0);
}

/** "3MKFamily" of "3MKMain > 3MKFamily". */
const subcategoryCodesOf = ({ categoriesHeirarchy }: ProductModel): string[] =>
  (categoriesHeirarchy?.L2 ?? []).map((path) => path.slice(path.indexOf('>') + 1).trim());
