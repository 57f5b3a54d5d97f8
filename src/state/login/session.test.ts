/*
 * Runs the real store against a mocked identity and a fake service, to check what happens to a
 * customer's data through sign-in, sign-out, refusal and lost connections. One store serves all
 * the tests, so beforeEach brings it back to a guest. Requests go through the replaced fetch,
 * which notes who asked for what and takes its reply from `answers` or else from the usual ones.
 * Time is faked: nothing that waits on a timer moves until a test advances the clock, mostly
 * through `settle`.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { Platform } from 'react-native';

import { followIdentity } from '@/app/startUp/identityEvents';
import { identity } from '@/services/identity';
import { facebook } from '@/services/identity/social';
import { toast } from '@/services/toast';
import type * as StoreModule from '@/store/store';
import { aGuest, aSubscriber, aUser, anAddress } from '@/testing/aUser';
import { jsonReply } from '@/testing/mockApi';
import type { mockIdentity } from '@/testing/mockIdentity';
import { setLocation } from '../location/actions';
import { deleteUser } from '../privacy/actions';
import { selectDeleteAccount } from '../privacy/selectors';
import { fetchStoreCredit, resetErrorState } from '../user/actions';
import { firebaseSignout, setSignupToken } from './actions';

jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());

/**
 * The path leads to the same module as the alias above, so these are the controls of the very
 * identity that the app uses.
 */
const { mocked } = jest.requireMock<ReturnType<typeof mockIdentity>>('../../services/identity');

const ANN = aSubscriber({ addresses: [anAddress()] });

interface Asked {
  who: string;
  what: string;
}

jest.useFakeTimers();
// Only now: restoring the saved state starts a timer.
const { store, persistor } = jest.requireActual<typeof StoreModule>('@/store/store');

/** What the service was asked, and what it answers in place of the usual. */
let asked: Asked[];
/**
 * Keyed by method and path, such as "GET /user". A function that returns undefined leaves the
 * usual answer in place.
 */
let answers: Record<string, (who: string) => unknown>;

/** What a new phone holds once the app has been opened on it. */
let firstState: ReturnType<typeof store.getState>;

/** What the app does about its customer when it is opened again. */
let comeBack: () => void;

/**
 * A symbol cannot be mistaken for a reply; the fake fetch turns it into a 401.
 */
const REFUSED = Symbol('refused');

/**
 * A promise counts as a special answer too, so a test can hold a reply back, reject it or never
 * settle it.
 */
function answer(what: string, who: string): unknown {
  const special = answers[what]?.(who);
  if (special !== undefined) return special;
  if (what === 'GET /user')
    return who === 'ann'
      ? ANN
      : who.startsWith('guest')
        ? aGuest()
        : aUser({ id: 8, email: `${who}@example.com` });
  // From here on the name is known to the mocked identity, just as `signIn` makes it known
  // beforehand. The Google tests skip `signIn` to have names that are not known yet.
  if (what === 'POST /user') {
    mocked.known.add(who);
    return { user: aUser({ id: 8, email: `${who}@example.com` }) };
  }
  if (what === 'GET /user/7/credit') return { credit_amount: '12.34' };
  if (what === 'GET /user/7/promotion') return { giveget: { shareable_url: 'https://x/ann' } };
  if (what.endsWith('/card')) return [{ id: 1, last4: '4242' }];
  return [];
}

const requestsFor = (what: string) => asked.filter((request) => request.what === what);

/** Longer than the pause after an identity event, and every answer has arrived. */
const settle = () => jest.advanceTimersByTimeAsync(2_000);

beforeAll(async () => {
  global.fetch = jest.fn(async (url, init = {}) => {
    const { pathname } = new URL(String(url));
    // Calls to anything but the service get an empty reply and are not noted, so they cannot
    // disturb the counts.
    if (!pathname.startsWith('/api')) return new Response(null, { status: 204 });
    const headers = new Headers(init.headers);
    // The token carries the name up to a plus sign: "Bearer ann+1" gives "ann". A request without
    // the header gives an empty name.
    const who = (headers.get('authorization') ?? '').replace('Bearer ', '').replace(/\+.*/, '');
    const what = `${init.method} ${pathname.replace('/api', '')}`;
    asked.push({ who, what });
    // A rejected answer makes fetch itself reject, which is how a lost connection looks to the
    // app.
    const reply = await answer(what, who);
    return reply === REFUSED ? jsonReply({}, 401) : jsonReply(reply);
  });
  asked = [];
  answers = {};
  // Comes after fetch has been replaced, since the first identity event already leads to requests.
  const finishIdentity = followIdentity(store, identity);
  comeBack = () => {
    finishIdentity();
    store.dispatch({ type: 'REPEAT_FAILED_READS' });
  };
  await settle();
  // Kept now, because later tests change the one store that they share.
  firstState = store.getState();
});

