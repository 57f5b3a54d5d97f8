/*
 * Keeps the children mounted until the fade out has finished, and mounts them again before a fade
 * in begins.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Animated, Easing } from 'react-native';

const DURATION = 200;

/** Fades in and out. Takes no space while it is hidden. */
export function Fading({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(isShown ? 1 : 0));
  const [isGone, setGone] = useState(!isShown);
  if (isShown && isGone) setGone(false);

  useEffect(() => {
    if (isGone) return undefined;
    const fade = Animated.timing(opacity, {
      toValue: isShown ? 1 : 0,
      duration: DURATION,
      easing: (isShown ? Easing.out : Easing.in)(Easing.ease),
      useNativeDriver: false,
    });
    // A fade that is stopped midway ends with `finished` false, so children that are wanted again
    // meanwhile are not removed. The next fade goes on from the opacity reached.
    fade.start(({ finished }) => {
      if (finished && !isShown) setGone(true);
    });
    return () => fade.stop();
  }, [isShown, isGone, opacity]);

  return isGone ? null : <Animated.View style={{ opacity }}>{children}</Animated.View>;
}
