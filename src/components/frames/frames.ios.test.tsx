import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';

import type { RootParams } from '@/navigation/routes';
import { openScreen } from '@/testing/openScreen';
import { Page } from './Page';

const makesRoomForKeyboard = () =>
  screen
    .getByTestId('page', { includeHiddenElements: true })
    .queryAll(({ type }) => type === 'RCTScrollView')
    .map(({ props }) => props.automaticallyAdjustKeyboardInsets);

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
  expect(makesRoomForKeyboard()).toEqual([true]);
  // The keyboard goes with this event.
  const asItLeaves: unknown[] = [];
  navigation?.addListener('blur', () => asItLeaves.push(...makesRoomForKeyboard()));
  await act(() => navigation?.navigate('Cart'));
  expect(asItLeaves).toEqual([true]);
  expect(makesRoomForKeyboard()).toEqual([false]);
  await act(() => navigation?.navigate('Checkout', undefined, { pop: true }));
  expect(makesRoomForKeyboard()).toEqual([true]);
});

test('so does a page outside any screen', async () => {
  await render(<Page testID="page" />);
  expect(makesRoomForKeyboard()).toEqual([true]);
});
