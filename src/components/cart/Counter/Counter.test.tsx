/*
 * Checks the counter from outside, through its buttons, its field and the callbacks its owner
 * gets. The first tests cover which presses pass; the group on typing uses an owner that keeps the
 * quantity, and moves fake time to tell what happens at a key, on leaving the field and after the
 * delay.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ComponentProps } from 'react';

import { Counter } from '.';

type Props = Partial<ComponentProps<typeof Counter>>;

// Typed entries are corrected by timers, which the tests move by hand.
beforeEach(() => jest.useFakeTimers());

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const field = () => screen.getByLabelText('Quantity');
/**
 * Wrapped in `act`, so that state set by a timer is rendered before the next check.
 */
const pass = (milliseconds: number) => act(async () => jest.advanceTimersByTime(milliseconds));

// The bounds are inclusive, and a quantity may lie beyond one: "10" with 6 to 9 can still go down
// but not up. With `appearDisabled`, minus still takes its press.
test.each<[Props, minus: boolean, plus: boolean]>([
  [{}, true, true],
  [{ itemQuantity: 0 }, false, true],
  [{ itemQuantity: '10', minValue: 6, quantiyLimit: 9 }, true, false],
  [{ minValue: 2, quantiyLimit: 2 }, false, false],
  [{ limitReached: true, minusDisabled: true }, false, false],
  [{ plusDisabled: true, appearDisabled: true }, true, false],
  [{ isDisabled: true }, false, false],
])('With %j, minus takes presses: %s, plus: %s', async (props, minus, plus) => {
  const [onPressMinus, onPressAdd] = [jest.fn(), jest.fn()];
  await render(
    <Counter itemName="Tacos" itemQuantity={2} {...{ onPressMinus, onPressAdd }} {...props} />,
  );
  await fireEvent.press(button('Remove one Tacos'));
  await fireEvent.press(button('Add one Tacos'));
  expect([onPressMinus, onPressAdd].map(({ mock }) => mock.calls.length > 0)).toEqual([
    minus,
    plus,
  ]);
});

test('Two presses in one moment of a busy phone are two', async () => {
  const [onPressMinus, onPressAdd] = [jest.fn(), jest.fn()];
  await render(<Counter itemQuantity={5} {...{ onPressMinus, onPressAdd }} />);
  // The handlers are fetched beforehand and all four calls share one `act`, so nothing renders
  // between them. Anything that swallowed a quick repeat would leave a count of one.
  const presses = [/^Add one/, /^Remove one/].map((name) => button(name).props.onClick);
  await act(() => [...presses, ...presses].forEach((press) => press({})));
  expect([onPressMinus, onPressAdd].map(({ mock }) => mock.calls.length)).toEqual([2, 2]);
});

test('While it is loading there is nothing to press', async () => {
  await render(<Counter itemQuantity={2} isLoading />);
  expect(screen.getByTestId('loading-indicator')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});

describe('A typed quantity', () => {
  async function type(text: string) {
    const [heard, messages] = [jest.fn(), jest.fn()];
    // Starts at 8 within 4 to 45 and feeds each change back, as the counter keeps no quantity of
    // its own.
    function Owner() {
      const [quantity, setQuantity] = useState(8);
      return (
        <Counter
          itemQuantity={quantity}
          minValue={4}
          quantiyLimit={45}
          allowManualInput
          onPressAdd={() => setQuantity(quantity + 1)}
          onPressMinus={() => setQuantity(quantity - 1)}
          onManualInputChange={(typed) => {
            heard(typed);
            setQuantity(typed);
          }}
          setQuantityError={messages}
        />
      );
    }
    await render(<Owner />);
    await fireEvent.changeText(field(), text);
    // Both are functions because the calls go on after this returns, and each check needs the
    // state of its moment.
    return { heard: () => heard.mock.calls.flat(), message: () => messages.mock.lastCall?.[0] };
  }

  // Letters are dropped and Arabic-Indic digits become 42, which is within bounds and so is
  // reported without leaving the field.
  test.each(['4a2', '٤٢'])('counts at its key, in digits alone: "%s"', async (text) => {
    const { heard } = await type(text);
    expect([field().props.value, heard()]).toEqual(['42', [42]]);
  });

  // Out-of-bounds text is left alone until blur. Half a second later the message is up and the
  // owner has heard nothing; after a full second the nearest bound is reported and the message
  // cleared. Empty text counts as too low and becomes 4.
  test.each([
    ['50', 45],
    ['2', 4],
    ['', 4],
  ])('of "%s" stays while it is typed, and becomes %i once it is left', async (text, bound) => {
    const { heard, message } = await type(text);
    await pass(5_000);
    expect([field().props.value, heard()]).toEqual([text, []]);
    await fireEvent(field(), 'blur');
    // Until then a press on "Save" would save what nobody has seen.
    await pass(500);
    expect([message(), heard()]).toEqual(['Please select between 4 and 45 recipes', []]);
    await pass(500);
    expect([message(), heard(), field().props.value]).toEqual([null, [bound], String(bound)]);
  });

  // "80" was never accepted, so minus counts from the owner's 8 and gives 7. "20" was accepted at
  // its key, so the steps give 21 and 19. The last wait shows that no late correction overwrites
  // the step.
  test.each([
    ['80', 'Remove one', '7'],
    ['20', 'Add one', '21'],
    ['20', 'Remove one', '19'],
  ])('of "%s" and then “%s” come to %s', async (text, name, expected) => {
    const { message } = await type(text);
    await pass(600);
    await fireEvent(field(), 'blur');
    await fireEvent.press(button(new RegExp(`^${name}`)));
    await pass(2_000);
    expect([field().props.value, message()]).toEqual([expected, null]);
  });

  // "1" is below 4 but also the start of "12", so it must not be judged while the field has focus.
  test('may be typed slowly', async () => {
    const { heard, message } = await type('1');
    await pass(5_000);
    await fireEvent.changeText(field(), '12');
    await pass(2_000);
    expect([heard(), message()]).toEqual([[12], null]);
  });

  // Unmounts while the correction is pending; its timer must not reach an owner afterwards.
  test('tells nobody once the counter has gone', async () => {
    const { heard } = await type('50');
    await fireEvent(field(), 'blur');
    await screen.unmount();
    await pass(2_000);
    expect(heard()).toEqual([]);
  });
});
