import { Platform } from 'react-native';

/**
 * For a scrolling area that may hold no control, or for all that it holds. In the browser the keyboard
 * scrolls only where the focus is, so this takes it itself.
 */
export const READ_BY_KEYBOARD =
  Platform.OS === 'web' && ({ tabIndex: 0, dataSet: { fillsScreen: true } } as const);
