import type { ReactNode } from 'react';
import type { GestureResponderEvent, Insets, StyleProp, ViewStyle } from 'react-native';

import { Pressable } from './Pressable';
import { styleOf } from '../style';
import { WithLogAnalyticsOnPress } from './WithLogAnalyticsOnPress';

interface Props {
  onPress?: (event: GestureResponderEvent) => void;
  children?: ReactNode;
  classes?: string;
  styles?: StyleProp<ViewStyle>;
  hitSlop?: Insets;
  /** Off where a finger that moves a little would swipe away what the button stands on. */
  cancelable?: boolean;
  testID?: string;
  /** What a screen reader says, where the children are a picture. */
  accessibilityLabel?: string;
}

const HIT_SLOP = { top: 20, right: 20, bottom: 20, left: 20 };

/** A bare area to press: no look, no delay. Reports nothing. */
export function PressableButton({
  onPress,
  children,
  classes = '',
  styles,
  hitSlop = HIT_SLOP,
  cancelable,
  testID = '',
  accessibilityLabel,
}: Props) {
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      onPress={onPress}
      hitSlop={hitSlop}
      cancelable={cancelable}
      testID={testID}
      style={styleOf(classes, styles)}
    >
      {children}
    </Pressable>
  );
}

export const PressableButtonWithLogAnalyticsOnPress = WithLogAnalyticsOnPress(PressableButton);
