/*
 * Signs people in on a phone through the libraries of Google, Facebook and Apple, and reduces each
 * answer to the tokens that the callers need. Google is configured once, before its first sign-in.
 * Apple, and Facebook on an iPhone without leave to track, get the hash of a fresh nonce; the
 * nonce itself is returned beside the token.
 */
import {
  addRevokeListener,
  AppleAuthenticationScope,
  signInAsync,
} from 'expo-apple-authentication';
import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from 'expo-crypto';

import { config } from '../../config';
import { IS_IOS } from '../../device/platform';
import { appTracking } from '../../permissions';
import { facebookLibrary, googleLibrary, needed } from '../../vendors.native';
import type { AppleSignIn, FacebookLogin, GoogleSignIn } from './types';

export type { AppleSignIn, FacebookLogin, GoogleSignIn, SocialProvider } from './types';

let isGoogleConfigured = false;

function configureGoogle() {
  if (isGoogleConfigured) return;
  needed(googleLibrary()).GoogleSignin.configure({
    webClientId: config.identity.googleWebClientId,
    iosClientId: config.identity.googleIosClientId,
  });
  // Set only after `configure` has returned, so that a call that throws is tried again at the next
  // sign-in.
  isGoogleConfigured = true;
}

export const google: GoogleSignIn = {
  async checkServices() {
    await needed(googleLibrary()).GoogleSignin.hasPlayServices();
  },
  async signIn() {
    configureGoogle();
    const { GoogleSignin } = needed(googleLibrary());
    // Or it would take whoever signed in last, without asking which account it should be.
    if (GoogleSignin.hasPreviousSignIn()) await GoogleSignin.signOut();
    const { data } = await GoogleSignin.signIn();
    if (!data?.idToken) throw new Error('The Google sign-in was cancelled');
    return { idToken: data.idToken };
  },
};

/** A provider gets the hash alone: only somebody who knows the nonce itself can use its answer. */
async function newNonce() {
  const nonce = randomUUID();
  return { nonce, hash: await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce) };
}

const FACEBOOK_PERMISSIONS = ['public_profile', 'email'];

export const facebook: FacebookLogin = {
  async logIn() {
    const { LoginManager, AuthenticationToken } = needed(facebookLibrary());
    // Off iOS the `||` stops before the tracking check. On an iPhone any answer but 'granted'
    // leads to the limited login below.
    if (!IS_IOS || (await appTracking.check()) === 'granted') {
      const { isCancelled } = await LoginManager.logInWithPermissions(FACEBOOK_PERMISSIONS);
      return { isCancelled };
    }
    const { nonce, hash } = await newNonce();
    const { isCancelled } = await LoginManager.logInWithPermissions(
      FACEBOOK_PERMISSIONS,
      'limited',
      hash,
    );
    // Nobody is asked for a token after breaking off, and `limited` then stays undefined. It is
    // also undefined when the login went through but no token came.
    const token = isCancelled ? null : await AuthenticationToken.getAuthenticationTokenIOS();
    return {
      isCancelled,
      limited: token ? { idToken: token.authenticationToken, nonce } : undefined,
    };
  },
  // Null both without the library and without a current token.
  getAccessToken: async () =>
    (await facebookLibrary()?.AccessToken.getCurrentAccessToken())?.accessToken ?? null,
  logOut: async () => facebookLibrary()?.LoginManager.logOut(),
};

export const apple: AppleSignIn = {
  // Every system version that the app still runs on has it.
  isAppleAuthSupported: IS_IOS,
  async signIn() {
    const { nonce, hash } = await newNonce();
    const { identityToken } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.EMAIL, AppleAuthenticationScope.FULL_NAME],
      nonce: hash,
    });
    return { identityToken, nonce };
  },
  onRevoked(listener) {
    // The caller has to keep the returned function: it is what ends this subscription.
    const subscription = addRevokeListener(listener);
    return () => subscription.remove();
  },
};
