import { useContext, useState } from 'react';

import { PurchaseContext } from '@/hooks/plan/purchase';
import { useAppSelector, useAppStore } from '@/hooks/store';
import { useIsHere } from '@/hooks/useIsHere';
import { about, showNotSavedToast, showSavedToast } from '@/hooks/useSave';
import translate from '@/i18n';
import { ask } from '@/state/ask';
import { STATES, type RootState } from '@/state/contract';
import { clearCoupon, fetchCoupon, fetchIsCouponValid } from '@/state/coupon/actions';
import { getCouponError } from '@/state/coupon/texts';
import type { CouponQuestion, CouponRecord } from '@/state/coupon/types';
import { CART_TYPES } from '@/state/delivery/cartTypes';
import { followSession } from '@/state/login/followSession';
import { selectSelectedPlan } from '@/state/upsell/selectedPlan';
import type { CodeEntry } from './useCodeEntry';

export interface CheckedFor {
  /** Checks the code for a subscription, not for a cart. */
  isSubscriptionForm?: boolean;
  cartOrigin?: string;
  /** Of the plan beside the form. */
  planCode?: string;
}

/** Why a code is not in force. */
interface Refusal extends Pick<CouponRecord, 'code' | 'error'> {
  /** It may be good for another plan. */
  planCode?: string;
}

const isCouponErrorEval = ({ state, error, isValid }: CouponRecord): boolean =>
  state === STATES.ERROR || !!error || isValid === false;

/** The check of what is typed, while it is on its way. */
export const findCheck = (state: RootState, typed?: string): CouponQuestion | undefined =>
  state.couponReducer.awaited?.find(({ code }) => !!code && code === typed?.trim());

/** Checks what is typed. The answer counts as long as the same code stands in the field, on whatever page. */
export function useCouponCheck(
  { typed, type, read }: CodeEntry,
  { isSubscriptionForm = false, cartOrigin = CART_TYPES.CURATED, planCode }: CheckedFor,
) {
  const store = useAppStore();
  const purchase = useContext(PurchaseContext);
  const isHere = useIsHere();
  const isChecking = useAppSelector((state) => !!findCheck(state, typed));
  const [refusal, setRefusal] = useState<Refusal>();
  const planIn = (state: RootState) =>
    planCode ?? (purchase && selectSelectedPlan(state, purchase).code);
  const currentPlan = useAppSelector(planIn);

  const check = async () => {
    const code = read()?.trim();
    if (!code || findCheck(store.getState(), code)) return;
    const isWanted = () => read()?.trim() === code;
    const userId = store.getState().userReducer.user?.id;
    const asker = { isEntered: true, isWanted, purchase, planCode };
    const hasSignedOut = followSession(store);
    const { ok, state } = await ask(
      store,
      isSubscriptionForm || !userId
        ? fetchIsCouponValid(code, asker)
        : fetchCoupon({ code, userId, cartOrigin, ...asker }),
    );
    if (!isWanted() || hasSignedOut()) return;
    const { coupon } = state.couponReducer;
    const isRefused = !ok || isCouponErrorEval(coupon);
    if (isRefused) setRefusal({ code, error: coupon.error, planCode: planIn(state) });
    else type(undefined);
    if (isHere()) return;
    store.dispatch(clearCoupon());
    if (isRefused) showNotSavedToast(about(code, getCouponError(coupon.error)));
    else showSavedToast(about(code, translate('coupon.isApplied')));
  };

  const code = typed?.trim();
  const isCurrent = refusal?.code === code && refusal?.planCode === currentPlan;
  return {
    check: () => void check(),
    isChecking,
    /** Of the code that stands in the field, for the plan on the page. */
    refusal: !isChecking && isCurrent ? refusal : undefined,
  };
}
