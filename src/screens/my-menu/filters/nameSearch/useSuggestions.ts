import { useEffect, useState } from 'react';

import { useProductsMap } from '@/hooks/products/menu';
import { useGenerateAlgoliaFilter } from '@/hooks/search/useGenerateAlgoliaFilter';
import { useProductSearch } from '@/hooks/search/useProductSearch';
import { withoutAvoided } from '@/state/search/allergens/avoiding';

export interface LookUp {
  text: string;
  /** Milliseconds to wait for another letter. */
  delay: number;
}

interface Inputs {
  date: string;
  /** Of the products that the results will show. */
  filter?: string;
  lookUp?: LookUp;
}

const NONE: readonly string[] = [];

/**
 * Up to three names for the latest look-up. They come from the very search that the results will show,
 * so that whatever is offered here is found there.
 */
export function useSuggestions({ date, filter, lookUp }: Inputs): readonly string[] {
  const text = useAfterPause(lookUp);
  const isWanted = text.length >= 2;
  const { filters, ...narrowing } = useGenerateAlgoliaFilter(filter);
  const { status, hits } = useProductSearch({
    ...narrowing,
    date: isWanted ? date : '',
    query: text,
  });
  const products = useProductsMap(withoutAvoided(hits, filters), date);

  // The names stay until the next ones are there.
  const [last, setLast] = useState(NONE);
  const names =
    isWanted && status === 'loading'
      ? last
      : [...new Set(products.map(({ name }) => name))].slice(0, 3);
  if (names.join() !== last.join()) setLast(names);
  return names;
}

/** The text of a look-up once its time has come. That of the last one until then. */
function useAfterPause(lookUp: LookUp | undefined): string {
  const [text, setText] = useState('');
  useEffect(() => {
    const timer = setTimeout(() => setText(lookUp?.text.trim() ?? ''), lookUp?.delay);
    return () => clearTimeout(timer);
  }, [lookUp]);
  return lookUp ? text : '';
}
