/*
 * Checks the Apple button of the login page, once where the sign-in is supported and once where it
 * is not. The credential that `apple.signIn` yields must reach `signInWithCredential` under the
 * provider name 'apple', with `identityToken` passed on as `idToken`.
 */
import { screen, userEvent } from '@testing-library/react-native';

import { identity } from '@/services/identity';
import { apple } from '@/services/identity/social';
import { openScreen } from '@/testing/openScreen';
import { LoginScreen } from './LoginScreen';

jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());

const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
beforeEach(() => void jest.useFakeTimers());
// This also puts back the replaced `isAppleAuthSupported`, which would otherwise stay false for
// later tests.
afterEach(() => jest.restoreAllMocks());

test('on an iPhone one can sign in with Apple', async () => {
  jest.spyOn(apple, 'signIn').mockResolvedValue({ identityToken: 'mina', nonce: 'once' });
  const exchange = jest.spyOn(identity, 'signInWithCredential');
  const store = await openScreen('Login', LoginScreen);
  await user.press(screen.getByRole('button', { name: 'Apple' }));
  expect(exchange).toHaveBeenCalledWith({ provider: 'apple', idToken: 'mina', nonce: 'once' });
  // No user record has arrived in this test, so the sign-in still counts as under way.
  expect(store.getState().loginReducer.state).toBe('FETCHING');
});

test('an iPhone without that sign-in does not offer it', async () => {
  jest.replaceProperty(apple, 'isAppleAuthSupported', false);
  await openScreen('Login', LoginScreen);
  // Finding the Google button first shows that the buttons are drawn, so the missing Apple button
  // is not due to an empty page.
  expect(screen.getByRole('button', { name: 'Google' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Apple' })).toBeNull();
});
