/*
 * Checks how the identity service orders sign-ins and token requests that overlap. The client and
 * the auth library are mocked: a mock sign-in sets `currentUser` only after its delay, so whoever
 * answers last would win if the service let them run side by side. The tests share one client,
 * which is why each sets `currentUser` before it begins.
 */
import { identity } from '.';

const mockClient = { currentUser: null as object | null, authStateReady: async () => undefined };

/** The provider takes its time, and keeps whoever it answers last. */
function mockSignIn(uid: string, isAnonymous: boolean, time: number) {
  return async () => {
    const getIdToken = async () => uid;
    const user = { uid, email: null, isAnonymous, providerData: [], getIdToken };
    await new Promise((resolve) => setTimeout(resolve, time));
    mockClient.currentUser = user;
    return { user };
  };
}

jest.mock('./client', () => ({ getClient: () => mockClient }));
jest.mock('firebase/auth', () => ({
  signInAnonymously: mockSignIn('guest', true, 30),
  signInWithEmailAndPassword: mockSignIn('ann', false, 10),
}));

const asGuest = () => identity.signInAnonymously();
const asAnn = () => identity.login('ann@example.com', 'secret');

// The guest takes 30 ms and Ann 10 ms. Side by side, the guest would answer last and replace her
// in both orders.
test.each([
  ['before', [asGuest, asAnn]],
  ['after', [asAnn, asGuest]],
])('a guest whose sign-in begins %s the customer’s does not replace them', async (_, signIns) => {
  mockClient.currentUser = null;
  await Promise.all(signIns.map((signIn) => signIn()));
  expect(identity.currentUser()).toMatchObject({ uid: 'ann' });
});

test('what a newcomer asks for waits until they are a guest, and for nobody else', async () => {
  mockClient.currentUser = null;
  await expect(identity.getIdToken()).resolves.toBeUndefined();
  // Deliberately not awaited yet: the token request below has to wait for this sign-in by itself.
  const guest = asGuest();
  await expect(identity.getIdToken()).resolves.toBe('guest');
  await guest;
});

test('a sign-in without an answer fails after half a minute, and the next one still waits for it', async () => {
  jest.useFakeTimers();
  mockClient.currentUser = null;
  const client = jest.requireMock('firebase/auth');
  const signIn = jest.spyOn(client, 'signInWithEmailAndPassword');
  // Bob's answer takes 60 s, twice the limit. The replacement holds for one call, so Ann's sign-in
  // gets the 10 ms mock again.
  signIn.mockImplementationOnce(mockSignIn('bob', false, 60_000));
  const outcome = jest.fn();
  identity.login('bob@example.com', 'secret').catch(outcome);
  await jest.advanceTimersByTimeAsync(29_000);
  expect(outcome).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2_000);
  expect(outcome).toHaveBeenCalledTimes(1);

  // Ann asks at 31 s. At 59 s the one call counted is still Bob's; at 61 s his late answer has
  // come and hers has followed 10 ms later, so she is the one who stays.
  const ann = asAnn();
  await jest.advanceTimersByTimeAsync(28_000);
  expect(signIn).toHaveBeenCalledTimes(1);
  await jest.advanceTimersByTimeAsync(2_000);
  await ann;
  expect(identity.currentUser()).toMatchObject({ uid: 'ann' });
  jest.useRealTimers();
});

test('requests that begin together wait for one token, and a forced renewal is one of its own', async () => {
  const getIdToken = jest.fn(async (isForced: boolean) => (isForced ? 'new' : 'old'));
  mockClient.currentUser = { uid: 'ann', providerData: [], getIdToken };
  const ask = (...forces: boolean[]) =>
    Promise.all(forces.map((force) => identity.getIdToken(force)));
  // The first two share one request. The first forced one starts a second, which the other forced
  // one and even the unforced one after it join.
  await expect(ask(false, false, true, true, false)).resolves.toEqual([
    'old',
    'old',
    'new',
    'new',
    'new',
  ]);
  expect(getIdToken).toHaveBeenCalledTimes(2);
  // A token is shared only while its request is under way: asking again afterwards reaches the
  // client a third time.
  await ask(false);
  expect(getIdToken).toHaveBeenCalledTimes(3);
});
