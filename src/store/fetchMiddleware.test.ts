/*
 * Sends requests through fetchMiddleware with a scripted global.fetch, and checks what went over
 * the network and which actions came out. `request` builds a fresh chain, hands it one action and
 * lets the fake clock run for a moment. Tests can then pass further actions to the returned
 * `handle`, which goes on filling the same `sent` and `dispatched` lists. What the middleware
 * dispatches goes back into it, so repeats take the same way as first requests. Tests that need a
 * delayed answer or another store set up global.fetch themselves.
 */
import { crashReporter } from '@/services/crashReporter';
import { vessimoPhone } from '@/services/device/browserPhone';
import { identity } from '@/services/identity';
import { ask } from '@/state/ask';
import { reactAfter, type AppAction, type FetchAction, type FetchRequest } from '@/state/contract';
import { setScreen } from '@/state/navigation/actions';
import { setCurrentStep } from '@/state/upsell/actions';
import { shape } from '@/utilities/shapes';
import { aStore } from '@/testing/aStore';
import { fetchMiddleware } from './fetchMiddleware';
import { isIdentityRefused } from './failures';

// Jest lifts this call above the imports, so the middleware gets the mocks too. The factory must
// therefore create its functions itself, and the constants below fetch them afterwards.
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: jest.fn(), currentUser: jest.fn() },
}));
jest.mock('@/services/crashReporter', () => ({ crashReporter: { recordError: jest.fn() } }));

const getIdToken = jest.mocked(identity.getIdToken);
const currentUser = jest.mocked(identity.currentUser);

type Answer = number | 'no answer' | { status: number; body: unknown };

const aRequest = (fields: Partial<FetchRequest> = {}): FetchAction => ({
  type: 'min_app_version/FETCHING',
  expiryOptions: { entityName: 'version' },
  eventOrigin: 'test',
  fetch: {
    url: 'https://service/version',
    expects: shape.anything,
    nextAction: (reply: { minimal: string }) => ({
      type: 'min_app_version/SET',
      minAppVersion: reply,
      updateRequired: false,
    }),
    errorAction: (error) => ({ type: 'min_app_version/ERROR', error }),
    ...fields,
  },
});

/** The middleware alone, with what it dispatches. */
function aChain() {
  // Holds what the middleware dispatches itself. An action that a test passes to `handle` is not
  // in it, so a FETCHING found here is a repeat.
  const dispatched: AppAction[] = [];
  const store = {
    getState: aStore().getState,
    dispatch: (action: AppAction) => {
      dispatched.push(action);
      handle(action);
    },
  };
  const handle = fetchMiddleware(store)(() => undefined);
  return { handle, dispatched };
}

const json = { headers: { 'content-type': 'application/json' } };
/**
 * Ten milliseconds let pending promises and zero timers finish, but stay far below the 10 seconds
 * after which a failed read is repeated.
 */
const inAMoment = () => jest.advanceTimersByTimeAsync(10);

/** Sends one request through the middleware, with these answers in turn, until nothing follows. */
async function request(answers: Answer[], fields: Partial<FetchRequest> = {}) {
  const sent: { url: string; init: RequestInit }[] = [];
  global.fetch = jest.fn((url, init = {}) => {
    sent.push({ url: String(url), init });
    // The last answer repeats for all further sends: with [502, 504, 200], a fourth send takes
    // index min(4, 3) - 1 = 2, again 200. An empty list gives 200 as well.
    const answer = answers[Math.min(sent.length, answers.length) - 1] ?? 200;
    if (answer === 'no answer') return Promise.reject(new TypeError('Network request failed'));
    const { status, body } = typeof answer === 'number' ? { status: answer, body: {} } : answer;
    // A string goes out as it is, so that a test can send broken JSON or a bare null.
    return Promise.resolve(
      new Response(typeof body === 'string' ? body : JSON.stringify(body), { status, ...json }),
    );
  });
  const { handle, dispatched } = aChain();
  handle(aRequest(fields));
  await inAMoment();
  return { sent, dispatched, handle, outcome: dispatched.at(-1) };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // clearAllMocks forgets calls but keeps implementations, so a token function changed by an
  // earlier test is put back here. A forced call yields another token, as a renewal does.
  getIdToken.mockImplementation((force) => Promise.resolve(force ? 'renewed' : 'token'));
});

