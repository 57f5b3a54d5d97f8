import { useEffect, useState, type ComponentProps } from 'react';
import { Animated, type ScrollViewProps } from 'react-native';

type Props = ComponentProps<NonNullable<ScrollViewProps['StickyHeaderComponent']>>;

/** In milliseconds. The page has come to rest by then. */
const AT_REST = 50;

/**
 * What is pinned to the upper edge on Android. A press counts where React knows the pressed control, and
 * React has to be told where a native movement has drawn it. React Native's own header forgets to, when it
 * comes back to its first place in one step.
 */
export function PinnedHeader({ scrollAnimatedValue, onLayout, children }: Props) {
  const [top, setTop] = useState(0);
  const [offset, setOffset] = useState(0);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const listener = scrollAnimatedValue.addListener(({ value }) => {
      clearTimeout(timer);
      timer = setTimeout(() => setOffset(value), AT_REST);
    });
    return () => {
      scrollAnimatedValue.removeListener(listener);
      clearTimeout(timer);
    };
  }, [scrollAnimatedValue]);

  const translateY = scrollAnimatedValue.interpolate({
    inputRange: [top, top + 1],
    outputRange: [0, 1],
    extrapolateLeft: 'clamp',
  });
  const place = { transform: [{ translateY: Math.max(0, offset - top) }] };
  return (
    <Animated.View
      onLayout={(event) => {
        setTop(event.nativeEvent.layout.y);
        onLayout(event);
      }}
      style={{ zIndex: 10, transform: [{ translateY }] }}
      passthroughAnimatedPropExplicitValues={{ style: place }}
    >
      {children}
    </Animated.View>
  );
}
