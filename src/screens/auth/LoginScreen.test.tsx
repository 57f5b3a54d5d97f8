/*
 * Exercises the login page as a guest uses it, with the identity provider replaced by the spy
 * `signIn` and the store fed by hand. Signing in takes two stages here: the provider accepts the
 * password, then the store learns that the user is no longer anonymous and receives the user
 * record. Tests therefore dispatch the second stage themselves and look at the form in between.
 * Timers are faked because a pasted password is sent only after a delay, which `wait` lets pass.
 */
import { act, screen, userEvent } from '@testing-library/react-native';

import { identity, type Identity } from '@/services/identity';
import { google } from '@/services/identity/social';
import { setUserCreatedError } from '@/state/signup/actions';
import { setUser, setUserAnonymous, setUserError } from '@/state/user/actions';
import { aGuest, aUser } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { LoginScreen } from './LoginScreen';

jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());

const ANN: Identity = {
  uid: 'ann',
  email: 'ann@example.com',
  isAnonymous: false,
  providerData: [{ providerId: 'password' }],
};

/**
 * The text is matched in full, so the curly apostrophe counts.
 */
const WRONG = 'The email and password entered don’t match.';
const FAILED = 'A problem occurred, please try again';

const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

/** The sign-in as the identity provider answers it; each test says how. */
const signIn = jest.spyOn(identity, 'login');

/**
 * The `code` on the error is what tells one refusal from another; the message is the same for
 * each.
 */
const refused = (code: string) => Object.assign(new Error('Refused'), { code });

/**
 * The store starts with an anonymous guest, since the form must tell the guest's record from the
 * customer's. `leadsTo` names the pages the links are followed to.
 */
const open = () =>
  openScreen('Login', LoginScreen, {
    after: [setUserAnonymous(true), setUser(aGuest())],
    leadsTo: ['ForgotPassword', 'Upsell'],
  });

const fillIn = async (email: string, password: string) => {
  await user.type(screen.getByLabelText('Enter your email'), email);
  await user.type(screen.getByLabelText('Enter your password'), password);
};
const pressLogIn = () => user.press(screen.getByRole('button', { name: 'Log in' }));

beforeEach(() => {
  jest.useFakeTimers();
  // Resetting drops the recorded calls and the answers still queued, so call counts start at zero.
  signIn.mockReset();
});

// An unknown address reads the same as a wrong password. Codes that say nothing about the
// credentials, such as too many requests, give the general text.
test.each([
  ['auth/user-not-found', WRONG],
  ['auth/wrong-password', WRONG],
  ['auth/invalid-credential', WRONG],
  ['auth/too-many-requests', FAILED],
  ['auth/network-request-failed', FAILED],
])('after %s the guest reads why, and can correct what is typed', async (code, text) => {
  signIn.mockRejectedValueOnce(refused(code));
  const store = await open();
  await fillIn('ann@example.com', 'secret');
  await pressLogIn();
  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(screen.getByLabelText('Enter your email')).toHaveDisplayValue('ann@example.com');
  // The slice holds a text key and not the text: for 'auth/wrong-password' it is
  // 'loginModal.errors.invalid-credentials'.
  expect(store.getState().loginReducer).toMatchObject({
    state: 'ERROR',
    errorCode: `loginModal.errors.${text === WRONG ? 'invalid-credentials' : 'generic-error'}`,
  });
});

test('nothing is sent while a field is empty', async () => {
  await open();
  await pressLogIn();
  expect(screen.getByText('Email is required')).toBeOnTheScreen();
  expect(screen.getByText('Password is required')).toBeOnTheScreen();
  expect(signIn).not.toHaveBeenCalled();
});

/** The identity provider's answer, when the test wants it. */
function answerLater() {
  let answer: (result: { user: Identity }) => void = () => undefined;
  // The promise runs its callback at once, so `answer` is already the real resolver when the
  // function returns.
  signIn.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  // Resolving inside `act` lets the updates that follow from the answer reach the screen before
  // the test goes on.
  return () => act(async () => answer({ user: ANN }));
}

