import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Has a screen reader say what happened, unless the function that it gives is called before that. */
export function announce(text: string): () => void {
  if (Platform.OS === 'web') return sayInBrowser(text);
  // After what it is saying just now: a press is answered with the button's own name.
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });
  return () => {};
}

/**
 * For a text that appears or changes while the person is elsewhere on the page. Its view takes what this gives
 * as its `aria-live`, and is read out for that; an iPhone knows no such mark, and is told here.
 *
 * A text that always stands there, such as a total, names its `subject`: it is told when it changes, and
 * not when it begins to be about something else.
 */
export function useLiveText(text: string | false | undefined, subject?: string) {
  const navigation = useContext(NavigationContext);
  const last = useRef({ subject, text: subject !== undefined && text });
  useEffect(() => {
    const isNews = text !== last.current.text && subject === last.current.subject;
    last.current = { subject, text };
    // Pages below the one in front go on changing.
    const isInFront = navigation?.isFocused() !== false;
    const isToldHere = subject === undefined ? Platform.OS === 'ios' : Platform.OS !== 'web';
    if (isToldHere && text && isNews && isInFront) sayOnce(text);
  }, [navigation, subject, text]);
  // Android would read what always stands there whenever it is laid out, and so while a list scrolls.
  return subject === undefined || Platform.OS === 'web' ? 'polite' : undefined;
}

const saidNow = new Set<string>();

/** The same words can appear in several places at once, as at a field and above its form. */
function sayOnce(text: string) {
  if (saidNow.has(text)) return;
  saidNow.add(text);
  void Promise.resolve().then(() => saidNow.delete(text));
  announce(text);
}

let region: HTMLElement | undefined;

/** Browsers read out what is added to a region that was there before. */
function sayInBrowser(text: string): () => void {
  if (!region) {
    region = document.body.appendChild(document.createElement('div'));
    region.setAttribute('role', 'status');
    Object.assign(region.style, { position: 'fixed', clipPath: 'inset(50%)', width: '1px' });
  }
  const line = document.createElement('p');
  line.textContent = text;
  const timer = setTimeout(() => region?.append(line), 100);
  setTimeout(() => line.remove(), 2_000);
  return () => clearTimeout(timer);
}
