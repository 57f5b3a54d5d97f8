/*
 * Describes proteins, product tags and the categories with their subcategories, as the content
 * service returns them. Nested lists are collections whose items can be null, so they need
 * filtering before use.
 */
import type { Asset, Collection, Maybe } from './common';

export interface Protein {
  /**
   * If `sys` is present its `id` is too, so one check is enough.
   */
  sys?: { id: string };
  title?: Maybe<string>;
  type?: Maybe<string>;
  sku?: Maybe<string>;
  proteinTypeTitle?: Maybe<string>;
  proteinType?: Maybe<string>;
  image?: Maybe<Asset>;
}

/** Where a product wears the tag depends on its type: "Super", "Highlighted" or "Regular". */
export interface ProductTag {
  productTagName?: Maybe<string>;
  title?: Maybe<string>;
  type?: Maybe<string>;
  description?: Maybe<string>;
  theme?: Maybe<{
    name?: Maybe<string>;
    backgroundColor?: Maybe<string>;
    textColor?: Maybe<string>;
  }>;
}

export interface Subcategory {
  code?: Maybe<string>;
  title?: Maybe<string>;
  description?: Maybe<string>;
  displayCardSize?: Maybe<string>;
  slug?: Maybe<string>;
  type?: Maybe<string>;
  level?: Maybe<string>;
  priority?: Maybe<number>;
  isComplete?: Maybe<boolean>;
  isVisible?: Maybe<boolean>;
}

export interface Category {
  code?: Maybe<string>;
  title?: Maybe<string>;
  icon?: Maybe<Asset>;
  subcategoriesCollection?: Maybe<Collection<Subcategory>>;
}

export interface FiltersAndCategoriesList {
  code?: Maybe<string>;
  /**
   * Narrowed to a code and a title: the icon and subcategories of a full `Category` cannot be read
   * through a filter list.
   */
  categoriesCollection?: Maybe<Collection<{ code?: Maybe<string>; title?: Maybe<string> }>>;
}
