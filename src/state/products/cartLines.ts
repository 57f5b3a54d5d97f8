import type { CartDateEntry, CartLineEntry } from '../cart/types';
import { isReadyMeal, kindOf } from './kinds';
import { ProductType, RTE_PLAN_TYPE } from './model';

/** The lines of one kind in a date's cart. Ready-to-eat meals are a kind of their own, not groceries. */
export const sortProductByType = (
  carts: Readonly<Record<string, CartDateEntry | undefined>>,
  date: string,
  type: string,
): CartLineEntry[] =>
  Object.values(carts[date]?.items ?? {}).filter((line) => {
    const isOfType = line.product_type === type;
    const isReady = isReadyMeal(kindOf(line));
    if (type === RTE_PLAN_TYPE) return isOfType || isReady;
    return isOfType && !(type === ProductType.STANDALONE && isReady);
  });