beforeEach(async () => {
  answers = {};
  // Must come before the sign-out: off line, the last test's customer could stay signed in.
  mocked.isOnline = true;
  if (!identity.currentUser()?.isAnonymous) {
    await firebaseSignout(store.dispatch);
    await settle();
  }
  // Emptied last, so that the clean-up above does not count as part of the test.
  asked = [];
  mocked.signOuts = 0;
});

const signIn = async (name: string) => {
  mocked.known.add(name);
  await identity.login(`${name}@example.com`, 'secret');
  await settle();
};

/** Everything that the app remembers, in the store and on the phone. */
const memory = async () => {
  // Writes what is still pending to the storage, so that the text read next is up to date.
  await persistor.flush();
  return JSON.stringify(store.getState()) + (await AsyncStorage.getItem('REDUX_STORE'));
};

test('somebody who opens the app for the first time is a guest without noticing', () => {
  expect(firstState).toMatchObject({
    loginReducer: { isAuthorized: true },
    userReducer: { isAnonymous: true, user: { id: null } },
    locationReducer: { location: { postal: 'H4T 0A1' } },
  });
});

test('nothing of a customer is left after the sign-out but the place, and a guest goes on', async () => {
  await signIn('ann');
  const traces = /ann@|Tremblay|Maple|5145551234|12\.34|https:\/\/x\/ann/;
  // Proves that the traces can be found at all; without it the last expectation would pass for an
  // empty store as well.
  expect(await memory()).toMatch(traces);

  const show = jest.spyOn(toast, 'show').mockClear();
  await firebaseSignout(store.dispatch);
  await settle();
  // Clearing starts a second sign-out, but that one finds no identity, so the count stays at one.
  expect(mocked.signOuts).toBe(1);
  expect(show).not.toHaveBeenCalled();
  expect(store.getState()).toMatchObject({
    userReducer: { isAnonymous: true, isLoggingOut: false, storeCredit: '', user: { id: null } },
    locationReducer: { location: { postal: 'M5V 2T6' } },
  });
  expect(await memory()).not.toMatch(traces);
});

test('a token is known, but not written to the phone', async () => {
  store.dispatch(setSignupToken('ann-only'));
  expect(store.getState().loginReducer.tokens.accessToken).toBe('ann-only');
  await persistor.flush();
  expect(await AsyncStorage.getItem('REDUX_STORE')).not.toMatch(/ann-only/);
});

test('an answer that arrives after the sign-out does not reach the next customer', async () => {
  await signIn('ann');
  let arrive: (reply: unknown) => void = () => undefined;
  // Keeps the resolver, so that Ann's credit can arrive when Bob is already signed in.
  answers['GET /user/7/credit'] = () => new Promise((resolve) => (arrive = resolve));
  store.dispatch(fetchStoreCredit(7));
  await settle();
  await firebaseSignout(store.dispatch);
  await signIn('bob');
  arrive({ credit_amount: '99.00' });
  await settle();
  expect(store.getState().userReducer).toMatchObject({ user: { id: 8 }, storeCredit: '0.00' });
});

test.each([
  ['accepted', {}, true],
  ['refused', REFUSED, undefined],
])(
  'a deletion that is %s after the sign-out concerns its customer alone',
  async (_, reply, status) => {
    await signIn('ann');
    const { promise, resolve: arrive } = Promise.withResolvers<unknown>();
    answers['DELETE /user/7'] = () => promise;
    store.dispatch(deleteUser(7));
    await settle();
    await firebaseSignout(store.dispatch);
    await signIn('bob');
    arrive(reply);
    await settle();
    expect(store.getState().userReducer.user?.id).toBe(8);
    // Bob must see neither outcome of a deletion that he did not ask for.
    expect(selectDeleteAccount(store.getState())).toEqual({ state: 'DEFAULT' });

    // Back as Ann, an accepted deletion is still on record for her, while a refused one has left
    // nothing.
    await firebaseSignout(store.dispatch);
    await signIn('ann');
    expect(selectDeleteAccount(store.getState()).status).toBe(status);
  },
);

