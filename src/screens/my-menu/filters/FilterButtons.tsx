/*
 * Holds the two buttons at the foot of the filter screen: one empties the filters and the search
 * text, the other goes back. For half a second after the applied filters change, the first button
 * is shown as loading. That state is worked out from the store, so it follows a change made
 * anywhere, not just here.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { ButtonWithLogAnalyticsOnPress } from '@/components/kit/buttons/Button';
import { NO_SLOP } from '@/components/kit/buttons/noSlop';
import { COLUMN } from '@/components/kit/layout/column';
import { Loading } from '@/components/kit/overlays/Loading';
import { SHADOWS, tailwind } from '@/components/kit/style';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import { clearAppliedFilters, clearMyMenuSearchTerm } from '@/state/search/actions';
import { selectAppliedFilters } from '@/state/search/selectors';

const BUSY_TIME = 500;

/** "Clear all" and the way back to the menu. */
export function FilterButtons() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  // As a string the filters are compared by content, so a new array with the same filters does not
  // count as a change.
  const filters = useAppSelector((state) => JSON.stringify(selectAppliedFilters(state)));
  const isLoading = useHasJustChanged(filters);
  const clearAll = () => {
    dispatch(clearAppliedFilters());
    dispatch(clearMyMenuSearchTerm());
  };
  return (
    <View style={[tailwind('bg-white'), SHADOWS.bottomBar]}>
      <View style={[COLUMN, tailwind('flex-row gap-3 px-4 py-3')]}>
        <Loading isLoading={isLoading} loaderSize="small" classes="rounded-full">
          <ButtonWithLogAnalyticsOnPress
            testID="clear-all-filters-button"
            variant="SECONDARY"
            buttonClasses="flex-grow px-2"
            // A press that just misses "View Results" must not clear what somebody avoids.
            hitSlop={NO_SLOP}
            onPress={clearAll}
          >
            {translate('filterScreen.clearFilters')}
          </ButtonWithLogAnalyticsOnPress>
        </Loading>
        <View style={tailwind('flex-1')}>
          <ButtonWithLogAnalyticsOnPress
            testID="view-results-button"
            buttonClasses="flex-grow px-2"
            hasDebounce
            onPress={() => navigation.goBack()}
          >
            {translate('filterScreen.viewResults')}
          </ButtonWithLogAnalyticsOnPress>
        </View>
      </View>
    </View>
  );
}

function useHasJustChanged(value: string): boolean {
  // Starts as not recent, so filters that were applied before the screen opened show no loader.
  const [seen, setSeen] = useState({ value, isRecent: false });
  // Set while rendering, so the loader shows in the same pass as the new value. The comparison
  // ends the loop, as the next pass finds both values equal.
  if (seen.value !== value) setSeen({ value, isRecent: true });
  useEffect(() => {
    if (!seen.isRecent) return undefined;
    const timer = setTimeout(() => setSeen({ ...seen, isRecent: false }), BUSY_TIME);
    // A further change within the 500 ms makes a new seen object, which stops the old timer and
    // starts the time afresh.
    return () => clearTimeout(timer);
  }, [seen]);
  return seen.isRecent;
}
