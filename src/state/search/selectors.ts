import type { RootState } from '../contract';
import type { AppliedFilter, SearchKeyModel } from './types';

/** An empty text while the date has none. */
export const selectSearchKey = (state: RootState, deliveryDate: string): SearchKeyModel =>
  state.searchReducer.keys[deliveryDate] ?? '';

export const selectAppliedFilters = (state: RootState): readonly AppliedFilter[] =>
  state.searchReducer.appliedFilters;

/** As many as there are pills. */
export const selectFilterCount = (state: RootState): number => selectAppliedFilters(state).length;

export const selectMyMenuSearchTerm = (state: RootState): string =>
  state.searchReducer.myMenuSearchTerm ?? '';
