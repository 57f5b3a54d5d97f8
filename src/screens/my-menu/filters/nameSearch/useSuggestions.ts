import { useEffect, useState } from 'react';

import { useFoundProducts } from '../../useFoundProducts';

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
  const { status, products } = useFoundProducts({
    date: isWanted ? date : '',
    base: filter,
    query: text,
  });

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
