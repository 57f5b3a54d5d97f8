/*
 * Checks the identity service while nobody is signed in, including a listener that leaves early.
 */
import { identity } from '.';

test('without anybody signed in there is no token, and signing out fails', async () => {
  await expect(identity.getIdToken()).resolves.toBeUndefined();
  expect(identity.currentUser()).toBeNull();
  await expect(identity.signOut()).rejects.toMatchObject({ code: 'auth/no-current-user' });
});

test('a listener is told who is there, unless it has left before the client started', async () => {
  const left = jest.fn();
  // Stops in the same breath, before the idle moment comes, so the listener never reaches the
  // client.
  identity.onAuthStateChanged(left)();
  await expect(new Promise((tell) => identity.onAuthStateChanged(tell))).resolves.toBeNull();
  expect(left).not.toHaveBeenCalled();
});
