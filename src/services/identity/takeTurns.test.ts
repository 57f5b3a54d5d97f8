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
  const guest = asGuest();
  await expect(identity.getIdToken()).resolves.toBe('guest');
  await guest;
});

test('requests that begin together wait for one token, and a forced renewal is one of its own', async () => {
  const getIdToken = jest.fn(async (isForced: boolean) => (isForced ? 'new' : 'old'));
  mockClient.currentUser = { uid: 'ann', providerData: [], getIdToken };
  const ask = (...forces: boolean[]) =>
    Promise.all(forces.map((force) => identity.getIdToken(force)));
  await expect(ask(false, false, true, true, false)).resolves.toEqual([
    'old',
    'old',
    'new',
    'new',
    'new',
  ]);
  expect(getIdToken).toHaveBeenCalledTimes(2);
  await ask(false);
  expect(getIdToken).toHaveBeenCalledTimes(3);
});
