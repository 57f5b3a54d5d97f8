import { useEffect, useEffectEvent, useRef } from 'react';

import { useCartBySelectedDate } from '@/hooks/cart';
import { useSelectedDeliveryDate } from '@/hooks/delivery';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useIsMounted } from '@/hooks/useIsMounted';
import { useCurrentUserId } from '@/hooks/user';
import { ask } from '@/state/ask';
import { applyCoupon } from '@/state/cart/actions';
import { clear, fetchCoupon } from '@/state/coupon/actions';
import { couponForPlan } from '@/state/coupon/eligibility';
import { selectCouponInForce, selectIsCouponEntered } from '@/state/coupon/selectors';
import type { RootState } from '@/state/contract';
import { selectOwnPlan } from '@/state/upsell/ownPlan';
import { selectIsEligibleForReactivation } from '@/state/upsell/selectors';
import { isSameCode } from '@/utilities/text';

const selectHeldCode = (state: RootState): string | undefined =>
  couponForPlan(selectCouponInForce(state), selectOwnPlan(state).code)?.code || undefined;

/**
 * Has the cart's coupon checked again, and gives the cart the one in force. A coupon that the cart
 * has gives way only to a code that the customer entered.
 */
export function useCartCoupon(): void {
  const store = useAppStore();
  const isMounted = useIsMounted();
  const userId = useCurrentUserId();
  const date = useSelectedDeliveryDate();
  const { id: cartId, type: cartOrigin, coupon } = useCartBySelectedDate();
  const ownCode = coupon?.code;
  const heldCode = useAppSelector(selectHeldCode);
  const isEntered = useAppSelector(selectIsCouponEntered);
  // What came from the cart does not go back to it, should the service take it off.
  const checkedCode = useRef<string>(undefined);

  const check = useEffectEvent(async (code: string, customer: number) => {
    checkedCode.current = code;
    await ask(store, fetchCoupon({ code, userId: customer, cartOrigin }));
    // A late answer would wait in the slice for the checkout of another week.
    const { latestCouponApplied } = store.getState().couponReducer;
    if (!isMounted() && isSameCode(latestCouponApplied.code, code)) store.dispatch(clear());
  });
  useEffect(() => {
    if (!ownCode || !userId || isEntered || isSameCode(heldCode, ownCode)) return;
    void check(ownCode, userId);
  }, [ownCode, userId, heldCode, isEntered]);

  useEffect(() => {
    if (!cartId || !heldCode || isSameCode(heldCode, ownCode)) return;
    if (!isEntered && (ownCode || isSameCode(heldCode, checkedCode.current))) return;
    void ask(store, applyCoupon(cartId, heldCode, date)).then(({ ok }) => {
      // Else the code would stand on the bill as if it counted, and entering it again do nothing.
      if (!ok && isEntered) store.dispatch(clear());
    });
  }, [store, cartId, date, heldCode, ownCode, isEntered]);

  useEffect(() => {
    const inForce = () => selectCouponInForce(store.getState()).code;
    const broughtAlong = inForce();
    return () => {
      // A former subscriber's offer to come back is not the checkout's to end.
      const isOffer = selectIsEligibleForReactivation(store.getState());
      if (!isOffer || inForce() !== broughtAlong) store.dispatch(clear());
    };
  }, [store]);
}