test('the answer becomes the success action, with the cache options of the request', async () => {
  const { outcome } = await request([{ status: 200, body: { minimal: '2.0' } }]);
  expect(outcome).toEqual({
    type: 'min_app_version/SET',
    minAppVersion: { minimal: '2.0' },
    updateRequired: false,
    expiryOptions: { entityName: 'version' },
    eventOrigin: 'test',
  });
});

describe('what is sent again', () => {
  // The number counts all sends, the first included: five for a lasting 500 are one try and four
  // repeats. A cart request starts its count at 2, which leaves two repeats and makes three sends.
  test.each<[string, Answer[], Partial<FetchRequest>, number, string]>([
    ['a server error, until it answers', [502, 504, 200], {}, 3, 'SET'],
    ['a server error, four times at most', [500], {}, 5, 'ERROR'],
    ['a cart request, twice at most', [502], { retries: 2 }, 3, 'ERROR'],
    ['a void token, once, with a new one', [401, 200], {}, 2, 'SET'],
    ['a refused right, once', [403], {}, 2, 'ERROR'],
    ['a void token, not after a server error', [502, 401], {}, 2, 'ERROR'],
    [
      'what must not happen twice, never after a time-out',
      [504],
      { isIdempotent: false },
      1,
      'ERROR',
    ],
    ['what must not happen twice, with a new token', [401, 200], { isIdempotent: false }, 2, 'SET'],
    ['any other refusal, never', [404], {}, 1, 'ERROR'],
    ['a request without an answer, never', ['no answer'], {}, 1, 'ERROR'],
  ])('%s', async (_, answers, fields, times, end) => {
    const { sent, outcome } = await request(answers, fields);
    expect(sent).toHaveLength(times);
    expect(outcome?.type).toBe(`min_app_version/${end}`);
  });
});

test('the reducers hear of each attempt, and whoever reacts to a request does so once', async () => {
  const answers = [502, 502, 200].map((status) => new Response('{}', { ...json, status }));
  global.fetch = jest.fn(async () => answers.shift() ?? Response.error());
  const react = jest.fn();
  const store = aStore(fetchMiddleware, reactAfter({ 'min_app_version/FETCHING': react }));
  await ask(store, aRequest());
  // The reducers get the FETCHING action of all three attempts, but the reaction must start once,
  // or each repeat would trigger it anew.
  expect(store.actions.filter(({ type }) => type === 'min_app_version/FETCHING')).toHaveLength(3);
  expect(react).toHaveBeenCalledTimes(1);
});

