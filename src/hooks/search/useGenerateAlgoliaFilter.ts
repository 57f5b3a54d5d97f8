import {
  convertFiltersToAlgoliaString,
  filtersFor,
  generateAlgoliaFilter,
} from '@/state/search/filterStrings';
import { selectAppliedFilters } from '@/state/search/selectors';
import { useAppSelector } from '../store';
import { useCurrentPlan } from './useCurrentPlan';

/** The applied filters that narrow a category, given as its clause, and the inputs of its search. */
export function useGenerateAlgoliaFilter(base = '') {
  const filters = filtersFor(base, useAppSelector(selectAppliedFilters));
  const plan = useCurrentPlan();
  return {
    filters,
    filter: generateAlgoliaFilter(filters, base, plan),
    numericFilter: convertFiltersToAlgoliaString(filters, plan),
  };
}
