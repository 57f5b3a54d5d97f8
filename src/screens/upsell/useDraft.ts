/*
 * Holds unsaved input in a closure rather than in React state.
 */
import { useState } from 'react';

import type { Draft } from './types';

function aDraft<Value>(): Draft<Value> {
  let kept: Value | undefined;
  return {
    read: () => kept,
    keep: (value) => {
      kept = value;
    },
  };
}

/** Storing a value doesn't render again. */
export function useDraft<Value>(): Draft<Value> {
  // Passed uncalled, so React creates the draft on mount, not on each render.
  const [draft] = useState(aDraft<Value>);
  return draft;
}
