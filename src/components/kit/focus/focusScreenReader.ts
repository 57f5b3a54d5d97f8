import type { ComponentRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

/** In milliseconds. By then a phone has the views that were drawn a moment ago. */
const DRAWING = 100;

/** On phones: has a screen reader go on from a view, unless the function that it gives is called first. */
export function focusScreenReader(
  view: ComponentRef<typeof View>,
  afterwards?: () => void,
): () => void {
  const timer = setTimeout(() => {
    AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
    afterwards?.();
  }, DRAWING);
  return () => clearTimeout(timer);
}
