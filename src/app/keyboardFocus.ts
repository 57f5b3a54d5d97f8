import { rememberFocus } from '@/components/kit/focus/rememberFocus';
import { navigationRef } from '@/navigation/navigationRef';

/**
 * For who uses the browser with a keyboard: what has the focus is in sight, and a screen to which one
 * returns has it where it was left.
 */
export function guideKeyboardFocus(): void {
  const lastOnRoute = new Map<string, WeakRef<HTMLElement>>();
  const currentRoute = () =>
    (navigationRef.isReady() && navigationRef.getCurrentRoute()?.key) || '';

  let isTabbing = false;
  document.addEventListener('keydown', ({ key }) => (isTabbing = key === 'Tab'), true);
  document.addEventListener('keyup', () => (isTabbing = false), true);

  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof HTMLElement)) return;
    // A field that got its focus back would call up the keyboard of a touch screen.
    const isByKeyboard = target.matches(':focus-visible:not(input, textarea)');
    if (isByKeyboard) lastOnRoute.set(currentRoute(), new WeakRef(target));
    else lastOnRoute.delete(currentRoute());
    if (isTabbing) bringIntoSight(target);
    keepWhileDisabled(target);
  });

  // A control that is gone leaves the focus to its neighbour, unless another comes in its place.
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    if (relatedTarget || !(target instanceof HTMLElement)) return;
    const route = currentRoute();
    const returnFocus = rememberFocus(target);
    requestAnimationFrame(() => {
      if (!target.isConnected && currentRoute() === route) returnFocus();
    });
  });

  navigationRef.addListener('state', () =>
    requestAnimationFrame(() => {
      if (document.activeElement?.checkVisibility() && document.activeElement !== document.body)
        return;
      lastOnRoute.get(currentRoute())?.deref()?.focus({ preventScroll: true });
    }),
  );
}

let disabling: MutationObserver | undefined;

/**
 * The browser takes the focus from a control that is disabled, and tells nobody. The control gets it back
 * afterwards, or what has come in its place.
 */
function keepWhileDisabled(focused: HTMLElement): void {
  disabling?.disconnect();
  let returnFocus: (() => void) | undefined;
  const observer = new MutationObserver(() => {
    if (focused.isConnected && focused.matches(':disabled')) {
      returnFocus ??= rememberFocus(focused);
      observer.observe(document.body, { childList: true, subtree: true });
    } else if (returnFocus) {
      observer.disconnect();
      returnFocus();
    }
  });
  observer.observe(focused, { attributeFilter: ['disabled'] });
  disabling = observer;
}

/** The browser is content when a corner of it shows, or when it lies under a floating bar. */
function bringIntoSight(target: HTMLElement): void {
  if (isInSight(target)) return;
  target.scrollIntoView({ block: 'center', inline: 'center' });
  // A sheet that leaves its screen usable still hides a part of it: the way goes on in the sheet.
  const sheet = drawnAt(target, 0.5, 0.5)?.closest<HTMLElement>('[role="dialog"]');
  if (sheet && !sheet.contains(target)) sheet.focus();
}

const isInSight = (target: HTMLElement): boolean =>
  target.contains(drawnAt(target, 0.2, 0.2)) && target.contains(drawnAt(target, 0.8, 0.8));

/** What one sees at these shares of an element's width and height. */
function drawnAt(target: HTMLElement, across: number, down: number): Element | null {
  const { x, y, width, height } = target.getBoundingClientRect();
  return document.elementFromPoint(x + across * width, y + down * height);
}
