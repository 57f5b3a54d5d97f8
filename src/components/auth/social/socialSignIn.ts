import { identity, type SignInResult } from '@/services/identity';
import { LOGIN_PROVIDERS, type LoginProvider } from '@/services/identity/loginProviders';
import { apple, facebook, google } from '@/services/identity/social';

/** Plain texts: a sign-in that the person breaks off is no defect to report. */
const FAILURES = {
  cancelled: 'User cancelled the login process',
  noAccessToken: 'Something went wrong obtaining access token',
  noIdentityToken: 'Sign-In failed',
};

export async function googleSignIn(): Promise<SignInResult> {
  await google.checkServices();
  const { idToken } = await google.signIn();
  return identity.signInWithCredential({ provider: 'google', idToken });
}

export async function facebookSignIn(): Promise<SignInResult> {
  const { isCancelled, limited } = await facebook.logIn();
  if (isCancelled) return Promise.reject(FAILURES.cancelled);
  if (limited) return identity.signInWithCredential({ provider: 'facebook', ...limited });
  const accessToken = await facebook.getAccessToken();
  if (!accessToken) return Promise.reject(FAILURES.noAccessToken);
  return identity.signInWithCredential({ provider: 'facebook', accessToken });
}

/** Resolves with nothing on a device that has no such sign-in. */
export async function appleSignIn(): Promise<SignInResult | undefined> {
  if (!apple.isAppleAuthSupported) return undefined;
  const { identityToken, nonce } = await apple.signIn();
  if (!identityToken) return Promise.reject(FAILURES.noIdentityToken);
  return identity.signInWithCredential({ provider: 'apple', idToken: identityToken, nonce });
}

const SIGN_INS: Partial<Record<LoginProvider, () => Promise<SignInResult | undefined>>> = {
  [LOGIN_PROVIDERS.GOOGLE]: googleSignIn,
  [LOGIN_PROVIDERS.FACEBOOK]: facebookSignIn,
  [LOGIN_PROVIDERS.APPLE]: appleSignIn,
};

/** Signs in with a provider's own dialog. An e-mail address has none: then nothing happens. */
export const socialSignIn = async (provider: LoginProvider): Promise<SignInResult | undefined> =>
  SIGN_INS[provider]?.();
