import { nextStop } from '@/components/kit/focus/rememberFocus';

/** For people who use the browser with a keyboard: keeps the control that has the focus in sight. */
export function keepFocusInSight(): void {
  const followKey = ({ key, shiftKey }: KeyboardEvent) => {
    if (key === 'Tab') followTab(shiftKey ? -1 : 1);
  };
  document.addEventListener('keydown', followKey, true);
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
