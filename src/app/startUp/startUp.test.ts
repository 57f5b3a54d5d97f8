/*
 * Runs the start-up steps one by one against a store made of the real reducers and a mocked
 * identity service. Identity events are told by hand to the listener that `followIdentity`
 * registers, and the fake clock has to pass its quiet time before anything is decided. Results are
 * read from the recorded actions, the reduced state or the number of guest sign-ins. The later
 * tests drive the version check by the clock and call the functions for push messages and session
 * recording directly.
 */
import { crashReporter } from '@/services/crashReporter';
import { config } from '@/services/config';
import { device } from '@/services/device';
import { identity as realIdentity } from '@/services/identity';
import { push } from '@/services/push';
import { sessionReplay } from '@/services/sessionReplay';
import type { AppAction, RootState } from '@/state/contract';
import { setScreen } from '@/state/navigation/actions';
import { loadCustomer } from '@/state/signup/loadCustomer';
import { fetchRecommendedPlans } from '@/state/upsell/actions';
import { fetchUser } from '@/state/user/actions';
import { rootReducer } from '@/store/rootReducer';
import { followIdentity } from './identityEvents';
import { followPushMessages, notificationOf } from './pushMessages';
import { replayProductionSessions } from './replayProductionSessions';
import { checkVersion } from './versionCheck';

jest.mock('@/services/identity', () => ({
  identity: {
    currentUser: jest.fn(() => null),
    getTokenResult: jest.fn(),
    onAuthStateChanged: jest.fn(),
    signInAnonymously: jest.fn(async () => ({ user: { isAnonymous: true } })),
  },
}));

const identity = jest.mocked(realIdentity);

/** The slices without their middlewares: what the start-up asks for stays in `actions`. */
function aStore(saved: Partial<RootState> = {}) {
  let state: RootState = { ...rootReducer(undefined, { type: 'expiry/REHYDRATE' }), ...saved };
  const listeners = new Set<() => void>();
  const actions: AppAction[] = [];
  return {
    actions,
    types: () => actions.map(({ type }) => type),
    getState: () => state,
    subscribe: (listener: () => void) => listeners.add(listener),
    dispatch: (action: AppAction) => {
      actions.push(action);
      // The state is reduced before the listeners run, because the one of `followIdentity`
      // compares the new `isLoggingOut` with the value it remembered.
      state = rootReducer(state, action);
      for (const listener of listeners) listener();
    },
  };
}

const guest = { uid: 'g', email: null, isAnonymous: true, providerData: [] };
const ann = {
  uid: 'ann',
  email: 'ann@example.com',
  isAnonymous: false,
  providerData: [{ providerId: 'google.com' }],
};

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets calls but keeps implementations: `signInAnonymously` still yields a guest, and a
  // `mockResolvedValue` set in one test lasts into the next ones.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

