/*
 * Runs expiryMiddleware in front of the real rootReducer, so that both what gets through and what
 * the cache remembers can be checked. An answer with a lifetime makes the middleware dispatch
 * expiry/EXPIRY_SET, which comes back through the same chain into expiryReducer. The clock is
 * faked, since freshness is measured against the present time.
 */
import type { AppAction, RootState } from '@/state/contract';
import { expiryClearAll } from '@/state/expiry/actions';
import { expiryMiddleware } from './expiryMiddleware';
import { rootReducer } from './rootReducer';

const MINUTE = 60_000;

/** A store with the cache in front of all slices. */
function aStore() {
  let state: RootState = rootReducer(undefined, { type: 'expiry/REHYDRATE' });
  const passed: string[] = [];
  // The arrow reads `handle` when it is called, not when it is created, so it may refer to the
  // constant defined below it.
  const dispatch = (action: AppAction): void => handle(action);
  const handle = expiryMiddleware({ dispatch, getState: () => state })((action) => {
    passed.push(action.type);
    state = rootReducer(state, action);
  });
  return { dispatch, passed, entries: () => state.expiryReducer };
}

const expiryOptions = { entityName: 'footer-index', expiryInMs: 5 * MINUTE };
const answer = (options: object = {}): AppAction => ({
  type: 'FETCH_ALL_PRODUCTS',
  expiryOptions: { ...expiryOptions, ...options },
});

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-11-01T05:30:00Z') }));
afterEach(() => jest.useRealTimers());

test('an answer counts for its lifetime, to the millisecond, and is then asked for again', () => {
  const { dispatch, passed } = aStore();
  dispatch(answer());
  // An age of exactly 300,000 ms still counts as fresh, so the second answer is replaced by the
  // notice. One millisecond more lets the third through.
  jest.advanceTimersByTime(5 * MINUTE);
  dispatch(answer());
  expect(passed).toEqual(['FETCH_ALL_PRODUCTS', 'expiry/EXPIRY_SET', 'CACHED: footer-index']);
  jest.advanceTimersByTime(1);
  dispatch(answer());
  expect(passed.slice(3)).toEqual(['FETCH_ALL_PRODUCTS', 'expiry/EXPIRY_SET']);
});

test('a clock that is set back makes nothing last longer', () => {
  const { dispatch, passed } = aStore();
  dispatch(answer());
  // The entry now lies an hour in the future. Its negative age must not pass as fresh.
  jest.setSystemTime(Date.now() - 60 * MINUTE);
  dispatch(answer());
  expect(passed).not.toContain('CACHED: footer-index');
});

test('a request that passes through is never held back, and makes its entity fresh again', () => {
  const { dispatch, entries } = aStore();
  dispatch(answer());
  const before = entries()['footer-index']?.timestamp ?? 0;
  jest.advanceTimersByTime(MINUTE);
  dispatch(answer({ isPassThrough: true }));
  expect(entries()['footer-index']?.timestamp).toBe(before + MINUTE);
});

test('requests and failures record nothing, nor does an answer without a lifetime', () => {
  const { dispatch, entries } = aStore();
  const error = { message: 'No network' };
  dispatch({ type: 'min_app_version/ERROR', error, expiryOptions });
  // A spread copies undefined too, so this removes the lifetime from the defaults.
  dispatch(answer({ expiryInMs: undefined }));
  expect(entries()).toEqual({});
});

// footer-index is noted without `persist` and rating with it, so the two show which entries each
// event spares.
test.each<[string, AppAction, string[]]>([
  ['after a restart', { type: 'persist/REHYDRATE' }, ['rating']],
  ['when all answers are outdated', expiryClearAll(), ['rating']],
  ['for the next customer', { type: 'login/CLEAR' }, []],
])('what is left of the cache %s', (_, event, kept) => {
  const { dispatch, entries } = aStore();
  dispatch(answer());
  dispatch({
    type: 'expiry/EXPIRY_SET',
    entityName: 'rating',
    timestamp: Date.now(),
    expiryInMs: MINUTE,
    persist: true,
  });
  dispatch(event);
  expect(Object.keys(entries())).toEqual(kept);
});
