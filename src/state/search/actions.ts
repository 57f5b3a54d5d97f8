/*
 * Builds the actions of the search: getting a key for a delivery date, and changing the search
 * texts and the applied filters. Only the key needs a request. `fetchV3SearchKey` describes it,
 * and `setSearchKey` or `setSearchKeyError` follows with the same delivery date, so that an
 * outcome can be matched to the date it was asked for. The other creators just carry a change, and
 * the menu's search text has actions of its own beside those of the general one.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../contract';
import type { UserModel } from '../user/types';
import type { SearchState } from './reducer';
import type { AppliedFilter, FilterIdentity, SearchKeyModel } from './types';

/**
 * The three actions about the key name their delivery date. Without it, a late answer could be
 * taken for that of another date.
 */
declare module '../contract' {
  interface Actions {
    'search/FETCHING_KEY': Fetching & { deliveryDate: string };
    'search/SET_KEY': { key: SearchKeyModel; deliveryDate: string };
    'search/ERROR_KEY': { error: Failure; deliveryDate: string };
    'search/SET_SEARCH_TERM': { searchTerm: string };
    'search/CLEAR_SEARCH_TERM': object;
    'search/SET_MY_MENU_SEARCH_TERM': { searchTerm: string };
    'search/CLEAR_MY_MENU_SEARCH_TERM': object;
    'search/SET_APPLIED_FILTERS': { filters: readonly AppliedFilter[] };
    'search/CLEAR_APPLIED_FILTERS': object;
    'search/ADD_APPLIED_FILTER': { filter: AppliedFilter };
    'search/REMOVE_APPLIED_FILTER': { filter: FilterIdentity };
    'search/SET_ORIGINAL_ALLERGENS': { allergens?: SearchState['originalAllergens'] };

    // Nothing follows from these.
    'search/TRIGGER_FETCH_KEYS_ON_LOAD': object;
    'search/SET_ALLERGEN_SELECTIONS': object;
    'search/ADD_ALLERGEN_SELECTION': object;
    'search/REMOVE_ALLERGEN_SELECTION': object;
    'search/CLEAR_ALLERGEN_SELECTIONS': object;
    'search/SET_MENU_COUNTS': object;
  }
}

/**
 * Sent whole as the body of the request. The delivery date in it also names the entry for expiry
 * and goes along with the outcome.
 */
export type SearchKeyParams = {
  userAttributes: {
    /** "yyyy-MM-dd" */
    deliveryDate: string;
    province?: string | null;
    postalCode?: string | null;
    isOneTransitDay: number;
    /** "family_4_4" */
    plan?: string;
    weekNumber?: number;
  };
  /** The customer's identifier. */
  userToken?: UserModel['id'];
};

/**
 * The key comes in one of two places, in `data.searchKey` or as `key` at the top. The request's
 * `expects` accepts either, and `setSearchKey` reads both.
 */
type KeyReply = { data?: { searchKey?: string } | null; key?: string };

/**
 * The entity name contains the date, so the keys of two dates are kept apart. The request is a
 * post, yet `isRead` marks it as one that only reads. As `nextActionParams` it passes the bare
 * date, not an object, because that is what both outcome creators take as their second argument.
 */
export const fetchV3SearchKey = (params: SearchKeyParams): ActionOf<'search/FETCHING_KEY'> => ({
  type: 'search/FETCHING_KEY',
  deliveryDate: params.userAttributes.deliveryDate,
  expiryOptions: { entityName: `search-key-${params.userAttributes.deliveryDate}` },
  fetch: {
    url: `${config.apiBaseUrl}/algolia/search-key`,
    verb: 'post',
    isRead: true,
    params,
    expects: shape.either(
      shape.record({ data: shape.record({ searchKey: shape.filledText }) }),
      shape.record({ key: shape.filledText }),
    ),
    nextAction: setSearchKey,
    nextActionParams: params.userAttributes.deliveryDate,
    errorAction: setSearchKeyError,
  },
});

/**
 * With `||` an empty text falls through to the next place as well, which `??` would not allow: `{
 * data: null, key: 'abc' }` gives 'abc', and so does an empty `searchKey` beside that `key`.
 */
export const setSearchKey = (
  reply: KeyReply,
  deliveryDate: string,
): ActionOf<'search/SET_KEY'> => ({
  type: 'search/SET_KEY',
  key: reply.data?.searchKey || reply.key || '',
  deliveryDate,
});

/**
 * Keeps the date beside the error, so that the failure is tied to one delivery date and not to the
 * search as a whole.
 */
export const setSearchKeyError = (
  error: Failure,
  deliveryDate: string,
): ActionOf<'search/ERROR_KEY'> => ({ type: 'search/ERROR_KEY', error, deliveryDate });

/**
 * Called without a text, it sets an empty one.
 */
export const setSearchTerm = (searchTerm = ''): ActionOf<'search/SET_SEARCH_TERM'> => ({
  type: 'search/SET_SEARCH_TERM',
  searchTerm,
});

export const clearSearchTerm = (): ActionOf<'search/CLEAR_SEARCH_TERM'> => ({
  type: 'search/CLEAR_SEARCH_TERM',
});

/** The text that every search of the menu looks for. */
export const setMyMenuSearchTerm = (
  searchTerm = '',
): ActionOf<'search/SET_MY_MENU_SEARCH_TERM'> => ({
  type: 'search/SET_MY_MENU_SEARCH_TERM',
  searchTerm,
});

export const clearMyMenuSearchTerm = (): ActionOf<'search/CLEAR_MY_MENU_SEARCH_TERM'> => ({
  type: 'search/CLEAR_MY_MENU_SEARCH_TERM',
});

/** Several changes in one step, so that the menu searches once and never for a half of them. */
export const setAppliedFilters = (
  filters: readonly AppliedFilter[],
): ActionOf<'search/SET_APPLIED_FILTERS'> => ({ type: 'search/SET_APPLIED_FILTERS', filters });

/** Changes nothing when the filter is applied already. */
export const addAppliedFilter = (filter: AppliedFilter): ActionOf<'search/ADD_APPLIED_FILTER'> => ({
  type: 'search/ADD_APPLIED_FILTER',
  filter,
});

/**
 * Takes only what identifies a filter, so a caller can remove one without holding it in full.
 */
export const removeAppliedFilter = (
  filter: FilterIdentity,
): ActionOf<'search/REMOVE_APPLIED_FILTER'> => ({ type: 'search/REMOVE_APPLIED_FILTER', filter });

export const clearAppliedFilters = (): ActionOf<'search/CLEAR_APPLIED_FILTERS'> => ({
  type: 'search/CLEAR_APPLIED_FILTERS',
});
