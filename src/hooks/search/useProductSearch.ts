import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { PLATFORM } from '@/services/device/platform';
import {
  facetFilter,
  LOADING,
  NOTHING_FOUND,
  searchCache,
  searchIdOf,
  type NumericFilters,
  type SearchAnswer,
  type SearchOutcome,
  type SearchParams,
} from '@/services/search';
import { selectMyMenuSearchTerm } from '@/state/search/selectors';
import type { UserModel } from '@/state/user/types';
import { useAppSelector, useAppStore } from '../store';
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
  /** Counts in the service's statistics, under these tags. Without a text nothing is searched then. */
  enableAnalytics?: boolean;
  analyticsTags?: readonly string[];
  /** The customer's identifier, for the request that asks for the date's key. */
  userToken?: UserModel['id'];
}

export interface ProductSearch extends SearchAnswer {
  /** Hits and facets are empty unless it is "ready": they never belong to other inputs. */
  status: 'loading' | 'ready' | 'failed';
  retry: () => void;
}

const APP_TAGS = ['app', PLATFORM];

/** The products of a week that fit the inputs. What was found before is there at the first drawing. */
export function useProductSearch({
  date,
  query,
  userToken,
  ...inputs
}: SearchInputs): ProductSearch {
  const text = useAppSelector((state) => (query ?? selectMyMenuSearchTerm(state)).trim());
  const { key, isAsking, hasFailed, askAgain } = useSearchKey(date, userToken);
  const params = paramsOf({ ...inputs, query: text });
  const wanted = key && JSON.stringify([date, params]);
  const id = key && searchIdOf(key, params);

  const watch = useCallback(
    (onChange: () => void) => (id ? searchCache.watch(id, onChange) : () => {}),
    [id],
  );
  const outcome = useSyncExternalStore(watch, () => (id ? searchCache.read(id) : LOADING));

  const isKeyRefused = outcome.status === 'failed' && outcome.isKeyRefused;
  const isLost = outcome.status === 'failed' && !isKeyRefused;
  const { dispatch } = useAppStore();
  useEffect(() => {
    const repeat = searchCache.retryFailed;
    if (isLost) dispatch({ type: 'KEEP_FAILED_READ', name: 'search', repeat });
  }, [dispatch, isLost]);

  const retry = () => {
    if (hasFailed || isKeyRefused) askAgain();
    searchCache.retryFailed();
  };

  const answer = useAnswer(outcome, wanted);
  if (answer) return { status: 'ready', ...answer, retry };
  const isFailed = hasFailed || (outcome.status === 'failed' && !(isKeyRefused && isAsking));
  return { status: isFailed ? 'failed' : 'loading', ...NOTHING_FOUND, retry };
}

/**
 * Every load of the user record brings the dates new keys, and so the same searches again. What was
 * found last stays until the new answer is there.
 */
function useAnswer(outcome: SearchOutcome, wanted: string): SearchAnswer | undefined {
  const [last, setLast] = useState<{ wanted: string; answer?: SearchAnswer }>({ wanted: '' });
  const lastAnswer = last.wanted === wanted ? last.answer : undefined;
  const answer = outcome.status === 'ready' ? outcome.answer : lastAnswer;
  if (last.wanted !== wanted || last.answer !== answer) setLast({ wanted, answer });
  return answer;
}

const paramsOf = (inputs: Omit<SearchInputs, 'date' | 'userToken'>): SearchParams => ({
  query: inputs.query,
  filters: inputs.filter || undefined,
  numericFilters: inputs.numericFilter?.length ? inputs.numericFilter : undefined,
  facetFilters: inputs.refinement ? [facetFilter('categories', inputs.refinement)] : undefined,
  hitsPerPage: inputs.hitsPerPage,
  facets: ['categories', 'allergens'],
  maxValuesPerFacet: 200,
  distinct: true,
  analytics: !!inputs.enableAnalytics,
  clickAnalytics: !!inputs.enableAnalytics,
  analyticsTags: inputs.enableAnalytics ? (inputs.analyticsTags ?? APP_TAGS) : undefined,
});
