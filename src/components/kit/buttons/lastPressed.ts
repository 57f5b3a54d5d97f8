import type { GestureResponderEvent } from 'react-native';

type Control = Exclude<GestureResponderEvent['currentTarget'], number>;

let control: Control | undefined;

/**
 * For `onPress` of a control: a dialog that it opens gives the screen reader back to it. TalkBack's presses
 * bring no `onPressIn`.
 */
export const notingPress =
  (onPress?: (event: GestureResponderEvent) => void) => (event: GestureResponderEvent) => {
    if (typeof event.currentTarget !== 'number') control = event.currentTarget;
    onPress?.(event);
  };

export const lastPressed = () => control;
