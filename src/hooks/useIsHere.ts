import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';

import { useIsMounted } from './useIsMounted';

/** Tells a handler that has waited for something whether the person still has its form before them. */
export function useIsHere(): () => boolean {
  const navigation = useContext(NavigationContext);
  const isMounted = useIsMounted();
  // A question that the form itself has opened over it doesn't count as another page.
  return () => isMounted() && navigation?.getParent()?.isFocused() !== false;
}
