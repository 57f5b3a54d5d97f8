/*
 * Runs the account step on a real store, with the identity service, the social sign-in and the
 * session replay replaced by mocks. Tests fill in the form through its labels, let the mocked
 * service answer or fail, and then look at the messages, at the call of `goToNext` and at the
 * actions that went through the store. The password gets special care: it may show up in no action
 * and no state.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';

import { identity } from '@/services/identity';
import { google } from '@/services/identity/social';
import { sessionReplay } from '@/services/sessionReplay';
import type { AppAction, AppMiddleware } from '@/state/contract';
import { setParentPlan } from '@/state/upsell/actions';
import type { ParentPlan } from '@/state/upsell/constants';
import { anApiPlan, plansArrive } from '@/testing/aPlan';
import { openScreen } from '@/testing/openScreen';
import { CreateAccount } from './CreateAccount';
import { passwordRules } from './passwordRules';

// Jest lifts these calls above the imports, so the step and its hooks get the mocks when they
// load.
jest.mock('@/services/identity', () => ({
  identity: { signup: jest.fn(), login: jest.fn(), signInWithCredential: jest.fn() },
}));
jest.mock('@/services/identity/social', () => ({
  google: { checkServices: async () => undefined, signIn: jest.fn() },
}));
jest.mock('@/services/sessionReplay', () => ({ sessionReplay: { pause: jest.fn() } }));

/**
 * Meets each rule: eleven characters with an uppercase letter, lowercase letters and a number.
 */
const PASSWORD = 'Dinner-at-6';
const PROBLEM = 'A problem occurred, please try again';
const KIM = { user: { uid: 'kim', email: null, isAnonymous: false, providerData: [] } };

const signup = jest.mocked(identity.signup);
const goToNext = jest.fn();
/**
 * Returned by the mocked `pause`, so a call of it means that the recording goes on again.
 */
const resumeReplay = jest.fn();

// Clearing removes the recorded calls but keeps replies set with `mockRejectedValue` and the like.
// A test that depends on a reply should therefore set its own.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(sessionReplay.pause).mockReturnValue(resumeReplay);
});

/**
 * The listener notes each action that reaches it before passing it on, including those in `after`
 * that come through the store. Without `next` the reducers would never see them.
 */
async function open(after: AppAction[] = [], parentPlan: ParentPlan = 'Ready-to-cook') {
  const actions: AppAction[] = [];
  const listener: AppMiddleware = () => (next) => (action) => {
    actions.push(action);
    next(action);
  };
  const Step = () => <CreateAccount goToNext={goToNext} parentPlan={parentPlan} />;
  const store = await openScreen('Upsell', Step, { after, middlewares: [listener] });
  return { store, actions };
}

/**
 * Fills in both fields and presses the button, whether or not the values are acceptable.
 */
async function signUp(email: string, password: string) {
  await fireEvent.changeText(screen.getByLabelText('Enter your email'), email);
  await fireEvent.changeText(screen.getByLabelText('Enter your password'), password);
  await fireEvent.press(screen.getByRole('button', { name: 'Sign up' }));
}

// Eight characters are enough and seven are not. In the last row the accented É counts as an
// uppercase letter, while a digit from another script doesn't count as a number.
test.each([
  ['Abcdefg1', []],
  ['Abcdef1', ['length']],
  ['abcdefgh', ['uppercase', 'number']],
  ['ABCDEFG1', ['lowercase']],
  ['Écureuil٣', ['number']],
])('the password %s misses %j', (password, missed) => {
  const broken = passwordRules(password).filter(({ holds }) => !holds);
  expect(broken.map(({ name }) => name)).toEqual(missed);
});

// The last row shows no message at a field: a weak password passes the validation and is stopped
// afterwards, so only the missing call of `signup` shows the refusal.
test.each([
  ['', '', ['Email is required', 'Password is required']],
  ['kim@example', PASSWORD, ['Invalid email address']],
  ['kim@example.com', 'abcdefgh', []],
])('"%s" with "%s" is not sent', async (email, password, messages) => {
  await open();
  await signUp(email, password);
  expect(screen.queryAllByTestId('input__error-text').map(({ children }) => children[0])).toEqual(
    messages,
  );
  expect(signup).not.toHaveBeenCalled();
});

