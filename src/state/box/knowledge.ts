import { findItemInCart, lineSkuOf } from '../cart/quantities';
import { selectCartIdToRead, selectCartQuantities } from '../cart/selectors';
import type { CartQuantityItem } from '../cart/types';
import { STATES, type RootState } from '../contract';
import { selectWeek, selectWeekDateOf } from '../delivery/selectors';
import { isFlexSubscriber } from '../delivery/subscriber';
import { hasLeft, isOver, isWithoutBox, selectWeekState } from '../delivery/weekState';

/** How much is known of what is in a week's box. */
export type BoxKnowledge =
  /** All of it. No box at all counts as an empty one. */
  | 'known'
  /** Its cart can be read, and has not been yet. */
  | 'unread'
  /** Its cart could not be read. */
  | 'failed'
  /** It has left, and its cart is gone. The order lists the dishes, but not their proteins. */
  | 'ordered';

/** The service delivers on later days only, and the customer has no week left on that one. */
export function selectIsPast(state: RootState, date: string): boolean {
  const week = selectWeek(state, date);
  const { earliest_delivery_date: earliest } = state.userReducer.user ?? {};
  return (!week || !!week.isUnlisted) && !!date && !!earliest && date < earliest;
}

/**
 * A skipped week has no box, though its cart may go on listing what was in it. Without a subscription, a
 * week is there for the sake of its menu.
 */
function selectHasNoBox(state: RootState, date: string): boolean {
  const weekState = selectWeekState(state, date);
  const awaitsBox = isFlexSubscriber(state.userReducer.user) && !isWithoutBox(weekState);
  return !awaitsBox && !hasLeft(weekState) && !selectIsPast(state, date);
}

/** Nobody can change what is in the box, or put anything into it. */
export const selectIsBoxClosed = (state: RootState, deliveryDate: string): boolean => {
  const date = selectWeekDateOf(state, deliveryDate);
  return selectIsPast(state, date) || isOver(selectWeekState(state, date));
};

export function selectBoxKnowledge(state: RootState, deliveryDate: string): BoxKnowledge {
  const date = selectWeekDateOf(state, deliveryDate);
  const { cart, readState } = state.cartReducer[date] ?? {};
  if (cart || selectHasNoBox(state, date)) return 'known';
  if (selectCartIdToRead(state, date)) return readState === STATES.ERROR ? 'failed' : 'unread';
  return selectIsPast(state, date) || hasLeft(selectWeekState(state, date)) ? 'ordered' : 'known';
}

/** A product that is in the box, as it stands after the last press. */
export function selectLineInBox(
  state: RootState,
  deliveryDate: string,
  sku: string,
): CartQuantityItem | undefined {
  const date = selectWeekDateOf(state, deliveryDate);
  if (selectHasNoBox(state, date)) return undefined;
  const items = selectCartQuantities(state, date);
  return findItemInCart(sku, (each) => items[each]) ?? undefined;
}

/** The product is in the box, and won't come: it has run out since it was put there. */
export function selectIsSoldOut(state: RootState, deliveryDate: string, sku: string): boolean {
  const date = selectWeekDateOf(state, deliveryDate);
  return (
    !!selectLineInBox(state, date, sku) &&
    !!state.cartReducer[date]?.cart?.items?.some(
      ({ product, is_available: isAvailable }) =>
        isAvailable === false && lineSkuOf(product) === sku,
    )
  );
}
