import type { GestureResponderEvent } from 'react-native';

/** In milliseconds. The two halves of a double press are no further apart. */
export const DOUBLE_PRESS = 400;

/** In milliseconds. Whoever presses later has seen what came. */
export const TIME_TO_SEE = 600;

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
/** The moment after a turn, in which a press counts for nothing. */
let momentBegan = -Infinity;
const listeners = new Set<(place: Place) => void>();

/** Keys and screen readers press without a place. */
function placeOf({ nativeEvent }: GestureResponderEvent): Place | undefined {
  const x = nativeEvent?.pageX;
  const y = nativeEvent?.pageY;
  return x && y ? { x, y } : undefined;
}

/** When the finger was there. A busy phone tells it late. */
const timeOf = ({ nativeEvent, timeStamp }: GestureResponderEvent): number =>
  nativeEvent?.timestamp ?? timeStamp;

function isWithin(period: number, time: number, now = performance.now()): boolean {
  // A test's clock begins anew, and what was before it lies in the future.
  return now >= time && now - time < period;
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
  const time = timeOf(event);
  const isRest =
    !!place &&
    !!last &&
    Math.hypot(place.x - last.x, place.y - last.y) <= REACH &&
    !(countsEach && control === last.control) &&
    (isWithin(DOUBLE_PRESS, last.time, time) ||
      [control?.current ?? -Infinity, momentBegan].some((came) => isWithin(DOUBLE_PRESS, came)));
  if (isRest) tellOfVainPress();
  else last = place && { ...place, time, control };
  return isRest;
}

/** The hand that types has been elsewhere since: what it finds then may be pressed at once. */
export const forgetPress = (): void => {
  last = undefined;
  turnedAt = momentBegan = -Infinity;
};

/** A page, a step of it or a dialog has come or gone: something else is under the finger. */
export function tellOfTurn(): void {
  turnedAt = performance.now();
  beginMoment();
}

function beginMoment(): void {
  momentBegan = performance.now();
  if (last) for (const listener of listeners) listener({ x: last.x, y: last.y });
}

/** Whoever goes on pressing has not seen yet what came: for them the moment begins anew. */
export function tellOfVainPress(): void {
  if (isWithin(TIME_TO_SEE, turnedAt)) beginMoment();
}

/** Hears of each such moment as it begins, and where the last press was. */
export function onTurn(listener: (place: Place) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
