import type { Language } from '@/i18n/language';
import { L1_CATEGORIES_CODE } from '@/services/content/categoryCodes';
import { clause, l1Clause, l2Clause } from '@/services/search/clauses';
import type { NumericFilters } from '@/services/search/types';
import {
  isFilteredTab,
  kindOfPlan,
  otherFilteredTabs,
  tabOf,
  UNFILTERED_TABS,
} from '../products/kinds';
import { avoidedNames } from './allergens/avoiding';
import { isVegetarian } from './proteins';
import { CALORIE_SCALE } from './scales';
import type { AppliedFilter, PriceFilter, ProteinFilter, RangeFilter } from './types';

const PIZZA_PARTY: Readonly<Record<Language, string>> = { en: 'Pizza party', fr: 'Soirée pizza' };

/** Sub-categories that get no pill outside the meal kits. */
export const EXCLUDED_REFINEMENTS: readonly string[] = Object.values(PIZZA_PARTY);

/** What the filters are made for, whichever tab they are opened from. */
export const ALL_MEALS = Object.values(L1_CATEGORIES_CODE)
  .filter(isFilteredTab)
  .map(l1Clause)
  .join(' OR ');

const NO_FILTERS: readonly AppliedFilter[] = [];
const UNFILTERED = UNFILTERED_TABS.map(l1Clause);

/** The filters are made for meals: what is looked for in other tabs ignores them. */
export const filtersFor = (
  base: string,
  filters: readonly AppliedFilter[],
): readonly AppliedFilter[] => (UNFILTERED.includes(base) ? NO_FILTERS : filters);

/** Dishes that are vegetarian as they come have no protein to be found by. */
const VEGETARIAN_DISHES = ['3MKPlanVegetarian', '3MKVeggie'].map((code) =>
  l2Clause(L1_CATEGORIES_CODE.Main, code),
);

/** @public */
export const hasActiveFilters = (filters: readonly AppliedFilter[] = []): boolean =>
  filters.length > 0;

/** For an index that has its allergens under one spelling too. @public */
export const generateAllergenAlgoliaFilterString = (keys: readonly string[]): string =>
  keys.map((key) => `NOT ${clause('allergens_normalized', key)}`).join(' AND ');

/**
 * The category's clause, narrowed to any of the chosen proteins and none of what is avoided. A choice by
 * price leaves the kind of meals that the plan consists of.
 */
export function generateAlgoliaFilter(
  filters: readonly AppliedFilter[],
  base = '',
  planPrice?: PlanPrice,
): string {
  const proteins = filters.filter((filter) => filter.type === 'proteins').flatMap(proteinClauses);
  const avoided = avoidedNames(filters).map((name) => `NOT ${clause('allergens', name)}`);
  const isByPrice = filters.some(({ type }) => type === 'price');
  return [
    base,
    isByPrice && planPrice && mealClause(planPrice),
    proteins.length > 0 && `(${proteins.join(' OR ')})`,
    ...avoided,
  ]
    .filter(Boolean)
    .join(' AND ');
}

/** Meals of another kind are no part of the plan, whatever they cost. Kits are in more than one tab. */
function mealClause({ planTag }: PlanPrice): string {
  const own = kindOfPlan(planTag);
  return own === 'RTC'
    ? otherFilteredTabs(own)
        .map((tab) => `NOT ${l1Clause(tab)}`)
        .join(' AND ')
    : l1Clause(tabOf(own));
}

const proteinClauses = ({ value, proteinType }: ProteinFilter): string[] =>
  [value, ...(isVegetarian(proteinType) ? VEGETARIAN_DISHES : [])].filter((each) => !!each);

/** What a product's price is compared with. */
export interface PlanPrice {
  planTag: string;
  /** Dollars. */
  pricePerPortion: number;
  provinceCode: string;
}

/** Nothing unless all of it is known: compared with a price of 0, no dish would be left. */
export function toPlanPrice(
  planTag?: string | null,
  pricePerPortion?: number | string | null,
  provinceCode?: string | null,
): PlanPrice | undefined {
  const price = Number(pricePerPortion);
  return price > 0 && isName(planTag) && isName(provinceCode)
    ? { planTag, pricePerPortion: price, provinceCode }
    : undefined;
}

/** Fit to be part of an attribute's name, which can't be quoted. */
const isName = (text?: string | null): text is string => /^[\w-]+$/.test(text ?? '');

/** The comparisons for price, time and calories. */
export function convertFiltersToAlgoliaString(
  filters: readonly AppliedFilter[],
  planPrice?: PlanPrice,
): NumericFilters {
  return filters.flatMap((filter): NumericFilters => {
    switch (filter.type) {
      case 'price':
        return planPrice ? [priceComparison(filter, planPrice)] : [];
      case 'prep_time':
        return [`prep_time_seconds:${filter.min} TO ${filter.max}`];
      case 'calories':
        return calorieComparisons(filter);
      default:
        return [];
    }
  });
}

/** Some meals have a price for each plan, others one for everybody: one of the two is enough. */
function priceComparison({ id, value }: PriceFilter, plan: PlanPrice): string[] {
  const limit = Math.round((plan.pricePerPortion + value) * 100) / 100;
  return [`plan_prices.${plan.planTag}`, 'price_unit'].map(
    (price) => `${plan.provinceCode}.${price} ${id === 'overTen' ? '>=' : '<='} ${limit}`,
  );
}

function calorieComparisons({ min, max }: RangeFilter): string[] {
  const hasFloor = min > CALORIE_SCALE.min;
  const hasCeiling = max < CALORIE_SCALE.max;
  if (hasFloor && hasCeiling) return [`calories:${min} TO ${max}`];
  if (hasFloor) return [`calories >= ${min}`];
  return hasCeiling ? [`calories <= ${max}`] : [];
}
