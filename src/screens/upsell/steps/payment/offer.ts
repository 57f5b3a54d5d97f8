import { STATES, type RootState } from '@/state/contract';
import { selectIsCouponAwaited } from '@/state/coupon/selectors';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import { selectAreReadyMealsSold } from '@/state/upsell/readyMealsArea';
import { selectSignupPlan } from '@/state/upsell/signupPlan';

/** Whether the selected plan can be bought, for this address and at the price that is shown. */
export function selectOffer(state: RootState): 'priced' | 'pricing' | 'failed' | 'notSold' {
  const { plan, state: prices } = selectSignupPlan(state);
  // The postal code that was checked for ready meals may differ from that of the address.
  if (isReadyToEatPlan(plan?.planTag) && !selectAreReadyMealsSold(state)) return 'notSold';
  if (prices === STATES.FETCHING) return 'pricing';
  // The old prices may be for another province or coupon.
  if (prices === STATES.ERROR) return 'failed';
  if (!plan?.id) return 'notSold';
  return selectIsCouponAwaited(state) ? 'pricing' : 'priced';
}
