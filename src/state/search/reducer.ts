import { getError, type ErrorInfo } from '../apiErrors';
import { createReducer, STATES, type Failure, type RequestState } from '../contract';
import { forgetPast } from '../forgetPast';
import { isSameFilter, withoutFilter, type AppliedFilter, type SearchKeyModel } from './types';

declare module '../contract' {
  interface RootState {
    searchReducer: SearchState;
  }
}

type ByDate<T> = Readonly<Partial<Record<string, T>>>;

export interface SearchState {
  /** By delivery date. A key stays until another one arrives for its date. */
  keys: ByDate<SearchKeyModel>;
  /** Of the last request for each date's key. */
  keyStates: ByDate<RequestState>;
  /** The last failure of such a request, until the next key arrives. */
  errorInfo?: ErrorInfo | Failure;
  /** The text that a link had the menu look for. */
  searchTerm: string | null;
  /** The text that every search of the menu looks for. */
  myMenuSearchTerm: string | null;
  /** In the order of their choice. */
  appliedFilters: readonly AppliedFilter[];
  /** Neither of these is read by a page. */
  allergenSelections: Readonly<Record<string, unknown>>;
  originalAllergens: Readonly<Record<string, unknown>>;
}

const initialState: SearchState = {
  keys: {},
  keyStates: {},
  searchTerm: null,
  myMenuSearchTerm: null,
  appliedFilters: [],
  allergenSelections: {},
  originalAllergens: {},
};

const mark = (state: SearchState, date: string, keyState: RequestState): SearchState => ({
  ...state,
  keyStates: { ...state.keyStates, [date]: keyState },
});

export const searchReducer = createReducer<SearchState>(initialState, {
  'search/FETCHING_KEY': (state, { deliveryDate }) => mark(state, deliveryDate, STATES.FETCHING),
  'search/SET_KEY': (state, { deliveryDate, key }) => ({
    ...mark(state, deliveryDate, STATES.SUCCESS),
    keys: { ...state.keys, [deliveryDate]: key },
    errorInfo: undefined,
  }),
  'search/ERROR_KEY': (state, { deliveryDate, error }) => ({
    ...mark(state, deliveryDate, STATES.ERROR),
    errorInfo: getError(error),
  }),

  'search/SET_SEARCH_TERM': (state, { searchTerm }) => ({ ...state, searchTerm }),
  'search/CLEAR_SEARCH_TERM': (state) => ({ ...state, searchTerm: null }),
  'search/SET_MY_MENU_SEARCH_TERM': (state, { searchTerm }) => ({
    ...state,
    myMenuSearchTerm: searchTerm,
  }),
  'search/CLEAR_MY_MENU_SEARCH_TERM': (state) => ({ ...state, myMenuSearchTerm: null }),

  'search/SET_APPLIED_FILTERS': (state, { filters }) => ({ ...state, appliedFilters: filters }),
  'search/CLEAR_APPLIED_FILTERS': (state) => ({
    ...state,
    appliedFilters: [],
    allergenSelections: {},
  }),
  'search/ADD_APPLIED_FILTER': (state, { filter }) =>
    state.appliedFilters.some((applied) => isSameFilter(applied, filter))
      ? state
      : { ...state, appliedFilters: [...state.appliedFilters, filter] },
  'search/REMOVE_APPLIED_FILTER': (state, { filter }) => ({
    ...state,
    appliedFilters: withoutFilter(state.appliedFilters, filter),
  }),
  'search/SET_ORIGINAL_ALLERGENS': (state, { allergens = {} }) => ({
    ...state,
    originalAllergens: allergens,
  }),

  'delivery/WEEKS_OVER': forgetPast,
  'login/CLEAR': () => initialState,
});
