import { useEffect, useState } from 'react';

import { useLatch } from '@/hooks/timing/useLatch';

/** The longest wait for the rest, in milliseconds. */
const LAST_CALL = 2_000;

/**
 * True, for good, once the page has something to show. What was saved shows at once. After a sign-in
 * the placeholder stays a moment longer for the rest, which would otherwise push down what is read.
 */
export function useIsFilled(hasContent: boolean, isComplete: boolean): boolean {
  const [wasSaved] = useState(hasContent);
  const [isOverdue, setIsOverdue] = useState(false);
  useEffect(() => {
    if (!hasContent || wasSaved) return undefined;
    const timer = setTimeout(() => setIsOverdue(true), LAST_CALL);
    return () => clearTimeout(timer);
  }, [hasContent, wasSaved]);
  return useLatch(hasContent && (wasSaved || isComplete || isOverdue));
}
