import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** By then the carousel has left the screen. */
const SCROLLED_FROM = 160;

/** Whether a page has left its top, so that its header is pinned. */
export function useIsScrolled() {
  const [isScrolled, setIsScrolled] = useState(false);
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setIsScrolled(nativeEvent.contentOffset.y >= SCROLLED_FROM);
  return { isScrolled, onScroll };
}
