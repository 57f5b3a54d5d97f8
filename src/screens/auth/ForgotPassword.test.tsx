/*
 * Drives the reset page through its rendered form, with the identity service mocked, and checks
 * both what reaches `sendResetPasswordEmail` and what the visitor reads. A test sets the answer of
 * the spy `sendMail` first, then opens the page, then lets `ask` type and press. The spy is reset
 * before each test and then resolves by default, so a refusal queued with a `Once` call covers a
 * single press and the next press succeeds.
 */
import { act, screen, userEvent } from '@testing-library/react-native';

import { identity } from '@/services/identity';
import { setSuccess } from '@/state/forgotPassword/actions';
import { openScreen } from '@/testing/openScreen';
import { ForgotPassword } from './ForgotPassword';

// Jest hoists this call above the imports, so the factory loads the mock itself instead of using
// an imported name.
jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());

const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const press = (name: string) => user.press(screen.getByRole('button', { name }));

const sendMail = jest.spyOn(identity, 'sendResetPasswordEmail');

/**
 * Typing adds to what the field already holds. An empty string skips the typing, so the form is
 * sent untouched.
 */
const ask = async (email: string) => {
  if (email) await user.type(screen.getByLabelText('Enter your email'), email);
  await press('Send reset email');
};

beforeEach(() => {
  jest.useFakeTimers();
  sendMail.mockReset().mockResolvedValue();
});

test.each([
  ['nothing', '', 'Email is required'],
  ['no address', 'ann.example.com', 'Invalid email address'],
])('somebody who types %s learns what is missing', async (_, typed, text) => {
  await openScreen('ForgotPassword', ForgotPassword);
  await ask(typed);
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(sendMail).not.toHaveBeenCalled();
});

test('after a refusal one corrects the address and gets the e-mail', async () => {
  await openScreen('ForgotPassword', ForgotPassword);
  sendMail.mockRejectedValueOnce(Object.assign(new Error(), { code: 'auth/user-not-found' }));
  await ask('ANN@example.co');
  expect(screen.getByText("We can't find a user with that e-mail address.")).toBeOnTheScreen();

  sendMail.mockRejectedValueOnce(new Error('Off line'));
  await press('Send reset email');
  expect(screen.getByText('A problem occurred, please try again')).toBeOnTheScreen();

  await ask('m');
  expect(sendMail).toHaveBeenLastCalledWith('ANN@example.com');
  expect(screen.getByText('Email Sent')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Send reset email' })).toBeNull();
});

test('a second press sends no second e-mail', async () => {
  let answer: () => void = () => undefined;
  // The promise stays open until `answer` is called, so the second press falls while the first
  // request is still under way.
  sendMail.mockReturnValue(new Promise((resolve) => (answer = resolve)));
  await openScreen('ForgotPassword', ForgotPassword);
  await ask('ann@example.com');
  await press('Send reset email');
  await act(async () => answer());
  expect(sendMail).toHaveBeenCalledTimes(1);
});

test('it begins anew each time, also when the answer to an earlier address is late', async () => {
  const { promise, resolve: answer } = Promise.withResolvers<void>();
  sendMail.mockReturnValue(promise);
  await openScreen('ForgotPassword', ForgotPassword);
  await ask('ann@example.com');
  await screen.unmount();
  const { getState } = await openScreen('ForgotPassword', ForgotPassword, {
    after: [setSuccess()],
  });
  expect(getState().forgotPasswordReducer.state).toBe('DEFAULT');
  // The first page's request is answered only now, with the second page on screen, which must go
  // on showing its form.
  await act(async () => answer());
  expect(screen.queryByText('Email Sent')).toBeNull();
  expect(screen.getByLabelText('Enter your email')).toBeOnTheScreen();
  await press('Back to log in');
  expect(await screen.findByText('Page MainTabs')).toBeOnTheScreen();
});
