import type { GestureResponderEvent } from 'react-native';

type Control = Exclude<GestureResponderEvent['currentTarget'], number>;

let control: Control | undefined;

/** A dialog that a control opens gives the screen reader back to it. TalkBack's presses bring no `onPressIn`. */
export function rememberPressed({ currentTarget }: GestureResponderEvent): void {
  if (typeof currentTarget !== 'number') control = currentTarget;
}

export const lastPressed = () => control;