describe('a read that has failed', () => {
  const offline = 'no answer';
  const page = setScreen({ screenName: 'Rewards', previousScreenName: 'Home' });
  const step = setCurrentStep('delivery');
  const comeBack: AppAction = { type: 'REPEAT_FAILED_READS' };
  const signOut: AppAction = { type: 'login/CLEAR' };
  const newer = { ...aRequest(), eventOrigin: 'newer' };
  const stay = 'stay';

  // Each number is the total of sends after all events. In the case with four, the first read
  // fails, one repeat follows during the first stay, and the second stay adds none; the new page
  // adds one and allows one more. With a lasting 500 the first read uses five sends, but each page
  // adds just one. The cart read starts too late to renew its token. Its repeat counts from 0, so
  // it is sent twice, and the second 403 ends it.
  test.each<[string, Answer[], Partial<FetchRequest>, (AppAction | typeof stay)[], number]>([
    ['is sent again when another page opens', [offline, 200], {}, [page, page], 2],
    ['is sent again at the next step of the sign-up', [offline, 200], {}, [step], 2],
    ['is sent again when the person comes back', [503, 200], {}, [comeBack, page], 2],
    ['is tried once for each page, until it is answered', [offline], {}, [page, page], 3],
    ['is no burden for a service in trouble', [500], {}, [page, page], 5 + 2],
    [
      'is sent again once while the person stays on a page',
      [offline],
      {},
      [stay, stay, page, stay, stay],
      4,
    ],
    ['gives way to a newer one', [offline, 200], {}, [newer, page], 2],
    ['is gone with its customer', [offline], {}, [signOut, page], 1],
    ['stays when it was about nobody', [offline, 200], { isPublic: true }, [signOut, page], 2],
    ['is over when the service has said no', [404], {}, [page, stay], 1],
    ['is over when a new token was refused too', [403], {}, [page, stay], 2],
    ['is over for a guest whom the service does not accept', [401], {}, [page, stay], 2],
    ['is not over before that, as with a cart', [403], { retries: 2 }, [page, stay, page], 1 + 2],
    ['is left to the person who asks by hand', [offline], { isAskedByHand: true }, [page], 1],
    ['is no change', [offline], { verb: 'post' }, [page], 1],
    ['may be a post', [offline, 200], { verb: 'post', isRead: true }, [page], 2],
  ])('%s', async (_, answers, fields, events, times) => {
    const { sent, handle } = await request(answers, fields);
    for (const event of events) {
      if (event === stay) await jest.advanceTimersByTimeAsync(30_000);
      else handle(event);
      await inAMoment();
    }
    expect(sent).toHaveLength(times);
  });

  test('waits while the person is in another app', async () => {
    const { sent, handle } = await request([offline]);
    vessimoPhone.leave();
    // The pause runs out while the app is in the background, so the read is kept without being
    // sent.
    await jest.advanceTimersByTimeAsync(30_000);
    expect(sent).toHaveLength(1);
    vessimoPhone.comeBack();
    // Being in sight again only lifts the block. This action then triggers the repeat.
    handle(comeBack);
    await inAMoment();
    expect(sent).toHaveLength(2);
  });

  test('is not repeated in the moment in which the page asks for the same', async () => {
    const { sent, handle } = await request([offline]);
    // Opening the page takes a list of the failed reads and repeats them in a later timer. The
    // newer read replaces the entry before that timer fires, so the old one no longer matches and
    // is skipped.
    handle(page);
    handle(newer);
    await inAMoment();
    expect(sent).toHaveLength(2);
  });

  test('is marked when it fails again, so that nobody is told twice', async () => {
    const { dispatched, handle } = await request([offline]);
    handle(page);
    await inAMoment();
    const failures = dispatched.filter(({ type }) => type.endsWith('ERROR'));
    // The mark is set on the repeat of a kept read. errorMiddleware reports a failure to the crash
    // reporter only without it.
    expect(failures).toMatchObject([{ hasFailedBefore: undefined }, { hasFailedBefore: true }]);
  });
});

describe('a read that can wait', () => {
  const canWait = { ...aRequest(), fetch: { ...aRequest().fetch, canWait: true } };
  const minutes = (count: number) => jest.advanceTimersByTimeAsync(count * 60_000 + 100);

  test('is sent once when the minute is over, however often it was asked for', async () => {
    const { sent, handle } = await request([200]);
    // The first read was answered a moment ago, so all ten wait together for the same minute to
    // end.
    for (let returns = 0; returns < 10; returns += 1) handle(canWait);
    await minutes(0.5);
    expect(sent).toHaveLength(1);
    await minutes(5);
    expect(sent).toHaveLength(2);
    handle(canWait);
    await inAMoment();
    expect(sent).toHaveLength(3);
  });

  test('is not sent where the same was read meanwhile, or for a customer who has left', async () => {
    const { sent, handle } = await request([200]);
    handle(canWait);
    await minutes(0.5);
    handle(aRequest());
    await minutes(1);
    expect(sent).toHaveLength(2);
    handle(aRequest());
    await inAMoment();
    handle(canWait);
    // Signing out must drop the read that still waits, or it would be sent after its customer has
    // gone.
    handle({ type: 'login/CLEAR' });
    await minutes(2);
    expect(sent).toHaveLength(3);
  });

  test('does not wait after a failure', async () => {
    const { sent, handle } = await request([404, 200]);
    handle(canWait);
    await inAMoment();
    expect(sent).toHaveLength(2);
  });
});

