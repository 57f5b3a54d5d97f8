/*
 * Exercises alerts, toasts, the loading cover, tooltips and the crash screen through what a person
 * sees and presses. Fake timers run throughout, so debounces, animations and display times pass
 * only when a test moves the clock. Where the outcome lies outside the drawn tree, as with the
 * toast library or the crash reporter, a spy takes the call. Sizes and insets are supplied by
 * hand, since nothing is measured here.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Dimensions, Text, View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import Toast from 'react-native-toast-message';

import { crashReporter } from '@/services/crashReporter';
import { toast } from '@/services/toast';
import { Alert } from './Alert';
import { ErrorBoundary } from './ErrorBoundary';
import { Loading } from '../overlays/Loading';
import { placeTooltip } from '../overlays/placeTooltip';
import { Tooltip } from '../overlays/Tooltip';
import { showInfoToast, showToast } from '../toasts';
import { showErrorToast, showSuccessToast } from '../toasts/showToast';
import { ToastHost } from '../toasts/ToastHost';

/**
 * A press waits on timers between its steps. With fake ones it would never end unless it moved the
 * clock itself.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

beforeEach(() => void jest.useFakeTimers());

/** With a clock at the top. */
const PHONE = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 44, bottom: 34, left: 0, right: 0 },
};

describe('an alert', () => {
  test('runs its action once for two quick presses', async () => {
    const onPress = jest.fn();
    await render(<Alert type="warn" title="Your card expires soon" onPress={onPress} />);
    await user.press(screen.getByRole('button'));
    // Comes right after the first, with no extra time on the clock, so the action must not run
    // again.
    await user.press(screen.getByRole('button'));
    expect(onPress).toHaveBeenCalledTimes(1);
  });

  test('is closed by its cross, which does nothing else, until it is drawn anew', async () => {
    const onPress = jest.fn();
    const alert = <Alert type="error" title="Declined" showCloseButton onPress={onPress} />;
    await render(alert);
    await user.press(screen.getByRole('button', { name: 'Close' }));
    expect(screen.queryByText('Declined')).toBeNull();
    // The cross lies over a pressable box, and its press must not reach that box too.
    expect(onPress).not.toHaveBeenCalled();
    // Being closed is state of the mounted alert, so a rerender would keep it closed; only a new
    // mount shows it again.
    await screen.unmount();
    await render(alert);
    expect(screen.getByText('Declined')).toBeOnTheScreen();
  });
});

describe('toasts', () => {
  test('say that something went wrong where nobody knows better', async () => {
    await render(<ToastHost />);
    await act(() => showErrorToast());
    expect(screen.getByText('Oops, something went wrong.')).toBeOnTheScreen();
    // Another one comes while the first is on its way out.
    await act(() => void jest.advanceTimersByTime(4_100));
    await act(() => toast.show({ type: 'error', text: 'Offline' }));
    // Long enough for the first toast to be gone: its leaving must not take the second along.
    await act(() => void jest.advanceTimersByTime(1_000));
    expect(screen.getByText('Offline')).toBeOnTheScreen();
  });

  test('catch no press while they rise: it is meant for a tab', async () => {
    // Replaced, so that the toast stays up and the same cross can be pressed a second time.
    const hide = jest.spyOn(Toast, 'hide').mockImplementation(() => undefined);
    await render(<ToastHost />);
    await act(() => showErrorToast());
    const pressClose = () => fireEvent.press(screen.getByTestId('error-toast-close-button'));
    await pressClose();
    expect(hide).not.toHaveBeenCalled();
    // By now the toast has risen, and the same press counts.
    await act(() => void jest.advanceTimersByTime(300));
    await pressClose();
    expect(hide).toHaveBeenCalledTimes(1);
    hide.mockRestore();
  });

  test.each([
    ['an error', () => showErrorToast()],
    ['good news', () => showSuccessToast('Saved')],
  ])('%s keeps a press on its cross when the finger moves', async (_, show) => {
    await render(<ToastHost />);
    await act(() => show());
    await act(() => void jest.advanceTimersByTime(300));
    const cross = screen.getByRole('button', { name: 'Close' });
    // By answering no, the cross keeps the touch when another responder, such as a swipe, asks for
    // it.
    expect(cross.props.onResponderTerminationRequest()).toBe(false);
  });

  test.each([
    ['an error', () => showErrorToast({ text: 'Full' }), { type: 'error', position: 'bottom' }],
    ['news', () => showInfoToast('Tofu'), { type: 'info', position: 'top', visibilityTime: 8_000 }],
    ['good news', () => showSuccessToast('Saved'), { type: 'success', position: 'bottom' }],
    ['anything else', () => showToast('Hello'), { type: 'success', position: 'top' }],
  ])('%s has its place below the clock and its time', async (_, show, order) => {
    // Takes the order in place of the library, so what is asked for can be read without drawing a
    // toast.
    const host = jest.spyOn(Toast, 'show').mockImplementation(() => undefined);
    await render(
      <SafeAreaProvider initialMetrics={PHONE}>
        <ToastHost />
      </SafeAreaProvider>,
    );
    await act(() => show());
    // The inset of 44 plus 60 makes 104. It is expected of toasts at the bottom too.
    expect(host).toHaveBeenLastCalledWith(expect.objectContaining({ ...order, topOffset: 104 }));
    host.mockRestore();
  });
});

