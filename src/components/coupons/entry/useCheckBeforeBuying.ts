import { createContext, useContext, useRef, type RefObject } from 'react';

import { RevealContext, type PagePart } from '@/components/frames/pageScrolling';
import { usePurchase } from '@/hooks/plan/purchase';
import { useAppStore } from '@/hooks/store';
import { selectCouponForSelectedPlan } from '@/state/coupon/selectors';
import { isCheckFailure } from '@/state/coupon/texts';
import { useCodeEntry } from './useCodeEntry';
import { useCouponCheck } from './useCouponCheck';

interface PageCheck extends ReturnType<typeof useCouponCheck> {
  /** Where the page shows the price. */
  price: RefObject<PagePart | null>;
}

/** On a page with a button that buys, all fields for a code share its check. */
export const PageCheckContext = createContext<PageCheck | undefined>(undefined);

/** In milliseconds. Sooner, the second half of a double press would land on something else. */
const SHOW_PRICE_AFTER = 500;

/**
 * For a page with a button that buys. The button first calls `isHeldBack`, and does nothing else if that is true:
 * a typed code is being checked then, and the customer has to see the new price or the refusal before the next press.
 */
export function useCheckBeforeBuying() {
  const { getState } = useAppStore();
  const purchase = usePurchase();
  const entry = useCodeEntry();
  const check = useCouponCheck(entry, { isSubscriptionForm: true });
  const price = useRef<PagePart>(null);
  const reveal = useContext(RevealContext);

  const isHeldBack = () => {
    const code = entry.read()?.trim();
    const inForce = selectCouponForSelectedPlan(getState(), purchase)?.code;
    const isRefused = !!check.refusal && !isCheckFailure(check.refusal.error);
    if (!code || isRefused || code.toUpperCase() === inForce?.toUpperCase()) return false;
    check.check(code);
    setTimeout(() => price.current && reveal(price.current), SHOW_PRICE_AFTER);
    return true;
  };
  return { isHeldBack, pageCheck: { ...check, price } };
}
