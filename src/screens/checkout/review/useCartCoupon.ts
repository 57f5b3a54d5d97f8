import { useEffect, useEffectEvent, useRef } from 'react';

import { useCartBySelectedDate } from '@/hooks/cart';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useIsShown } from '@/hooks/useIsShown';
import { useCurrentUserId } from '@/hooks/user';
import { ask } from '@/state/ask';
import { applyCoupon } from '@/state/cart/actions';
import { clear, fetchCoupon } from '@/state/coupon/actions';

const isSameCode = (one = '', other = '') => one.toUpperCase() === other.toUpperCase();

/**
 * Has the cart's coupon checked again, and gives the cart the one in force. A coupon that the cart
 * has gives way only to a code that the customer entered.
 */
export function useCartCoupon(): void {
  const store = useAppStore();
  const isShown = useIsShown();
  const userId = useCurrentUserId();
  const date = useSelectedDeliveryDate();
  const { id: cartId, type: cartOrigin, coupon } = useCartBySelectedDate();
  const ownCode = coupon?.code;
  const held = useAppSelector((state) => state.couponReducer.latestCouponApplied);
  const isEntered = useAppSelector((state) => state.couponReducer.isCouponEntered);
  const heldCode = held.isValid && !held.error ? held.code : undefined;
  // The slice takes every code that passes a check for an entered one, ours too.
  const checkedCode = useRef<string>(undefined);

  const check = useEffectEvent(async (code: string, customer: number) => {
    checkedCode.current = code;
    await ask(store, fetchCoupon({ code, userId: customer, cartOrigin }));
    // A late answer would wait in the slice for the checkout of another week.
    const { latestCouponApplied } = store.getState().couponReducer;
    if (!isShown() && isSameCode(latestCouponApplied.code, code)) store.dispatch(clear());
  });
  useEffect(() => {
    if (ownCode && userId && !heldCode) void check(ownCode, userId);
  }, [ownCode, userId, heldCode]);

  useEffect(() => {
    if (!cartId || !heldCode || (ownCode && !isEntered)) return;
    if (isSameCode(heldCode, ownCode) || isSameCode(heldCode, checkedCode.current)) return;
    // From here on the old code is one like any other, which the customer may enter again.
    checkedCode.current = undefined;
    store.dispatch(applyCoupon(cartId, heldCode, date));
  }, [store, cartId, date, heldCode, ownCode, isEntered]);

  useEffect(() => () => void store.dispatch(clear()), [store]);
}