// Either the state or the flag is enough to cover the content: `FETCHING` does it with the flag
// off, and the flag does it without a state.
test.each([
  ['FETCHING', false, true],
  ['SUCCESS', false, false],
  [undefined, true, true],
  [null, false, false],
])(
  'content with the state %s and the flag %s is covered: %s',
  async (status, isLoading, isBusy) => {
    await render(
      <Loading status={status} isLoading={isLoading}>
        <Text>Meals</Text>
      </Loading>,
    );
    // The content stays drawn beneath the cover in each case, so it doesn't lose its state while
    // loading.
    expect(screen.getByText('Meals')).toBeOnTheScreen();
    expect(Boolean(screen.queryByTestId('loading-indicator'))).toBe(isBusy);
  },
);

describe('a tooltip', () => {
  const window = { width: 390, height: 844 };
  const size = { width: 200, height: 60 };

  test.each([
    ['above', 'top', { x: 180, y: 400 }, { x: 90, y: 330 }],
    ['below where there is no room above', 'top', { x: 180, y: 40 }, { x: 90, y: 70 }],
    ['inside the window at its edge', 'bottom', { x: 370, y: 400 }, { x: 174, y: 430 }],
    ['beside', 'right', { x: 20, y: 400 }, { x: 50, y: 380 }],
  ] as const)('stands %s', (_, placement, corner, place) => {
    // The anchor's middle is at 180 + 10 = 190, so a bubble 200 wide starts at 90. Above, its top
    // is 400 - 60 - 10 = 330, with a gap of 10. At y 40 that would be -30, so it goes below: 40 +
    // 20 + 10 = 70. At x 370 it would start at 280 and end outside; 174 leaves 16 to the edge of
    // the window.
    const anchor = { ...corner, width: 20, height: 20 };
    expect(placeTooltip({ placement, anchor, size, window })).toMatchObject(place);
  });

  test.each([
    ['above, below the clock', 130, 60],
    ['below what it explains where the clock is above', 110, 140],
  ])('stands %s', async (_, y, top) => {
    // Plays the anchor's measurement, 20 by 20 at the given height. At 130 the bubble's top is 130
    // - 60 - 10 = 60, clear of the inset of 44. At 110 it would be 40, under the clock, so it goes
    // below: 110 + 20 + 10 = 140.
    jest
      .spyOn(View.prototype, 'measureInWindow')
      .mockImplementation((tell) => typeof tell === 'function' && tell(180, y, 20, 20));
    await render(
      <SafeAreaProvider initialMetrics={PHONE}>
        <Tooltip isVisible placement="top" description="Taxes" children={<Text>i</Text>} />
      </SafeAreaProvider>,
    );
    // The bubble is found by its layout listener, which it needs to learn its own size before it
    // can be placed.
    const [bubble] = screen.container.queryAll(({ props }) => props.onLayout);
    if (!bubble) throw new Error('Nothing is explained');
    await fireEvent(bubble, 'layout', { nativeEvent: { layout: { width: 200, height: 60 } } });
    expect(bubble).toHaveStyle({ top });
  });

  test('closes when another page opens before it is there', async () => {
    const onClose = jest.fn();
    const navigation = createNavigationContainerRef<{ Menu: undefined; Cart: undefined }>();
    const Stack = createNativeStackNavigator();
    await render(
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Menu">
            {() => <Tooltip isVisible onClose={onClose} children={<Text>i</Text>} />}
          </Stack.Screen>
          <Stack.Screen name="Cart">{() => <Text>Cart</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>,
    );
    expect(onClose).not.toHaveBeenCalled();
    // A stack keeps Menu mounted under Cart, so the tooltip can't count on being unmounted to
    // close.
    await act(() => navigation.navigate('Cart'));
    expect(onClose).toHaveBeenCalledTimes(1);
  });

  test('closes when a tablet is turned, which moves what it points at', async () => {
    const onClose = jest.fn();
    const upright = Dimensions.get('window');
    const turnTo = (width: number, height: number) =>
      act(() => Dimensions.set({ window: { ...upright, width, height } }));
    await render(<Tooltip isVisible onClose={onClose} children={<Text>i</Text>} />);
    // The same size again is no turn and must leave the tooltip open.
    await turnTo(upright.width, upright.height);
    expect(onClose).not.toHaveBeenCalled();
    await turnTo(upright.height, upright.width);
    expect(onClose).toHaveBeenCalledTimes(1);
    // `Dimensions` is shared by the tests of this file, so the window is turned back.
    await turnTo(upright.width, upright.height);
  });
});

describe('after a crash', () => {
  // Read at each draw, so a test can mend the screen between two reloads.
  let isBroken = true;
  const Screen = () => {
    if (isBroken) throw new Error('No such week');
    return <Text>Home</Text>;
  };

  test('the person reloads the app, as often as it takes, and every crash is reported', async () => {
    // React logs the errors that a boundary catches, which would fill the test output.
    jest.spyOn(console, 'error').mockImplementation(() => undefined);
    const report = jest.spyOn(crashReporter, 'recordError').mockImplementation(() => undefined);
    await render(
      <ErrorBoundary>
        <Screen />
      </ErrorBoundary>,
    );
    const reload = () => user.press(screen.getByRole('button', { name: 'Reload' }));
    expect(screen.getByText('Sorry something went wrong...')).toBeOnTheScreen();
    await reload();
    // One report for the first draw and one for the reload that failed again.
    expect(report.mock.calls).toEqual([
      [new Error('No such week'), 'ErrorBoundary'],
      [new Error('No such week'), 'ErrorBoundary'],
    ]);
    isBroken = false;
    await reload();
    expect(screen.getByText('Home')).toBeOnTheScreen();
  });
});
