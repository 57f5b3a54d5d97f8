import Animated from 'react-native-reanimated';

/** A view whose `transitionProperty` moves. */
export const MovingView = Animated.View;
