import type { SearchParams } from '@/services/search';
import { aProductHit } from './aProduct';

/** A search that has reached the service and waits for the test to answer it. */
export interface AskedSearch {
  key: string;
  params: SearchParams;
  finds(names: readonly string[], facets?: Record<string, Record<string, number>>): void;
  replies(reply: unknown): void;
  fails(error: unknown): void;
}

/** In the order in which they were asked. */
export const askedSearches: AskedSearch[] = [];

/**
 * Stands for the vendor's client:
 *
 *     jest.mock('algoliasearch/lite', () => jest.requireActual('@/testing/mockSearch'));
 */
export const liteClient = (_appId: string, key: string) => ({
  apiKey: key,
  search: ({ requests: [params = {}] }: { requests: SearchParams[] }) =>
    new Promise((replies, fails) => {
      const finds: AskedSearch['finds'] = (names, facets) =>
        replies({
          results: [{ hits: names.map((name) => aProductHit({ sku: name, name })), facets }],
        });
      askedSearches.push({ key, params, finds, replies, fails });
    }),
});

export function lastSearch(): AskedSearch {
  const last = askedSearches.at(-1);
  if (!last) throw new Error('Nothing was searched for.');
  return last;
}
