/*
 * Lets 48 coloured pieces drop through an overlay once, then tells the parent by `onEnd`. One
 * animated value runs from 0 to 1, and the pieces derive their shift and turn from it by fixed
 * numbers of their own. The end is told by a timer and not by the animation, and the parent has to
 * unmount the component then.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, Easing, Platform, useWindowDimensions, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

import { tellOfTurn } from '@/components/kit/buttons/restOfPress';
import { PAINT } from '@/components/kit/drawings/food';
import { tailwind } from '@/components/kit/style';

const DURATION = 1_500;
const COLORS = [PAINT.tomato, PAINT.lemon, PAINT.teal, PAINT.carrot, PAINT.leaf];

/** Steps of an irrational size never fall into a pattern: a number from 0 to 1 for each piece. */
const scattered = (index: number, step: number) => (index * step) % 1;

/**
 * Worked out once at load, so the scatter is the same at each fall. Piece 1 gets across 0.618,
 * above 0.414 and spin 0.718 - 0.5 = 0.218.
 */
const PIECES = Array.from({ length: 48 }, (_, index) => ({
  color: COLORS[index % COLORS.length],
  across: scattered(index, 0.618034),
  above: scattered(index, Math.SQRT2),
  spin: scattered(index, Math.E) - 0.5,
}));

/** Falls once over the whole screen, which can be used meanwhile. */
export function Confetti({ onEnd }: { onEnd: () => void }) {
  const { width, height } = useWindowDimensions();
  const isStill = useReducedMotion();
  // Made once per mounting; a new value at each render would start the effect below again.
  const [progress] = useState(() => new Animated.Value(0));
  // Calls the latest `onEnd` without being a dependency, as the parent passes a new function
  // whenever it renders.
  const end = useEffectEvent(onEnd);

  // The thanks that come with it move the page under the finger.
  useEffect(() => tellOfTurn(), []);

  // With reduced motion nothing is drawn, but the timer still runs, at 0 ms, so the parent is told
  // in that case too.
  useEffect(() => {
    const fall = Animated.timing(progress, {
      toValue: 1,
      duration: DURATION,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    });
    fall.start();
    // Animations pause out of sight.
    const timer = setTimeout(() => end(), isStill ? 0 : DURATION);
    return () => {
      fall.stop();
      clearTimeout(timer);
    };
  }, [progress, isStill]);

  if (isStill) return null;
  // With a height of 800 and `above` 0.5, a piece falls from -20 - 240 = -260 to 800 * 1.3 = 1040:
  // it starts out of sight and ends below the edge.
  const between = (from: number, to: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <View
      aria-hidden
      pointerEvents="none"
      testID="confetti"
      style={tailwind('absolute inset-0 overflow-hidden')}
    >
      {PIECES.map(({ color, across, above, spin }) => (
        <Animated.View
          key={across}
          style={{
            ...tailwind('absolute w-2 h-4 rounded-sm'),
            backgroundColor: color,
            transform: [
              { translateX: between(across * width, across * width + spin * 160) },
              { translateY: between(-20 - above * height * 0.6, height * (1.6 - above * 0.6)) },
              {
                rotate: progress.interpolate({
                  inputRange: [0, 1],
                  outputRange: ['0deg', `${spin * 1_800}deg`],
                }),
              },
            ],
          }}
        />
      ))}
    </View>
  );
}