test('a failure tells its status and answer, and nothing of what we sent', async () => {
  const body = { entityError: { errors: ['generic'] } };
  const { outcome } = await request([{ status: 422, body }], {
    verb: 'post',
    params: { password: 'secret' },
  });
  // toEqual rejects any further field with a value, so an error that carried the request, and with
  // it the password, would fail here.
  expect(outcome).toEqual({
    type: 'min_app_version/ERROR',
    error: { message: expect.any(String), response: { status: 422, data: body } },
  });
});

test('only a request that carried the identity token says that the identity is refused', async () => {
  const refused = async (fields: Partial<FetchRequest>) => {
    const { outcome } = await request([401], fields);
    return outcome && 'error' in outcome && isIdentityRefused(outcome.error);
  };
  expect(await refused({})).toBe(true);
  // This request brings its own authorization header, so the 401 concerns that one and not the
  // identity.
  expect(await refused({ headers: { authorization: 'Bearer content' } })).toBe(false);
  expect(await refused({ isPublic: true })).toBe(false);
  getIdToken.mockResolvedValue(undefined);
  expect(await refused({})).toBe(false);
});

test('a customer is not signed out because their token could not be renewed', async () => {
  getIdToken.mockImplementation(async (force) => {
    if (force) throw new Error('No network');
    return 'token';
  });
  const { outcome } = await request([401]);
  // The 401 stays the reported error, but is not marked as a refused identity. Otherwise
  // errorMiddleware would dispatch clearToken for a customer who merely had no network.
  expect(outcome).toMatchObject({ error: { response: { status: 401 } } });
  expect(outcome && 'error' in outcome && isIdentityRefused(outcome.error)).toBe(false);
});

const person = (uid: string) => ({ uid, email: null, isAnonymous: false, providerData: [] });

test('what a guest asked is asked again for the customer who has signed in meanwhile', async () => {
  // The first look at the user finds the guest and every later one finds ann, so the person
  // changes while the request is on its way.
  currentUser.mockReturnValueOnce(person('guest')).mockReturnValue(person('ann'));
  const { sent, dispatched } = await request([200]);
  expect(sent).toHaveLength(2);
  // The FETCHING is the repeat for ann. The single SET shows that the guest's answer was not
  // taken.
  expect(dispatched.map(({ type }) => type)).toEqual([
    'min_app_version/FETCHING',
    'min_app_version/SET',
  ]);
});

test('a request that was refused to the guest alone succeeds for the customer who awaits it', async () => {
  currentUser.mockReturnValueOnce(person('guest')).mockReturnValue(person('ann'));
  // A 404 is otherwise not sent again. Here the change of person causes the second send, and `ask`
  // must wait for its result.
  global.fetch = jest
    .fn()
    .mockResolvedValueOnce(new Response(null, { status: 404 }))
    .mockResolvedValueOnce(new Response('{}', json));
  const answer = await ask({ dispatch: aChain().handle, getState: aStore().getState }, aRequest());
  expect(answer.ok).toBe(true);
});

