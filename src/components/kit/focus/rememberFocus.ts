import type { ComponentRef } from 'react';
import type { View } from 'react-native';

type Control = ComponentRef<typeof View>;

/** In milliseconds. Within this time, whatever takes the place of a control can take the focus by itself. */
const SUCCESSION_TIME = 100;

const CONTROLS = 'a, button, input, textarea, [tabindex="0"]';

/** The control that stands in each shared place, and the place that each control stands or stood in. */
const standing = new Map<string, Control>();
const places = new WeakMap<object, string>();

/** Notes that a control stands in a place, until the function that it gives is called. */
export function standInPlace(control: Control, place: string): () => void {
  standing.set(place, control);
  places.set(control, place);
  if (place === awaited && document.activeElement === standIn) {
    // Only once: if the person returns to the stand-in later, they mean that one.
    awaited = undefined;
    leadFocusTo(control);
  }
  return () => {
    if (standing.get(place) === control) standing.delete(place);
  };
}

/** The control that now stands in the place of this one, if it was a shared place. */
export const successorOf = (control: object) => standing.get(places.get(control) ?? '');

/**
 * For the browser, which loses the focus when the control that has it disappears. This notes where the focus
 * is, and gives a function that brings it back: to that control, to the one that has taken its place, or to
 * the first one that now follows there. Where a whole page has closed, that is the first of the page beneath.
 */
export function rememberFocus(focused = document.activeElement, hasPageClosed = false): () => void {
  if (!focused || focused === document.body) return () => {};
  const trail: Spot[] = [];
  for (let child = focused; child.parentElement; child = child.parentElement) {
    trail.push({ parent: child.parentElement, before: child.previousElementSibling });
  }
  return () => {
    if (focused.isConnected) focusOn(focused);
    else {
      // On a slow page the person may have moved on by then, and even have left the page by its last control.
      let hasMovedOn = false;
      const noteMove = () => (hasMovedOn = true);
      document.addEventListener('focusin', noteMove, { once: true });
      setTimeout(() => {
        document.removeEventListener('focusin', noteMove);
        if (hasMovedOn || focusSuccessor(focused)) return;
        awaited = places.get(focused);
        standIn = firstAt(trail, hasPageClosed ? 0 : -1);
        focusOn(standIn);
      }, SUCCESSION_TIME);
    }
  };
}

/**
 * Tells whether another control has taken the place of this one. While it is busy it may be covered: it gets
 * the focus afterwards, and no neighbour takes it in the meantime.
 */
function focusSuccessor(gone: Element): boolean {
  const successor = successorOf(gone);
  const cover = successor instanceof HTMLElement && successor.closest('[inert]');
  if (cover) {
    const observer = new MutationObserver(() => {
      observer.disconnect();
      focusSuccessor(gone);
    });
    observer.observe(cover, { attributeFilter: ['inert'] });
    return true;
  }
  if (!isReachable(successor)) return false;
  if (document.activeElement === document.body) leadFocusTo(successor);
  return true;
}

/** Moves the focus to a control, and scrolls it into sight for people who use a keyboard. */
export function leadFocusTo(control: unknown): void {
  if (!(control instanceof HTMLElement)) return;
  control.focus({ preventScroll: true });
  if (control.matches(':focus-visible')) control.scrollIntoView({ block: 'nearest' });
}

/** Has the focus until the awaited control appears, unless the person moves on. */
let standIn: Element | undefined;
/** The place in which that control will stand. The former one may also come back to it. */
let awaited: string | undefined;

/** Whether a control that comes in the place of another may take the focus. */
export const isFocusFree = (): boolean =>
  [document.body, standIn].includes(document.activeElement ?? document.body);

/** Where an element stood: in a parent, after a neighbour. */
interface Spot {
  parent: Element;
  before: Element | null;
}

/** If none follows there, it is the one in this place of those that are left. */
function firstAt(trail: readonly Spot[], otherwise: 0 | -1): HTMLElement | undefined {
  for (const { parent, before } of trail) {
    if (!parent.isConnected) continue;
    const controls = [...parent.querySelectorAll(CONTROLS)].filter(isReachable);
    const isAfter = (control: Element) =>
      !before?.contains(control) &&
      !((before?.compareDocumentPosition(control) ?? 0) & Node.DOCUMENT_POSITION_PRECEDING);
    const found = controls.find(isAfter) ?? controls.at(otherwise);
    if (found) return found;
  }
  return undefined;
}

/** The control to which Tab leads from there, or with -1 Shift+Tab. */
export function nextStop(control: HTMLElement, step: 1 | -1): HTMLElement | undefined {
  const controls = [...document.querySelectorAll(CONTROLS)].filter(isReachable);
  const stops = controls.filter((each) => each.tabIndex >= 0 && !each.matches(':disabled'));
  return stops[stops.indexOf(control) + step];
}

/** What a control is called, to find it again on a page that was built anew. */
export const nameOf = (control: Element): string => control.ariaLabel ?? control.textContent;

/** Of several with the same name none: "Add to Cart" may be another dish's. */
export function controlCalled(name: string): Element | undefined {
  const [found, another] = [...document.querySelectorAll(CONTROLS)].filter(
    (control) => nameOf(control) === name && isReachable(control),
  );
  return another ? undefined : found;
}

function focusOn(control: unknown): void {
  if (document.activeElement !== document.body || !isReachable(control)) return;
  control.focus({ preventScroll: true });
}

const isReachable = (control: unknown): control is HTMLElement =>
  control instanceof HTMLElement && control.checkVisibility() && !control.closest('[inert]');
