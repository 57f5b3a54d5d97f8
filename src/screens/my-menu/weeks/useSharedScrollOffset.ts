import { useEffect, useLayoutEffect, useRef, type ComponentRef } from 'react';
import {
  useWindowDimensions,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import type { ScrollView } from '@/components/kit/lists/scrolling';

/** One for all carousels of the run, and outside React: scrolling draws nothing anew. */
let offset = 0;
let lastMovedAt = -Infinity;
let lastChosen: { index?: number; date?: string } = {};

const CARD_WIDTH = 110;
const STEP = CARD_WIDTH + 8;
const MARGIN = 16;

/** A wheel or a trackpad tells of no drag, so any movement as recent as this counts as one. */
const AT_REST_AFTER = 100;
const RESTORE_AFTER = 10;

function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
  offset = nativeEvent.contentOffset.x;
  lastMovedAt = performance.now();
}

/** Tells whether the offset had to change for a newly chosen card. */
function reveal(index: number | undefined, date: string | undefined, width: number): boolean {
  const last = lastChosen;
  if (index === undefined || index < 0 || index === last.index) return false;
  lastChosen = { index, date };
  const before = offset;
  if (date && date === last.date && last.index) {
    // An order on its way has come in before the weeks. They stay where they are under the finger.
    offset = Math.max(0, offset + (index - last.index) * STEP);
  } else {
    const most = index * STEP;
    const least = most + CARD_WIDTH + 2 * MARGIN - width;
    offset = Math.min(Math.max(offset, least), most);
  }
  return offset !== before;
}

/**
 * Props for a carousel that stands where the person left the last one. Only another choice moves it,
 * and no further than brings that card into sight.
 */
export function useSharedScrollOffset(chosenIndex?: number, chosenDate?: string) {
  const { width } = useWindowDimensions();
  const ref = useRef<ComponentRef<typeof ScrollView>>(null);
  // Each view of the menu has a carousel of its own, which takes over before it is first seen.
  useLayoutEffect(() => {
    if (offset > 0) ref.current?.scrollTo({ x: offset, animated: false });
  }, []);
  useLayoutEffect(() => {
    if (reveal(chosenIndex, chosenDate, width)) {
      ref.current?.scrollTo({ x: offset, animated: false });
    }
  }, [chosenDate, chosenIndex, width]);
  useEffect(() => {
    const timer = setTimeout(() => {
      const isAtRest = performance.now() - lastMovedAt > AT_REST_AFTER;
      if (isAtRest && offset > 0) ref.current?.scrollTo({ x: offset, animated: false });
    }, RESTORE_AFTER);
    return () => clearTimeout(timer);
  });
  return { ref, onScroll, scrollEventThrottle: 16 };
}
