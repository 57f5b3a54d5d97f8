import { STATES, type RootState } from '@/state/contract';
import { selectIsCouponAwaited } from '@/state/coupon/selectors';
import { isReadyToEatPlan } from '@/state/upsell/constants';
import { selectSelectedPlan } from '@/state/upsell/selectors';
import { selectReadyToEatProvinces } from '../../readyToEatArea';

/** The postal code that was checked for ready-to-eat meals need not be that of the address. */
function isOutOfArea(state: RootState): boolean {
  const provinces = selectReadyToEatProvinces(state);
  return !!provinces && !provinces.some((code) => code === state.userReducer.address?.provinceCode);
}

/** Whether the selected plan can be bought, for this address and at the price that is shown. */
export function selectOffer(state: RootState): 'priced' | 'pricing' | 'failed' | 'notSold' {
  const { plan, state: prices } = selectSelectedPlan(state);
  if (isReadyToEatPlan(plan?.planTag) && isOutOfArea(state)) return 'notSold';
  if (prices === STATES.FETCHING) return 'pricing';
  // The prices that are left may be those of another province or coupon.
  if (prices === STATES.ERROR) return 'failed';
  if (!plan?.id) return 'notSold';
  return selectIsCouponAwaited(state) ? 'pricing' : 'priced';
}
