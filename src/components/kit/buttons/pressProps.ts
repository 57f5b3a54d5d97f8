import { Platform, type GestureResponderEvent } from 'react-native';

import { isRestOfPress } from './restOfPress';

/** Browsers would show a press three frames late. Phones don't know this setting, or need it. */
export const ANSWERS_AT_ONCE = { delayPressIn: 0 };

/** Makes a text a link. */
export const linkProps = (onPress: () => void) => ({
  onPress(event: GestureResponderEvent) {
    if (!isRestOfPress(event)) onPress();
  },
  role: 'link' as const,
  ...pressedByEnter(onPress),
});

/** Browsers press a link on Enter only if it has an address, which ours don't have. */
export const pressedByEnter = (onPress: () => void) => pressedBy('Enter', onPress);

/** In the browser, Enter presses what has the focus, but people choose boxes and answers with space. */
export const pressedBySpace = (onPress: () => void) => pressedBy(' ', onPress);

interface KeyPress {
  nativeEvent: { key: string };
  target?: unknown;
  currentTarget?: unknown;
  preventDefault(): void;
}

const pressedBy = (wanted: string, onPress: () => void) =>
  Platform.OS === 'web' && {
    onKeyDown(event: KeyPress) {
      // A key on a control inside it is meant for that one.
      if (event.nativeEvent.key !== wanted || event.target !== event.currentTarget) return;
      event.preventDefault();
      onPress();
    },
  };
