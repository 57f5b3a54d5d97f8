/** Who is signed in, in the few words that the app needs. Never carries a token. */
export type Identity = {
  uid: string;
  email: string | null;
  isAnonymous: boolean;
  /** The first entry names the way that the person signed in; a guest has none. */
  providerData: readonly { providerId: string }[];
};

export type TokenResult = {
  token: string;
  claims: { readonly [name: string]: unknown };
};

/** What a provider's own sign-in gave, to be exchanged for an identity. */
export type SocialCredential =
  | { provider: 'google'; idToken: string }
  | { provider: 'facebook'; accessToken: string }
  | { provider: 'facebook'; idToken: string; nonce: string }
  | { provider: 'apple'; idToken: string; nonce?: string };

export type SignInResult = { user: Identity };

type StopListening = () => void;

/**
 * Failures keep the provider's `code`, such as "auth/email-already-in-use". An address may come with
 * the blank that keyboards put behind what they suggest.
 */
export type IdentityService = {
  currentUser(): Identity | null;
  /**
   * The token that proves who is signed in, renewed when it has expired or when forced; undefined
   * when nobody is signed in. At the start it waits until the last identity is restored.
   */
  getIdToken(force?: boolean): Promise<string | undefined>;
  /** As above with what the token says; fails when nobody is signed in. */
  getTokenResult(force?: boolean): Promise<TokenResult>;
  /** Tells the restored identity (or null) first, then every sign-in and sign-out. */
  onAuthStateChanged(listener: (identity: Identity | null) => void): StopListening;
  /** As above, and also tells each renewal of the token. */
  onTokenChanged(listener: (identity: Identity | null) => void): StopListening;
  signInAnonymously(): Promise<SignInResult>;
  login(email: string, password: string): Promise<SignInResult>;
  signup(email: string, password: string): Promise<SignInResult>;
  signInWithCredential(credential: SocialCredential): Promise<SignInResult>;
  sendResetPasswordEmail(email: string): Promise<void>;
  /** Fails with "auth/no-current-user" when nobody is signed in. */
  signOut(): Promise<void>;
};
