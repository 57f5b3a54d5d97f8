/*
 * Tests the product search hook from the request for a key to the dishes drawn, with the real
 * reducers and search cache but a mocked search client. `openMenu` mounts the hook on a new store
 * and notes key requests, kept failures and the text of each drawing. No key request is answered
 * by itself: a test dispatches the key, then settles the latest search through `lastSearch`. The
 * cache and the list of asked searches are shared by the whole module, so they are emptied before
 * each test.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { applyMiddleware, legacy_createStore as createStore, type Middleware } from 'redux';

import { searchCache } from '@/services/search';
import type { AppAction, AppMiddleware } from '@/state/contract';
import { logoutMiddleware } from '@/state/login/logoutMiddleware';
import { setMyMenuSearchTerm, setSearchKey, setSearchKeyError } from '@/state/search/actions';
import { clearUser, setUser, setUserError } from '@/state/user/actions';
import { rootReducer } from '@/store/rootReducer';
import { aSubscriber } from '@/testing/aUser';
import { askedSearches, lastSearch } from '@/testing/mockSearch';
import { useProductSearch, type SearchInputs } from './useProductSearch';

jest.mock('algoliasearch/lite', () => jest.requireActual('@/testing/mockSearch'));
jest.mock('@/services/identity', () => jest.requireActual('@/testing/mockIdentity').mockIdentity());

const date = '2024-05-06';
const KEY = 'key-of-may-6';
const keyArrives = (key = KEY) => setSearchKey({ key }, date);
const warn = jest.spyOn(console, 'warn');

beforeEach(() => {
  // With fake timers the half hour of the cache and the 30 seconds of silence pass at once.
  jest.useFakeTimers();
  warn.mockReset().mockImplementation(() => {});
  searchCache.clear();
  askedSearches.length = 0;
});

/**
 * The actions in `before` run after `setUser` and ahead of the first drawing, so a test can start
 * with a key in place or with the user record taken away again.
 */
async function openMenu(...before: AppAction[]) {
  const keyRequests: unknown[] = [];
  const keptFailures: (() => void)[] = [];
  // Looks at actions on their way to the reducers and passes them on unchanged, so the state still
  // moves to fetching or failed as it would in the app.
  const note: AppMiddleware = () => (next) => (action) => {
    if (action.type === 'search/FETCHING_KEY') keyRequests.push(action.fetch.params);
    if (action.type === 'KEEP_FAILED_READ') keptFailures.push(action.repeat);
    next(action);
  };
  const store = createStore(
    rootReducer,
    applyMiddleware(...([note, logoutMiddleware] as Middleware[])),
  );
  for (const action of [setUser(aSubscriber()), ...before]) store.dispatch(action);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );

  /** Every drawing: the names found, or else the status. */
  const drawn: string[] = [];
  const { result, rerender } = await renderHook(
    (inputs: SearchInputs) => {
      const search = useProductSearch(inputs);
      drawn.push(
        search.status === 'ready' ? search.hits.map(({ name }) => name).join() : search.status,
      );
      return search;
    },
    { wrapper, initialProps: { date } },
  );
  return {
    keyRequests,
    drawn,
    shown: () => drawn.at(-1),
    // Replaces the inputs instead of adding to them: whatever isn't named here, apart from the
    // date, falls back to absent.
    choose: (inputs: Partial<SearchInputs>) => rerender({ date, ...inputs }),
    dispatch: (action: AppAction) => act(async () => void store.dispatch(action)),
    retry: () => act(async () => result.current.retry()),
    // `splice(0)` empties the list before the repeats run, so a kept failure is repeated once, and
    // a new failure has to announce itself again.
    opensAnotherPage: () => act(async () => keptFailures.splice(0).forEach((repeat) => repeat())),
  };
}

const finds = (...names: string[]) => act(async () => lastSearch().finds(names));

