import { shallowEqual } from 'react-redux';
import { fetchCart } from '@/state/cart/actions';
import { isAnyCartItemFetching } from '@/state/cart/cartFunctions';
import { findVariantIn, type Variant } from '@/state/cart/quantities';
import {
  selectCartCount,
  selectCartIdByDeliveryDate,
  selectCartIdToRead,
  selectCartQuantities,
  selectIsCartSkippable,
  selectMustKeepLine,
} from '@/state/cart/selectors';
import type { CartLineEntry, CartModel } from '@/state/cart/types';
import { STATES, type RootState } from '@/state/contract';
import { getFacilityLabel } from '@/state/delivery/getFacilityLabel';
import { selectDeliveryDate } from '@/state/delivery/selectors';
import { isWithoutBox, selectWeekState } from '@/state/delivery/weekState';
import { useAppDispatch, useAppSelector } from '../store';

// Each of these draws its component again only when its own answer changes. Without a date they
// speak of the selected one.

const dateOf = (state: RootState, deliveryDate?: string): string =>
  deliveryDate || (selectDeliveryDate(state) ?? '');

const NO_CART: CartModel = {};

/** The cart of a delivery date ("yyyy-MM-dd"); an empty record while none is known. */
export const useCartByDate = (deliveryDate: string): CartModel =>
  useAppSelector((state) => state.cartReducer[deliveryDate]?.cart ?? NO_CART);

export const useCartBySelectedDate = (): CartModel =>
  useAppSelector((state) => state.cartReducer[dateOf(state)]?.cart ?? NO_CART);

/** Absent until the box of the selected week has been read. */
export const useSelectedCartId = () =>
  useAppSelector((state) => selectCartIdByDeliveryDate(state, dateOf(state)));

/** A line of the selected week, as the service keeps it and as its last change stands. @public */
export const useCartProductBySelectedDate = (
  productId: number | string,
): CartLineEntry | undefined =>
  useAppSelector((state) => state.cartReducer[dateOf(state)]?.items?.[productId]);

/** The first of the variants that is in the box. */
export const useVariantInCart = <Found extends Variant>(
  variants: readonly Found[] | undefined,
  deliveryDate?: string,
): Found | undefined =>
  useAppSelector((state) =>
    findVariantIn(selectCartQuantities(state, dateOf(state, deliveryDate)), variants),
  );

/** The units in the box, as they stand after the last press. The cart of a skipped week may still hold some. */
export const useCartCount = (deliveryDate?: string): number =>
  useAppSelector((state) => {
    const date = dateOf(state, deliveryDate);
    return isWithoutBox(selectWeekState(state, date)) ? 0 : selectCartCount(state, date);
  });

/** A box that is not skippable keeps at least one unit. The flags speak of the line of `sku`. */
export const useIsCartSkippable = (deliveryDate: string, sku = '') =>
  useAppSelector((state) => {
    const mustKeepLine = selectMustKeepLine(state, deliveryDate, sku);
    return {
      isSkippable: selectIsCartSkippable(state, deliveryDate),
      removeFromCartDisabled: mustKeepLine,
      decrementQuantityDisabled:
        mustKeepLine && selectCartQuantities(state, deliveryDate)[sku]?.quantity === 1,
    };
  }, shallowEqual);

/** A line of the selected week is being changed, so its totals are about to. */
export const useIsCartItemFetching = (): boolean =>
  useAppSelector((state) => isAnyCartItemFetching(state.cartReducer[dateOf(state)]?.items));

/** How the reading of a date's cart stands. After a failure `hasCart` means: as it was before. */
export function useCartReading(deliveryDate: string) {
  const dispatch = useAppDispatch();
  const { cartId, facility, ...reading } = useAppSelector((state) => {
    const { cart, state: requestState } = state.cartReducer[deliveryDate] ?? {};
    const id = selectCartIdToRead(state, deliveryDate);
    return {
      cartId: id,
      facility: getFacilityLabel(deliveryDate, state.deliveryReducer.userDeliveryDates),
      hasCart: !!cart,
      isLoading: !cart && (requestState ? requestState === STATES.FETCHING : !!id),
      hasFailed: requestState === STATES.ERROR,
    };
  }, shallowEqual);
  const retry = () => {
    if (cartId) dispatch(fetchCart({ cartId, deliveryDate, facility }, { isPassThrough: true }));
  };
  return { ...reading, retry };
}
