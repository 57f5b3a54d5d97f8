/*
 * Leaves a checkout page for a rewards page and checks that the keyboard is dismissed exactly
 * once, before the checkout loses focus.
 */
import { useNavigation } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';
import { Keyboard, Text } from 'react-native';

import { openScreen } from '@/testing/openScreen';
import { useRewardsNavigation } from './navigation';

test('the keyboard goes while its page is still in front, or it would come back with that tab', async () => {
  const wasInFront: boolean[] = [];
  await openScreen('Checkout', () => {
    const { isFocused } = useNavigation();
    const open = useRewardsNavigation();
    // Focus is read inside the dismissal, because after the press the order of the two steps could
    // no longer be told.
    jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => wasInFront.push(isFocused()));
    return <Text onPress={() => open('Rewards')}>Rewards</Text>;
  });
  await fireEvent.press(screen.getByText('Rewards'));
  expect(screen.getByText('Page MainTabs')).toBeOnTheScreen();
  expect(wasInFront).toEqual([true]);
});
