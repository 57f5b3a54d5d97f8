import type { FlashListRef } from '@shopify/flash-list';
import { useLayoutEffect, useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import type { Row } from './rows';

/** A new list shows its first card. Tabs and pills that are pinned stay so, under the finger. */
export function useBackToFirstCard(listKey: string) {
  const list = useRef<FlashListRef<Row>>(null);
  const topHeight = useRef(0);
  const scrolled = useRef(0);
  useLayoutEffect(() => {
    if (scrolled.current <= topHeight.current) return;
    list.current?.scrollToOffset({ offset: topHeight.current, animated: false });
  }, [listKey]);
  return {
    list,
    onTopHeight: (height: number) => {
      topHeight.current = height;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      scrolled.current = nativeEvent.contentOffset.y;
    },
  };
}
