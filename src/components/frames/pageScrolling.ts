import { createContext, type ComponentRef } from 'react';
import type { View } from 'react-native';

import type { ScrollView } from '@/components/kit/lists/scrolling';

export type PagePart = ComponentRef<typeof View>;

/** Scrolls the page that a component stands in, so that a part of it comes to the top. */
export const RevealContext = createContext<(part: PagePart) => void>(() => {});

/** Scrolls the page that a component stands in, by a distance in points, without a movement. */
export const ScrollByContext = createContext<(distance: number) => void>(() => {});

const ROOM_ABOVE = 16;

export function reveal(
  page: ComponentRef<typeof ScrollView> | null,
  part: PagePart,
  { animated = true } = {},
): void {
  const content = page?.getInnerViewRef();
  if (!page || !content) return;
  part.measureLayout(content, (_x, y) =>
    page.scrollTo({ y: Math.max(0, y - ROOM_ABOVE), animated }),
  );
}
