import { useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Has a screen reader say what happened, for who can't see it. */
export function announce(text: string): void {
  if (Platform.OS === 'web') sayInBrowser(text);
  // After what it is saying just now: a press is answered with the button's own name.
  else AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
}

/**
 * For a text that appears or changes while the person is elsewhere. Its view is marked with `aria-live`,
 * and read out for that; an iPhone knows no such mark, and is told here. One that belongs to the page,
 * such as a total, is only told when it changes.
 */
export function useLiveText(text: string | false | undefined, belongsToPage = false): void {
  const last = useRef(belongsToPage && text);
  useEffect(() => {
    if (text && text !== last.current && Platform.OS === 'ios') announce(text);
    last.current = text;
  }, [text]);
}

let region: HTMLElement | undefined;

/** Browsers read out what is added to a region that was there before. */
function sayInBrowser(text: string) {
  if (!region) {
    region = document.body.appendChild(document.createElement('div'));
    region.setAttribute('role', 'status');
    Object.assign(region.style, { position: 'fixed', clipPath: 'inset(50%)', width: '1px' });
  }
  const line = document.createElement('p');
  line.textContent = text;
  setTimeout(() => region?.append(line), 100);
  setTimeout(() => line.remove(), 2_000);
}