test('a date without a key asks for one; its failure is told and can be mended', async () => {
  const menu = await openMenu();
  expect(menu.shown()).toBe('loading');
  expect(menu.keyRequests).toEqual([
    {
      userAttributes: {
        deliveryDate: date,
        province: 'QC',
        postalCode: 'H4T 0A1',
        isOneTransitDay: 1,
        plan: 'family_4_4',
        weekNumber: 487,
      },
    },
  ]);

  await menu.dispatch(setSearchKeyError({ message: 'Off line' }, date));
  // Still one request: the effect that asks for a key depends on the user and the date, not on the
  // state of the key, so a failure can't start a loop. Without a key no search goes out either.
  expect([menu.shown(), menu.keyRequests.length, askedSearches.length]).toEqual(['failed', 1, 0]);

  await menu.retry();
  expect([menu.shown(), menu.keyRequests.length]).toEqual(['loading', 2]);
  await menu.dispatch(keyArrives());
  await finds('Tacos');
  expect([menu.shown(), lastSearch().key]).toEqual(['Tacos', KEY]);
});

test('the request for a key names the customer where the page asks for that', async () => {
  const menu = await openMenu();
  await menu.choose({ date: '2024-05-13', userToken: 7 });
  expect(menu.keyRequests).toEqual([
    { userAttributes: expect.objectContaining({ deliveryDate: date }) },
    { userAttributes: expect.objectContaining({ deliveryDate: '2024-05-13' }), userToken: 7 },
  ]);
});

test('without a user record there is no key to ask for; trying again asks for the record', async () => {
  // `clearUser` undoes the `setUser` of `openMenu`. With the record missing and its load failed,
  // `retry` reloads the user, and the arrival of the record then sets off the request for the key.
  const menu = await openMenu(clearUser(), setUserError(new Error('Off line')));
  expect([menu.shown(), menu.keyRequests.length]).toEqual(['failed', 0]);
  await menu.retry();
  expect(menu.shown()).toBe('loading');
  await menu.dispatch(setUser(aSubscriber()));
  expect(menu.keyRequests).toHaveLength(1);
});

test('dishes of an earlier search are never drawn for a later one, even when they come late', async () => {
  const menu = await openMenu(keyArrives());
  await finds('Salmon', 'Tacos');
  menu.drawn.length = 0;
  await menu.choose({ refinement: 'Family' });
  // Keeps hold of the search for "Family", because `lastSearch` will mean the next one. Its late
  // answer is stored under its own id, which the hook no longer watches.
  const slow = lastSearch();
  await menu.choose({ filter: 'NOT allergens:"Salmon"' });
  await finds('Tacos');
  await act(async () => slow.finds(['Salmon']));
  expect(new Set(menu.drawn)).toEqual(new Set(['loading', 'Tacos']));
});

test('a search that was made before answers at the first drawing, for half an hour', async () => {
  const menu = await openMenu(keyArrives());
  await finds('Curry', 'Tacos');
  await menu.dispatch(setMyMenuSearchTerm('taco'));
  await finds('Tacos');

  menu.drawn.length = 0;
  await menu.dispatch(setMyMenuSearchTerm(''));
  // The first drawing after the text is cleared already has both dishes, and the count stays at 2:
  // the answer came from the cache.
  expect([menu.drawn[0], askedSearches.length]).toEqual(['Curry,Tacos', 2]);

  jest.advanceTimersByTime(30 * 60_000);
  // "taco" was answered earlier in this test, so a third search shows that the kept answer has run
  // out after 30 minutes.
  await menu.dispatch(setMyMenuSearchTerm('taco'));
  expect([menu.shown(), askedSearches.length]).toEqual(['loading', 3]);
});

test('an empty answer is shown, but not kept', async () => {
  const menu = await openMenu(keyArrives());
  // Neither null nor 7 is a product, so the search is ready with no names, drawn as an empty text.
  // Going to "Family" and back makes searches two and three: the first inputs are asked again.
  await act(async () => lastSearch().replies({ results: [{ hits: [null, 7] }] }));
  expect(menu.shown()).toBe('');
  await menu.choose({ refinement: 'Family' });
  await menu.choose({});
  expect([menu.shown(), askedSearches.length]).toEqual(['loading', 3]);
});

