/** The three generations of product records, as the search index and the service send them. */
import type { ImageRenditions } from '@/services/images';
import type {
  CategoriesHierarchy,
  GroupVariant,
  Nutrient,
  ProductWeight,
  ProteinOption,
  RecipeStep,
} from './types';

type PlanPrices = Readonly<Record<string, number | undefined>>;

/** Dollars. */
export interface ProvincePricing {
  price?: number;
  price_base?: number;
  plan_prices?: PlanPrices;
  promo_percent_off?: number;
  promo_dollar_off?: number;
  promo?: { purchase_limit?: number; is_on_promo?: boolean };
}

/** A product's place on the menu of one week, or of a stretch of days. Lower ranks come first. */
export interface CurationEntry {
  week_number?: number;
  /** Unix seconds or a date text. */
  start_date?: number | string;
  end_date?: number | string;
  rank?: number;
}

export interface ProductHit {
  /** Its pricing stands under the code of each province in which it is sold: "QC". */
  readonly [province: string]: unknown;
  sku: string;
  objectID?: string;
  type?: string;
  name?: string;
  subtitle?: string;
  slug?: string;
  tags?: readonly string[];
  rating?: number;
  quantityInCart?: number;
  variant_sku?: string;
  variant_code?: string;
  isPrimary?: boolean;
  image?: string | readonly ImageRenditions[];
  prep_time_seconds?: number;
  calories?: number;
  is_frozen?: boolean;
  categories?: readonly unknown[];
  categories_hierarchy?: CategoriesHierarchy;
  allergens?: readonly string[];
  allergens_hierarchy?: unknown;
  may_contains?: readonly string[];
  quantity?: number;
  portions?: readonly number[];
  proteins?: readonly ProteinOption[];
  retail_weight?: number | string;
  retail_uom?: string;
  retail_unit?: string;
  is_one_transit_day?: boolean;
  description?: string;
  needs?: readonly string[];
  ingredients?: readonly string[];
  steps?: readonly RecipeStep[];
  nutrients?: readonly Nutrient[];
  priority?: number;
  nftLabelImageBase?: string;
  lastUpdatedAt?: number | string;
  curation?: readonly CurationEntry[];
}

export interface LegacyQuantity {
  name?: string;
  namePlural?: string;
  value?: number;
}

/** Recipes have a flag for each English weekday, groceries a single one. */
export type LegacyStock = boolean | Readonly<Record<string, boolean | undefined>>;

/** What a product costs at one facility, in one province, from one day to another. */
export interface ProductFacilityEntry {
  facility?: string;
  province?: string;
  /** Unix seconds. An end of 0 means that there is none. */
  start_date?: number;
  end_date?: number;
  price?: number;
  price_msrp?: number;
  price_unit?: number;
  plan_prices?: PlanPrices;
  quantity?: LegacyQuantity;
  attributes?: Readonly<Record<string, boolean | number | undefined>>;
  group_variants?: readonly GroupVariant[];
  is_4_portion_only?: boolean;
  is_flex?: boolean;
}

interface LegacyHit {
  id: number | string;
  sku: string;
  type: string;
  name?: string;
  subtitle?: string;
  tags?: readonly string[];
  image?: string;
  weight?: ProductWeight | number | string;
  categories?: readonly unknown[];
  in_stock?: LegacyStock;
  quantity?: LegacyQuantity;
  price_unit?: number;
}

export interface ProductHitV2 extends LegacyHit {
  slug?: string;
  objectID?: string;
  rating?: number;
  calories?: number;
  categories_hierarchy?: CategoriesHierarchy;
  /** Minutes. */
  prep_time?: number;
  quantityInCart?: number;
  facilities?: readonly ProductFacilityEntry[];
}

export interface ProductHitV1 extends LegacyHit {
  attributes?: Readonly<Record<string, unknown>>;
  price?: number;
  price_msrp?: number;
  plan_prices?: PlanPrices;
  is_4_portion_only?: boolean;
}
