import { useEffect, useLayoutEffect, useRef, type ComponentRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import type { ScrollView } from '@/components/kit/lists/scrolling';

/** One for all carousels of the run, and outside React: scrolling draws nothing anew. */
let offset = 0;
let lastMovedAt = -Infinity;

/** A wheel or a trackpad tells of no drag, so any movement as recent as this counts as one. */
const AT_REST_AFTER = 100;
const RESTORE_AFTER = 10;

function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
  offset = nativeEvent.contentOffset.x;
  lastMovedAt = performance.now();
}

/** Props for a carousel that stands where the person left the last one. */
export function useSharedScrollOffset() {
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  // Each view of the menu has a carousel of its own, which takes over before it is first seen.
  useLayoutEffect(() => {
    if (offset > 0) ref.current?.scrollTo({ x: offset, animated: false });
  }, []);
  useEffect(() => {
    const timer = setTimeout(() => {
      const isAtRest = performance.now() - lastMovedAt > AT_REST_AFTER;
      if (isAtRest && offset > 0) ref.current?.scrollTo({ x: offset, animated: false });
    }, RESTORE_AFTER);
    return () => clearTimeout(timer);
  });
  return { ref, onScroll, scrollEventThrottle: 16 };
}