// The first error holds the key twice, in its message and as a property. `JSON.stringify` leaves
// out the message of an Error but writes its own properties, so the property would give away an
// error object that was logged whole.
test.each([
  ['an error', () => lastSearch().fails(Object.assign(new Error(`Failed with ${KEY}`), { KEY }))],
  ['a reply without hits', () => lastSearch().replies({ results: [{}] })],
  ['a bad request', () => lastSearch().fails({ status: 400, message: 'Unknown parameter: x' })],
  ['silence', () => jest.advanceTimersByTime(30_000)],
])('%s is a failure, logged without the key, and one can try again', async (_, goWrong) => {
  const menu = await openMenu(keyArrives());
  await act(async () => goWrong());
  expect(menu.shown()).toBe('failed');
  expect(warn).toHaveBeenCalledWith('Algolia search error:', expect.not.stringContaining(KEY));
  expect(JSON.stringify(warn.mock.calls)).not.toContain(KEY);

  await menu.retry();
  expect(menu.shown()).toBe('loading');
  await finds('Tacos');
  // The key itself was not refused, so the retry repeats the search and asks for no new key.
  expect([menu.shown(), menu.keyRequests]).toEqual(['Tacos', []]);
});

test('a search that has failed is repeated for as long as it fails', async () => {
  const menu = await openMenu(keyArrives());
  const fail = () => act(async () => lastSearch().fails(new Error('Off line')));
  await fail();
  await menu.opensAnotherPage();
  await fail();
  await menu.opensAnotherPage();
  await finds('Tacos');
  // After the success no failure is kept, so another page repeats nothing and the count stays at
  // 3: the first search and two repeats.
  await menu.opensAnotherPage();
  expect([menu.shown(), askedSearches.length]).toEqual(['Tacos', 3]);
});

const EXPIRED = '"validUntil" parameter expired (less than current date)';

test.each([
  [403, 'Invalid Application-ID or API key'],
  [400, EXPIRED],
])('trying again after "%d: %s" gets a new key', async (status, message) => {
  const menu = await openMenu(keyArrives());
  const refuse = () => act(async () => lastSearch().fails({ status, message }));
  await refuse();
  await menu.retry();
  // `retry` asks for a new key and also repeats failed searches, so the old key can be refused
  // once more while the request is under way. That must read as loading, not as failed.
  await refuse();
  expect([menu.shown(), menu.keyRequests.length]).toEqual(['loading', 1]);
  await menu.dispatch(keyArrives('new'));
  await finds('Tacos');
  expect([menu.shown(), lastSearch().key]).toEqual(['Tacos', 'new']);
});

test('with a new key for the date its dishes stay until they are found again', async () => {
  const menu = await openMenu(keyArrives());
  await finds('Salmon', 'Tacos');
  menu.drawn.length = 0;
  // A new key gives the search a new id, but the hook compares date and parameters to decide
  // whether the last answer still fits. The old dishes therefore stay while the new search loads,
  // and even when it fails.
  await menu.dispatch(keyArrives('new'));
  await act(async () => lastSearch().fails(new Error('Off line')));
  await menu.dispatch(keyArrives('newer'));
  expect([lastSearch().key, new Set(menu.drawn)]).toEqual(['newer', new Set(['Salmon,Tacos'])]);
  await finds('Tacos');
  expect(menu.shown()).toBe('Tacos');
});

test('a search that counts in the statistics goes out with its tags, once somebody has typed', async () => {
  const menu = await openMenu(keyArrives());
  await finds('Salmon', 'Tacos');
  await menu.choose({ enableAnalytics: true });
  // Ready with nothing found, and no second search: an empty text must not count in the
  // statistics.
  expect([menu.shown(), askedSearches.length]).toEqual(['', 1]);
  await menu.choose({ enableAnalytics: true, query: 'tacos' });
  expect(lastSearch().params).toMatchObject({
    analytics: true,
    clickAnalytics: true,
    analyticsTags: ['app', 'android'],
  });
});

test('results end with the sign-out, even if the next person gets the same key', async () => {
  const menu = await openMenu(keyArrives());
  await finds('Tacos');
  await menu.dispatch({ type: 'login/CLEAR' });
  // The same key and parameters make the same search id as before, so an answer that outlived the
  // sign-out would be drawn at once. Loading and a second search show that neither the cache nor
  // the hook has kept it.
  await menu.dispatch(keyArrives());
  expect([menu.shown(), askedSearches.length]).toEqual(['loading', 2]);
});
