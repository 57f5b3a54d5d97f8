import { View, type StyleProp, type ViewStyle } from 'react-native';

/** Passes over its parent again and again, unless the person wants things to stand still. */
export const Gleam = ({ style }: { style: StyleProp<ViewStyle> }) =>
  globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches ? null : (
    <View style={[style, PASSING]} />
  );

/** The browser's own animation: it costs the app nothing while it runs. */
const PASSING = {
  flex: 1,
  animationKeyframes: {
    from: { transform: [{ translateX: '-100%' }] },
    to: { transform: [{ translateX: '100%' }] },
  },
  animationDuration: '1.4s',
  animationIterationCount: 'infinite',
  animationTimingFunction: 'ease-in-out',
} as const;
