import { weakMapMemoize } from 'reselect';
import { cartSkuOf } from '../cart/productParams';
import { lineSkuOf } from '../cart/quantities';
import { selectCartQuantities } from '../cart/selectors';
import type { CartItemModel, CartQuantities } from '../cart/types';
import type { RootState } from '../contract';
import { selectWeekDateOf } from '../delivery/selectors';
import { isWithoutBox, selectWeekState } from '../delivery/weekState';
import { kindOf, kindOfPlan, type ProductKind, type ProductOrLine } from '../products/kinds';
import { selectCurrentPlan, selectNumberOfRecipes } from '../upsell/selectors';
import { selectDeliverableLines } from './selectors';

const skuOf = ({ product, ...meal }: ProductOrLine): string =>
  product ? lineSkuOf(product) : cartSkuOf(meal);

/** Every card asks at every change of the store, so it is worked out once a box. */
const planMealsOf = weakMapMemoize(
  (
    lines: readonly CartItemModel[],
    quantities: CartQuantities,
    kind: ProductKind,
    planned: number,
  ) => {
    const skus = new Set<string | null | undefined>();
    let count = 0;
    for (const line of lines) {
      const sku = lineSkuOf(line.product);
      const quantity = quantities[sku]?.quantity ?? 0;
      if (quantity === 0 || kindOf(line) !== kind) continue;
      if (count < planned) {
        // In older weeks each protein is a product of its own, and takes the place of the other.
        for (const variant of [{ sku }, ...(line.product.group_variants ?? [])]) {
          skus.add(variant.sku);
        }
      }
      count += quantity;
    }
    return { skus, isFull: count >= planned };
  },
);

/**
 * Whether a meal is one of those that the customer's plan has a price for: it is of the plan's kind, and
 * among the first in the box, or there is room for it. Whatever comes on top costs its own price.
 */
export function selectIsPlanMeal(
  state: RootState,
  meal: ProductOrLine,
  deliveryDate: string,
): boolean {
  const kind = kindOfPlan(selectCurrentPlan(state).currentPlan?.planTag);
  if (kindOf(meal) !== kind) return false;
  const date = selectWeekDateOf(state, deliveryDate);
  const { skus, isFull } = planMealsOf(
    selectDeliverableLines(state, date),
    selectCartQuantities(state, date),
    kind,
    selectNumberOfRecipes(state) ?? Infinity,
  );
  // The cart of a skipped week may go on listing what was in it.
  return !isFull || skus.has(skuOf(meal)) || isWithoutBox(selectWeekState(state, date));
}
