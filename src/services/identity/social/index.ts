/*
 * Offers the three providers' sign-ins in a browser by letting the person choose an account in a
 * dialog, whose token becomes the answer. Google and Apple throw when nothing is chosen; Facebook
 * answers `isCancelled` instead and keeps the token in this module for `getAccessToken`.
 */
import { phoneSettings } from '../../device/browserPhone';
import { chooseAccount } from './chooseAccount';
import type { AppleSignIn, FacebookLogin, GoogleSignIn } from './types';

export type { AppleSignIn, FacebookLogin, GoogleSignIn, SocialProvider } from './types';

const brokenOff = (provider: string) => new Error(`The ${provider} sign-in was cancelled`);

export const google: GoogleSignIn = {
  checkServices: async () => undefined,
  async signIn() {
    const idToken = await chooseAccount('google');
    if (!idToken) throw brokenOff('Google');
    return { idToken };
  },
};

let facebookToken: string | null = null;

export const facebook: FacebookLogin = {
  async logIn() {
    const token = await chooseAccount('facebook');
    // Breaking off leaves the token of an earlier login in place; `logOut` is what clears it.
    if (token) facebookToken = token;
    return { isCancelled: !token };
  },
  getAccessToken: async () => facebookToken,
  async logOut() {
    facebookToken = null;
  },
};

export const apple: AppleSignIn = {
  isAppleAuthSupported: phoneSettings.hasAppleSignIn,
  async signIn() {
    const identityToken = await chooseAccount('apple');
    if (!identityToken) throw brokenOff('Apple');
    return { identityToken, nonce: '' };
  },
  // The browser's phone has no such setting.
  onRevoked: () => () => undefined,
};
