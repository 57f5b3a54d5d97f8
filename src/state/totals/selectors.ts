import { createSelector } from 'reselect';
import { selectCartLines } from '../cart/selectors';
import type { CartItemModel, CartLineEntry } from '../cart/types';
import type { RootState } from '../contract';
import { getFlexSubscription } from '../delivery/subscriber';
import { sortProductByType } from '../products/cartLines';
import { ProductType } from '../products/model';
import { calculateRecipeCounts } from './amounts';

/** A line that is still on its way to the service has no product yet. */
const isListed = (line: CartLineEntry): line is CartLineEntry & CartItemModel => !!line.product;

/** The lines of one product type in a date's cart: the recipes, unless another is named. */
export const selectRecipesInCart = createSelector(
  (state: RootState) => state.cartReducer,
  (_: RootState, date: string) => date,
  (_: RootState, _date: string, type: string = ProductType.RECIPE) => type,
  (carts, date, type): readonly CartItemModel[] =>
    sortProductByType(carts, date, type).filter(isListed),
);

export const selectAddonsInCart = (state: RootState, date: string) =>
  selectRecipesInCart(state, date, ProductType.STANDALONE);

/** What has sold out stays in the cart, but is neither delivered nor charged. */
export const selectDeliverableLines = createSelector(selectCartLines, (lines) =>
  lines.filter((line) => line.is_available !== false),
);

/** The servings of the recipes that will be delivered. */
export const selectServingsInCart = createSelector(
  selectDeliverableLines,
  (lines) => calculateRecipeCounts(lines).rtcServingsCount,
);

export const selectScheduledSubscription = (state: RootState) =>
  getFlexSubscription(state.userReducer.user);

export const selectSubscriptionRecipes = (state: RootState): number | undefined =>
  selectScheduledSubscription(state)?.product?.number_of_recipes;

export const selectSubscriptionPortions = (state: RootState): number | undefined =>
  selectScheduledSubscription(state)?.product?.number_of_portions;
