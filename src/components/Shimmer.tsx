import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';

import { getColor } from './style';

/**
 * A grey shape with a gleam passing over it, in the place of what is being loaded. Its size, corners
 * and margins are the style's.
 */
export function Shimmer({ style }: { style?: StyleProp<ViewStyle> }) {
  const isStill = useReducedMotion();
  return (
    <View aria-hidden style={[styles.shape, style]}>
      {!isStill && <Animated.View style={styles.gleam} />}
    </View>
  );
}

const pass = css.keyframes({
  from: { transform: [{ translateX: '-100%' }] },
  to: { transform: [{ translateX: '100%' }] },
});

const styles = {
  ...StyleSheet.create({
    shape: { overflow: 'hidden', backgroundColor: getColor('grey') },
  }),
  ...css.create({
    gleam: {
      width: '100%',
      height: '100%',
      backgroundImage:
        'linear-gradient(90deg, rgba(255, 255, 255, 0), rgba(255, 255, 255, 0.6), rgba(255, 255, 255, 0))',
      animationName: pass,
      animationDuration: 1400,
      animationIterationCount: 'infinite',
      animationTimingFunction: 'ease-in-out',
    },
  }),
};
