import { useEffect, useRef, type ComponentRef } from 'react';
import { Platform, type View } from 'react-native';

import { focusScreenReader } from './focusScreenReader';

type Heading = ComponentRef<typeof View>;

let last: { heading: Heading } | undefined;

/** Where a screen reader was led last: a dialog that closes gives way to what came meanwhile. */
export const latestLead = () => last;

/**
 * For the heading of a part that appears without a new screen, such as the next step of a form: a screen
 * reader and the keyboard go on from there. The button that led to it has gone, or means something else by
 * now. The heading's view takes the reference.
 */
export function useReadFirst(name: unknown) {
  const ref = useRef<Heading>(null);
  useEffect(() => {
    const heading = ref.current;
    if (!heading) return undefined;
    last = { heading };
    if (Platform.OS !== 'web') return focusScreenReader(heading);
    if (heading instanceof HTMLElement) {
      heading.tabIndex = -1;
      heading.style.outline = 'none';
      heading.focus({ preventScroll: true });
    }
    return undefined;
  }, [name]);
  return ref;
}
