import { whenIdle } from '@/utilities/whenIdle';
import { withTimeout } from '@/utilities/withTimeout';
import { fetchProvider } from './fetchProvider';
import type { IdentityService } from './types';

export type {
  Identity,
  IdentityService,
  SignInResult,
  SocialCredential,
  TokenResult,
} from './types';

/** In milliseconds: a busy app learns who is signed in all the same. */
const LONGEST_WAIT = 300;

let provider: IdentityService | undefined;

const getProvider = async (): Promise<IdentityService> => (provider ??= await fetchProvider());

/**
 * The provider's client is slow to start, and the first screen does without it: callers that only listen wait
 * for a free moment. One that needs a token starts it.
 */
function listenLater(listen: (provider: IdentityService) => () => void): () => void {
  let hasLeft = false;
  let stop = whenIdle(async () => {
    const client = await getProvider();
    if (!hasLeft) stop = listen(client);
  }, LONGEST_WAIT);
  return () => {
    hasLeft = true;
    stop();
  };
}

/** For what somebody waits for. The client alone would wait for a minute on phones. */
const inTime = async <Answer>(ask: (client: IdentityService) => Promise<Answer>): Promise<Answer> =>
  withTimeout(ask(await getProvider()));

export const identity: IdentityService = {
  currentUser: () => provider?.currentUser() ?? null,
  getIdToken: async (force) => (await getProvider()).getIdToken(force),
  getTokenResult: async (force) => (await getProvider()).getTokenResult(force),
  onAuthStateChanged: (listener) => listenLater((client) => client.onAuthStateChanged(listener)),
  onTokenChanged: (listener) => listenLater((client) => client.onTokenChanged(listener)),
  signInAnonymously: async () => (await getProvider()).signInAnonymously(),
  login: (email, password) => inTime((client) => client.login(email, password)),
  signup: (email, password) => inTime((client) => client.signup(email, password)),
  signInWithCredential: (credential) => inTime((client) => client.signInWithCredential(credential)),
  sendResetPasswordEmail: (email) => inTime((client) => client.sendResetPasswordEmail(email)),
  signOut: async () => (await getProvider()).signOut(),
};
