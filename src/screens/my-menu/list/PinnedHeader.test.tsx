/*
 * Scrolls a pinned header past its first place and back, and checks the transform that React is
 * told about once the movement has rested.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, StyleSheet, View } from 'react-native';

import { PinnedHeader } from './PinnedHeader';

beforeEach(() => void jest.useFakeTimers());

test('pinned tabs are pressed where they are drawn, also once they are back in their first place', async () => {
  const offset = new Animated.Value(0);
  const unused = { nextHeaderLayoutY: undefined, inverted: undefined, scrollViewHeight: undefined };
  await render(
    <PinnedHeader {...unused} scrollAnimatedValue={offset} onLayout={jest.fn()}>
      <View testID="tabs" />
    </PinnedHeader>,
  );
  const header = screen.getByTestId('tabs').parent;
  if (!header) throw new Error('Nothing is pinned.');
  // Sets the header's own place to 200. What follows is measured from there: 120 gives max(0, 120
  // - 200) = 0, 900 gives 700, and 200 gives 0 again.
  await fireEvent(header, 'layout', { nativeEvent: { layout: { y: 200, height: 100 } } });
  const places: unknown[] = [];
  for (const scrolled of [120, 900, 200]) {
    await act(() => offset.setValue(scrolled));
    // The header reports an offset only after 50 ms without another one.
    await act(() => void jest.advanceTimersByTime(50));
    places.push(StyleSheet.flatten(header.props.style).transform);
  }
  expect(places).toEqual([0, 700, 0].map((translateY) => [{ translateY }]));
});
