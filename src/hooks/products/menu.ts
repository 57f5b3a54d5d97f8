/*
 * Maps raw search hits to products and gathers them into menu groups, as two steps that a
 * component runs one after the other: `useProductsMap` first, then `useAlgoliaMealkitProducts` on
 * its result. Each hook reads its inputs from the store and from other hooks, then hands them to a
 * memoized function at module level, so components with the same inputs share one result. The
 * second cache works only because the first returns the same array for the same inputs.
 */
import { weakMapMemoize } from 'reselect';

import { L1_CATEGORIES_CODE } from '@/services/content';
import { selectCategories } from '@/state/categories/selectors';
import type { CategoryModel } from '@/state/categories/types';
import type { ProductGroup } from '@/state/products/grouping';
import { mapV2Products, mapV3Products } from '@/state/products/mappers';
import { groupL1ProductsByL2 } from '@/state/products/menuGroups';
import type { ProductModel } from '@/state/products/model';
import { planTypeOf } from '@/state/upsell/constants';
import { selectCurrentPlan } from '@/state/upsell/selectors';
import { useFacility, useOwnOrSelectedDate } from '../delivery';
import { useCurrentAddressProvinceCode, usePlanInfo, useUserPortionSize } from '../plan';
import { useCheckAlgoliaV3Index } from './index';
import { useAppSelector } from '../store';

/** The search keeps its answers, so a week or a tab that was seen before is not mapped again. */
const productsOf = weakMapMemoize(
  (
    hits: readonly unknown[],
    isV3Week: boolean,
    deliveryDate: string,
    userPortionNumber: number,
    province: string,
    facility: string | undefined,
    plan: string,
  ) => {
    // The shopper is put together inside the memoized function, from arguments that are mostly
    // primitives. An object made by the hook and passed in would be a new cache key at each
    // drawing, and nothing would be found again.
    const shopper = { deliveryDate, userPortionNumber, province, facility, plan };
    return isV3Week ? mapV3Products(hits, shopper) : mapV2Products(hits, shopper);
  },
);

/** What a search found for a date, or the selected one, as the products that this customer can buy. */
export function useProductsMap(hits: readonly unknown[], date?: string): readonly ProductModel[] {
  const deliveryDate = useOwnOrSelectedDate(date);
  const userPortionNumber = useUserPortionSize();
  const province = useCurrentAddressProvinceCode();
  const plan = usePlanInfo();
  const ownFacility = useAppSelector((state) => state.userReducer.user?.facility_label);
  // `||` also passes over an empty string, so the facility on the user record steps in for that as
  // well as for undefined.
  const facility = useFacility() || ownFacility;
  const isV3Week = useCheckAlgoliaV3Index(deliveryDate);
  return productsOf(hits, isV3Week, deliveryDate, userPortionNumber, province, facility, plan);
}

const groupsOf = weakMapMemoize(
  (
    products: readonly ProductModel[],
    subcategories: CategoryModel['subcategories'],
    planPrefix: string | undefined,
    isAnonymous: boolean,
  ) => groupL1ProductsByL2(products, { subcategories }, planPrefix, isAnonymous),
);

/**
 * One shared array, so that the result keeps its identity between drawings while there is nothing
 * to group.
 */
const NO_GROUPS: readonly ProductGroup[] = [];

/** The meals by sub-category; no groups until the categories of the date are known. */
export function useAlgoliaMealkitProducts(
  products: readonly ProductModel[],
  date = '',
  isAnonymous = false,
): readonly ProductGroup[] {
  const planPrefix = useAppSelector((state) =>
    planTypeOf(selectCurrentPlan(state).parentPlan.plans?.[0]?.planTag),
  );
  const subcategories = useAppSelector(
    (state) =>
      selectCategories(state, date).find(({ code }) => code === L1_CATEGORIES_CODE.AllMeals)
        ?.subcategories,
  );
  // An empty list of sub-categories is truthy and still goes to the grouping. `NO_GROUPS` stands
  // for a date whose AllMeals category, or its list, is absent.
  return subcategories ? groupsOf(products, subcategories, planPrefix, isAnonymous) : NO_GROUPS;
}
