import { useLayoutEffect, useRef } from 'react';

import { useCartByDate, useCartItem, useIsCartSkippable } from '@/hooks/cart';
import { Timeouts } from '@/hooks/cart/actions';
import { useCartQuantities } from '@/hooks/cart/quantities';
import { useFacility, useSelectedDeliveryDate } from '@/hooks/delivery';
import { useUserPortionSize } from '@/hooks/plan';
import { useRemoteConfigValue } from '@/hooks/remoteConfig';
import { useAppSelector } from '@/hooks/store';
import { useThrottledCallback } from '@/hooks/timing/useThrottledCallback';
import { goToProductDetailScreen } from '@/navigation/navigationRef';
import { cartEventTypes, eventOrigins } from '@/services/analytics/vocabulary';
import type { CartEventType } from '@/state/cart/changeTypes';
import { lineSkuOf } from '@/state/cart/quantities';
import { selectCartLines } from '@/state/cart/selectors';
import type { CartItemModel } from '@/state/cart/types';
import { STATES } from '@/state/contract';
import { calculatePortionSize } from '@/state/products/mappers';
import { getProductTypeForCart, getProductTypeForProductDetail } from '@/state/products/model';
import { remoteConfigKeys } from '@/state/remoteConfig/keys';

/** The cart of the date is known, and is not being read or out of date. */
export const useIsFlexCartReady = (date: string): boolean =>
  useAppSelector(({ cartReducer }) => {
    const { state = STATES.FETCHING } = cartReducer[date] ?? {};
    return state !== STATES.FETCHING && state !== STATES.ERROR;
  });

/** Runs the first press of a burst. */
function useGuarded(press: () => void): () => void {
  const guard = useThrottledCallback((run: () => void) => run(), {
    timeout: Timeouts.CART_ACTION_MS,
  });
  return () => guard(press);
}

/** Nobody aims anew within so short a time. */
const TIME_TO_LOOK = 500;

/**
 * Whether a line has just left the cart. Another one then stands under the finger, and the second half
 * of a double press would take that out too.
 */
function useHasJustLostLine(deliveryDate: string): () => boolean {
  const count = useAppSelector((state) => selectCartLines(state, deliveryDate).length);
  const last = useRef({ count, lostAt: -Infinity });
  useLayoutEffect(() => {
    const lostAt = count < last.current.count ? performance.now() : last.current.lostAt;
    last.current = { count, lostAt };
  }, [count]);
  return () => performance.now() - last.current.lostAt < TIME_TO_LOOK;
}

/** How a line of the selected week's cart stands, and what can be done with it. */
export function useLineControls(item: CartItemModel) {
  const { product, product_type: type = '' } = item;
  const sku = lineSkuOf(product);
  const deliveryDate = useSelectedDeliveryDate();
  const cartId = useCartByDate(deliveryDate).id;
  const facility = useFacility();
  const planPortions = useUserPortionSize();
  const { cartAction } = useCartQuantities();
  const { decrementQuantityDisabled, removeFromCartDisabled } = useIsCartSkippable(
    deliveryDate,
    sku,
  );
  const isBusy = useAppSelector(
    ({ cartReducer }) => cartReducer[deliveryDate]?.items?.[product.id]?.state === STATES.FETCHING,
  );
  const showsPressAtOnce = !!useRemoteConfigValue(remoteConfigKeys.ENABLE_FAST_ATC);
  const asPressed = useCartItem(sku)?.quantity ?? 0;
  const hasJustLostLine = useHasJustLostLine(deliveryDate);

  // A change that would empty a box which has to stay is refused by `cartAction`, in words.
  const change = (eventType: CartEventType) => {
    if (eventType !== cartEventTypes.increment && hasJustLostLine()) return;
    const sizes = product.product_detail_info?.portions?.map(({ size }) => Number(size));
    void cartAction(
      {
        deliveryDate,
        cartId,
        facility,
        product_id: product.id,
        product_sku: sku,
        product_type: getProductTypeForCart(type),
        selectedProtein: product.protein?.[0] ?? {},
      },
      {
        eventOrigin: eventOrigins.Cart,
        eventType,
        product: { ...item, portionSize: calculatePortionSize(sizes, planPortions) },
      },
    );
  };

  return {
    quantity: isBusy && !showsPressAtOnce ? item.quantity : asPressed,
    isBusy,
    isCartReady: useIsFlexCartReady(deliveryDate),
    isLastUnit: decrementQuantityDisabled,
    isLastLine: removeFromCartDisabled,
    increment: useGuarded(() => change(cartEventTypes.increment)),
    decrement: useGuarded(() => change(cartEventTypes.decrement)),
    remove: useGuarded(() => change(cartEventTypes.remove)),
    openProduct: () =>
      goToProductDetailScreen({
        productSKU: sku,
        productType: getProductTypeForProductDetail(type),
        productName: product.name ?? '',
        deliveryDate,
        productDeliveryDate: deliveryDate,
      }),
  };
}
