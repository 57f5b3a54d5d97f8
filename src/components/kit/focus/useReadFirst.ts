import { useEffect, useRef, type ComponentRef } from 'react';
import { AccessibilityInfo, Platform, type View } from 'react-native';

type Heading = ComponentRef<typeof View>;

let last: { heading: Heading } | undefined;

/** Where a screen reader was led last: a dialog that closes gives way to what came meanwhile. */
export const latestLead = () => last;

/**
 * For what names a part of a page that comes without a new screen, such as the next step of a form. The
 * button that led there has gone, or lies under the finger again with another meaning: a screen reader
 * and the keyboard go on from here. The view that names it takes the reference.
 */
export function useReadFirst(name: unknown) {
  const ref = useRef<Heading>(null);
  useEffect(() => {
    const heading = ref.current;
    if (!heading) return;
    last = { heading };
    if (Platform.OS !== 'web') AccessibilityInfo.sendAccessibilityEvent(heading, 'focus');
    else if (heading instanceof HTMLElement) {
      heading.tabIndex = -1;
      heading.style.outline = 'none';
      heading.focus({ preventScroll: true });
    }
  }, [name]);
  return ref;
}
