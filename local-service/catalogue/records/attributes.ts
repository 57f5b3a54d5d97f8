import { isOnSale } from '../prices.ts';
import type { Product } from '../product.ts';

/** The marks that a product bears, by their codes: true, or the number of a limit. */
export function marksOf(product: Product): Record<string, true | number> {
  const readyIn = [10, 15, 20, 25, 30].find((minutes) => product.minutes <= minutes);
  const marks = {
    is_frozen: product.isFrozen,
    is_on_promo: isOnSale(product),
    is_ready_to_eat: product.kind === 'ready',
    is_one_pot: product.tags.includes('one-pot'),
    is_spicy: product.tags.includes('spicy'),
    is_carb_wise: product.tags.includes('carb-wise'),
    [`is_ready_in_${readyIn}`]: product.kind === 'recipe' && readyIn !== undefined,
    purchase_limit: product.limit,
  };
  return Object.fromEntries(
    Object.entries(marks).flatMap(([code, value]) => (value ? [[code, value]] : [])),
  );
}

/** The same as a list, with "1" for true. The app takes any code in the list as set. */
export const attributesOf = (product: Product): { code: string; value: string }[] =>
  Object.entries(marksOf(product)).map(([code, value]) => ({ code, value: `${Number(value)}` }));
