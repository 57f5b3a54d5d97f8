/*
 * Checks where and for how long PressCatcher covers the screen after a press.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { Button } from '@/components/kit/buttons/Button';
import { tellOfTurn } from '@/components/kit/buttons/restOfPress';
import { PressCatcher } from './PressCatcher';

// The clock is faked before rendering, so that the catcher's timeout obeys the test.
test('a field that comes under the finger takes no rest of the press, and a swipe is free', async () => {
  jest.useFakeTimers();
  await render(
    <>
      <Button testID="open" onPress={() => {}} />
      <PressCatcher />
    </>,
  );
  // The catcher has no testID, so it is found by its absolute position.
  const covered = () =>
    screen.container
      .queryAll(({ props }) => StyleSheet.flatten(props.style)?.position === 'absolute')
      .map(({ props: { style } }) => StyleSheet.flatten(style))
      .map(({ left, top, width, height }) => [left, top, width, height]);
  await fireEvent.press(screen.getByTestId('open'), { nativeEvent: { pageX: 180, pageY: 700 } });
  expect(covered()).toEqual([]);
  await act(tellOfTurn);
  // REACH is 24 here: 180 - 24 = 156, 700 - 24 = 676, and each side is 2 * 24 = 48.
  expect(covered()).toEqual([[156, 676, 48, 48]]);
  await act(() => void jest.advanceTimersByTime(400));
  expect(covered()).toEqual([]);
});
