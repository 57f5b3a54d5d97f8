/*
 * Joins the categories from the content with the plan families from the store, in the order of the
 * content. The selector is memoized, so the list stays the same object until one of the two
 * changes.
 */
import { createSelector } from 'reselect';

import { useAppSelector } from '@/hooks/store';
import { itemsOf, type PlanL1Category } from '@/services/content';
import type { RootState } from '@/state/contract';
import { L1_PLAN_CATEGORIES } from '@/state/upsell/constants';
import type { PlanFamily } from '@/state/upsell/types';

/** A kind of plans as the content presents it: the ready-to-eat family, or all meal-kit families. */
export type L1Plan = PlanL1Category &
  (Omit<PlanFamily, keyof PlanL1Category> | { plans: readonly PlanFamily[] });

const selectL1Plans = createSelector(
  (state: RootState) => state.cmsReducer.planL1CategoryCollection?.planL1CategoryCollection,
  (state: RootState) => state.upsellReducer.plans,
  (categories, families) =>
    itemsOf(categories).flatMap((category): L1Plan[] => {
      // 'Ready-to-eat' contains 'eat', 'Ready-to-cook' doesn't. A category without a code counts
      // as meal kits.
      if (!category.code?.includes('eat')) {
        return [{ ...category, plans: families.filter(({ code }) => !code.includes('heat')) }];
      }
      const family = families.find(({ code }) => code === L1_PLAN_CATEGORIES.HEATNEAT);
      // The category's texts override the family's, but the code stays the family's.
      return family?.plans.length ? [{ ...family, ...category, code: family.code }] : [];
    }),
);

export const useL1Plans = (): readonly L1Plan[] => useAppSelector(selectL1Plans);
