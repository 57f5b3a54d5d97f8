import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';

/** Passes over its parent again and again, unless the person wants things to stand still. */
export const Gleam = ({ style }: { style: StyleProp<ViewStyle> }) =>
  useReducedMotion() ? null : <Animated.View style={[style, styles.passing]} />;

const styles = css.create({
  passing: {
    flex: 1,
    animationName: css.keyframes({
      from: { transform: [{ translateX: '-100%' }] },
      to: { transform: [{ translateX: '100%' }] },
    }),
    animationDuration: '1.4s',
    animationIterationCount: 'infinite',
    animationTimingFunction: 'ease-in-out',
  },
});
