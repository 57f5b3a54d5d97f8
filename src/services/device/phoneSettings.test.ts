/*
 * Checks how a page's address becomes phone settings, from an empty query through valid values to
 * unusable ones.
 */
import { readPhoneSettings } from './phoneSettings';

test('without a word in the address the phone is an Android one that allows notifications', () => {
  expect(readPhoneSettings('')).toMatchObject({
    platform: 'android',
    fontScale: 1,
    notifications: 'granted',
    hasWallet: false,
    hasAppleSignIn: false,
  });
});

test('the address decides what the phone is, and nonsense in it is ignored', () => {
  // Apple sign-in is not asked for here: its default follows the platform. `language` is no
  // setting and is never read.
  const query = '?platform=ios&fontScale=1.5&hasWallet=true&notifications=denied&language=fr';
  expect(readPhoneSettings(query)).toMatchObject({
    platform: 'ios',
    fontScale: 1.5,
    hasWallet: true,
    notifications: 'denied',
    hasAppleSignIn: true,
  });
  // "big" is not a positive number and "1" is no flag, so both fall back to the defaults.
  expect(readPhoneSettings('?platform=toaster&fontScale=big&notifications=&hasWallet=1')).toEqual(
    readPhoneSettings(''),
  );
});
