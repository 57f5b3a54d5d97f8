import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

interface Covered {
  /** What the list was when the screen was covered; absent once it has become another. */
  listKey?: string;
}

/**
 * The list has become another one while a screen lies over it. Its cards then wait for the return:
 * drawn unseen, they would hold up every tick and every letter on the filter screen.
 */
export function useIsCoveredSinceChange(listKey: string): boolean {
  const isFocused = useIsFocused();
  const [covered, setCovered] = useState<Covered>();
  const now = isFocused ? undefined : afterChange(covered ?? { listKey }, listKey);
  if (now !== covered) setCovered(now);
  return now !== undefined && now.listKey === undefined;
}

const CHANGED: Covered = {};

const afterChange = (covered: Covered, listKey: string): Covered =>
  covered.listKey === listKey ? covered : CHANGED;
