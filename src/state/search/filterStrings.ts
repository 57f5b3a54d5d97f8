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

/** What the filters of one type ask of a dish. All of it has to hold. */
interface Demands {
  clauses?: readonly string[];
  /** Of its numbers. */
  comparisons?: NumericFilters;
}

type FilterType = AppliedFilter['type'];
type FilterOf<Type extends FilterType> = AppliedFilter & { type: Type };

/** How each type of filter narrows the menu: whoever adds a type fills in its row. */
const RULES: {
  readonly [Type in FilterType]: (
    filters: readonly FilterOf<Type>[],
    planPrice?: PlanPrice,
  ) => Demands;
} = {
  price: (filters, plan) =>
    plan
      ? {
          clauses: [mealClause(plan)],
          comparisons: filters.map((filter) => priceComparison(filter, plan)),
        }
      : {},
  prep_time: (filters) => ({
    comparisons: filters.map(({ min, max }) => `prep_time_seconds:${min} TO ${max}`),
  }),
  calories: (filters) => ({ comparisons: filters.flatMap(calorieComparisons) }),
  proteins: (filters) => ({ clauses: anyOf(filters.flatMap(proteinClauses)) }),
  allergens: (filters) => ({
    clauses: avoidedNames(filters).map((name) => `NOT ${clause('allergens', name)}`),
  }),
};

const anyOf = (clauses: readonly string[]) =>
  clauses.length > 0 ? [`(${clauses.join(' OR ')})`] : [];

function demandsOf(filters: readonly AppliedFilter[], planPrice?: PlanPrice): Demands[] {
  const ofType = <Type extends FilterType>(type: Type) =>
    RULES[type](
      filters.filter((filter): filter is FilterOf<Type> => filter.type === type),
      planPrice,
    );
  return [...new Set(filters.map(({ type }) => type))].map(ofType);
}

/** The category's clause, and those of the filters. */
export const generateAlgoliaFilter = (
  filters: readonly AppliedFilter[],
  base = '',
  planPrice?: PlanPrice,
): string =>
  [base, ...demandsOf(filters, planPrice).flatMap(({ clauses = [] }) => clauses)]
    .filter(Boolean)
    .join(' AND ');

/** The comparisons for price, time and calories. */
export const convertFiltersToAlgoliaString = (
  filters: readonly AppliedFilter[],
  planPrice?: PlanPrice,
): NumericFilters => demandsOf(filters, planPrice).flatMap(({ comparisons = [] }) => comparisons);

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
