/*
 * Keeps one current identity, its token and a set of listeners in a closure, and gives out two
 * handles on them: the service that the app calls, and the switches and counts that a test sets
 * and reads. Guests, passwords and credentials all go through `signIn` and `change`, which stores
 * the identity, renews the token and then tells the listeners. Adding somebody to `known` shows in
 * an existing token only after a renewal, either forced or because `isTokenExpired` is set.
 */
import type { Identity, IdentityService, SocialCredential } from '@/services/identity';

type Listener = (identity: Identity | null) => void;

const PROVIDERS = { google: 'google.com', facebook: 'facebook.com', apple: 'apple.com' } as const;

/**
 * An identity service in the hands of a test. A token is a text like "ann+vx3_migrated": who it stands
 * for and, where a record existed when it was made, the claim that says so.
 */
export function mockIdentity() {
  const listeners = new Set<Listener>();
  let current: Identity | null = null;
  let token = '';
  let guests = 0;

  const mocked = {
    /** The people who have a user record at the service. A token learns of it when it is renewed. */
    known: new Set<string>(),
    isOnline: true,
    isTokenExpired: false,
    signOuts: 0,
    // A function, because a plain property would keep the 0 of this moment.
    guests: () => guests,
  };

  // Offline this throws before it touches anything, so the old token and the expired mark both
  // stay.
  const renewToken = () => {
    if (!mocked.isOnline) throw new Error('auth/network-request-failed');
    if (current) token = `${current.uid}${mocked.known.has(current.uid) ? '+vx3_migrated' : ''}`;
    mocked.isTokenExpired = false;
  };

  const change = (identity: Identity | null) => {
    current = identity;
    // Renewed before the listeners hear of it, so one that asks for the token at once gets that of
    // the new identity.
    if (identity) renewToken();
    for (const listener of listeners) listener(identity);
  };

  const signIn = async (uid: string, providerId?: string) => {
    if (!mocked.isOnline) throw new Error('auth/network-request-failed');
    const user: Identity = {
      uid,
      email: providerId ? `${uid}@example.com` : null,
      isAnonymous: !providerId,
      providerData: providerId ? [{ providerId }] : [],
    };
    change(user);
    return { user };
  };

  const identity: IdentityService = {
    currentUser: () => current,
    async getIdToken(force) {
      if (!current) return undefined;
      if (force || mocked.isTokenExpired) renewToken();
      return token;
    },
    // "ann+vx3_migrated" gives the claims { vx3_migrated: '1' }, and "ann" gives none.
    async getTokenResult(force) {
      const text = await identity.getIdToken(force);
      if (text === undefined) throw new Error('auth/no-current-user');
      return {
        token: text,
        claims: Object.fromEntries(
          text
            .split('+')
            .slice(1)
            .map((claim) => [claim, '1']),
        ),
      };
    },
    onAuthStateChanged(listener) {
      listeners.add(listener);
      listener(current);
      return () => void listeners.delete(listener);
    },
    onTokenChanged: () => () => undefined,
    // The number goes up before `signIn` looks at `isOnline`, so a failed attempt uses one up too.
    signInAnonymously: () => signIn(`guest-${++guests}`),
    login: (email) => signIn(email.replace(/@.*/, ''), 'password'),
    signup: (email) => signIn(email.replace(/@.*/, ''), 'password'),
    signInWithCredential: (credential: SocialCredential) =>
      signIn(
        'idToken' in credential ? credential.idToken : credential.accessToken,
        PROVIDERS[credential.provider],
      ),
    sendResetPasswordEmail: async () => undefined,
    async signOut() {
      if (!current) throw new Error('auth/no-current-user');
      mocked.signOuts += 1;
      change(null);
    },
  };

  return { identity, mocked };
}
