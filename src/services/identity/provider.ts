import {
  type AuthCredential,
  createUserWithEmailAndPassword,
  FacebookAuthProvider,
  GoogleAuthProvider,
  OAuthProvider,
  onAuthStateChanged,
  onIdTokenChanged,
  sendPasswordResetEmail,
  signInAnonymously,
  signInWithCredential,
  signInWithEmailAndPassword,
  signOut,
  type User,
} from 'firebase/auth';

import { getClient } from './client';
import type { Identity, IdentityService, SocialCredential } from './types';

/** The client's own record carries the tokens, which must not reach the store. */
const toIdentity = ({ uid, email, isAnonymous, providerData }: User): Identity => ({
  uid,
  email,
  isAnonymous,
  providerData: providerData.map(({ providerId }) => ({ providerId })),
});

const toListener = (listener: (identity: Identity | null) => void) => (user: User | null) =>
  listener(user && toIdentity(user));

const toResult = ({ user }: { user: User }) => ({ user: toIdentity(user) });

function toClientCredential(credential: SocialCredential): AuthCredential {
  if (credential.provider === 'google') return GoogleAuthProvider.credential(credential.idToken);
  if ('accessToken' in credential) return FacebookAuthProvider.credential(credential.accessToken);
  return new OAuthProvider(`${credential.provider}.com`).credential({
    idToken: credential.idToken,
    rawNonce: credential.nonce,
  });
}

async function getRestoredUser(): Promise<User | null> {
  const client = getClient();
  await client.authStateReady();
  return client.currentUser;
}

async function getSignedInUser(): Promise<User> {
  const user = await getRestoredUser();
  if (user) return user;
  throw Object.assign(new Error('Nobody is signed in'), { code: 'auth/no-current-user' });
}

/** Ends with the last sign-in that was begun. */
let lastSignIn: Promise<unknown> = Promise.resolve();

/** At a first start, what a newcomer asks for waits until they are signed in as a guest. */
async function getArrivingUser(): Promise<User | null> {
  await lastSignIn;
  return getClient().currentUser;
}

/** In milliseconds. A later caller gets a new request: the network may be back by then. */
const SHARING_TIME = 5_000;

let asked: { user: User; isForced: boolean; at: number; token: Promise<string> } | undefined;

/**
 * Whoever returns to the app causes many requests at once, and the client would renew an expired
 * token for each of them.
 */
async function getToken(isForced = false): Promise<string | undefined> {
  const user = (await getRestoredUser()) ?? (await getArrivingUser());
  if (!user) return undefined;
  const isShared = asked?.user === user && Date.now() - asked.at < SHARING_TIME;
  if (asked && isShared && (asked.isForced || !isForced)) return asked.token;
  const token = user.getIdToken(isForced).finally(() => {
    if (asked?.token === token) asked = undefined;
  });
  asked = { user, isForced, at: Date.now(), token };
  return token;
}

/** One sign-in after the other: the provider keeps whoever it answers last. */
function signIn(start: () => Promise<{ user: User }>) {
  const result = lastSignIn.then(start).then(toResult);
  lastSignIn = result.catch(() => undefined);
  return result;
}

export const provider: IdentityService = {
  currentUser() {
    const user = getClient().currentUser;
    return user && toIdentity(user);
  },
  getIdToken: getToken,
  getTokenResult: async (force) => (await getSignedInUser()).getIdTokenResult(force),
  onAuthStateChanged: (listener) => onAuthStateChanged(getClient(), toListener(listener)),
  onTokenChanged: (listener) => onIdTokenChanged(getClient(), toListener(listener)),
  signInAnonymously: () =>
    signIn(async () => {
      // A customer who came meanwhile must not be replaced by a guest.
      const user = await getRestoredUser();
      return user ? { user } : signInAnonymously(getClient());
    }),
  login: (email, password) =>
    signIn(() => signInWithEmailAndPassword(getClient(), email.trim(), password)),
  signup: (email, password) =>
    signIn(() => createUserWithEmailAndPassword(getClient(), email.trim(), password)),
  signInWithCredential: (credential) =>
    signIn(() => signInWithCredential(getClient(), toClientCredential(credential))),
  sendResetPasswordEmail: (email) => sendPasswordResetEmail(getClient(), email.trim()),
  async signOut() {
    // The client's own succeeds without anybody to sign out, and callers rely on the refusal.
    await getSignedInUser();
    await signOut(getClient());
  },
};
