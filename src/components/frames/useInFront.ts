import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';

/** In milliseconds. A browser lays out what grew on a covered page only when that page is back. */
const LAYOUT_TIME = 100;

/** Tells whether the page is in front, and what grew while it was covered has been laid out. */
export function useInFront(): () => boolean {
  const navigation = useContext(NavigationContext);
  const isInFront = useRef(true);
  useEffect(() => {
    const settle = () => {
      isInFront.current = !!navigation?.isFocused();
    };
    const stopLeaving = navigation?.addListener('blur', settle);
    const stopReturning = navigation?.addListener('focus', () =>
      requestAnimationFrame(() => setTimeout(settle, LAYOUT_TIME)),
    );
    return () => {
      stopLeaving?.();
      stopReturning?.();
    };
  }, [navigation]);
  return () => isInFront.current;
}
