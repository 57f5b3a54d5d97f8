import { useAppSelector } from '@/hooks/store';
import { avoidedAmong } from '@/state/search/allergens/avoiding';
import { selectAppliedFilters } from '@/state/search/selectors';

/** Tells of the allergens that something names whether the customer avoids any of them. */
export const useIsAvoided = () => avoidedAmong(useAppSelector(selectAppliedFilters));
