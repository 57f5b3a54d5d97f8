/*
 * Swaps two controls in one shared place and checks, on fake timers, when a screen reader is led
 * to the new one and what is announced. A press records the place and role; the control mounted
 * next compares them with its own and starts the delayed focus.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AccessibilityInfo, Pressable, Text } from 'react-native';

import { useSharedPlace } from './useSharedPlace';

function Choice({ name, onPress }: { name: string; onPress: () => void }) {
  // With no navigation route around them, both controls get the same place, "undefined week".
  const { ref, leave } = useSharedPlace('week', name, () => `now ${name}`);
  const press = () => {
    leave();
    onPress();
  };
  return (
    <Pressable ref={ref} testID={name} onPress={press}>
      <Text>{name}</Text>
    </Pressable>
  );
}

function Week() {
  const [isSkipped, setIsSkipped] = useState(false);
  // Part of the key, so raising it mounts the same choice anew without a press on it.
  const [visit, setVisit] = useState(0);
  return (
    <>
      <Text onPress={() => setVisit(visit + 1)}>Come back</Text>
      {isSkipped ? (
        <Choice key={`unskip ${visit}`} name="unskip" onPress={() => setIsSkipped(false)} />
      ) : (
        <Choice key={`skip ${visit}`} name="skip" onPress={() => setIsSkipped(true)} />
      )}
    </>
  );
}

test('a screen reader goes on to the control that comes in the place of the pressed one', async () => {
  jest.useFakeTimers();
  // Matches the delay in focusScreenReader; any less would leave its timer waiting.
  const soon = () => act(() => void jest.advanceTimersByTime(100));
  const focus = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockReturnValue();
  // This only changes the type, so the function must be a mock already.
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  await render(<Week />);
  const comeBack = () => fireEvent.press(screen.getByText('Come back'));
  await comeBack();
  await soon();
  expect(focus).not.toHaveBeenCalled();

  await fireEvent.press(screen.getByTestId('skip'));
  // The phone has not made the new control yet.
  expect(focus).not.toHaveBeenCalled();
  await soon();
  expect(focus.mock.calls.map(([, event]) => event)).toEqual(['focus']);
  expect(announce).toHaveBeenLastCalledWith('now unskip', expect.anything());
  // It takes the focus for the press, not for being drawn.
  await comeBack();
  await soon();
  expect(focus).toHaveBeenCalledTimes(1);

  // One that is gone by then is never read.
  await fireEvent.press(screen.getByTestId('unskip'));
  // Unmounting "skip" within the 100 ms clears its timer, so only the new "unskip" adds a focus
  // and an announcement.
  await fireEvent.press(screen.getByTestId('skip'));
  await soon();
  expect(focus).toHaveBeenCalledTimes(2);
  expect(announce.mock.calls.map(([text]) => text)).toEqual(['now unskip', 'now unskip']);
});
