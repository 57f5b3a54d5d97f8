import type { SocialCredential } from '../types';

export type SocialProvider = SocialCredential['provider'];

/** A sign-in that the person breaks off fails, like any other that comes to nothing. */
export type GoogleSignIn = {
  /** Fails when the device lacks what the sign-in needs. */
  checkServices(): Promise<void>;
  signIn(): Promise<{ idToken: string }>;
};

export type FacebookLogin = {
  /**
   * Here breaking off is an answer. The token is asked for afterwards. An iPhone that refuses
   * tracking gets no access token, and `limited` in its place.
   */
  logIn(): Promise<{ isCancelled: boolean; limited?: { idToken: string; nonce: string } }>;
  getAccessToken(): Promise<string | null>;
  logOut(): Promise<void>;
};

export type AppleSignIn = {
  isAppleAuthSupported: boolean;
  /** `nonce` ties the identity token to this one request. */
  signIn(): Promise<{ identityToken: string | null; nonce: string }>;
  /** Tells when the person takes back, in the phone's settings, what they allowed us. */
  onRevoked(listener: () => void): () => void;
};
