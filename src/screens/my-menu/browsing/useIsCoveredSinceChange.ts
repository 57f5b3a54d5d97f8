import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

/**
 * The list has become another one while a screen lies over it. Its cards then wait for the return:
 * drawn unseen, they would hold up every tick and every letter on the filter screen.
 */
export function useIsCoveredSinceChange(listKey: string): boolean {
  const isFocused = useIsFocused();
  const [lastSeen, setLastSeen] = useState<string | undefined>(listKey);
  const seen = isFocused || lastSeen === listKey ? listKey : undefined;
  if (seen !== lastSeen) setLastSeen(seen);
  return seen === undefined;
}
