/*
 * Lays out the name search, the applied filters as removable pills and the sections of filters in
 * one modal page. The choices live in the store: the pills are read from there and removing one
 * dispatches at once, so leaving the page has nothing to save. The one piece of local state ties
 * the sliders to the scrolling.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { ModalPage } from '@/components/frames/ModalPage';
import { COLUMN } from '@/components/kit/layout/column';
import { tailwind } from '@/components/kit/style';
import { useOwnOrSelectedDate } from '@/hooks/delivery';
import { useAppDispatch, useAppSelector } from '@/hooks/store';
import translate from '@/i18n';
import type { MyMenuStackParams } from '@/navigation/routes';
import { removeAppliedFilter } from '@/state/search/actions';
import { selectAppliedFilters } from '@/state/search/selectors';
import { AppliedFiltersSection } from './filters/AppliedFiltersSection';
import { FilterButtons } from './filters/FilterButtons';
import { FilterSections } from './filters/FilterSections';
import { SearchScreenInputWithAutocomplete } from './filters/nameSearch/SearchScreenInputWithAutocomplete';
import { HoldContext } from './filters/slider/Handle';

/** Narrows the menu. Every choice holds at once, however the screen is left. */
export function FiltersScreen() {
  const dispatch = useAppDispatch();
  // The Partial lets the route come without parameters, which is why they are read with a question
  // mark below.
  const { params } = useRoute<RouteProp<Partial<MyMenuStackParams>, 'Filters'>>();
  // The date from the link goes in, and the result serves both the search field and the sections,
  // so the two work on the same week.
  const date = useOwnOrSelectedDate(params?.selectedDeliveryDate);
  const appliedFilters = useAppSelector(selectAppliedFilters);
  // A slider's handle reports through HoldContext when it is held. The list stops scrolling for
  // that time, or a drag could move the page instead of the handle.
  const [isHandleHeld, setIsHandleHeld] = useState(false);
  return (
    <ModalPage
      testID="filters-screen"
      isFullWidth
      hasTabs
      isScrollView={false}
      headingText={translate('filterScreen.title')}
      headingClasses="text-xl"
      headingNumberOfLines={1}
      headerContainerClasses="pt-4"
      bottomViewStyles={tailwind('h-0')}
    >
      <View style={[COLUMN, tailwind('z-10 px-4 pb-2')]}>
        <SearchScreenInputWithAutocomplete
          usageContext="myMenu"
          date={date}
          filter={params?.readyToCookFilter}
        />
      </View>
      <ScrollView
        scrollEnabled={!isHandleHeld}
        style={tailwind('flex-1')}
        contentContainerStyle={[COLUMN, tailwind('px-4 pb-4')]}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        // Another line of pills must not move the boxes under the finger.
        maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      >
        <AppliedFiltersSection
          appliedFilters={appliedFilters}
          onRemoveFilter={(filter) => dispatch(removeAppliedFilter(filter))}
        />
        <HoldContext value={setIsHandleHeld}>
          <FilterSections date={date} />
        </HoldContext>
      </ScrollView>
      <FilterButtons />
    </ModalPage>
  );
}
