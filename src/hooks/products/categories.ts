// Readers of what the store holds. A page that opens one category asks `useL1Category`.
import { selectCategories } from '@/state/categories/selectors';
import type { CategoryModel } from '@/state/categories/types';
import type { ProductGroup } from '@/state/products/grouping';
import { selectCategoryProductsEntry } from '@/state/products/selectors';
import { useSelectedDeliveryDate } from '../delivery';
import { useAppSelector } from '../store';

const NONE: readonly never[] = [];

export function useL1Categories(): readonly CategoryModel[] {
  const deliveryDate = useSelectedDeliveryDate();
  return useAppSelector((state) => selectCategories(state, deliveryDate));
}

/** @public */
export const useL2Categories = (L1CategoryCode: string): CategoryModel['subcategories'] =>
  useL1Categories().find(({ code }) => code === L1CategoryCode)?.subcategories ?? NONE;

/** By sub-category; none until the products of the category have come. @public */
export const useProductsByCategoryAndDeliveryDate = (
  categoryCode: string,
  deliveryDate: string,
): readonly ProductGroup[] =>
  useAppSelector(
    (state) =>
      selectCategoryProductsEntry(state, categoryCode, deliveryDate)?.categoryProducts
        ?.subcategories ?? NONE,
  );
