import { weakMapMemoize } from 'reselect';
import type { RequestState, RootState } from '../contract';
import { countLines, quantitiesOfCart, shownQuantities, sumCartItemCount } from './quantities';
import type { CartDateEntry, CartItemModel, CartModel, CartQuantities } from './types';

const NO_LINES: readonly CartItemModel[] = [];

export const selectCartIdByDeliveryDate = (state: RootState, deliveryDate: string) =>
  state.cartReducer[deliveryDate]?.cart?.id;

/** What the customer's record says of a date's cart: all there is until the cart itself is read. */
const selectListedCart = (state: RootState, deliveryDate: string) =>
  state.userReducer.user?.carts?.find((cart) => cart.delivery_date === deliveryDate);

/** The id under which a date's cart can be read, also before it ever was. */
export const selectCartIdToRead = (state: RootState, deliveryDate: string) =>
  selectCartIdByDeliveryDate(state, deliveryDate) ?? selectListedCart(state, deliveryDate)?.id;

const withState = weakMapMemoize(
  (cart?: CartModel, state?: RequestState): CartModel & { state?: RequestState } => ({
    ...cart,
    state,
  }),
);

/** The cart of a date with the state of its request. @public */
export function selectCartByDeliveryDate(state: RootState, deliveryDate: string) {
  const entry = state.cartReducer[deliveryDate];
  return withState(entry?.cart, entry?.state);
}

/** The lines as the service last listed them. */
export const selectCartLines = (state: RootState, deliveryDate: string) =>
  state.cartReducer[deliveryDate]?.cart?.items ?? NO_LINES;

/** Every card asks at every change of the store, so it is worked out once an entry. */
const shownOf = weakMapMemoize((entry?: CartDateEntry) => {
  const items = shownQuantities(entry);
  const unitsMore = sumCartItemCount(items) - sumCartItemCount(quantitiesOfCart(entry?.cart));
  return { items, lines: countLines(items), count: (entry?.cartCount ?? 0) + unitsMore };
});

export const selectCartQuantities = (state: RootState, deliveryDate: string): CartQuantities =>
  shownOf(state.cartReducer[deliveryDate]).items;

/** Units. A box that has not been read, or could not be, is not taken for an empty one. */
export function selectCartCount(state: RootState, deliveryDate: string): number {
  const entry = state.cartReducer[deliveryDate];
  return entry?.cartCount === undefined
    ? (selectListedCart(state, deliveryDate)?.item_count ?? 0)
    : shownOf(entry).count;
}

/** Different products. */
export const selectNumberOfItemsInCart = (state: RootState, deliveryDate: string): number =>
  shownOf(state.cartReducer[deliveryDate]).lines;

export const selectIsCartSkippable = (state: RootState, deliveryDate: string): boolean =>
  state.cartReducer[deliveryDate]?.cart?.is_skippable !== false;

/** The line is all there is in a box that may not be emptied. */
export const selectMustKeepLine = (state: RootState, deliveryDate: string, sku: string): boolean =>
  !selectIsCartSkippable(state, deliveryDate) &&
  selectNumberOfItemsInCart(state, deliveryDate) === 1 &&
  (selectCartQuantities(state, deliveryDate)[sku]?.quantity ?? 0) > 0;
