import { nextStop, rememberFocus } from '@/components/kit/focus/rememberFocus';
import { navigationRef } from '@/navigation/navigationRef';

/** The direction in which Tab moves the focus, while it does. */
let step: 1 | -1 | undefined;

/**
 * For people who use the browser with a keyboard: keeps the control that has the focus in sight, and gives
 * the focus back to it when they return to its screen.
 */
export function guideKeyboardFocus(): void {
  const lastOnRoute = new Map<string, WeakRef<HTMLElement>>();
  const currentRoute = () =>
    (navigationRef.isReady() && navigationRef.getCurrentRoute()?.key) || '';
  const tellStep = ({ key, shiftKey }: KeyboardEvent) => {
    step = key !== 'Tab' ? undefined : shiftKey ? -1 : 1;
  };
  document.addEventListener('keydown', tellStep, true);
  document.addEventListener('keyup', () => (step = undefined), true);

  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof HTMLElement)) return;
    // A field that got its focus back would call up the keyboard of a touch screen.
    const isByKeyboard = target.matches(':focus-visible:not(input, textarea)');
    if (isByKeyboard) lastOnRoute.set(currentRoute(), new WeakRef(target));
    else lastOnRoute.delete(currentRoute());
    keepWhileDisabled(target);
    if (step) keepInSight(target, step);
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

/** How often it is seen to that no sheet has covered the focus, in milliseconds. */
const WATCH_TIME = 250;

/** A sheet that still rises, or a part of the page that arrives late, can hide it again afterwards. */
function keepInSight(target: HTMLElement, direction: 1 | -1): void {
  const end = new AbortController();
  let scrolled: number | undefined;
  const watch = setInterval(() => {
    if (!isInSight(target)) {
      // A screen reader has read on, or the page has led to a message.
      if (scrolledAround(target) !== scrolled) return end.abort();
      step = direction;
      bringIntoSight(target, direction);
      step = undefined;
    }
    scrolled = scrolledAround(target);
  }, WATCH_TIME);
  // What follows from the next press may rightly cover it.
  for (const event of ['focusout', 'keydown', 'pointerdown']) {
    document.addEventListener(event, () => end.abort(), { capture: true, signal: end.signal });
  }
  end.signal.addEventListener('abort', () => clearInterval(watch));
  // Last: it may lead the focus on, which ends the watch over this one.
  bringIntoSight(target, direction);
  scrolled = scrolledAround(target);
}

/** How far all that holds this element has been scrolled. */
function scrolledAround({ parentElement: parent }: HTMLElement): number {
  return parent ? parent.scrollTop + parent.scrollLeft + scrolledAround(parent) : 0;
}

/** The browser is content when a corner of it shows, or when it lies under a floating bar. */
function bringIntoSight(target: HTMLElement, step: 1 | -1): void {
  if (isInSight(target)) return;
  target.scrollIntoView({ block: 'center', inline: 'center' });
  if (!isUnderSheet(target)) return;
  // A sheet that leaves its screen usable still hides the lower part of it.
  target.scrollIntoView({ block: 'start', inline: 'center' });
  if (!isUnderSheet(target)) return;
  // This one can't be seen, and is passed over.
  const next = nextStop(target, step);
  if (next) next.focus();
  else target.blur();
}

function isUnderSheet(target: HTMLElement): boolean {
  const sheet = drawnAt(target, 0.5, 0.5)?.closest('[role="dialog"]');
  return !!sheet && !sheet.contains(target);
}

const isInSight = (target: HTMLElement): boolean =>
  target.contains(drawnAt(target, 0.2, 0.2)) && target.contains(drawnAt(target, 0.8, 0.8));

/** What one sees at these shares of an element's width and height. */
function drawnAt(target: HTMLElement, across: number, down: number): Element | null {
  const { x, y, width, height } = target.getBoundingClientRect();
  return document.elementFromPoint(x + across * width, y + down * height);
}
