import { useRef, type ComponentRef, type RefObject } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

import { useInFront } from '@/components/frames/useInFront';

/** Follows a view that scrolls, and scrolls it by as much as its content grew: see `GrowingPart`. */
export function useScrollBy(area: RefObject<ComponentRef<typeof ScrollView> | null>) {
  const isInFront = useInFront();
  const place = useRef({ y: 0, height: 0 });

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const last = place.current;
    const { y } = nativeEvent.contentOffset;
    const { height } = nativeEvent.contentSize;
    // When a page gets shorter, a browser moves it up to its new end before we are told of the growth.
    // At its top is another week.
    const isCut = y > 0 && height < last.height && y < last.y;
    place.current = { y: isCut ? last.y : y, height };
  }

  function scrollBy(distance: number) {
    if (!isInFront()) return;
    const y = Math.max(0, place.current.y + distance);
    place.current.y = y;
    area.current?.scrollTo({ y, animated: false });
  }

  return { follow, scrollBy };
}
