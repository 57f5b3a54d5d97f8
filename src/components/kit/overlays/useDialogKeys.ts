import { useEffect, useEffectEvent, useRef, type ComponentRef } from 'react';
import type { View } from 'react-native';

import { rememberFocus } from '../focus/rememberFocus';
import { nameAfterHeading } from './nameAfterHeading';

const MODAL = '[aria-modal="true"]';

export interface Dialog {
  /** It covers the screen. */
  isModal: boolean;
  close?: () => void;
  /** Shows all of it, where a part lies below the edge of the screen. */
  raise?: () => void;
}

/**
 * In the browser: the focus goes into a dialog that covers the screen and returns after it, and Escape
 * closes it. One that leaves the screen usable only hears Escape while the focus is inside.
 */
export function useDialogKeys({ isModal, close, raise }: Dialog) {
  const ref = useRef<ComponentRef<typeof View>>(null);
  const closeLatest = useEffectEvent(() => close?.());
  const raiseLatest = useEffectEvent(() => raise?.());
  useEffect(() => {
    const dialog: unknown = ref.current;
    if (typeof document === 'undefined' || !(dialog instanceof HTMLElement)) return undefined;
    const returnFocus = rememberFocus();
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
    // The browser would show what has the focus by moving the whole sheet out of its place.
    const stayInPlace = ({ target }: Event) => {
      if (!(target instanceof HTMLElement) || !target.scrollTop) return;
      if (getComputedStyle(target).overflowY !== 'hidden') return;
      target.scrollTop = 0;
      raiseLatest();
    };
    document.addEventListener('keydown', listen);
    dialog.addEventListener('scroll', stayInPlace, true);
    return () => {
      cancelAnimationFrame(frame);
      document.removeEventListener('keydown', listen);
      dialog.removeEventListener('scroll', stayInPlace, true);
      returnFocus();
    };
  }, [isModal]);
  useEffect(() => {
    const dialog: unknown = ref.current;
    if (typeof document === 'undefined' || !(dialog instanceof HTMLElement)) return undefined;
    return dialog.hasAttribute('aria-label') ? undefined : nameAfterHeading(dialog);
  }, []);
  return ref;
}
