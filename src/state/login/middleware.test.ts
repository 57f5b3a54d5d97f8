/*
 * Checks what the login middleware does once somebody is authorised or a user record arrives:
 * where the app goes, whether the phone is registered, how often delivery dates are read and whom
 * crash reports name. The helper builds a new store at each call, but the mocked identity and the
 * last uid seen live in their modules and carry over from call to call. That is how a test can
 * play the same person coming back, or another one taking over.
 */
import { navigationRef } from '@/navigation/navigationRef';
import { crashReporter } from '@/services/crashReporter';
import { identity } from '@/services/identity';
import { phoneSettings } from '@/services/device/browserPhone';
import { notifications } from '@/services/permissions';
import { aStore } from '@/testing/aStore';
import { aGuest, aSubscriber } from '@/testing/aUser';
import { setScreen } from '../navigation/actions';
import { setLocation } from '../location/actions';
import { setUser, setUserAnonymous } from '../user/actions';
import { setAuthorization } from './actions';
import { goHomeAtSignOut } from './goToNextScreen';
import { loginMiddleware } from './middleware';

// Jest hoists this call above the imports, so the factory has to load the mock itself instead of
// using an imported one.
jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());

const navigate = jest.spyOn(navigationRef, 'navigate').mockReturnValue(undefined);
jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);

beforeEach(() => {
  jest.useFakeTimers();
  // Forgets who was there in the last test.
  goHomeAtSignOut(aStore());
  // Has to follow goHomeAtSignOut, which may navigate itself and would spoil the count.
  navigate.mockClear();
  phoneSettings.notifications = 'granted';
});

/** Somebody is authorised while the screen shows: a guest, or the customer with this name. */
async function authorized(screenName: string, name?: string) {
  const isGuest = !name;
  // The mock's uid is the part of the address before the @, so somebody who is already signed in
  // is not signed in again.
  if (isGuest) await identity.signInAnonymously();
  else if (identity.currentUser()?.uid !== name) await identity.login(`${name}@example.com`, '');
  const { dispatch, actions } = aStore(loginMiddleware);
  // The kind of user and the screen must be in the store before the authorisation, because
  // goToNextScreen reads both.
  dispatch(setUserAnonymous(isGuest));
  dispatch(setScreen({ screenName, previousScreenName: null }));
  dispatch(setAuthorization({ isAuthorized: true, provider: 'password' }));
  // Lets the promise of the permission settle; the navigation comes after it.
  await jest.advanceTimersByTimeAsync(0);
  return {
    isHome: navigate.mock.calls.length === 1,
    registered: actions.find(({ type }) => type === 'user/NOTIFICATION_PERMISSION_TOKEN/FETCHING'),
  };
}

test('opening the app or coming back leads nowhere; the next person is taken home', async () => {
  expect(await authorized('MyMenu', 'ann')).toMatchObject({ isHome: false });
  // The uid is still "ann", so nothing has changed. The guest in the next call has another uid,
  // which counts as a change of person.
  expect(await authorized('MyMenu', 'ann')).toMatchObject({ isHome: false });
  expect(await authorized('UserAccount')).toMatchObject({ isHome: true });
});

test('a guest who is about to sign in is left to it', async () => {
  expect(await authorized('Login')).toMatchObject({ isHome: false });
});

test('signing in leads home, and registers the phone for messages', async () => {
  const { isHome, registered } = await authorized('Login', 'ann');
  expect(isHome).toBe(true);
  expect(registered).toMatchObject({
    fetch: {
      params: { token: expect.stringMatching(/.+/), device_id: expect.stringMatching(/.+/) },
    },
  });
});

test('the sign-up funnel goes on by itself', async () => {
  // The funnel's screen returns before the registration too, hence no token request although the
  // permission is granted.
  expect(await authorized('Upsell', 'ann')).toEqual({ isHome: false, registered: undefined });
});

test('a permission that cannot be read keeps nobody on the log-in screen', async () => {
  jest.spyOn(notifications, 'check').mockRejectedValueOnce(new Error('No answer'));
  expect(await authorized('Login', 'ann')).toEqual({ isHome: true, registered: undefined });
});

test('delivery dates are read every five minutes for the current place, however often users load', async () => {
  const { dispatch, actions } = aStore(loginMiddleware);
  const refreshes = () => actions.filter(({ type }) => type === 'user/DELIVER_DATES_FETCHING');
  dispatch(setUser(aGuest()));
  // A second load replaces the running interval. If both ran, two refreshes would show up below.
  dispatch(setUser(aGuest()));
  // Set after the interval began: the postal code is taken from the state at each tick, not when
  // the timer starts.
  dispatch(setLocation({ postal: 'V6B 1A1', region_code: 'BC', country_code: 'CA' }));
  await jest.advanceTimersByTimeAsync(300_000);
  expect(refreshes()).toMatchObject([{ fetch: { params: { postal_code: 'V6B 1A1' } } }]);
});

test('crash reports name the customer, and nobody once a guest is back', () => {
  const setUserId = jest.spyOn(crashReporter, 'setUserId');
  const setAttribute = jest.spyOn(crashReporter, 'setAttribute');
  const { dispatch } = aStore(loginMiddleware);
  dispatch(setUser(aSubscriber()));
  dispatch(setUser(aGuest()));
  expect(setUserId.mock.calls).toEqual([['7'], [undefined]]);
  expect(setAttribute.mock.calls).toEqual([
    ['membershipCode', 'flex'],
    ['membershipCode', 'anonymous'],
  ]);
});
