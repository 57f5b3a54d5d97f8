/*
 * Turns what the caller knows about the visitor and the delivery into the parameters of a
 * sample-meals request. The caller's single category code becomes the only L2 category below the
 * plan-meals L1 category, while week number, language and province are worked out here.
 */
import { getWeekNumberFromDate } from '@/formatting/weeks';
import { getLanguageCode } from '@/i18n/language';
import { L1_CATEGORIES_CODE } from '@/services/content/categoryCodes';
import type { SubcategoryModel } from '@/state/categories/types';
import { DEFAULT_PROVINCE } from '@/state/products/pricing';
import type { SampleMealsParams } from '@/state/productsV2/actions';

/** The top-level category of the meals of all plans. */
export const PLAN_MEALS = L1_CATEGORIES_CODE.Main;

/**
 * Week number and locale are not accepted from the caller, so they cannot contradict the delivery
 * date or the app's language.
 */
type Inputs = Pick<
  SampleMealsParams,
  | 'categoryCode'
  | 'deliveryDate'
  | 'facility'
  | 'plan'
  | 'planCode'
  | 'postalCode'
  | 'userPortionNumber'
  | 'userTransitDays'
> & { province?: string | null };

/** The funnel has not loaded the menu's categories, so it uses this one. */
const buildL2Category = (code: string): SubcategoryModel => ({
  code,
  slug: code,
  title: code,
  description: null,
  imageSrc: null,
  priority: 1,
  level: 'L2',
  type: 'regular',
  displayCardSize: 'Regular',
  isComplete: true,
  isVisible: true,
  visibleOnAppShopList: true,
});

/**
 * The same code fills L2CategoryCode and the single entry of L2Categories, so the two cannot
 * disagree.
 */
export const getCategoryConfig = (categoryCode: string) => ({
  L1CatCode: PLAN_MEALS,
  L1CatName: PLAN_MEALS,
  recommendationEngine: 'v3',
  L2CategoryCode: categoryCode,
  L2Categories: [buildL2Category(categoryCode)],
});

/**
 * The inputs are spread first so that the fields below win. A null, missing or empty province
 * therefore ends up as DEFAULT_PROVINCE.
 */
export const buildProductsV2Request = (inputs: Inputs): SampleMealsParams => ({
  ...inputs,
  ...getCategoryConfig(inputs.categoryCode),
  parentCategoryCode: PLAN_MEALS,
  locale: getLanguageCode(),
  weekNumber: getWeekNumberFromDate(inputs.deliveryDate),
  province: inputs.province || DEFAULT_PROVINCE,
});