describe('after the right password', () => {
  // It ends with the password accepted but the store still holding the guest, which is where the
  // second stage begins.
  const signInAsAnn = async () => {
    signIn.mockResolvedValueOnce({ user: ANN });
    const store = await open();
    await fillIn('ann@example.com', 'secret');
    await pressLogIn();
    return store;
  };
  const isBusy = () => screen.queryByLabelText('Loading') !== null;

  test('the form waits for the customer, whatever becomes of requests of the guest', async () => {
    const { dispatch, getState } = await signInAsAnn();
    expect(getState().loginReducer.state).toBe('FETCHING');
    // While the store still says anonymous, a failed user request belongs to the guest and must
    // not end the wait.
    await act(async () => dispatch(setUserError(new Error('The guest’s request failed'))));
    expect(isBusy()).toBe(true);
    await act(async () => dispatch(setUserAnonymous(false)));
    expect(isBusy()).toBe(true);
    // Only the customer's record ends the wait; the changed anonymous flag alone did not.
    await act(async () => dispatch(setUser(aUser())));
    expect(isBusy()).toBe(false);
    expect(screen.queryByRole('alert')).toBeNull();
  });

  // A 401 on the user record reads like a wrong password, while an error without a response gives
  // the general text.
  test.each([
    [
      'the user record is refused',
      setUserError({ message: '', response: { status: 401, data: null } }),
      WRONG,
    ],
    ['the user record can’t be loaded', setUserError(new Error('Off line')), FAILED],
    ['no user record can be made', setUserCreatedError(new Error('Off line')), FAILED],
  ])('the form says so when %s', async (_, action, text) => {
    const { dispatch } = await signInAsAnn();
    // This must come before the failure: as long as the user is anonymous, a user error is taken
    // for the guest's and ignored.
    await act(async () => dispatch(setUserAnonymous(false)));
    await act(async () => dispatch(action));
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(isBusy()).toBe(false);
  });
});

test('a form that has just been opened shows no earlier failure', async () => {
  // The failure is in the store before the form is opened, so the form has to tell old errors from
  // those of its own attempt.
  await openScreen('Login', LoginScreen, { after: [setUserError(new Error('Off line'))] });
  expect(screen.queryByRole('alert')).toBeNull();
});

test('whatever is pressed meanwhile, there is one sign-in', async () => {
  const answer = answerLater();
  const dialog = jest.spyOn(google, 'signIn');
  await open();
  await fillIn('ann@example.com', 'secret');
  await pressLogIn();
  // The provider has not answered yet, so this press and the Google one fall into a running
  // sign-in.
  await pressLogIn();
  await user.press(screen.getByRole('button', { name: 'Google' }));
  await answer();
  // The password is accepted by now, but no customer record has come, so the form must still
  // refuse a press.
  await pressLogIn();
  expect(signIn).toHaveBeenCalledTimes(1);
  expect(signIn).toHaveBeenCalledWith('ann@example.com', 'secret');
  expect(dialog).not.toHaveBeenCalled();
});

describe('a password manager fills in the password', () => {
  const fill = async () => {
    signIn.mockResolvedValue({ user: ANN });
    await open();
    await user.type(screen.getByLabelText('Enter your email'), 'ann@example.com');
    // Pasting brings the whole password in one change, as a password manager does, where typing
    // would bring it letter by letter.
    await user.paste(screen.getByLabelText('Enter your password'), 'secret');
  };
  // The asynchronous variant also lets promise callbacks run between timers, so a sign-in started
  // by a timer gets going within the wait.
  const wait = () => act(async () => jest.advanceTimersByTimeAsync(500));

  test('and the form is sent by itself', async () => {
    await fill();
    // Nothing may be sent at once; the delay leaves time to press the button or to leave.
    expect(signIn).not.toHaveBeenCalled();
    await wait();
    expect(signIn).toHaveBeenCalledWith('ann@example.com', 'secret');
  });

  test('and a press of the button meanwhile does not send it twice', async () => {
    await fill();
    // A refusal ends the attempt and frees the form again. A delayed sending that was not
    // cancelled by the press would then go out as a second call.
    signIn.mockReset().mockRejectedValue(refused('auth/invalid-credential'));
    await pressLogIn();
    await wait();
    expect(signIn).toHaveBeenCalledTimes(1);
  });

  test.each([
    ['closes the form', 'Close'],
    ['has forgotten it', 'Forgot password?'],
  ])('but somebody who %s is not signed in', async (_, name) => {
    await fill();
    // Closing is a button and the forgotten password a link, so the role follows from the name.
    await user.press(screen.getByRole(name === 'Close' ? 'button' : 'link', { name }));
    await wait();
    expect(signIn).not.toHaveBeenCalled();
  });
});

test('the password shows on request', async () => {
  await open();
  const field = screen.getByLabelText('Enter your password');
  expect(field.props.secureTextEntry).toBe(true);
  await user.press(screen.getByText('Show'));
  // The same element is read after each press, so the field has to change in place and not be
  // replaced. Once readable, it must still not capitalise or correct what is typed.
  expect(field.props).toMatchObject({
    secureTextEntry: false,
    autoCapitalize: 'none',
    autoCorrect: false,
  });
  await user.press(screen.getByText('Hide'));
  expect(field.props.secureTextEntry).toBe(true);
});

test.each([
  ['link', 'Forgot password?', 'ForgotPassword'],
  ['button', 'Sign up', 'Upsell'],
  ['button', 'Close', 'MainTabs'],
])('the %s "%s" leads to %s', async (role, name, page) => {
  await open();
  await user.press(screen.getByRole(role, { name }));
  expect(await screen.findByText(`Page ${page}`)).toBeOnTheScreen();
});
