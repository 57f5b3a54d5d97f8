/*
 * Draws the field inside a small form that holds its state, so that whatever the field writes
 * through `onChange` comes back to it as its value. The tests then act as a person or a phone
 * would and read the outcome from the border colour, the shown text and the alert. Passing new
 * props with `rerender` keeps the form's state, which is how they tell a first value from a later
 * one.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Input, type InputProps } from '.';
import { getColor } from '../../style';

interface Props extends InputProps {
  initial?: string;
  require?: string;
}

/** A form with one field, which complains of an empty value once it was left. */
function Form({ initial = '', require: message, meta, ...props }: Props) {
  const [value, onChange] = useState(initial);
  const [touched, setTouched] = useState(false);
  const [active, setActive] = useState(false);
  const input = {
    value,
    onChange,
    onFocus: () => setActive(true),
    onBlur: () => {
      setActive(false);
      setTouched(true);
    },
  };
  // The message exists from the first draw while the value is empty; the field shows it only once
  // `touched` is true as well.
  const error = value === '' ? message : undefined;
  // `meta` from a test is spread last and wins, so `touched: true` holds without any blur.
  return (
    <Input placeholder="City" input={input} meta={{ error, touched, active, ...meta }} {...props} />
  );
}

/**
 * The pauses between simulated keys run on the fake clock, which has to be moved on for typing to
 * finish.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const field = () => screen.getByLabelText('City');
const border = () => StyleSheet.flatten(field().props.style).borderColor;

beforeEach(() => void jest.useFakeTimers());

test('shows where the person is and what is wrong', async () => {
  await render(<Form require="Enter a city" />);
  expect(border()).toBe(getColor('gray-600'));
  await fireEvent(field(), 'focus');
  expect(border()).toBe(getColor('teal-500'));
  await fireEvent(field(), 'blur');
  expect(border()).toBe(getColor('red-500'));
  expect(screen.getByRole('alert')).toHaveTextContent('Enter a city');

  await user.type(field(), 'Laval');
  expect(border()).toBe(getColor('gray-600'));
  expect(screen.queryByRole('alert')).toBeNull();
});

test('a form that is sent turns its empty field red, until it is filled without the focus', async () => {
  await render(<Form require="Enter a city" meta={{ touched: true }} />);
  expect(border()).toBe(getColor('red-500'));
  // No focus or blur follows, so the field's state stays at error; the border turns gray because
  // the message is gone.
  await fireEvent.changeText(field(), 'Laval');
  expect(border()).toBe(getColor('gray-600'));
});

describe('an automatic value', () => {
  test.each([
    ['fills an empty field', '', {}, 'Montréal'],
    ['replaces what nobody has touched', 'Toronto', {}, 'Montréal'],
    [
      'leaves what the person corrected when the form opens again',
      'Laval',
      { dirty: true },
      'Laval',
    ],
    ['leaves a field that was touched', 'Laval', { touched: true }, 'Laval'],
  ])('%s', async (_, initial, meta, shown) => {
    await render(<Form initial={initial} meta={meta} autoFillValue="Montréal" />);
    expect(field()).toHaveDisplayValue(shown);
  });

  test('is written once, until another choice brings another one', async () => {
    const { rerender } = await render(<Form autoFillValue="Montréal" />);
    await user.clear(field());
    await user.type(field(), 'Laval');
    // Only the height differs, so the effect that fills the field does not run again.
    await rerender(<Form autoFillValue="Montréal" height="16" />);
    expect(field()).toHaveDisplayValue('Laval');
    // An automatic value was written before, so a different one replaces even typed text.
    await rerender(<Form autoFillValue="Québec" />);
    expect(field()).toHaveDisplayValue('Québec');

    // The same place is chosen again, after a time without any.
    await rerender(<Form autoFillValue="" />);
    // The empty value in between was remembered as the last one, so "Québec" counts as new again
    // and replaces "Québec City".
    await user.type(field(), ' City');
    await rerender(<Form autoFillValue="Québec" />);
    expect(field()).toHaveDisplayValue('Québec');
  });

  test('that arrives late leaves what was typed meanwhile', async () => {
    const { rerender } = await render(<Form />);
    await user.type(field(), 'Laval');
    // This is the first automatic value, and the field already holds typed text, so it is not
    // written.
    await rerender(<Form autoFillValue="Montréal" />);
    expect(field()).toHaveDisplayValue('Laval');
  });

  test('comes before a default value, which only fills an empty field', async () => {
    await render(<Form autoFillValue="Montréal" defaultValue="Toronto" />);
    expect(field()).toHaveDisplayValue('Montréal');
    await screen.unmount();
    await render(<Form initial="Laval" defaultValue="Toronto" />);
    expect(field()).toHaveDisplayValue('Laval');
  });
});

test('a password manager’s fill is told from typing', async () => {
  const onFill = jest.fn();
  await render(<Form handleAutofillSubmit={onFill} />);
  await user.type(field(), 'abc');
  expect(onFill).not.toHaveBeenCalled();
  // A busy phone draws several keys at once.
  const { onChangeText } = field().props;
  // Both calls come before the next draw. Counted at each key the length goes 3, 4, 5; counted
  // only once drawn it would jump from 3 to 5 and pass for a fill.
  await act(() => ['abcd', 'abcde'].forEach(onChangeText));
  expect(onFill).not.toHaveBeenCalled();
  await user.clear(field());
  // The length goes from 0 to 3 at once. The draw that follows compares 3 with 3, so the fill is
  // reported once.
  await user.paste(field(), 'abc');
  expect(onFill).toHaveBeenCalledTimes(1);
});

test('a phone number is written as people read it once it is complete', async () => {
  const onComplete = jest.fn();
  await render(<Form isPhoneField onInputComplete={onComplete} />);
  await user.type(field(), '5145551234');
  // The handler gets the bare digits, as the value is formatted after it is called.
  expect(onComplete).toHaveBeenCalledWith('5145551234');
  expect(field()).toHaveDisplayValue('(514) 555-1234');
});

test('a busy phone counts the last digits before the end of editing that comes with them', async () => {
  await render(<Form initial="51455512" isPhoneField />);
  // Both handlers belong to the draw with eight digits, so a blur that used its own value would
  // miss the last two.
  const { onChangeText, onBlur } = field().props;
  await act(() => {
    onChangeText('5145551234');
    onBlur();
  });
  expect(field()).toHaveDisplayValue('(514) 555-1234');
});

test('a field that is switched off is emptied', async () => {
  const { rerender } = await render(<Form initial="Acme" />);
  // `initial` is read only at the first draw, so "Acme" is still there until the switch to
  // `editable={false}` empties it.
  await rerender(<Form editable={false} />);
  expect(field()).toHaveDisplayValue('');
  expect(border()).toBe(getColor('gray-300'));
  await rerender(<Form editable />);
  expect(border()).toBe(getColor('gray-600'));
});

test('a read-only field takes nothing', async () => {
  await render(<Form initial="Laval" readOnly />);
  // The key does reach the field's change handler, which returns before it passes the text on.
  await user.type(field(), 'x');
  expect(field()).toHaveDisplayValue('Laval');
});
