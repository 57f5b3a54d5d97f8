/*
 * Presses a check box and a drop-down as a user would, and looks at what is then drawn. The
 * drop-down stands in a small parent that keeps the chosen text in state, so a choice passes
 * through the callback, the state and a new drawing before a test finds it. Timers are faked
 * before each test, and the shared user moves them on.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { ScrollView } from 'react-native';

import { FACES } from '../style';
import { CheckBox } from './CheckBox';
import { DropDown } from './DropDown';

/**
 * A user event waits on timers between its steps; under fake timers it would hang unless it moves
 * the clock itself.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

beforeEach(() => void jest.useFakeTimers());

test('a check box shows what its screen says, whatever is pressed', async () => {
  const onPress = jest.fn();
  await render(<CheckBox label="No pork" onPress={onPress} />);
  const box = screen.getByRole('checkbox', { name: 'No pork' });
  await user.press(box);
  expect(onPress).toHaveBeenCalledTimes(1);
  // The press is only reported: without `isChecked` the box stays empty until its parent draws it
  // anew with that prop.
  expect(box).not.toBeChecked();
  await screen.rerender(<CheckBox label="No pork" isChecked />);
  expect(screen.getByRole('checkbox')).toBeChecked();
});

function Province({ onBlur }: { onBlur: () => void }) {
  // This prompt is none of the `values`, so it is drawn without the bold face that a chosen
  // province gets.
  const [province, setProvince] = useState('Select your province');
  return (
    <DropDown
      titleText="Province"
      values={['Ontario', 'Quebec']}
      defaultText={province}
      onValueSelected={setProvince}
      touched={false}
      onBlur={onBlur}
    />
  );
}

const BOLD = { fontFamily: FACES.bold };

test('a province is chosen from the list, which marks it the next time', async () => {
  const onBlur = jest.fn();
  await render(<Province onBlur={onBlur} />);
  expect(screen.getByText('Select your province')).not.toHaveStyle(BOLD);
  await user.press(screen.getByText('Select your province'));
  await user.press(screen.getByRole('radio', { name: 'Quebec' }));
  expect(screen.queryByTestId('picker')).toBeNull();
  expect(onBlur).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Quebec')).toHaveStyle(BOLD);

  await user.press(screen.getByText('Quebec'));
  expect(screen.getByRole('radio', { name: 'Quebec' })).toBeChecked();
  expect(screen.getByRole('radio', { name: 'Ontario' })).not.toBeChecked();
});

test('a long list opens where the mark is', async () => {
  const scroll = jest.spyOn(ScrollView.prototype, 'scrollTo');
  await render(<Province onBlur={() => {}} />);
  await user.press(screen.getByText('Select your province'));
  await user.press(screen.getByRole('radio', { name: 'Quebec' }));
  await user.press(screen.getByText('Quebec'));
  const layout = { nativeEvent: { layout: { y: 1_000 } } };
  // Both rows report a y of 1,000, so only the mark can decide which of them scrolls the list.
  await fireEvent(screen.getByRole('radio', { name: 'Ontario' }), 'layout', layout);
  expect(scroll).not.toHaveBeenCalled();
  await fireEvent(screen.getByRole('radio', { name: 'Quebec' }), 'layout', layout);
  const [[{ y }]] = scroll.mock.calls as [[{ y: number }]];
  // The list may stop somewhat above the marked row, but not past its start, which would hide it.
  expect(y).toBeGreaterThan(500);
  expect(y).toBeLessThanOrEqual(1_000);
});

test('the back button closes the list and chooses nothing', async () => {
  const onBlur = jest.fn();
  await render(<Province onBlur={onBlur} />);
  await user.press(screen.getByText('Select your province'));
  await fireEvent(screen.getByTestId('picker'), 'requestClose');
  expect(screen.getByText('Select your province')).toBeOnTheScreen();
  expect(screen.queryByTestId('picker')).toBeNull();
  // Closing without a choice counts as leaving the field too.
  expect(onBlur).toHaveBeenCalledTimes(1);
});
