import {
  controlCalled,
  leadFocusTo,
  nameOf,
  nextStop,
  rememberFocus,
} from '@/components/kit/focus/rememberFocus';
import { navigationRef } from '@/navigation/navigationRef';

/** The control that had the focus on a page. */
interface Last {
  control: WeakRef<HTMLElement>;
  name: string;
  /** What to do where it can't be found any more. */
  otherwise?: () => void;
}

/**
 * For people who use the browser with a keyboard: keeps the control that has the focus in sight, and gives
 * the focus back to it when they return to its screen.
 */
export function guideKeyboardFocus(): void {
  const lastOnRoute = new Map<string, Last>();
  const currentRoute = () =>
    (navigationRef.isReady() && navigationRef.getCurrentRoute()?.key) || '';
  let presses = 0;
  const notePress = ({ key, shiftKey }: KeyboardEvent) => {
    presses += 1;
    if (key === 'Tab') followTab(shiftKey ? -1 : 1);
  };
  document.addEventListener('keydown', notePress, true);

  /** Gives the focus back to the control that had it when the current page was left. */
  function leadBack() {
    const route = currentRoute();
    const last = lastOnRoute.get(route);
    const pressesBefore = presses;
    const look = (triesLeft: number) => {
      if (document.activeElement?.checkVisibility() && document.activeElement !== document.body)
        return;
      // Whoever presses a key meanwhile has moved on.
      if (!last || presses !== pressesBefore || currentRoute() !== route) return;
      if (!triesLeft) return void last.otherwise?.();
      const control = last.control.deref();
      if (control?.isConnected) control.focus({ preventScroll: true });
      // The account is built anew at each return.
      else leadFocusTo(controlCalled(last.name));
      // A slow computer may not have drawn the page yet.
      setTimeout(() => look(triesLeft - 1), DRAWING_TIME);
    };
    requestAnimationFrame(() => look(MOST_TRIES));
  }

  let focusedRoute = '';
  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof HTMLElement)) return;
    focusedRoute = currentRoute();
    // A field that got its focus back would call up the keyboard of a touch screen.
    const isByKeyboard = target.matches(':focus-visible:not(input, textarea)');
    if (isByKeyboard) {
      lastOnRoute.set(currentRoute(), { control: new WeakRef(target), name: nameOf(target) });
    } else lastOnRoute.delete(currentRoute());
    keepWhileDisabled(target);
  });

  // A control that is gone leaves the focus to its neighbour, unless another comes in its place.
  document.addEventListener('focusout', ({ target, relatedTarget }) => {
    if (relatedTarget || !(target instanceof HTMLElement)) return;
    const route = currentRoute();
    const hasPageClosed = focusedRoute !== route && !target.closest('[role="dialog"]');
    const returnFocus = rememberFocus(target, hasPageClosed);
    requestAnimationFrame(() => {
      if (target.isConnected || currentRoute() !== route) return;
      const last = lastOnRoute.get(route);
      if (!hasPageClosed || !last) return returnFocus();
      last.otherwise = returnFocus;
      leadBack();
    });
  });

  navigationRef.addListener('state', leadBack);
}

/** Between two looks for the control that had the focus, in milliseconds. */
const DRAWING_TIME = 100;
const MOST_TRIES = 20;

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

/** How long the page may go on changing before we look whether it has hidden the focus, in milliseconds. */
const SETTLE_TIME = 250;

/**
 * Brings the control to which Tab leads into sight, and keeps it there until the next press. A sheet that
 * rises or a part of the page that arrives late can hide it after it got the focus.
 */
function followTab(direction: 1 | -1): void {
  const end = new AbortController();
  let isMovingFocus = true;
  let scrolled: number | undefined;
  let nextLook: ReturnType<typeof setTimeout> | undefined;

  const show = () => {
    bringIntoSight(focusedControl(), direction);
    scrolled = scrolledAround(focusedControl());
  };
  const look = () => {
    nextLook = undefined;
    const distance = scrolledAround(focusedControl());
    if (isInSight(focusedControl())) scrolled = distance;
    // A screen reader has read on, or the page has scrolled to a message: it stays there.
    else if (distance !== scrolled) end.abort();
    else {
      isMovingFocus = true;
      show();
      isMovingFocus = false;
    }
  };
  const lookSoon = () => (nextLook ??= setTimeout(look, SETTLE_TIME));

  const changes = new MutationObserver(lookSoon);
  changes.observe(document.body, {
    childList: true,
    subtree: true,
    attributeFilter: ['class', 'style'],
  });
  const listen = (event: string, listener: () => void) =>
    document.addEventListener(event, listener, { capture: true, signal: end.signal });
  listen('scroll', lookSoon);
  // What moves the focus by itself, such as a dialog that opens, also shows it.
  listen('focusin', () => (isMovingFocus ? show() : end.abort()));
  listen('keyup', () => (isMovingFocus = false));
  listen('keydown', () => end.abort());
  listen('pointerdown', () => end.abort());
  end.signal.addEventListener('abort', () => {
    changes.disconnect();
    clearTimeout(nextLook);
  });
}

/** The body when nothing has the focus. */
const focusedControl = (): HTMLElement =>
  document.activeElement instanceof HTMLElement ? document.activeElement : document.body;

/** How far all that holds this element has been scrolled. */
function scrolledAround({ parentElement: parent }: HTMLElement): number {
  return parent ? parent.scrollTop + parent.scrollLeft + scrolledAround(parent) : 0;
}

/** The browser is content when a corner of it shows, or when it lies under a floating bar. */
function bringIntoSight(target: HTMLElement, direction: 1 | -1): void {
  if (isInSight(target)) return;
  target.scrollIntoView({ block: 'center', inline: 'center' });
  if (!isUnderSheet(target)) return;
  // A sheet that leaves its screen usable still hides the lower part of it.
  target.scrollIntoView({ block: 'start', inline: 'center' });
  if (!isUnderSheet(target)) return;
  // This one can't be seen, and is passed over.
  const next = nextStop(target, direction);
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
