import type { TestContext } from 'node:test';

import { deleteApp, initializeApp } from 'firebase/app';
import { connectAuthEmulator, inMemoryPersistence, initializeAuth, type Auth } from 'firebase/auth';

import { startService } from './server.ts';

/** A service of its own for one test. It ends with the test. */
export async function aService(
  test: TestContext,
  options: Partial<Parameters<typeof startService>[0]> = {},
) {
  const service = await startService({ port: 0, scenario: 'guest', ...options });
  test.after(() => service.close());

  const send = async (method: string, path: string, body?: unknown, token?: string) => {
    const answer = await fetch(service.address + path, {
      method,
      headers: token ? { authorization: `Bearer ${token}` } : {},
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await answer.text();
    return { status: answer.status, body: text && JSON.parse(text) };
  };

  return {
    address: service.address,
    send,
    /** Signs in by password and gives requests of that customer. */
    async signIn(email = 'alex@example.com') {
      const address = '/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword';
      const { body } = await send('POST', address, { email, password: 'dinner-at-six' });
      const token: string = body.idToken;
      return {
        token,
        ask: (method: string, path: string, sent?: unknown) => send(method, path, sent, token),
      };
    },
    /** The identity client that the app uses, as on a phone of its own. */
    identityClient(): Auth {
      const app = initializeApp(
        { apiKey: 'local', projectId: 'vessimo-local' },
        crypto.randomUUID(),
      );
      const auth = initializeAuth(app, { persistence: inMemoryPersistence });
      connectAuthEmulator(auth, service.address, { disableWarnings: true });
      test.after(() => deleteApp(app));
      return auth;
    },
  };
}
