import { useRef } from 'react';

/** The period within which a burst of presses counts as one. */
export const DEBOUNCE_TIME = 1_000;

/**
 * Runs the handler for the first press of a burst, at once. A press that follows another within
 * `wait` milliseconds is dropped, and the next one has to wait again.
 */
export function useDebouncedPress<Args extends unknown[]>(
  onPress: ((...args: Args) => void) | undefined,
  wait = DEBOUNCE_TIME,
) {
  const lastPress = useRef(-Infinity);
  return (...args: Args) => {
    // Not the time of day: people change their clocks.
    const now = performance.now();
    const isFirst = now - lastPress.current >= wait;
    lastPress.current = now;
    if (isFirst) onPress?.(...args);
  };
}
