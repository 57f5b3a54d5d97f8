import { l1Clause } from '@/services/search';
import {
  convertFiltersToAlgoliaString,
  generateAlgoliaFilter,
  toPlanPrice,
  type PlanPrice,
} from '@/state/search/filterStrings';
import { selectAppliedFilters } from '@/state/search/selectors';
import { selectCurrentPlan } from '@/state/upsell/selectors';
import { useAppSelector } from '../store';

/** The inputs of the search for a top-level category ("3MKMain") with the applied filters. */
export function useMenuFilters(l1Code: string) {
  const filters = useAppSelector(selectAppliedFilters);
  const planPrice = usePlanPrice();
  const base = l1Clause(l1Code);
  return {
    filter: generateAlgoliaFilter(filters, base),
    numericFilter: convertFiltersToAlgoliaString(filters, base, planPrice),
  };
}

/** What a portion of the customer's plan costs, once that is known. */
export function usePlanPrice(): PlanPrice | undefined {
  const plan = useAppSelector((state) => selectCurrentPlan(state).currentPlan);
  const provinceCode = useAppSelector((state) => state.userReducer.user?.province_code);
  return toPlanPrice(plan?.planTag, plan?.pricing.pricePerPortion, provinceCode);
}
