/*
 * Redeems a card against a mocked API, leaves the page and comes back, and checks that the success
 * message has gone and the field is empty again.
 */
import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';

import type { RootParams } from '@/navigation/routes';
import { setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { aUser } from '@/testing/aUser';
import { mockApi } from '@/testing/mockApi';
import { openScreen } from '@/testing/openScreen';
import { GiftCardScreen } from './GiftCardScreen';

const GOOD_NEWS = '$25.00 credits have been added to your account!';

test('the good news goes with the page, though the tab keeps it open', async () => {
  mockApi({ 'POST /giftcard/GIFT-25/redeem': [{ body: { amount_redeemed: 25 } }] });
  // Caught while Page renders, so that the test can navigate without a button on the screen.
  let navigation: NavigationProp<RootParams> | undefined;
  const Page = () => {
    navigation = useNavigation<NavigationProp<RootParams>>();
    return <GiftCardScreen />;
  };
  await openScreen('Login', Page, {
    after: [setUser(aUser())],
    leadsTo: ['Cart'],
    middlewares: [fetchMiddleware],
  });
  await fireEvent.changeText(screen.getByLabelText('Enter your code'), 'GIFT-25');
  await fireEvent.press(screen.getByText('Redeem'));
  expect(await screen.findByText(GOOD_NEWS)).toBeOnTheScreen();

  // Leaving changes the focus, and that is what clears the success. Without the effect on
  // isFocused in GiftCardScreen, a page that stays mounted would still show the message.
  await act(async () => navigation?.navigate('Cart'));
  await act(async () => navigation?.goBack());
  expect(screen.queryByText(GOOD_NEWS)).toBeNull();
  expect(screen.getByLabelText('Enter your code')).toHaveDisplayValue('');
});
