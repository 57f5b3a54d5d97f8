/*
 * Runs the phone's Google sign-in against a fake library that records its calls. The fake reports
 * an earlier sign-in, so `signIn` has to sign that person out before it asks for an account.
 */
import { google } from './index.native';

const mockCalls: string[] = [];
const mockGoogle = {
  configure: () => undefined,
  hasPreviousSignIn: () => true,
  signOut: async () => void mockCalls.push('signOut'),
  signIn: async () => {
    mockCalls.push('signIn');
    return { data: { idToken: 'noor' } };
  },
};

jest.mock('../../vendors.native', () => ({
  googleLibrary: () => ({ GoogleSignin: mockGoogle }),
  needed: (library: object) => library,
}));

test('on a phone Google forgets who signed in last, so that the next person can choose', async () => {
  expect(await google.signIn()).toEqual({ idToken: 'noor' });
  expect(mockCalls).toEqual(['signOut', 'signIn']);
});
