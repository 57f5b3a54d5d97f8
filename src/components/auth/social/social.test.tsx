/*
 * Presses the real social buttons on a rendered screen, with the providers' dialogs and our
 * identity service replaced, and checks what reaches the surrounding form and the store. Each test
 * starts from sign-ins that succeed and changes only the step it is about.
 */
import { act, screen, userEvent } from '@testing-library/react-native';

import { identity, type Identity, type SocialCredential } from '@/services/identity';
import { facebook, google } from '@/services/identity/social';
import { openScreen } from '@/testing/openScreen';
import { FacebookButton, GoogleButton } from './buttons';

// Jest lifts this call above the imports, so the factory loads its helper itself instead of using
// an imported name.
jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());

/**
 * A simulated press waits on timers, which stand still under fake timers unless they are advanced
 * here.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const press = (name: string) => user.press(screen.getByRole('button', { name }));

/** The form around the buttons, which listens to them. */
const onSignIn = jest.fn<void, [Identity]>();
const setLoginState = jest.fn<void, ['FETCHING' | 'ERROR']>();

/**
 * The name given here serves as `sourceScreen`, which decides where a failure is stored. Without
 * one, it counts as a failed sign-up.
 */
const open = (sourceScreen?: string) =>
  openScreen('Login', () => (
    <>
      <GoogleButton {...{ onSignIn, setLoginState, sourceScreen }} />
      <FacebookButton {...{ onSignIn, setLoginState, sourceScreen }} />
    </>
  ));

beforeEach(() => {
  jest.useFakeTimers();
  // Undoes the spies of the previous test. A rejecting `checkServices` would otherwise linger,
  // since nothing below sets it again.
  jest.restoreAllMocks();
  onSignIn.mockClear();
  setLoginState.mockClear();
  jest.spyOn(google, 'signIn').mockResolvedValue({ idToken: 'noor' });
  jest.spyOn(facebook, 'logIn').mockResolvedValue({ isCancelled: false });
  jest.spyOn(facebook, 'getAccessToken').mockResolvedValue('leo');
});

test.each<[string, string, SocialCredential]>([
  ['Google', 'google.com', { provider: 'google', idToken: 'noor' }],
  ['Facebook', 'facebook.com', { provider: 'facebook', accessToken: 'leo' }],
])('%s tells the form who signed in', async (name, providerId, credential) => {
  // Spies without replacing, so the mocked service still answers and its user reaches `onSignIn`.
  const exchange = jest.spyOn(identity, 'signInWithCredential');
  await open('Login');
  await press(name);
  expect(exchange).toHaveBeenCalledWith(credential);
  // The form hears of the sign-in only after the exchange has succeeded, hence one call.
  expect(setLoginState.mock.calls).toEqual([['FETCHING']]);
  expect(onSignIn).toHaveBeenCalledWith(
    expect.objectContaining({ providerData: [{ providerId }] }),
  );
});

describe('a sign-in that comes to nothing', () => {
  // Each case is a function run inside its test, because a mock set while the table is built would
  // be undone by `beforeEach`.
  const failures: [string, string, () => void][] = [
    [
      'is broken off at Google',
      'Google',
      () => jest.mocked(google.signIn).mockRejectedValue(new Error('Cancelled')),
    ],
    [
      'finds no Google services',
      'Google',
      () => jest.spyOn(google, 'checkServices').mockRejectedValue(new Error('None')),
    ],
    [
      'is broken off at Facebook',
      'Facebook',
      () => jest.mocked(facebook.logIn).mockResolvedValue({ isCancelled: true }),
    ],
    [
      'brings no Facebook token',
      'Facebook',
      () => jest.mocked(facebook.getAccessToken).mockResolvedValue(null),
    ],
    [
      'is refused by us',
      'Google',
      () => jest.spyOn(identity, 'signInWithCredential').mockRejectedValue(new Error('Refused')),
    ],
  ];

  // The texts differ: some failures are an `Error` with a message, those at Facebook a plain
  // string that gives none. All end in the same generic key, and "FETCHING" is never reported.
  test.each(failures)('because it %s fails the log-in form', async (_, name, fail) => {
    fail();
    const store = await open('Login');
    await press(name);
    expect(setLoginState.mock.calls).toEqual([['ERROR']]);
    expect(onSignIn).not.toHaveBeenCalled();
    expect(store.getState().userReducer.error).toBe('errors.generic-error');
  });

  test('elsewhere it fails the creation of an account', async () => {
    jest.mocked(facebook.logIn).mockResolvedValue({ isCancelled: true });
    // No source screen is passed, so the failure goes to the sign-up slice.
    const store = await open();
    await press('Facebook');
    expect(store.getState().signupReducer.createUser).toEqual({
      state: 'ERROR',
      errorType: 'genericError',
      error: undefined,
    });
  });
});

test('a button takes no second press while its sign-in is under way', async () => {
  // Receives the promise's resolver, so that the test decides when the dialog ends.
  let choose: (account: { idToken: string }) => void = () => undefined;
  const dialog = jest.mocked(google.signIn);
  dialog.mockReturnValue(new Promise((resolve) => (choose = resolve)));
  await open('Login');
  await press('Google');
  // The container sets its debounce time to 0, so after two seconds only the busy state can be
  // what stops the second press.
  await act(async () => jest.advanceTimersByTime(2_000));
  await press('Google');
  expect(dialog).toHaveBeenCalledTimes(1);
  await act(async () => choose({ idToken: 'noor' }));
  expect(onSignIn).toHaveBeenCalledTimes(1);
});
