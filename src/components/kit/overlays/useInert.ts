import { useEffect, useRef, type ComponentRef } from 'react';
import type { View } from 'react-native';

import { rememberFocus } from '../focus/rememberFocus';

/**
 * An overlay stops touches, but in the browser the keyboard still gets under it. What has this
 * reference can't be reached at all meanwhile; then the focus returns to where it was.
 */
export function useInert(isInert: boolean) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => {
    const element: unknown = ref.current;
    if (!isInert || typeof document === 'undefined') return undefined;
    if (!(element instanceof HTMLElement)) return undefined;
    const returnFocus = element.contains(document.activeElement) ? rememberFocus() : undefined;
    element.inert = true;
    return () => {
      element.inert = false;
      returnFocus?.();
    };
  }, [isInert]);
  return ref;
}
