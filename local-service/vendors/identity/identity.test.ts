/*
 * Checks the identity endpoints from the outside, with the Firebase client for sign-ins and plain
 * requests for the customer API and the controls. Each test starts its own service on a free port,
 * so accounts, passwords and clocks changed in one are unseen by the others. Within a test the
 * steps build on one another: later assertions rely on the user, tokens or mail that earlier ones
 * left behind.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import {
  createUserWithEmailAndPassword,
  FacebookAuthProvider,
  GoogleAuthProvider,
  OAuthProvider,
  sendPasswordResetEmail,
  signInAnonymously,
  signInWithCredential,
  signInWithEmailAndPassword,
  signOut,
  type Auth,
  type User,
} from 'firebase/auth';

import { aService } from '../../testing.ts';

/**
 * Narrows the client's nullable user, so that a lost session fails here with a message and not
 * later as an access on null.
 */
const currentUser = (auth: Auth): User => {
  assert(auth.currentUser, 'somebody is signed in');
  return auth.currentUser;
};

/**
 * Builds the check that `assert.rejects` runs on the error. It compares the code alone, since the
 * wording belongs to the client library.
 */
const isRefusedWith = (code: string) => (error: unknown) =>
  error instanceof Error && 'code' in error && error.code === code;

test('A guest becomes a customer, whose token knows it after a forced refresh', async (t) => {
  const service = await aService(t);
  const auth = service.identityClient();

  const guest = (await signInAnonymously(auth)).user;
  assert.equal(guest.isAnonymous, true);
  const seen = await service.send('GET', '/api/user', undefined, await guest.getIdToken());
  assert.equal(seen.body.id, null);
  // The uid is the guest's own and only the address is somebody else's, so the 403 is about the
  // address.
  const claimed = { firebase_id: guest.uid, email: 'alex@example.com' };
  const refused = await service.send('POST', '/api/user', claimed, await guest.getIdToken());
  assert.equal(refused.status, 403, 'a guest cannot pass for somebody with an address');

  const email = 'robin@example.com';
  // This does not upgrade the guest: sign-up adds an account with a uid of its own, which takes
  // the guest's place as the client's current user.
  const { user } = await createUserWithEmailAndPassword(auth, email, 'dinner-at-six');
  assert.deepEqual(
    [user.isAnonymous, user.email, user.providerData.map(({ providerId }) => providerId)],
    [false, email, ['password']],
  );
  const details = { firebase_id: user.uid, email, fsa: 'M5H', language: 'en' };
  // Sent twice on purpose: the first request creates the customer (201), the second finds the same
  // one (200). No province is sent, so "ON" has to be worked out by the service; it fits M5H, a
  // Toronto prefix.
  const created = await service.send('POST', '/api/user', details, await user.getIdToken());
  const again = await service.send('POST', '/api/user', details, await user.getIdToken());
  assert.deepEqual([created.status, again.status], [201, 200]);
  assert.equal(again.body.user.id, created.body.user.id);
  assert.equal(created.body.user.province_code, 'ON');

  // Unforced, the client hands out the token it holds, which was issued before the customer
  // existed. Forced, it trades its refresh token for a new one that carries the claims of that
  // moment. The unforced look has to come first, because the refresh replaces the held token.
  const claimOf = async (forced: boolean) =>
    (await user.getIdTokenResult(forced)).claims.vx_user_id;
  assert.equal(await claimOf(false), undefined);
  assert.equal(await claimOf(true), created.body.user.id);

  await signOut(auth);
  await signInWithEmailAndPassword(auth, email, 'dinner-at-six');
  const token = await currentUser(auth).getIdToken();
  const returned = await service.send('GET', '/api/user', undefined, token);
  assert.equal(returned.body.id, created.body.user.id);
});

test('Sign-ins are refused with the codes that the app has words for', async (t) => {
  const auth = (await aService(t)).identityClient();
  const attempts: [string, () => Promise<unknown>][] = [
    ['auth/invalid-credential', () => signInWithEmailAndPassword(auth, 'alex@example.com', 'no')],
    ['auth/invalid-credential', () => signInWithEmailAndPassword(auth, 'no@example.com', 'no')],
    [
      'auth/email-already-in-use',
      () => createUserWithEmailAndPassword(auth, 'Alex@Example.com', 'dinner-at-six'),
    ],
    ['auth/weak-password', () => createUserWithEmailAndPassword(auth, 'new@example.com', '123')],
    ['auth/invalid-email', () => createUserWithEmailAndPassword(auth, 'new', 'dinner-at-six')],
    ['auth/user-not-found', () => sendPasswordResetEmail(auth, 'no@example.com')],
    [
      'auth/invalid-credential',
      () => signInWithCredential(auth, GoogleAuthProvider.credential('made up')),
    ],
  ];
  for (const [code, attempt] of attempts) await assert.rejects(attempt, isRefusedWith(code));
});

