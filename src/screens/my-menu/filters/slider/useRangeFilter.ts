import { useAppDispatch, useAppSelector } from '@/hooks/store';
import { setAppliedFilters } from '@/state/search/actions';
import { selectAppliedFilters } from '@/state/search/selectors';
import type { RangeFilter } from '@/state/search/types';

type Bounds = Omit<RangeFilter, 'id' | 'type'>;

/** The applied range of a type, and the way to replace it: by another one, or by none. */
export function useRangeFilter(type: RangeFilter['type']) {
  const dispatch = useAppDispatch();
  const filters = useAppSelector(selectAppliedFilters);
  const applied = filters.find((filter): filter is RangeFilter => filter.type === type);
  const replace = (bounds?: Bounds) => {
    const others = filters.filter((filter) => filter !== applied);
    dispatch(setAppliedFilters(bounds ? [...others, { id: type, type, ...bounds }] : others));
  };
  return [applied, replace] as const;
}