describe('who is there', () => {
  const start = (store = aStore()) => {
    const finishIdentity = followIdentity(store, identity);
    // The listener that the call just above has registered, so a test that starts twice gets one
    // for each store.
    const tell = identity.onAuthStateChanged.mock.lastCall?.[0];
    if (!tell) throw new Error('Nobody listens');
    // 500 ms is the quiet time after an event. The async variant also lets the promises behind the
    // decision settle.
    return { store, finishIdentity, tell, settle: () => jest.advanceTimersByTimeAsync(500) };
  };

  test('a burst of events is answered once, for whoever came last', async () => {
    const { store, tell, settle } = start();
    tell(null);
    // Restarts the quiet time, which drops the decision about nobody that would have signed a
    // guest in.
    tell(guest);
    await settle();
    expect(identity.signInAnonymously).not.toHaveBeenCalled();
    expect(store.types()).toEqual([
      'rewards/REWARDS_FETCHING',
      'user/ANONYMOUS/SET',
      'login/SET_AUTHORIZATION',
      'user/FETCHING',
    ]);
    expect(store.actions.at(-1)).toMatchObject({ fetch: { params: { postal_code: 'H4T 1E5' } } });
  });

  test('a known customer is loaded, a new one gets a record', async () => {
    const { store, tell, settle } = start();
    // The claim is present though its value is null, and that is enough to count as known. The
    // empty claims further down lead to a new record instead.
    identity.getTokenResult.mockResolvedValueOnce({ token: '', claims: { vx_user_id: null } });
    tell(ann);
    await settle();
    expect(store.types()).toContain('user/FETCHING');

    const other = start();
    identity.getTokenResult.mockResolvedValue({ token: '', claims: {} });
    other.tell(ann);
    await other.settle();
    expect(other.store.types()).not.toContain('user/FETCHING');
    expect(other.store.actions.at(-1)).toMatchObject({
      type: 'signup/CREATE_USER/FETCHING',
      provider: 'google.com',
      fetch: { params: { firebase_id: 'ann', email: 'ann@example.com' } },
    });
  });

  test('a new customer who presses twice to be loaded gets one record', async () => {
    const store = aStore();
    identity.getTokenResult.mockResolvedValue({ token: '', claims: {} });
    // Both calls start in the same tick, before either can have its token result.
    await Promise.all([loadCustomer(store, ann), loadCustomer(store, ann)]);
    expect(store.types()).toEqual(['signup/CREATE_USER/FETCHING']);
  });

  test('a sign-out that outlasts its own event still ends as a guest, once', async () => {
    const { store, tell, settle } = start();
    store.dispatch({ type: 'user/SET_LOGGING_OUT', isLoggingOut: true });
    tell(null);
    await settle();
    expect(identity.signInAnonymously).not.toHaveBeenCalled();
    // The event found the sign-out still running and decided nothing. When the flag drops, the
    // store listener starts another quiet time, after which `currentUser` gives null and a guest
    // is signed in.
    store.dispatch({ type: 'user/SET_LOGGING_OUT', isLoggingOut: false });
    await settle();
    await settle();
    expect(identity.signInAnonymously).toHaveBeenCalledTimes(1);
  });

  test('nobody becomes a guest while the last identity is still being restored', async () => {
    const { finishIdentity } = start();
    // No event has been told yet, so the null from `currentUser` isn't taken to mean that nobody
    // is there.
    finishIdentity();
    expect(identity.signInAnonymously).not.toHaveBeenCalled();
  });

  test.each([
    ['nobody', null],
    ['a guest', guest],
  ])('what a customer left behind is cleared when the app finds %s', async (_, current) => {
    const { store, tell, settle } = start();
    // Only an `isAnonymous` of exactly false means that the store holds a customer. The action is
    // then removed from the list, so that what the event causes stands alone.
    store.dispatch({ type: 'user/ANONYMOUS/SET', userAnonymous: false });
    store.actions.length = 0;
    tell(current);
    await settle();
    expect(store.types()).toEqual(['rewards/REWARDS_FETCHING', 'login/CLEAR']);
  });

  test('without a network the customer is a guest, and becomes one for good later', async () => {
    const { store, tell, settle, finishIdentity } = start();
    identity.signInAnonymously.mockRejectedValueOnce(new Error('No network'));
    tell(null);
    await settle();
    expect(store.getState().userReducer).toMatchObject({ isAnonymous: true, state: 'ERROR' });
    identity.signInAnonymously.mockRejectedValueOnce(new Error('No network'));
    // Tries at once, without a quiet time. This attempt fails as well, but `isAnonymous` is
    // already true by now and isn't set again.
    finishIdentity();
    await settle();
    expect(identity.signInAnonymously).toHaveBeenCalledTimes(2);
    // A second one would make the app send requests, whose failure would start the next attempt.
    expect(store.types().filter((type) => type === 'user/ANONYMOUS/SET')).toHaveLength(1);
  });

  test('after a failed guest sign-in, trying again signs a guest in', async () => {
    const { store, tell, settle } = start();
    identity.signInAnonymously.mockRejectedValueOnce(new Error('No network'));
    tell(null);
    await settle();
    store.dispatch(fetchUser());
    // The first fetch has put the state to FETCHING, which started the second attempt and cleared
    // `missingSince`, so this one starts none. One failed and one new sign-in make two.
    store.dispatch(fetchUser());
    expect(identity.signInAnonymously).toHaveBeenCalledTimes(2);
  });

  test('after a failed guest sign-in, any later action signs a guest in too', async () => {
    const { store, tell, settle } = start();
    identity.signInAnonymously.mockRejectedValueOnce(new Error('No network'));
    tell(null);
    await settle();
    // No time has passed since the failure and the state is ERROR, so this still counts as part of
    // it. Only after the pause of 1,000 ms is an action of any kind enough.
    store.dispatch(setScreen({ screenName: 'Upsell', previousScreenName: 'Home' }));
    expect(identity.signInAnonymously).toHaveBeenCalledTimes(1);
    await jest.advanceTimersByTimeAsync(1_500);
    store.dispatch(fetchRecommendedPlans({}));
    expect(identity.signInAnonymously).toHaveBeenCalledTimes(2);
  });
});