test('A forgotten password is replaced through the link of the e-mail, once', async (t) => {
  const service = await aService(t);
  const auth = service.identityClient();
  await sendPasswordResetEmail(auth, 'alex@example.com');
  const { body: mails } = await service.send('GET', '/control/mails');
  const link = new URL(mails[0].link);
  // Posts the form behind the link; the code travels in the body as well as in the address.
  const choose = (password: string) =>
    fetch(link, {
      method: 'POST',
      body: new URLSearchParams({ code: link.searchParams.get('code') ?? '', password }),
    });

  // Two different passwords show which attempt counted: the sign-in below works with the first, so
  // the refused second one changed nothing.
  assert.equal((await choose('Tea-at-4')).status, 200);
  assert.equal((await choose('Tea-at-5')).status, 400);
  await signInWithEmailAndPassword(auth, 'alex@example.com', 'Tea-at-4');
});

test('People sign in with Google, Facebook and Apple, new ones and known ones', async (t) => {
  const service = await aService(t);
  // Between them these cover both places where the service looks for a token: Google and Apple
  // send an ID token, Facebook an access token.
  const credentialOf = {
    google: (token: string) => GoogleAuthProvider.credential(token),
    facebook: (token: string) => FacebookAuthProvider.credential(token),
    apple: (idToken: string) =>
      new OAuthProvider('apple.com').credential({ idToken, rawNonce: 'once' }),
  };
  for (const [provider, credential] of Object.entries(credentialOf)) {
    // A new client for each provider, but the same service: the accounts keep what earlier rounds
    // did to them.
    const auth = service.identityClient();
    const accounts = await service.send('GET', `/identity/social/${provider}/accounts`);
    const claims = [];
    for (const { token, email } of accounts.body) {
      const { user } = await signInWithCredential(auth, credential(token));
      assert.deepEqual(
        [user.email, user.providerData[0]?.providerId],
        [email, `${provider}.com`],
        'the way in used last stands first',
      );
      // The claim is there only for somebody who is already a customer. The expected [false, true]
      // relies on the list naming the newcomer first.
      claims.push('vx_user_id' in (await user.getIdTokenResult()).claims);
    }
    assert.deepEqual(claims, [false, true], `${provider} offers a newcomer and a customer`);
  }
});

test('Facebook does not get into an account that was opened with a password', async (t) => {
  const service = await aService(t);
  const auth = service.identityClient();
  // The address has to be that of the first Facebook account on offer, or the two would not
  // collide and the sign-in would succeed.
  await createUserWithEmailAndPassword(auth, 'leo@example.com', 'dinner-at-six');
  const { body } = await service.send('GET', '/identity/social/facebook/accounts');
  await assert.rejects(
    signInWithCredential(auth, FacebookAuthProvider.credential(body[0].token)),
    isRefusedWith('auth/account-exists-with-different-credential'),
  );
});

test('A moved clock signs nobody out; a new scenario does', async (t) => {
  const service = await aService(t);
  const auth = service.identityClient();
  await signInWithEmailAndPassword(auth, 'alex@example.com', 'dinner-at-six');
  const user = currentUser(auth);
  // Unforced, so the request goes out with the token that the client already holds.
  const ask = async () =>
    (await service.send('GET', '/api/user', undefined, await user.getIdToken())).status;

  // The first question tries a token from before the move, the second, after the forced refresh,
  // one issued 400 days into the moved clock.
  await service.send('POST', '/control/clock', { forward: { days: 400 } });
  assert.equal(await ask(), 200);
  await user.getIdToken(true);
  assert.equal(await ask(), 200);

  // Choosing the scenario that is already running still starts a new world, so the old token is
  // answered with 401. The failed refresh is what makes the client drop its user; the 401 alone
  // does not reach it.
  await service.send('POST', '/control/scenario', { name: 'guest' });
  assert.equal(await ask(), 401);
  await assert.rejects(user.getIdToken(true), isRefusedWith('auth/user-token-expired'));
  assert.equal(auth.currentUser, null);
});
