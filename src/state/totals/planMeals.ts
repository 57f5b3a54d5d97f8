import { weakMapMemoize } from 'reselect';
import { lineSkuOf } from '../cart/quantities';
import { selectCartLines, selectCartQuantities } from '../cart/selectors';
import type { CartItemModel, CartQuantities } from '../cart/types';
import type { RootState } from '../contract';
import { selectWeekDateOf } from '../delivery/selectors';
import { getFlexSubscription } from '../delivery/subscriber';
import { isWithoutBox, selectWeekState } from '../delivery/weekState';
import { kindOf, kindOfPlan, type ProductKind, type ProductOrLine } from '../products/kinds';
import { selectNumberOfRecipes } from '../upsell/selectors';

/** Every card asks at every change of the store, so it is worked out once a box. */
const countMeals = weakMapMemoize(
  (lines: readonly CartItemModel[], quantities: CartQuantities, wanted: ProductKind): number => {
    const soldOut = lines.filter((line) => line.is_available === false).map(skuOf);
    return Object.entries(quantities).reduce(
      (count, [sku, { kind, quantity }]) =>
        kind === wanted && !soldOut.includes(sku) ? count + quantity : count,
      0,
    );
  },
);

const skuOf = ({ product }: CartItemModel): string => lineSkuOf(product);

/**
 * Whether the price of a meal is told against the customer's plan. It is one of the plan's kind, and the box
 * has room for another one. For a line of the box, which offers no other one (`isLine`), it is enough that
 * the box holds no more than the plan.
 */
export function selectIsPlanMeal(
  state: RootState,
  meal: ProductOrLine,
  deliveryDate: string,
  isLine = false,
): boolean {
  const kind = kindOfPlan(getFlexSubscription(state.userReducer.user)?.product?.plan_tag);
  if (kindOf(meal) !== kind) return false;
  const date = selectWeekDateOf(state, deliveryDate);
  // The cart of a skipped week may go on listing what was in it.
  if (isWithoutBox(selectWeekState(state, date))) return true;
  const planned = selectNumberOfRecipes(state) ?? Infinity;
  const count = countMeals(selectCartLines(state, date), selectCartQuantities(state, date), kind);
  return isLine ? count <= planned : count < planned;
}
