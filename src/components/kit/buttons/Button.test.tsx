/*
 * Draws the real buttons under a fake clock, with only the analytics service replaced, and reads
 * their style, label and calls. `show` draws one `Button` and gives its `onPress` mock, while
 * `press` and `look` find the single button on the screen, so a test that draws two has to ask by
 * name.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { logAnalytics } from '@/services/analytics/logAnalytics';
import { Button, ButtonWithLogAnalyticsOnPress, type ButtonProps } from './Button';
import { ButtontWithLoader } from './ButtontWithLoader';
import { DeviceInfoContext } from '../deviceInfo';
import { PressableDebounce } from './PressableDebounce';
import { getColor } from '../style';

jest.mock('@/services/analytics/logAnalytics', () => ({ logAnalytics: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets the calls of the test before, but keeps implementations.
  jest.clearAllMocks();
});

/**
 * The waits inside a press run on the fake clock, and would never end unless it were moved on.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const press = () => user.press(screen.getByRole('button'));
const look = () => StyleSheet.flatten(screen.getByRole('button').props.style);

const show = async (props: Partial<ButtonProps>) => {
  const onPress = jest.fn();
  // `props` come last, so a `children` of null replaces the label.
  await render(<Button testID="order" onPress={onPress} children="Order" {...props} />);
  return onPress;
};

// Ground, opacity and number of runs. Either flag gives the grey and 0.6; the variant alone
// changes only the colours, so it stays at 1 and takes presses.
test.each([
  ['a plain button', {}, 'teal', 1, 1],
  ['a disabled one', { isDisabled: true }, 'gray-400', 0.6, 0],
  ['one that explains itself', { appearDisabled: true }, 'gray-400', 0.6, 1],
  ['one drawn as disabled', { variant: 'DISABLED' }, 'gray-400', 1, 1],
] as const)(
  '%s has its look and its answer to a press',
  async (_, props, ground, opacity, runs) => {
    const onPress = await show(props);
    expect(look()).toMatchObject({ backgroundColor: getColor(ground), opacity });
    await press();
    expect(onPress).toHaveBeenCalledTimes(runs);
  },
);

test.each([
  [{ borderRadius: 'lg' }, 8],
  // The caller's classes come after the settings, and its styles after both.
  [{ buttonClasses: 'rounded-none' }, 0],
  [{ buttonClasses: 'rounded-none', buttonStyles: { borderRadius: 3 } }, 3],
] as const)('with %j its corners are %s', async (props, radius) => {
  await show(props);
  // A single corner wins over `borderRadius`, so it is read first where the classes set it.
  const { borderRadius, borderTopLeftRadius = borderRadius } = look();
  expect(borderTopLeftRadius).toBe(radius);
});

test.each([[null], [false], ['  ']])('the label %j is not drawn', async (children) => {
  await show({ children });
  expect(screen.queryByTestId('order-text')).toBeNull();
});

test('a zero is a label', async () => {
  await show({ children: 0 });
  expect(screen.getByTestId('order-text')).toHaveTextContent('0');
});

const LARGE_TEXT = {
  fontScale: 1.5,
  hasActiveZoomText: true,
  isNarrow: false,
  isShort: false,
  isWide: false,
};

test('the label takes a smaller step where texts are enlarged', async () => {
  await render(
    <DeviceInfoContext value={LARGE_TEXT}>
      <Button testID="order" onPress={jest.fn()}>
        Order
      </Button>
    </DeviceInfoContext>,
  );
  expect(screen.getByText('Order')).toHaveStyle({ fontSize: 14 });
});

test('a burst of presses runs once, and every press in it starts the wait again', async () => {
  const onPress = await show({ hasDebounce: true });
  const pressAt = async (time: number) => {
    // Moves on only by what is left, as the press itself can take time on the fake clock.
    jest.advanceTimersByTime(time - performance.now());
    await press();
  };
  const start = performance.now();
  const runs = [];
  for (const time of [0, 500, 1_400, 2_800]) {
    await pressAt(start + time);
    runs.push(onPress.mock.calls.length);
  }
  // The press at 1,400 comes 900 after the one before and is dropped, though the last run is 1,400
  // back. The one at 2,800 has waited 1,400 and runs.
  expect(runs).toEqual([1, 1, 1, 2]);
});

test('a press is reported after its work is done, and only under a name', async () => {
  const order: string[] = [];
  jest
    .mocked(logAnalytics)
    .mockImplementation(async (...event) => void order.push(event.join(' ')));
  const onPress = () => void order.push('work');
  await render(
    <>
      <ButtonWithLogAnalyticsOnPress testID="cart" onPress={onPress}>
        Cart
      </ButtonWithLogAnalyticsOnPress>
      <PressableDebounce onPress={onPress} aria-label="Nameless" />
    </>,
  );
  await user.press(screen.getByRole('button', { name: 'Cart' }));
  await user.press(screen.getByRole('button', { name: 'Nameless' }));
  // The last press leaves no report: it has an `aria-label` but no `testID`.
  expect(order).toEqual(['work', 'pressable on-press cart', 'work']);
});

test('a disabled pressable neither works nor reports', async () => {
  const onPress = jest.fn();
  // Has a `testID`, so only `disabled` can keep the report away.
  await render(<PressableDebounce disabled testID="card" onPress={onPress} />);
  await press();
  expect(onPress).not.toHaveBeenCalled();
  expect(logAnalytics).not.toHaveBeenCalled();
});

test('a busy button shows its spinner in its own look', async () => {
  await render(
    <ButtontWithLoader testID="pay" isLoading variant="SECONDARY">
      Pay
    </ButtontWithLoader>,
  );
  expect(screen.getByTestId('loading-indicator')).toBeBusy();
  // `isLoading` doesn't reach `appearDisabled`, so the white of the variant stays instead of the
  // grey.
  expect(look().backgroundColor).toBe(getColor('white'));
});
