import { GoogleSignin } from '@react-native-google-signin/google-signin';
import {
  addRevokeListener,
  AppleAuthenticationScope,
  signInAsync,
} from 'expo-apple-authentication';
import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';
import { AccessToken, LoginManager } from 'react-native-fbsdk-next';

import { config } from '../../config';
import { IS_IOS } from '../../device/platform';
import type { AppleSignIn, FacebookLogin, GoogleSignIn } from './types';

export type { AppleSignIn, FacebookLogin, GoogleSignIn, SocialProvider } from './types';

let isGoogleConfigured = false;

function configureGoogle() {
  if (isGoogleConfigured) return;
  GoogleSignin.configure({ webClientId: config.identity.googleWebClientId });
  isGoogleConfigured = true;
}

export const google: GoogleSignIn = {
  async checkServices() {
    await GoogleSignin.hasPlayServices();
  },
  async signIn() {
    configureGoogle();
    const { data } = await GoogleSignin.signIn();
    if (!data?.idToken) throw new Error('The Google sign-in was cancelled');
    return { idToken: data.idToken };
  },
};

export const facebook: FacebookLogin = {
  async logIn() {
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    return { isCancelled };
  },
  getAccessToken: async () => (await AccessToken.getCurrentAccessToken())?.accessToken ?? null,
  logOut: async () => LoginManager.logOut(),
};

export const apple: AppleSignIn = {
  // Every system version that the app still runs on has it.
  isAppleAuthSupported: IS_IOS,
  async signIn() {
    const nonce = randomUUID();
    const { identityToken } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
      // Apple gets the hash alone: only who knows the nonce itself can use the answer.
      nonce: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce),
    });
    return { identityToken, nonce };
  },
  onRevoked(listener) {
    const subscription = addRevokeListener(listener);
    return () => subscription.remove();
  },
};
