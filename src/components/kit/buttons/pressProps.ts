import { Platform } from 'react-native';

/** Browsers would show a press three frames late. Phones don't know this setting, or need it. */
export const ANSWERS_AT_ONCE = { delayPressIn: 0 };

/** Makes a text a link. In the browser a text gets clicks, but no key. */
export const linkProps = (onPress: () => void) => ({
  onPress: () => onPress(),
  role: 'link' as const,
  ...pressedBy('Enter', onPress),
});

/** In the browser, Enter presses what has the focus, but people choose boxes and answers with space. */
export const pressedBySpace = (onPress: () => void) => pressedBy(' ', onPress);

const pressedBy = (wanted: string, onPress: () => void) =>
  Platform.OS === 'web' && {
    onKeyDown(event: { nativeEvent: { key: string }; preventDefault(): void }) {
      if (event.nativeEvent.key !== wanted) return;
      event.preventDefault();
      onPress();
    },
  };
