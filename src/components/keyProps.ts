import { Platform } from 'react-native';

/**
 * In the browser, Enter presses whatever has the focus, but people choose boxes and answers with the
 * space bar. On a phone there is nothing to add.
 */
export const pressedBySpace = (onPress: () => void) => pressedByKey(' ', onPress);

/** Texts get a click in the browser, but no key. */
export const pressedByEnter = (onPress: () => void) => pressedByKey('Enter', onPress);

const pressedByKey = (wanted: string, onPress: () => void) =>
  Platform.OS === 'web' && {
    onKeyDown(event: { nativeEvent: { key: string }; preventDefault(): void }) {
      if (event.nativeEvent.key !== wanted) return;
      event.preventDefault();
      onPress();
    },
  };
