import type { RecipeStep, StepPicture } from '@/navigation/recipeStep';
import type { Protein } from '@/services/content';
import type { ImageRenditions } from '@/services/images';

export type { RecipeStep, StepPicture };

/** Dollars. */
export interface ProductPriceModel {
  /** Absent where an older record has no price for the customer's plan. */
  displayPrice?: number;
  /** The list price, struck through when it is the higher one. */
  displayPriceMsrp?: number;
  msrpDiscountPercentage: number;
  msrpDiscountDollar?: number;
  /** The price of one portion, for a product that is not priced by plan. */
  unitPrice?: number | null;
}

export interface ProductQuantity {
  code?: string;
  nameSingular?: string | null;
  namePlural?: string | null;
  /** What the price buys: a recipe counts 1. */
  quantity: number;
  /** The units in one pack; false for a recipe. */
  displayQuantity?: number | false;
}

/** 500 and "g". */
export interface ProductWeight {
  weight: number;
  code?: string;
  name?: string;
}

export interface ProductAttribute {
  code: string;
  value?: unknown;
}

export interface Nutrient {
  name: string;
  value?: number | string | null;
  unit?: string | null;
}

/** A protein that a meal kit can be had with, and what the content service says of it. */
export interface ProteinOption extends Protein {
  name?: string;
  sellableName?: string;
  /** Cents a serving. The price of the product holds that of its primary protein. */
  price?: number;
  /** Comes with the meal unless the customer chooses another. */
  isPrimary?: boolean;
  weight?: string;
  nutrients?: readonly Nutrient[];
  allergens?: readonly string[];
  mayContain?: readonly string[];
  isNoProteinOption?: boolean;
}

/** In older weeks the same dish with another protein is a product of its own. */
export interface GroupVariant {
  sku?: string | null;
  parentSKU?: string;
  /** The first code is the kind of protein. */
  swappable_ingredients?: readonly { code?: string }[];
}

export interface CategoriesHierarchy {
  /** "3MKMain > family" */
  L2?: readonly string[];
}

/** A meal kit, a ready-to-eat meal or a grocery, whichever generation of the catalogue it is from. */
export interface ProductModel {
  id: string;
  sku: string;
  objectID?: string;
  slug?: string;
  /** "recipe" or "standalone-product". Ready-to-eat meals are recipes. */
  legacyType: string;
  type?: string;
  /** "RTC", "H&E" or "PL": only newer records tell meal kits from ready-to-eat meals. */
  productType?: string;
  /** "recipe" for whatever is priced and counted by the serving. */
  displayProductType: string;

  name: string;
  title?: string;
  subtitle?: string;
  description?: string;
  /** An address; empty without a picture. */
  image: string;
  imageSrc?: string;
  tags: readonly string[];
  attributes: readonly ProductAttribute[];
  rating?: number;
  priority?: number;
  categories?: readonly unknown[];
  categoriesHeirarchy?: CategoriesHierarchy;

  price: ProductPriceModel;
  unitPrice?: number | null;
  isOnSale?: boolean;
  isInStock: boolean;
  quantity: ProductQuantity;
  quantityInCart?: number;
  /** The most that one order may hold; infinite or absent without a limit. */
  quantityLimit?: number;
  weight?: ProductWeight;
  retailWeight?: number | string;
  retailUnit?: string;
  retailUom?: string;

  /** The portions in which this customer gets it. */
  portionSize?: number;
  /** The sizes on offer. Older records know only the customer's own. */
  portions?: readonly number[] | number;
  is4PortionOnly: boolean;
  isFrozen?: boolean;
  isOneTransitDay?: boolean;

  proteins?: readonly ProteinOption[];
  group_variants?: readonly GroupVariant[];
  variantSku?: string;
  variantCode?: string;
  isPrimary?: boolean;

  /** Minutes. */
  prepTime?: number;
  calories?: number;
  nutrients?: readonly Nutrient[];
  allergens?: readonly string[];
  allergensHierarchy?: unknown;
  mayContains?: readonly string[];
  ingredients?: readonly string[];
  needs?: readonly string[];
  steps?: readonly RecipeStep[];
  nftLabelImageBase?: string;
  lastUpdatedAt?: number | string;

  /** The record of the oldest generation, as received. */
  hit?: ProductHitV1;
}

// The three generations of product records, as the search index and the service send them.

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
