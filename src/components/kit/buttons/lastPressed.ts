import type { GestureResponderEvent } from 'react-native';

type Control = Exclude<GestureResponderEvent['currentTarget'], number>;

let control: Control | undefined;

/** As `onPressIn` of a control: what it opens gives the screen reader back to it. */
export function notePress({ currentTarget }: GestureResponderEvent): void {
  if (typeof currentTarget !== 'number') control = currentTarget;
}

export const lastPressed = () => control;
