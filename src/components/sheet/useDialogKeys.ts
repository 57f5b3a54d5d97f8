import { useEffect, useEffectEvent, useRef, type ComponentRef } from 'react';
import type { View } from 'react-native';

const MODAL = '[aria-modal="true"]';

/**
 * In the browser: the focus goes into a dialog that covers the screen, and Escape closes it. One that
 * leaves the screen usable only hears Escape while the focus is inside.
 */
export function useDialogKeys(isModal: boolean, close: () => void) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const closeLatest = useEffectEvent(close);
  useEffect(() => {
    const dialog: unknown = ref.current;
    if (typeof document === 'undefined' || !(dialog instanceof HTMLElement)) return undefined;
    // A moment later, so that the screen below can keep in mind where the focus was.
    const frame = requestAnimationFrame(() => {
      if (isModal && !dialog.contains(document.activeElement)) dialog.focus();
    });
    const listen = (event: KeyboardEvent) => {
      const focused = document.activeElement;
      const isMeant = isModal
        ? (focused?.closest(MODAL) ?? dialog) === dialog
        : dialog.contains(focused);
      if (event.key !== 'Escape' || event.defaultPrevented || !isMeant) return;
      event.preventDefault();
      closeLatest();
    };
    document.addEventListener('keydown', listen);
    return () => {
      cancelAnimationFrame(frame);
      document.removeEventListener('keydown', listen);
    };
  }, [isModal]);
  return ref;
}
