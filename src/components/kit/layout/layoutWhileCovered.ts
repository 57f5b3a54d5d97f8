/**
 * How every element learns of its size in the browser: metro.config.js puts this in the place of the
 * hook in react-native-web.
 *
 * A screen that lies under another has no size there, while on a phone it keeps what it had. Sheets
 * and bars would take themselves for flat, and for a moment after coming back still believe it: a
 * sheet then closed by itself, or could not be closed. Here a covered element is told nothing.
 *
 * It can go once the navigation library hides covered screens without `display: none`, or
 * react-native-web tells no element without a box of a layout.
 */
import type { RefObject } from 'react';
import useElementLayout, {
  type LayoutListener,
} from 'react-native-web/dist/modules/useElementLayout';

export default function useLayoutWhileSeen(
  element: RefObject<Element | null>,
  onLayout?: LayoutListener,
) {
  useElementLayout(element, onLayout && whileSeen(onLayout));
}

/** One for each, so that a listener that stays is not exchanged at every drawing. */
const listeners = new WeakMap<LayoutListener, LayoutListener>();

function whileSeen(onLayout: LayoutListener): LayoutListener {
  const known = listeners.get(onLayout);
  if (known) return known;
  const listener: LayoutListener = (event) => {
    const { layout, target } = event.nativeEvent;
    // What has a size is in sight, and needs no second measuring.
    const isCovered = !layout.width && !layout.height && target.getClientRects().length === 0;
    if (!isCovered) onLayout(event);
  };
  listeners.set(onLayout, listener);
  return listener;
}
