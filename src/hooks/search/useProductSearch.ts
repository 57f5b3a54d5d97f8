import { useCallback, useSyncExternalStore } from 'react';
import {
  facetFilter,
  LOADING,
  searchCache,
  searchIdOf,
  type NumericFilters,
  type SearchAnswer,
  type SearchParams,
} from '@/services/search';
import { selectMyMenuSearchTerm } from '@/state/search/selectors';
import { useAppSelector } from '../store';
import { useSearchKey } from './useSearchKey';

export interface SearchInputs {
  /** The delivery date whose products are searched. Without one the search waits. */
  date: string;
  filter?: string;
  numericFilter?: NumericFilters;
  /** The label of the one sub-category to show. */
  refinement?: string;
  /** In place of the text that the customer looks for. */
  query?: string;
  /** Without it, as many as the index gives by itself. */
  hitsPerPage?: number;
}

export interface ProductSearch extends SearchAnswer {
  /** Hits and facets are empty unless it is "ready": they never belong to an earlier search. */
  status: 'loading' | 'ready' | 'failed';
  retry: () => void;
}

const NOTHING: SearchAnswer = { hits: [], facets: { categories: [], allergens: [] } };

/** The products of a week that fit the inputs. What was found before is there at the first drawing. */
export function useProductSearch({ date, query, ...inputs }: SearchInputs): ProductSearch {
  const text = useAppSelector((state) => (query ?? selectMyMenuSearchTerm(state)).trim());
  const { key, isAsking, hasFailed, askAgain } = useSearchKey(date);
  const id = key && searchIdOf(key, paramsOf({ ...inputs, query: text }));

  const watch = useCallback(
    (onChange: () => void) => (id ? searchCache.watch(id, onChange) : () => {}),
    [id],
  );
  const outcome = useSyncExternalStore(watch, () => (id ? searchCache.read(id) : LOADING));

  const isKeyRefused = outcome.status === 'failed' && outcome.isKeyRefused;
  const retry = () => {
    if (hasFailed || isKeyRefused) askAgain();
    searchCache.retryFailed();
  };

  if (outcome.status === 'ready') return { status: 'ready', ...outcome.answer, retry };
  const isFailed = hasFailed || (outcome.status === 'failed' && !(isKeyRefused && isAsking));
  return { status: isFailed ? 'failed' : 'loading', ...NOTHING, retry };
}

const paramsOf = (inputs: Omit<SearchInputs, 'date'>): SearchParams => ({
  query: inputs.query,
  filters: inputs.filter || undefined,
  numericFilters: inputs.numericFilter?.length ? inputs.numericFilter : undefined,
  facetFilters: inputs.refinement ? [facetFilter('categories', inputs.refinement)] : undefined,
  hitsPerPage: inputs.hitsPerPage,
  facets: ['categories', 'allergens'],
  maxValuesPerFacet: 200,
  distinct: true,
  analytics: false,
  clickAnalytics: false,
});
