/*
 * Lays a half-clear sheet with a spinner over its parent. It is placed absolutely, so it fills the
 * nearest positioned box and moves nothing beneath it.
 */
import { ActivityIndicator, View, type StyleProp, type ViewStyle } from 'react-native';

import translate from '@/i18n';
import { getColor, styleOf, tailwind } from '../style';

interface Props {
  /**
   * Added after the overlay's own classes.
   */
  classes?: string;
  styles?: StyleProp<ViewStyle>;
  indicatorClasses?: string;
  /**
   * Left out, the spinner takes React Native's small size.
   */
  indicatorSize?: 'small' | 'large' | number;
  indicatorColor?: string;
}

/** Covers what it is drawn after, takes the touches meant for it and shows that work is under way. */
export function BusyOverlay({
  classes = '',
  styles,
  indicatorClasses = '',
  indicatorSize,
  indicatorColor = getColor('teal-dark'),
}: Props) {
  // The outer view speaks for both, with role and label, so the spinner is hidden from screen
  // readers.
  return (
    <View
      testID="loading-indicator"
      role="progressbar"
      aria-busy
      aria-label={translate('accessibility.loading')}
      style={styleOf(
        `absolute inset-0 z-50 bg-gray-100 bg-opacity-75 rounded-md ${classes}`,
        styles,
      )}
    >
      <ActivityIndicator
        aria-hidden
        size={indicatorSize}
        color={indicatorColor}
        style={tailwind(`w-full h-full ${indicatorClasses}`)}
      />
    </View>
  );
}
