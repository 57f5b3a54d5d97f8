import { createContext, useContext, useRef } from 'react';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { usePurchase } from '@/hooks/plan/purchase';
import { useAppStore } from '@/hooks/store';
import { selectCouponForSelectedPlan } from '@/state/coupon/selectors';
import { isCheckFailure } from '@/state/coupon/texts';
import { useCodeEntry } from './useCodeEntry';
import { useCouponCheck } from './useCouponCheck';

/** On a page with a button that buys, all fields for a code share this check. */
export const PageCheckContext = createContext<ReturnType<typeof useCheckBeforeBuying> | undefined>(
  undefined,
);

/** In milliseconds. Sooner, the second half of a double press would land on something else. */
const SHOW_PRICE_AFTER = 500;

/** For a page with a button that buys: a typed code is checked before anything is bought. */
export function useCheckBeforeBuying() {
  const { getState } = useAppStore();
  const purchase = usePurchase();
  const entry = useCodeEntry();
  const couponCheck = useCouponCheck(entry, { isSubscriptionForm: true });
  const price = useRef<PagePart>(null);
  const reveal = useContext(RevealContext);
  return {
    ...couponCheck,
    /** Where the page shows the price. */
    price,
    /**
     * The button calls it first, and does nothing else if it is true: the customer has to see the new price or
     * the refusal before the next press.
     */
    isHeldBack(): boolean {
      const code = entry.read()?.trim().toUpperCase();
      const inForce = selectCouponForSelectedPlan(getState(), purchase)?.code?.toUpperCase();
      const { refusal } = couponCheck;
      const isRefused = !!refusal && !isCheckFailure(refusal.error);
      if (!code || code === inForce || isRefused) return false;
      couponCheck.check();
      setTimeout(() => price.current && reveal(price.current), SHOW_PRICE_AFTER);
      return true;
    },
  };
}