describe('the version check', () => {
  test('lets the app in when nobody answers for ten seconds', async () => {
    const store = aStore();
    void checkVersion(store);
    // The limit is 10,000 ms: at 9,999 the check still waits, and one more ends it.
    await jest.advanceTimersByTimeAsync(9_999);
    expect(store.getState().minAppVersionReducer.state).toBe('FETCHING');
    await jest.advanceTimersByTimeAsync(1);
    expect(store.getState().minAppVersionReducer.state).toBe('ERROR');
  });

  test('leaves an answer that has arrived alone', async () => {
    const store = aStore();
    void checkVersion(store);
    await jest.advanceTimersByTimeAsync(1);
    const minAppVersion = { minimal: '99.0' };
    store.dispatch({ type: 'min_app_version/SET', minAppVersion, updateRequired: true });
    // Twice the time limit, so a deadline that ignored the answer would have turned SUCCESS into
    // ERROR by now.
    await jest.advanceTimersByTimeAsync(20_000);
    expect(store.getState().minAppVersionReducer).toMatchObject({
      state: 'SUCCESS',
      updateRequired: true,
    });
  });
});

// Each row is read for user 7. The number is compared as text, so '7' passes and '8' doesn't. A
// missing title becomes 'Vessimo', and a body in the notification itself isn't looked at.
test.each([
  ['a message', { data: { message: 'On its way' } }, ['Vessimo', 'On its way']],
  [
    'a title alone',
    { notification: { title: 'Hello' } },
    ['Hello', 'You have received a notification'],
  ],
  ['a message for us', { data: { message: 'Hi', user_id: '7' } }, ['Vessimo', 'Hi']],
  ['a message for a former user of the phone', { data: { message: 'Hi', user_id: '8' } }, null],
  ['a message that asks for silence', { data: { message: 'Hi', ems: '1' } }, null],
  ['a text of its own alone', { notification: { body: 'Not ours' } }, null],
])('%s becomes a notification: %j', (_, message, shown) => {
  const notification = notificationOf(message, 7);
  expect(notification ? [notification.title, notification.body] : null).toEqual(shown);
});

test('a build that lacks the settings of push messages starts without them', () => {
  const unconfigured = new Error("No app '[DEFAULT]' has been created");
  // Throws partway through `install`, before the handler for messages in the foreground is
  // registered.
  jest.spyOn(push, 'setBackgroundHandler').mockImplementationOnce(() => {
    throw unconfigured;
  });
  const report = jest.spyOn(crashReporter, 'recordError').mockImplementation(() => undefined);
  expect(() => followPushMessages(aStore())).not.toThrow();
  expect(report).toHaveBeenCalledWith(unconfigured, 'push-messages');
});

test.each([
  ['the stores', config.productionBundleId, 1],
  ['a developer', `${config.productionBundleId}.dev`, 0],
])('what is recorded of a build from %s', async (_, bundleId, recordings) => {
  jest.spyOn(device, 'getBundleId').mockResolvedValueOnce(bundleId);
  // For the second row `spyOn` gives back the spy of the first, whose calls `beforeEach` has
  // cleared, so its 0 counts this row alone.
  const restart = jest.spyOn(sessionReplay, 'restart').mockImplementation(() => undefined);
  await replayProductionSessions();
  expect(restart).toHaveBeenCalledTimes(recordings);
});