// The first submission comes from the button and the second from the keyboard. The text is the
// same both times, and it has to be announced again.
test('a screen reader says what a weak password misses, at each press', async () => {
  const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);
  await open();
  await signUp('kim@example.com', 'dinner-at-six');
  await fireEvent(screen.getByLabelText('Enter your password'), 'submitEditing');
  const missed = 'At least one Uppercase letter: missing\nAt least one number: missing';
  expect(announce.mock.calls.map(([text]) => text)).toEqual([missed, missed]);
});

test('the password reaches no action, no slice and no replay, also inside a failure', async () => {
  const { store, actions } = await open();
  // The error of the service may carry the request along. Storing it whole would bring the
  // password into an action, so the test searches the actions and the state as text.
  const failure = Object.assign(new Error('Refused'), { customData: { password: PASSWORD } });
  signup.mockRejectedValue(failure);
  await signUp('kim@example.com', PASSWORD);
  await screen.findByText(PROBLEM);
  expect(actions.at(-1)?.type).toBe('signup/SET_USER_CREATED_ERROR');
  expect(JSON.stringify([actions, store.getState()])).not.toContain(PASSWORD);

  expect(sessionReplay.pause).toHaveBeenCalledTimes(1);
  // A failed attempt leaves the form open with the password in it, so the recording must stay
  // paused until the step is unmounted. Unmounting also resets the stored result, or the next
  // visit would open with an old error.
  expect(resumeReplay).not.toHaveBeenCalled();
  await screen.unmount();
  expect(resumeReplay).toHaveBeenCalledTimes(1);
  expect(store.getState().signupReducer.createUser?.state).toBe('DEFAULT');
});

// After a lost answer the account may exist already, so "already in use" could mean the visitor's
// own. The refused login settles that it isn't, and the error must be shown instead of going on.
test("an address that is somebody else's stays taken after a lost answer", async () => {
  await open();
  signup.mockRejectedValueOnce({ code: 'auth/network-request-failed' });
  signup.mockRejectedValueOnce({ code: 'auth/email-already-in-use' });
  jest.mocked(identity.login).mockRejectedValue({ code: 'auth/invalid-credential' });
  await signUp('kim@example.com', PASSWORD);
  await screen.findByText(PROBLEM);
  await signUp('kim@example.com', PASSWORD);
  await screen.findByText('This email has been already registered with us');
  expect(goToNext).not.toHaveBeenCalled();
});

// The second attempt also has to remove the message of the first, and `goToNext` may be called
// only once.
test('a social sign-in that is broken off says so, and the next one goes on', async () => {
  await open();
  jest.mocked(google.signIn).mockRejectedValueOnce(new Error('Cancelled'));
  await fireEvent.press(screen.getByRole('button', { name: 'Google' }));
  await screen.findByText(PROBLEM);
  jest.mocked(google.signIn).mockResolvedValue({ idToken: 'kim' });
  jest.mocked(identity.signInWithCredential).mockResolvedValue(KIM);
  await fireEvent.press(screen.getByRole('button', { name: 'Google' }));
  await waitFor(() => expect(goToNext).toHaveBeenCalledTimes(1));
  expect(screen.queryByText(PROBLEM)).toBeNull();
});

// 68.94 − 55.15 gives a saving of 13.79. Equal prices leave 0 and a missing discounted price
// counts as no discount, so neither shows a saving.
test.each([
  [
    'classic_2_3',
    'Ready-to-cook',
    '55.15',
    '3 meals for 2 people per week',
    ["You'll save $13.79"],
  ],
  ['heatneat_1_6', 'Ready-to-eat', '68.94', '6 meals', []],
  ['classic_2_3', 'Ready-to-cook', null, '3 meals for 2 people per week', []],
] as const)('the card of %s (%s) at %s', async (tag, parentPlan, price, size, savings) => {
  // Prices are texts in dollars with the field names of the service, so the test also covers their
  // conversion on the way to the card.
  const plan = anApiPlan(tag, { pricing: { base_price: '68.94', discounted_price: price } });
  await open([plansArrive([plan]), setParentPlan(parentPlan)], parentPlan);
  expect(screen.getByText(size)).toBeOnTheScreen();
  expect(screen.queryAllByText(/You'll save/).flatMap(({ children }) => children)).toEqual(savings);
});
