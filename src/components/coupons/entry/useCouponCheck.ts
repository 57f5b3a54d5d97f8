import { useContext, useEffect, useEffectEvent, useRef } from 'react';

import { PurchaseContext } from '@/hooks/plan/purchase';
import { useAppStore } from '@/hooks/store';
import { about, showNotSavedToast, showSavedToast, useSave } from '@/hooks/useSave';
import translate from '@/i18n';
import { ask } from '@/state/ask';
import { STATES, type StoreAccess } from '@/state/contract';
import { clearCoupon, fetchCoupon, fetchIsCouponValid } from '@/state/coupon/actions';
import { getCouponError } from '@/state/coupon/texts';
import type { CouponQuestion, CouponRecord } from '@/state/coupon/types';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import type { Purchase } from '@/state/upsell/choices';

export interface CheckedFor {
  /** Checks the code for a subscription, not for a cart. */
  isSubscriptionForm?: boolean;
  cartOrigin?: string;
  /** Of the plan beside the form. */
  planCode?: string;
  /** False once the customer has taken the code back. One who has only left the page still gets it. */
  isWanted?: () => boolean;
}

/** Why a code is not in force. */
export type Refusal = Pick<CouponRecord, 'error'>;

const isCouponErrorEval = ({ state, error, isValid }: CouponRecord): boolean =>
  state === STATES.ERROR || !!error || isValid === false;

/** Gives the refusal, null when the code is in force, and nothing for one that was taken back. */
async function check(
  store: StoreAccess,
  code: string,
  {
    isSubscriptionForm = false,
    cartOrigin = CART_TYPES.CURATED,
    planCode,
    isWanted = () => true,
  }: CheckedFor,
  purchase: Purchase | undefined,
  onAsk: (question?: CouponQuestion) => void,
): Promise<Refusal | null | undefined> {
  const userId = store.getState().userReducer.user?.id;
  const asker = { isEntered: true, isWanted, purchase, planCode };
  const request =
    isSubscriptionForm || !userId
      ? fetchIsCouponValid(code, asker)
      : fetchCoupon({ code, userId, cartOrigin, ...asker });
  onAsk(request.question);
  const { ok, state } = await ask(store, request);
  if (!isWanted()) return undefined;
  const { coupon } = state.couponReducer;
  return ok && !isCouponErrorEval(coupon) ? null : { error: coupon.error };
}

interface Entered {
  code: string;
  onRefused?: () => void;
}

/**
 * Belongs to the section around the form, which closes as soon as a code is good. It has no `place`:
 * a customer who has taken a code back must not wait for it.
 */
export function useCouponCheck(checkedFor: CheckedFor, onApplied: () => void) {
  const store = useAppStore();
  // None at the checkout of a single order.
  const purchase = useContext(PurchaseContext);
  const asked = useRef<CouponQuestion>(undefined);
  const drop = useEffectEvent(() => {
    // Who has taken a code back can buy without it at once.
    const isTakenBack = !!asked.current && checkedFor.isWanted?.() === false;
    if (isTakenBack) store.dispatch({ type: 'coupon/CHECK_DROPPED', question: asked.current });
  });
  useEffect(() => () => drop(), []);
  const { save, isSaving, outcome } = useSave({
    task: ({ code }: Entered) =>
      check(store, code, checkedFor, purchase, (question) => (asked.current = question)),
    onEnd: (refusal, { sent }) => {
      if (refusal === null) onApplied();
      else if (refusal) sent.onRefused?.();
    },
    tellWhoLeft: (refusal, { code }) => {
      if (refusal === undefined) return;
      store.dispatch(clearCoupon());
      if (refusal) showNotSavedToast(about(code, getCouponError(refusal.error)));
      else showSavedToast(about(code, translate('coupon.isApplied')));
    },
  });
  return {
    check: (code: string, onRefused?: () => void) => save({ code, onRefused }),
    isChecking: isSaving,
    refusal: (!isSaving && outcome) || undefined,
  };
}
