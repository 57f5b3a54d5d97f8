import type { GestureResponderEvent } from 'react-native';

/** In milliseconds. The two halves of a double press are no further apart. */
export const DOUBLE_PRESS = 400;

/** In points. Nor does the finger stray further between them. */
export const REACH = 24;

export interface Place {
  x: number;
  y: number;
}

/** A control, known by the moment in which it came into sight. */
interface Control {
  readonly current: number;
}

let last: (Place & { time: number; control?: Control }) | undefined;
let turnedAt = -Infinity;
const listeners = new Set<(place: Place) => void>();

/** Keys and screen readers press without a place. */
function placeOf({ nativeEvent }: GestureResponderEvent): Place | undefined {
  const x = nativeEvent?.pageX;
  const y = nativeEvent?.pageY;
  return x && y ? { x, y } : undefined;
}

function isRecent(time: number): boolean {
  const age = performance.now() - time;
  // A test's clock begins anew, and what was before it lies in the future.
  return age >= 0 && age < DOUBLE_PRESS;
}

/**
 * Whether a press is the rest of the last one, and counts for nothing. At the same place it is if it follows at once,
 * or as soon as its control or another page has come there: it was meant for what stood there before. The last press
 * is never too old for that, since an answer can take seconds. A press that counts is remembered as the last.
 *
 * @param countsEach The control takes several presses in a row, as a counter does.
 */
export function isRestOfPress(
  event: GestureResponderEvent,
  control?: Control,
  countsEach = false,
): boolean {
  const place = placeOf(event);
  const isRest =
    !!place &&
    !!last &&
    Math.hypot(place.x - last.x, place.y - last.y) <= REACH &&
    !(countsEach && control === last.control) &&
    [last.time, control?.current ?? -Infinity, turnedAt].some(isRecent);
  if (!isRest) last = place && { ...place, time: performance.now(), control };
  return isRest;
}

/** The hand that types has been elsewhere since: what it finds then may be pressed at once. */
export const forgetPress = (): void => {
  last = undefined;
};

/** A page, a step of it or a dialog has come or gone: something else is under the finger. */
export function tellOfTurn(): void {
  turnedAt = performance.now();
  if (last) for (const listener of listeners) listener({ x: last.x, y: last.y });
}

/** Hears of each turn, and where the last press was. */
export function onTurn(listener: (place: Place) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
