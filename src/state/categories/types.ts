import type { Asset } from '@/services/content';

/** The same slug in every language: "en-CA" → "family". */
export type Slugs = Readonly<Record<string, string | undefined>>;

export interface SubcategoryModel {
  code?: string;
  title?: string;
  description: string | null;
  slug?: string;
  type: string;
  level: string;
  displayCardSize?: string;
  priority?: number;
  isComplete?: boolean;
  isVisible?: boolean;
  visibleOnAppShopList?: boolean;
  /** The picture of its first product, once the products are there. */
  imageSrc: string | null;
  slugs?: Slugs;
}

/** A top-level category of the menu. */
export interface CategoryModel {
  code: string;
  title: string;
  icon?: Asset;
  subcategories: readonly SubcategoryModel[];
  slugs?: Slugs;
}
