import type { PressableProps, StyleProp, ViewStyle } from 'react-native';

import { Pressable } from './Pressable';
import { ANSWERS_AT_ONCE, pressedByEnter, pressedBySpace } from './pressProps';
import { useDebouncedPress } from './useDebouncedPress';
import { WithLogAnalyticsOnPress } from './WithLogAnalyticsOnPress';

/**
 * A card with buttons inside takes `role="link"`: in the browser no button can stand in another.
 */
export interface PressableDebounceProps extends Omit<PressableProps, 'style' | 'onPress'> {
  onPress?: () => void;
  /** While pressed. */
  opacity?: number;
  debounceTime?: number;
  style?: StyleProp<ViewStyle>;
}

function DebouncedPressable({
  onPress,
  opacity = 0.7,
  debounceTime,
  style,
  ...others
}: PressableDebounceProps) {
  const press = useDebouncedPress(onPress, debounceTime);
  return (
    <Pressable
      role="button"
      {...ANSWERS_AT_ONCE}
      {...(others.role === 'link' && !others.disabled && pressedByEnter(press))}
      {...(others.role === 'tab' && !others.disabled && pressedBySpace(press))}
      {...others}
      onPress={() => press()}
      style={({ pressed }) => [style, pressed && { opacity }]}
    />
  );
}

/** An area to press that runs a burst of presses once, and reports it. */
export const PressableDebounce = WithLogAnalyticsOnPress(DebouncedPressable);
export default PressableDebounce;
