import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';

/** In milliseconds. In a browser, what grew out of sight is laid out only when the page is back. */
const LAYOUT_TIME = 100;

/** Tells whether somebody has had the page before them for a moment. */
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
