import { createContext, useEffect, useState, type ComponentRef, type RefObject } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { ScrollView } from '@/components/kit/lists/scrolling';
import type { PagePart } from './pageScrolling';

/** Calls `onSeen` once the whole part is in sight. Gives how to stop waiting for that. */
type Watch<Part> = (part: Part, onSeen: () => void) => () => void;

/** What stands on a page that doesn't scroll is in sight at once. */
export const SightContext = createContext<Watch<PagePart>>((_part, onSeen) => {
  onSeen();
  return () => {};
});

/** Follows what is in sight of a scrolling area, which takes the `handlers`. */
export function useSight(
  area: RefObject<ComponentRef<typeof ScrollView> | null>,
  isCovered = false,
) {
  // One object for the life of the area, so that waiting doesn't start over when the page is drawn again.
  const [sight] = useState(() => {
    const { watch, look } = sightOf<PagePart>((part, tell) => {
      const content = area.current?.getInnerViewRef();
      if (content) part.measureLayout(content, (_x, y, _width, height) => tell(y, height));
    });
    const handlers = {
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        look({ top: nativeEvent.contentOffset.y }),
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => look({ height: nativeEvent.layout.height }),
      /** What comes late moves the parts below it. */
      onContentSizeChange: () => look(),
    };
    return { watch, look, handlers };
  });
  const { look } = sight;
  useEffect(() => look({ isCovered }), [look, isCovered]);
  return sight;
}

/** `measure` tells where in the content a part begins, and how high it is. */
export function sightOf<Part>(
  measure: (part: Part, tell: (y: number, height: number) => void) => void,
) {
  const awaited = new Map<Part, () => void>();
  let view = { top: 0, height: 0, isCovered: false };

  function look(change: Partial<typeof view> = {}) {
    view = { ...view, ...change };
    if (view.isCovered) return;
    for (const [part, onSeen] of awaited) {
      measure(part, (y, height) => {
        const isInSight = y >= view.top && y + height <= view.top + view.height;
        if (isInSight && awaited.delete(part)) onSeen();
      });
    }
  }

  const watch: Watch<Part> = (part, onSeen) => {
    awaited.set(part, onSeen);
    look();
    return () => void awaited.delete(part);
  };
  return { watch, look };
}
