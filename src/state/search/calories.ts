import { weakMapMemoize } from 'reselect';

import { usualCaloriesOf } from '../products/diet';
import type { ProductModel } from '../products/model';
import { CALORIE_SCALE } from './scales';
import type { AppliedFilter, RangeFilter } from './types';

/**
 * Those that have the chosen calories as their cards put them into the box. The search finds a dish by any
 * of its proteins.
 */
export const withChosenCalories = weakMapMemoize(
  (
    products: readonly ProductModel[],
    filters: readonly AppliedFilter[],
  ): readonly ProductModel[] => {
    const range = filters.find((filter): filter is RangeFilter => filter.type === 'calories');
    return range
      ? products.filter((product) => isWithin(range, usualCaloriesOf(product)))
      : products;
  },
);

function isWithin({ min, max }: RangeFilter, calories: number | undefined): boolean {
  // Without the extra protein that it was found by, a dish has fewer than the search has seen.
  if (calories === undefined) return min <= CALORIE_SCALE.min;
  return min <= calories && (calories <= max || max >= CALORIE_SCALE.max);
}
