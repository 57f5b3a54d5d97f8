import type { GestureResponderEvent } from 'react-native';

type Control = Exclude<GestureResponderEvent['currentTarget'], number>;

/** In milliseconds. What a press brings may come late on a slow line; what comes later was brought by something else. */
const RECENT = 5_000;

let control: Control | undefined;
let place: { x: number; y: number; time: number } | undefined;

/** A dialog that a control opens gives the screen reader back to it. TalkBack's presses bring no `onPressIn`. */
export function rememberPressed(event: GestureResponderEvent): void {
  if (typeof event.currentTarget !== 'number') control = event.currentTarget;
  rememberPlace(event);
}

/** For links in a text, which no screen reader can be sent back to. */
export function rememberPlace({ nativeEvent }: GestureResponderEvent): void {
  // Keys and screen readers press without a place.
  const x = nativeEvent?.pageX;
  const y = nativeEvent?.pageY;
  place = x && y ? { x, y, time: performance.now() } : undefined;
}

export const lastPressed = () => control;

/** Where in the window a finger was a moment ago. */
export const lastPlace = () =>
  place && performance.now() - place.time < RECENT ? place : undefined;
