/*
 * Checks on iOS when Page lets its scrolling area adjust to the keyboard. A screen is opened, left
 * and returned to under fake timers, and the native prop is read after each step.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';

import type { RootParams } from '@/navigation/routes';
import { openScreen } from '@/testing/openScreen';
import { Page } from './Page';

/**
 * Hidden elements are included because a covered page counts as hidden. The result is a list, so
 * comparing it with [true] also proves that there is exactly one scrolling area.
 */
const makesRoomForKeyboard = () =>
  screen
    .getByTestId('page', { includeHiddenElements: true })
    .queryAll(({ type }) => type === 'RCTScrollView')
    .map(({ props }) => props.automaticallyAdjustKeyboardInsets);

beforeEach(() => void jest.useFakeTimers());

test('only the page in front makes room for the keyboard, until that has gone', async () => {
  let navigation: NavigationProp<RootParams> | undefined;
  await openScreen(
    'Checkout',
    () => {
      navigation = useNavigation<NavigationProp<RootParams>>();
      return <Page testID="page" />;
    },
    { leadsTo: ['Cart'] },
  );
  const leave = () => act(() => navigation?.navigate('Cart'));
  const comeBack = () => act(() => navigation?.navigate('Checkout', undefined, { pop: true }));
  const wait = (time: number) => act(() => void jest.advanceTimersByTime(time));
  expect(makesRoomForKeyboard()).toEqual([true]);
  await leave();
  // An iPhone's keyboard takes a quarter of a second to go.
  await wait(250);
  expect(makesRoomForKeyboard()).toEqual([true]);
  // 250 + 50 reaches the 300 ms after which a page that was left stops making room.
  await wait(50);
  expect(makesRoomForKeyboard()).toEqual([false]);
  await comeBack();
  expect(makesRoomForKeyboard()).toEqual([true]);

  // Coming back must cancel the pending timer; otherwise it would switch the adjustment off 300 ms
  // later, with the page in front.
  await leave();
  await comeBack();
  await wait(300);
  expect(makesRoomForKeyboard()).toEqual([true]);
});

// Without a navigation context there is no focus to ask about, so the page counts as being in
// front.
test('so does a page outside any screen', async () => {
  await render(<Page testID="page" />);
  expect(makesRoomForKeyboard()).toEqual([true]);
});
