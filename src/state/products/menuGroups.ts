import type { CategoryModel } from '../categories/types';
import type { ProductGroup } from './grouping';
import type { ProductModel } from './model';
import { PLANS_TO_SLUGS } from './planOrder';

/**
 * The meals of the menu by the sub-categories of `category`, whichever top-level category they are
 * filed under. That of the customer's plan ("family") leads; a guest has none. No group is empty.
 */
export function groupL1ProductsByL2(
  products: readonly ProductModel[],
  { subcategories }: Pick<CategoryModel, 'subcategories'>,
  planPrefix = '',
): ProductGroup[] {
  const planSlug = PLANS_TO_SLUGS[planPrefix];
  const ofPlan = subcategories.filter(({ slug }) => planSlug && slug?.includes(planSlug));
  const others = subcategories.filter((subcategory) => !ofPlan.includes(subcategory));
  const filed = products.map((product) => ({ product, codes: subcategoryCodesOf(product) }));
  return [...ofPlan.slice(0, 1), ...others]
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
