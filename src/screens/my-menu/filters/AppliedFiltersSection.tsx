/*
 * Shows the filters in force as a row of removable pills, or nothing at all when there are none.
 * The filters come in as a prop and removal goes out through the callback, so this component keeps
 * no state of its own. Before drawing, the list is split into three runs by type and item type,
 * and each filter is turned into the text for its pill.
 */
import { View } from 'react-native';

import { tailwind } from '@/components/kit/style';
import { TitleText } from '@/components/kit/text/TitleText';
import translate from '@/i18n';
import {
  FILTER_TYPE_ALLERGENS,
  ITEM_TYPE_GROUP,
  ITEM_TYPE_ITEM,
  type AppliedFilter,
} from '@/state/search/types';
import { RemovablePill } from '../RemovablePill';

interface Props {
  appliedFilters: readonly AppliedFilter[];
  /**
   * Gets the very filter object that the pill was made from.
   */
  onRemoveFilter: (filter: AppliedFilter) => void;
}

/** A pill for each applied filter, with a cross that takes it away. */
export function AppliedFiltersSection({ appliedFilters, onRemoveFilter }: Props) {
  // Leaves out the heading and the bottom border too, not just the pills.
  if (appliedFilters.length === 0) return null;
  return (
    <View style={tailwind('pt-2 pb-4 border-b border-separator')}>
      <TitleText text={translate('filterScreen.appliedFilters')} classes="text-xs mb-2" />
      <View style={tailwind('flex-row flex-wrap gap-2')}>
        {sortFilters(appliedFilters).map((filter) => (
          <RemovablePill
            key={`${filter.type}-${filter.id}`}
            testID={`applied-filter-${filter.id}`}
            text={textOf(filter)}
            removeLabel={translate('filterScreen.removeFilter', { name: textOf(filter) })}
            onRemove={() => onRemoveFilter(filter)}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The prefix tells an avoided food from a wanted one: the allergen group Fish reads "Avoid Fish",
 * the protein reads "Fish".
 */
const textOf = ({ type, label }: AppliedFilter): string =>
  type === FILTER_TYPE_ALLERGENS ? `${translate('filterScreen.avoid')} ${label}` : label;

/** What is avoided comes last, whole groups before single ingredients. */
const sortFilters = (filters: readonly AppliedFilter[]): AppliedFilter[] => [
  ...filters.filter((filter) => filter.type !== FILTER_TYPE_ALLERGENS),
  ...filters.filter(
    (filter) => filter.type === FILTER_TYPE_ALLERGENS && filter.itemType === ITEM_TYPE_GROUP,
  ),
  ...filters.filter(
    (filter) => filter.type === FILTER_TYPE_ALLERGENS && filter.itemType === ITEM_TYPE_ITEM,
  ),
];
