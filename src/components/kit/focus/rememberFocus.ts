import type { ComponentRef } from 'react';
import type { View } from 'react-native';

type Control = ComponentRef<typeof View>;

/** In milliseconds: what comes in the place of a control can take the focus by itself within them. */
const SUCCESSION_TIME = 100;

const CONTROLS = 'a, button, input, textarea, [tabindex="0"]';

/** Who stands in a place that controls share, and in which one somebody stood who may have gone. */
const standing = new Map<string, Control>();
const places = new WeakMap<object, string>();

/** Tells that a control stands in a place, until the function that it gives is called. */
export function standInPlace(control: Control, place: string): () => void {
  standing.set(place, control);
  places.set(control, place);
  if (place === awaited && document.activeElement === standIn) {
    // Once: who comes to the stand-in later means that one.
    awaited = undefined;
    leadFocusTo(control);
  }
  return () => {
    if (standing.get(place) === control) standing.delete(place);
  };
}

/** Who stands now in the place of a control, if that shared it. */
export const successorOf = (control: object) => standing.get(places.get(control) ?? '');

/**
 * For the browser, which forgets the focus together with the control that has it. This keeps in mind where
 * it is, and gives a function that brings it back: to that control, to the one that has come in its place,
 * or to the first that now follows there.
 */
export function rememberFocus(focused = document.activeElement): () => void {
  if (!focused || focused === document.body) return () => {};
  const trail: Spot[] = [];
  for (let child = focused; child.parentElement; child = child.parentElement) {
    trail.push({ parent: child.parentElement, before: child.previousElementSibling });
  }
  return () => {
    if (focused.isConnected) focusOn(focused);
    else {
      setTimeout(() => {
        if (focusSuccessor(focused)) return;
        awaited = places.get(focused);
        standIn = firstAt(trail);
        focusOn(standIn);
      }, SUCCESSION_TIME);
    }
  };
}

/**
 * Tells whether something has come in the place of a control. It may be covered while it is busy, and gets
 * the focus afterwards: no neighbour takes that meanwhile.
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

/** To a control that may stand elsewhere. It comes into sight for who uses a keyboard, and for nobody else. */
export function leadFocusTo(control: unknown): void {
  if (!(control instanceof HTMLElement)) return;
  control.focus({ preventScroll: true });
  if (control.matches(':focus-visible')) control.scrollIntoView({ block: 'nearest' });
}

/** Has the focus until the control comes for which there was nothing yet, unless the person moves on. */
let standIn: Element | undefined;
/** The place of that control, which may also be the one that was there before. */
let awaited: string | undefined;

/** Whether a control that comes in the place of another may take the focus. */
export const isFocusFree = (): boolean =>
  [document.body, standIn].includes(document.activeElement ?? document.body);

/** Where an element stood: in a parent, after a neighbour. */
interface Spot {
  parent: Element;
  before: Element | null;
}

function firstAt(trail: readonly Spot[]): HTMLElement | undefined {
  for (const { parent, before } of trail) {
    if (!parent.isConnected) continue;
    const controls = [...parent.querySelectorAll(CONTROLS)].filter(isReachable);
    const isAfter = (control: Element) =>
      !before?.contains(control) &&
      !((before?.compareDocumentPosition(control) ?? 0) & Node.DOCUMENT_POSITION_PRECEDING);
    const found = controls.find(isAfter) ?? controls.at(-1);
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

function focusOn(control: unknown): void {
  if (document.activeElement !== document.body || !isReachable(control)) return;
  control.focus({ preventScroll: true });
}

const isReachable = (control: unknown): control is HTMLElement =>
  control instanceof HTMLElement && control.checkVisibility() && !control.closest('[inert]');