test.each<[string, Partial<FetchRequest>]>([
  [
    'can be read back',
    {
      lookUp: {
        url: 'https://service/version',
        expects: () => true,
        replyFrom: (now: { minimal: string }) => now.minimal === 'new',
      },
    },
  ],
  ['must not happen twice, as a subscription', { isIdempotent: false }],
])('an answer from before a change that %s is not what holds after it', async (_, change) => {
  const { handle, dispatched } = aChain();
  // Keeps the first read open until the change has been answered, so that its answer arrives late.
  const old = Promise.withResolvers<Response>();
  const answer = (minimal: string) => new Response(JSON.stringify({ minimal }), json);
  global.fetch = jest
    .fn()
    .mockReturnValueOnce(old.promise)
    .mockResolvedValueOnce(answer('changed'))
    .mockResolvedValueOnce(answer('new'));

  handle(aRequest());
  await inAMoment();
  handle(aRequest({ verb: 'post', ...change }));
  await inAMoment();
  old.resolve(answer('old'));
  await inAMoment();

  // FETCHING has no minAppVersion and shows as false. The answer 'old' is missing, because the
  // read was sent again after the change.
  const taken = dispatched.map((action) => 'minAppVersion' in action && action.minAppVersion);
  expect(taken).toEqual([{ minimal: 'changed' }, false, { minimal: 'new' }]);
});

test('an answer that cannot be read or lacks what the request needs ends as a failure', async () => {
  expect((await request([{ status: 200, body: '{"minimal": ' }])).outcome?.type).toMatch(/ERROR/);
  expect(
    (await request([200], { requiredParams: ['email'], params: { fsa: 'H4T' } })).outcome,
  ).toMatchObject({ error: { hasRequiredParams: false } });
});

describe('the form of a request', () => {
  test('get and delete carry their parameters in the address, without those that are absent', async () => {
    const params = {
      postal_code: 'H4T 1E5',
      absent: undefined,
      none: null,
      empty: '',
      list: [1, 2],
    };
    const { sent } = await request([200], { verb: 'delete', params });
    // undefined and null are left out, but an empty string stays. The list becomes 1,2 with its
    // comma encoded, and the space becomes %20.
    expect(sent[0]?.url).toBe('https://service/version?postal_code=H4T%201E5&empty=&list=1%2C2');
    expect(sent[0]?.init).toMatchObject({ method: 'DELETE' });
    expect(sent[0]?.init.body).toBeUndefined();
  });

  test('post without parameters sends an empty record', async () => {
    expect((await request([200], { verb: 'post' })).sent[0]?.init).toMatchObject({ body: '{}' });
  });

  test("a request's own headers replace ours, but never the user agent", async () => {
    const headers = { Authorization: 'Bearer content', 'User-Agent': 'other' };
    const { sent } = await request([200], { headers });
    // Header names match whatever their case: the request's Authorization stands alone, with no
    // second entry for the identity token.
    expect(sent[0]?.init.headers).toEqual({
      accept: 'application/json',
      'accept-language': 'en',
      Authorization: 'Bearer content',
      'User-Agent': 'Vessimo/Android',
    });
  });
});

test('what breaks behind the request layer reaches the crash reporter', () => {
  const broken = fetchMiddleware({ getState: jest.fn(), dispatch: jest.fn() })(() => {
    throw new Error('A reducer broke');
  });
  // The call stands bare, so the test also fails if the error is thrown on to the caller.
  broken({ type: 'FETCH_ALL_PRODUCTS' });
  expect(crashReporter.recordError).toHaveBeenCalledWith(
    new Error('A reducer broke'),
    'FETCH_ALL_PRODUCTS',
  );
});

test.each([[{}], [[]], [{ minimal: 2 }], ['null']])(
  'the reply %j is no version, and a failure',
  async (body) => {
    // The status is 200, so the check against `expects` alone makes the reply a failure, and it is
    // not sent again. 'null' goes out as raw text and parses to null.
    const expects = shape.record({ minimal: shape.text });
    const { outcome, sent } = await request([{ status: 200, body }], { expects });
    expect([outcome?.type, sent.length]).toEqual(['min_app_version/ERROR', 1]);
  },
);
