import { RTE_PLAN_TYPE } from '../cart/productTypes';
import type { CartDateEntry, CartLineEntry } from '../cart/types';
import { ProductType } from './model';
import { mealKindOf } from './perServing';

/** The lines of one kind in a date's cart. Ready-to-eat meals are a kind of their own, not groceries. */
export const sortProductByType = (
  carts: Readonly<Record<string, CartDateEntry | undefined>>,
  date: string,
  type: string,
): CartLineEntry[] =>
  Object.values(carts[date]?.items ?? {}).filter((line) => {
    const isOfType = line.product_type === type;
    const isReadyMeal = mealKindOf(line) === 'ready';
    if (type === RTE_PLAN_TYPE) return isOfType || isReadyMeal;
    return isOfType && !(type === ProductType.STANDALONE && isReadyMeal);
  });
