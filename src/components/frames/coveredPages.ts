import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useState, type ComponentRef, type RefObject } from 'react';
import { Platform } from 'react-native';

import type { ScrollView } from '@/components/kit/lists/scrolling';

/** In milliseconds. By then the checkout, which leads to its card form as it comes back, has begun to move. */
const SETTLING = 100;

/**
 * Android leaves a covered page where it stood, also when it got shorter: after a cancellation, Home would come
 * back blank. Scrolled to the same place once it is back, it goes to its end.
 */
export function useReturnToPlace(
  area: RefObject<ComponentRef<typeof ScrollView> | null>,
  offset: RefObject<number>,
): void {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (Platform.OS !== 'android') return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const stopListening = navigation?.addListener('focus', () => {
      const y = offset.current;
      clearTimeout(timer);
      timer = setTimeout(() => {
        if (y > 0 && offset.current === y) area.current?.scrollTo({ y, animated: false });
      }, SETTLING);
    });
    return () => {
      stopListening?.();
      clearTimeout(timer);
    };
  }, [navigation, area, offset]);
}

/** In milliseconds. By then the keyboard of a page that was left has gone. */
const KEYBOARD_GOES = 300;

/**
 * Whether the page makes room for the keyboard. An iPhone moves every page that does so, covered ones too.
 * If a page stopped before the keyboard has gone, the room would stay.
 */
export function useMakesRoomForKeyboard(): boolean {
  const navigation = useContext(NavigationContext);
  const [isInFront, setIsInFront] = useState(() => navigation?.isFocused() ?? true);
  useEffect(() => {
    if (Platform.OS !== 'ios') return undefined;
    let timer: ReturnType<typeof setTimeout>;
    const stopReturning = navigation?.addListener('focus', () => {
      clearTimeout(timer);
      setIsInFront(true);
    });
    const stopLeaving = navigation?.addListener('blur', () => {
      timer = setTimeout(() => setIsInFront(false), KEYBOARD_GOES);
    });
    return () => {
      stopReturning?.();
      stopLeaving?.();
      clearTimeout(timer);
    };
  }, [navigation]);
  return Platform.OS !== 'ios' || isInFront;
}
