import { identity } from '.';

test('without anybody signed in there is no token, and signing out fails', async () => {
  await expect(identity.getIdToken()).resolves.toBeUndefined();
  expect(identity.currentUser()).toBeNull();
  await expect(identity.signOut()).rejects.toMatchObject({ code: 'auth/no-current-user' });
});