test('a refused identity is told so, signs out once and ends as a guest', async () => {
  await signIn('ann');
  const show = jest.spyOn(toast, 'show').mockClear();
  answers['GET /user/7/credit'] = () => REFUSED;
  store.dispatch(fetchStoreCredit(7));
  await settle();
  expect(mocked.signOuts).toBe(1);
  // The first clearing finds the identity still there and shows the message. The sign-out that
  // follows clears again, with nobody left, and stays silent.
  expect(show).toHaveBeenCalledTimes(1);
  expect(store.getState().userReducer).toMatchObject({ isAnonymous: true, user: { id: null } });
  asked = [];
  await settle();
  // No request in a further two seconds: the new guest has not set off another round.
  expect(asked).toEqual([]);
});

test.each([
  ['on a phone is told so', 'android', 1],
  // There it may be another tab where they have signed out.
  ['in a browser is told nothing', 'web', 0],
] as const)(
  'a customer whose session ended elsewhere %s, and is a guest',
  async (_, OS, toasts) => {
    await signIn('ann');
    const show = jest.spyOn(toast, 'show').mockClear();
    const system = jest.replaceProperty<{ OS: string }, 'OS'>(Platform, 'OS', OS);
    // The identity client does so by itself.
    await identity.signOut();
    await settle();
    // Put back before the expectations, so that a failing one does not leave the later tests on
    // the wrong platform.
    system.restore();
    expect(show).toHaveBeenCalledTimes(toasts);
    expect(store.getState().userReducer).toMatchObject({ isAnonymous: true, user: { id: null } });
  },
);

test('a service that refuses guests too is not asked for ever', async () => {
  // Earlier tests have made guests too, so the difference is what counts.
  const guests = mocked.guests();
  answers['GET /coupon/default'] = () => REFUSED;
  await signIn('ann');
  await settle();
  await settle();
  // Ann's refusal leads to one guest; the guest's own refusal must not lead to another, or the two
  // would chase each other.
  expect(mocked.guests() - guests).toBe(1);
  expect(requestsFor('GET /coupon/default').length).toBeLessThan(6);
});

test('a failed log-out of Facebook keeps nothing of the customer', async () => {
  await signIn('ann');
  const logOut = jest.spyOn(facebook, 'logOut').mockRejectedValueOnce(new Error('No Facebook'));
  await firebaseSignout(store.dispatch);
  expect(logOut).toHaveBeenCalledTimes(1);
  expect(store.getState().userReducer.isLoggingOut).toBe(false);
  // There is no `settle` before this, so the guest's record has not been loaded yet and the
  // cleared state is visible.
  expect(store.getState().userReducer.user).toBeUndefined();
});

test('a customer who logs out before the last identity is restored is signed out all the same', async () => {
  await signIn('ann');
  // Just the first look finds nobody. The sign-out then waits for the token, learns that there is
  // an identity after all and ends it.
  jest.spyOn(identity, 'currentUser').mockReturnValueOnce(null);
  await firebaseSignout(store.dispatch);
  expect(mocked.signOuts).toBe(1);
  expect(store.getState().userReducer.user).toBeUndefined();
});

test('off line with an expired token the customer stays signed in, and is told so', async () => {
  await signIn('ann');
  const show = jest.spyOn(toast, 'show');
  mocked.isOnline = false;
  mocked.isTokenExpired = true;
  await firebaseSignout(store.dispatch);
  expect(show).toHaveBeenCalledWith({ type: 'error' });
  // The logging-out flag is lowered on this path too, and Ann's record is still there because
  // nothing was cleared.
  expect(store.getState().userReducer).toMatchObject({ isLoggingOut: false, user: { id: 7 } });
  expect(identity.currentUser()?.uid).toBe('ann');
});

test('a customer whose token could not be had is loaded when the app comes back', async () => {
  jest.spyOn(identity, 'getTokenResult').mockRejectedValueOnce(new Error('No connection'));
  await signIn('ann');
  // The record is still the guest's, whose id is null.
  expect(store.getState().userReducer.user?.id).toBeNull();
  comeBack();
  await settle();
  expect(store.getState().userReducer.user?.id).toBe(7);
});

test('a record that did not come is read when the app comes back, for guests too', async () => {
  answers['GET /user'] = () => Promise.reject(new TypeError('Network request failed'));
  await signIn('ann');
  answers = {};
  comeBack();
  await settle();
  expect(store.getState().userReducer.user?.id).toBe(7);

  // The same again for a guest: Ann's sign-out brings one whose record cannot be read.
  answers['GET /user'] = () => Promise.reject(new TypeError('Network request failed'));
  await firebaseSignout(store.dispatch);
  await settle();
  // A look at the log-in form clears the failure.
  store.dispatch(resetErrorState());
  answers = {};
  comeBack();
  await settle();
  expect(store.getState().userReducer).toMatchObject({ isAnonymous: true, isLoaded: true });
});

