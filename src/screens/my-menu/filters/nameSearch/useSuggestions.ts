import { useEffect, useState } from 'react';

import { useAppSelector } from '@/hooks/store';
import { searchProducts } from '@/services/search';
import { generateAlgoliaFilter } from '@/state/search/filterStrings';
import { selectAppliedFilters, selectSearchKey } from '@/state/search/selectors';

export interface LookUp {
  text: string;
  /** Milliseconds to wait for another letter. */
  delay: number;
}

const NONE: readonly string[] = [];

/** Up to three names of products for the latest look-up. Answers to earlier ones are ignored. */
export function useSuggestions(date: string, lookUp?: LookUp): readonly string[] {
  const key = useAppSelector((state) => selectSearchKey(state, date));
  // Nobody is offered a dish with what she avoids.
  const filters = useAppSelector((state) =>
    generateAlgoliaFilter(selectAppliedFilters(state).filter(({ type }) => type === 'allergens')),
  );
  const [names, setNames] = useState(NONE);
  const query = lookUp?.text.trim() ?? '';
  const delay = lookUp?.delay;

  useEffect(() => {
    if (!key || query.length < 2) {
      setNames(NONE);
      return undefined;
    }
    let isLatest = true;
    const timer = setTimeout(async () => {
      const found = await findNames(key, query, filters);
      if (isLatest) setNames(found);
    }, delay);
    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [key, query, delay, filters]);

  return names;
}

async function findNames(key: string, query: string, filters: string): Promise<readonly string[]> {
  try {
    const { hits } = await searchProducts(key, {
      query,
      filters: filters || undefined,
      hitsPerPage: 3,
      attributesToRetrieve: ['name'],
      distinct: true,
    });
    return [...new Set(hits.map(({ name }) => name).filter((name) => typeof name === 'string'))];
  } catch (error) {
    console.warn('Error fetching suggestions:', error instanceof Error ? error.message : error);
    return NONE;
  }
}
