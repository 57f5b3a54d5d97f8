import { RTE_PLAN_TYPE } from '../cart/productTypes';
import type { CartDateEntry, CartLineEntry } from '../cart/types';
import { ProductAttributes, ProductType } from './model';

/** The older catalogue's mark of a meal that is ready to eat. */
export const isReadyToEat = ({ product }: Pick<CartLineEntry, 'product'>): boolean =>
  !!product?.product_detail_info?.attributes?.some(
    ({ code, value }) => code === ProductAttributes.IS_READY_TO_EAT && value === '1',
  );

/** The lines of one kind in a date's cart. Ready-to-eat meals are a kind of their own, not groceries. */
export const sortProductByType = (
  carts: Readonly<Record<string, CartDateEntry | undefined>>,
  date: string,
  type: string,
): CartLineEntry[] =>
  Object.values(carts[date]?.items ?? {}).filter((line) => {
    const isOfType = line.product_type === type;
    if (type === RTE_PLAN_TYPE) return isOfType || isReadyToEat(line);
    return isOfType && !(type === ProductType.STANDALONE && isReadyToEat(line));
  });