test('a customer whose record is missing is told so, and has it when the dates are read', async () => {
  const show = jest.spyOn(toast, 'show');
  answers['GET /user'] = (who) => (who === 'ann' ? REFUSED : undefined);
  await signIn('ann');
  // Unlike a refused credit, a 401 for the record itself does not end the session: she remains a
  // customer, with an empty record.
  expect(store.getState().userReducer).toMatchObject({ isAnonymous: false, user: { id: null } });
  expect(show).toHaveBeenCalledWith({ type: 'error' });
  answers = {};
  // Five minutes, the interval at which delivery dates are read; that read brings the record
  // along.
  await jest.advanceTimersByTimeAsync(300_000);
  expect(store.getState().userReducer).toMatchObject({ user: { id: 7 }, storeCredit: '12.34' });
});

test('a new place that could not be read up on is told so, and caught up with', async () => {
  await signIn('ann');
  const show = jest.spyOn(toast, 'show').mockClear();
  answers['GET /user'] = () => Promise.reject(new TypeError('Network request failed'));
  store.dispatch(setLocation({ postal: 'V6B1A1', region_code: 'BC', country_code: 'CA' }));
  await settle();
  // The place is kept although the reading failed, and the message has to say both.
  expect(show.mock.lastCall?.[0].text).toMatch(/^That’s saved, but/);
  answers = {};
  await jest.advanceTimersByTimeAsync(300_000);
  expect(store.getState().userReducer).toMatchObject({ state: 'SUCCESS', user: { id: 7 } });
  // The mark that the record is behind the place goes away once a later read succeeds.
  expect(store.getState().userReducer.isOutdated).toBeUndefined();
});

describe('a new Google customer gets one user record', () => {
  const google = (idToken: string) =>
    identity.signInWithCredential({ provider: 'google', idToken });

  test('when the service answers at once', async () => {
    await google('carl');
    await settle();
    expect(requestsFor('POST /user')).toHaveLength(1);
    expect(store.getState().userReducer.user?.email).toBe('carl@example.com');

    await firebaseSignout(store.dispatch);
    await google('carl');
    await settle();
    // Still one: `asked` was not emptied, so a request at the second sign-in would make it two.
    expect(requestsFor('POST /user')).toHaveLength(1);
  });

  test('when its answer was lost after the record was made', async () => {
    answers['POST /user'] = (who) => {
      // The service has made the record although its reply is lost. Sending the request again
      // would make a second one, so the app has to find out first.
      mocked.known.add(who);
      return Promise.reject(new TypeError('Network request failed'));
    };
    await google('dora');
    await settle();
    expect(requestsFor('POST /user')).toHaveLength(1);
    expect(store.getState().userReducer.user?.email).toBe('dora@example.com');
  });

  test('when the first request got lost', async () => {
    let isLost = true;
    answers['POST /user'] = () => {
      // Fails once without making the name known; the second request gets the usual answer, which
      // creates the record.
      if (!isLost) return undefined;
      isLost = false;
      return Promise.reject(new TypeError('Network request failed'));
    };
    await google('emil');
    await settle();
    expect(requestsFor('POST /user')).toHaveLength(2);
    expect(store.getState().signupReducer.createUser).toMatchObject({ state: 'SUCCESS' });
  });

  test('or none, after one wait, when nothing ever answers', async () => {
    answers['POST /user'] = () => new Promise(() => undefined);
    await google('fay');
    // Long enough for the app to give up on the request. A repeat after that would show as a
    // second entry.
    await jest.advanceTimersByTimeAsync(31_000);
    expect(requestsFor('POST /user')).toHaveLength(1);
    expect(store.getState().signupReducer.createUser).toMatchObject({ state: 'ERROR' });
  });

  test('and a customer who has signed out meanwhile leaves nothing of it to the next one', async () => {
    let answerToken: (error: Error) => void = () => undefined;
    answers['POST /user'] = () => {
      // Set up inside the reply, so that it catches the token asked for after the failure and not
      // the one of the sign-in itself.
      jest
        .spyOn(identity, 'getTokenResult')
        .mockImplementationOnce(() => new Promise((_, reject) => (answerToken = reject)));
      return Promise.reject(new TypeError('Network request failed'));
    };
    await google('gina');
    await settle();
    await firebaseSignout(store.dispatch);
    await signIn('bob');
    // Gina's attempt fails while Bob is signed in. It must neither send her request again nor
    // leave an error in his state.
    answerToken(new Error('No connection'));
    await settle();
    expect(requestsFor('POST /user')).toHaveLength(1);
    expect(store.getState().signupReducer.createUser).toBeUndefined();
  });
});
