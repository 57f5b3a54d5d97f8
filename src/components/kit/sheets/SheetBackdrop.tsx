/*
 * Fades a black layer with the sheet's position and turns a press on it into `requestClose` from
 * SheetContext. In a modal sheet with an `onDismiss`, that press only asks the owner.
 */
import type { BottomSheetBackdropProps } from '@gorhom/bottom-sheet';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { Extrapolation, interpolate, useAnimatedStyle } from 'react-native-reanimated';

import { Pressable } from '../buttons/Pressable';
import { SheetContext } from './SheetContext';

/** Darkens the screen as the sheet rises. */
export function SheetBackdrop({ animatedIndex, style }: BottomSheetBackdropProps) {
  const sheet = useContext(SheetContext);
  // Index -1 gives 0, -0.5 gives 0.25 and 0 gives 0.5; the clamp keeps higher resting places from
  // darkening it further.
  const fade = useAnimatedStyle(() => ({
    opacity: interpolate(animatedIndex.value, [-1, 0], [0, 0.5], Extrapolation.CLAMP),
  }));
  return (
    // For the keyboard and screen readers the cross does the same.
    <Animated.View aria-hidden style={[style, styles.shade, fade]}>
      <Pressable
        testID="bottom-sheet__backdrop"
        tabIndex={-1}
        onPress={sheet?.requestClose}
        style={StyleSheet.absoluteFill}
      />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ shade: { backgroundColor: 'black' } });
