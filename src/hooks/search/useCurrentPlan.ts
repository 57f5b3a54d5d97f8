import { toPlanPrice, type PlanPrice } from '@/state/search/filterStrings';
import { selectCurrentPlan } from '@/state/upsell/selectors';
import { useAppSelector } from '../store';

/** What a portion of the customer's plan costs, once that is known. */
export function useCurrentPlan(): PlanPrice | undefined {
  const plan = useAppSelector((state) => selectCurrentPlan(state).currentPlan);
  const provinceCode = useAppSelector((state) => state.userReducer.user?.province_code);
  return toPlanPrice(plan?.planTag, plan?.pricing.pricePerPortion, provinceCode);
}
