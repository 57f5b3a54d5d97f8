import { L1_CATEGORIES_CODE } from '@/services/content/categoryCodes';
import { isReadyToEatPlan } from '../upsell/constants';
import { ProductAttributes, ProductType, type ProductAttribute } from './model';

/** As the current records and the lines of a cart name it. */
export type ProductKind =
  /** A meal to cook. */
  | 'RTC'
  /** A meal that is ready to eat. */
  | 'H&E'
  /** A grocery. */
  | 'PL';

interface KindRules {
  /** The tab of the menu in which it is looked for. */
  tab: (typeof L1_CATEGORIES_CODE)[keyof typeof L1_CATEGORIES_CODE];
  /** The menu's filters narrow that tab. */
  isFiltered: boolean;
  /**
   * Under which heading the cart has it, and in which row the bill. Meals are ordered, counted and
   * priced by the serving, add-ons by the pack.
   */
  countsAs: 'mealKit' | 'readyMeal' | 'addOn';
}

/** All that follows from what a product is: whoever adds a kind fills in its row. */
const RULES: Readonly<Record<ProductKind, KindRules>> = {
  RTC: { tab: L1_CATEGORIES_CODE.Main, isFiltered: true, countsAs: 'mealKit' },
  'H&E': { tab: L1_CATEGORIES_CODE.ReadyToEat, isFiltered: true, countsAs: 'readyMeal' },
  PL: { tab: L1_CATEGORIES_CODE.Grocery, isFiltered: false, countsAs: 'addOn' },
};

const isKind = (type: string | undefined): type is ProductKind =>
  type !== undefined && Object.hasOwn(RULES, type);

const countsAs = (type: string | undefined) => (isKind(type) ? RULES[type].countsAs : undefined);

export const isReadyMeal = (type: string | undefined): boolean => countsAs(type) === 'readyMeal';

export const isAddOn = (type: string | undefined): boolean => countsAs(type) === 'addOn';

export const tabOf = (kind: ProductKind): string => RULES[kind].tab;

const tabsWhere = (fits: (rules: KindRules) => boolean): readonly string[] =>
  Object.values(RULES)
    .filter(fits)
    .map(({ tab }) => tab);

export const UNFILTERED_TABS = tabsWhere(({ isFiltered }) => !isFiltered);

export const isFilteredTab = (code: string): boolean => !UNFILTERED_TABS.includes(code);

/** Where the filters must leave out what is of another kind. */
export const otherFilteredTabs = (own: ProductKind): readonly string[] =>
  tabsWhere((rules) => rules.isFiltered && rules !== RULES[own]);

/** A product, or a line of the cart. */
export interface ProductOrLine {
  legacyType?: string;
  productType?: string;
  product_type?: string;
  attributes?: readonly ProductAttribute[];
  /** Only of a line: dollars that a serving costs on top of the plan. */
  incremental_price_per_serving?: number | string | null;
  product?: {
    product_detail_info?: { type?: string; attributes?: readonly ProductAttribute[] } | null;
  };
}

export function kindOf(item: ProductOrLine | null | undefined): ProductKind {
  const details = item?.product?.product_detail_info;
  const type = details?.type ?? item?.productType;
  // Older weeks know recipes and groceries alone, and tell a ready meal by an attribute.
  if (isKind(type) && type !== 'RTC' && type !== 'PL') return type;
  if ((item?.product_type ?? item?.legacyType) === ProductType.RECIPE) return 'RTC';
  const isReady = (details?.attributes ?? item?.attributes)?.some(
    ({ code, value }) => code === ProductAttributes.IS_READY_TO_EAT && !!value && value !== '0',
  );
  return isReady ? 'H&E' : 'PL';
}

/** The kind of meals that a plan consists of. */
export const kindOfPlan = (planTag: string | null | undefined): ProductKind =>
  isReadyToEatPlan(planTag) ? 'H&E' : 'RTC';
