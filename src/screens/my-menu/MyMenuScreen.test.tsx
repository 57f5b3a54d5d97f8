/*
 * Drives the menu screen through a real store with searches that the tests answer by hand, so the
 * moments before, during and after an answer can each be looked at. Most tests open the menu with
 * one helper and then alternate between dispatching a change and answering the latest search.
 * Those about signing in and guests build their own store, because there the order in which
 * records arrive is the point. The clock is a fake one and moves only when told to, or while the
 * testing library waits.
 */
import '@shopify/flash-list/jestSetup';

import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { drawToasts } from '@/components/kit/toasts/showToast';
import type { MyMenuStackParams } from '@/navigation/routes';
import { searchCache } from '@/services/search';
import { setCart } from '@/state/cart/actions';
import { setContentfulContent } from '@/state/cms/actions';
import { setLocation } from '@/state/location/actions';
import { addAppliedFilter, setMyMenuSearchTerm, setSearchKey } from '@/state/search/actions';
import { setUser, setUserAnonymous, setUserError } from '@/state/user/actions';
import type { ApiUser } from '@/state/user/types';
import { AppAround, Screen } from '@/testing/AppAround';
import { aCart, aCartLine } from '@/testing/aCart';
import { aStore } from '@/testing/aStore';
import { aProduct } from '@/testing/aProduct';
import { aGuest, aUser } from '@/testing/aUser';
import { aUserCart } from '@/testing/aWeek';
import { WEEK } from '@/testing/mockCarts';
import { askedSearches, lastSearch } from '@/testing/mockSearch';
import { showWithCarts } from '@/testing/showWithCarts';
import { MemoizedProductCardList } from './list/MemoizedProductCardList';
import { MyMenuScreen } from './MyMenuScreen';

jest.mock('algoliasearch/lite', () => jest.requireActual('@/testing/mockSearch'));
// Gives a token and a user at once, so nothing here depends on a real sign-in.
jest.mock('@/services/identity', () => ({
  identity: { getIdToken: async () => 'token', currentUser: () => ({ uid: 'ann' }) },
}));
jest.mock('@/services/crashReporter', () => ({ crashReporter: { recordError: jest.fn() } }));
jest.mock('@/services/analytics/logAnalytics');

beforeEach(() => jest.useFakeTimers());

// Open searches are answered first, while the list still holds them. The cache is cleared so that
// no test finds the answers of the one before.
afterEach(async () => {
  // A search that nobody answers would keep its timer running.
  await act(async () => askedSearches.forEach((search) => search.finds([])));
  jest.restoreAllMocks();
  searchCache.clear();
  // The array is shared with the mock, so it is emptied in place: an import can't be assigned
  // anew.
  askedSearches.length = 0;
});

/**
 * The week's one cart is cancelled, yet the menu can still be searched. Most tests start from
 * here.
 */
const SKIPPED = { carts: [aUserCart(WEEK, { status: 'CANCELLED' })] };
const WITHOUT_A_PLAN = { subscriptions: [], scheduled_subscription_ids: [], carts: [] };
/**
 * The const keeps type as the literal 'calories', which a plain object would widen to string.
 */
const UNDER_600 = {
  id: 'calories',
  label: 'Under 600',
  type: 'calories',
  min: 0,
  max: 600,
} as const;
const TABS = [
  { code: '3MKMain', title: 'Meal kits' },
  { code: '3Grocery', title: 'Groceries' },
];

/**
 * Resolves with the menu on the screen and its first search still unanswered, so each test decides
 * what that search finds.
 */
async function openMenu(user: Partial<ApiUser>, params?: MyMenuStackParams['MyMenu']) {
  const menu = <MyMenuScreen route={{ params }} />;
  const { dispatch } = await showWithCarts(menu, {}, { user, isRead: false });
  // Dispatched by hand, as no server hands out a key here. The second argument is the week.
  await dispatch(setSearchKey({ key: 'key' }, WEEK));
  await dispatch(
    setContentfulContent(
      {
        data: {
          filtersAndCategoriesListCollection: {
            items: [{ categoriesCollection: { items: TABS } }],
          },
        },
      },
      { contentType: 'filtersAndCategoriesList', source: 'index' },
    ),
  );
  return dispatch;
}

/**
 * Answers only the latest search. With no names it finds nothing, which is an answer too and ends
 * the placeholder.
 */
const finds = (...names: string[]) => act(async () => lastSearch().finds(names));
const placeholder = () => screen.queryByTestId('l2-selection-screen-skeleton');
const pressTab = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));

test('Nothing found says why, and never before the search is over', async () => {
  const dispatch = await openMenu(SKIPPED);
  expect(placeholder()).toBeOnTheScreen();
  await finds();
  expect(screen.getByText('Nothing here this week')).toBeOnTheScreen();

  // A new text starts a new search, so the placeholder has to return before any word about missing
  // results.
  await dispatch(setMyMenuSearchTerm('haggis'));
  expect(placeholder()).toBeOnTheScreen();
  await finds();
  expect(screen.getByText(/results for "haggis"/)).toBeOnTheScreen();

  // With a text and a filter both at work, neither alone can be blamed, so the message names no
  // text.
  await dispatch(addAppliedFilter(UNDER_600));
  await finds();
  expect(screen.getByText("We couldn't find any matches.")).toBeOnTheScreen();

  await fireEvent.press(screen.getByRole('button', { name: 'See all products' }));
  // The button clears the text but keeps the filter. Its max of 600 becomes 'calories <= 600', and
  // its min of 0 adds no clause, since the array must match in full.
  expect(lastSearch().params).toMatchObject({ query: '', numericFilters: ['calories <= 600'] });
  await finds('Salad');
  expect(screen.getByText('Salad')).toBeOnTheScreen();
});

// The filter stays applied in the store the whole time. On this tab it must neither change the
// message nor leave its button on view.
test('Groceries ignore the filters, so only a text is blamed for finding none', async () => {
  const dispatch = await openMenu(SKIPPED);
  await dispatch(addAppliedFilter(UNDER_600));
  await dispatch(setMyMenuSearchTerm('haggis'));
  expect(screen.getByTestId('filter-button')).toBeOnTheScreen();
  await pressTab('Groceries');
  await finds();
  // A tab opened later holds its placeholder for 200 ms, so the message can't be read before that.
  await act(async () => jest.advanceTimersByTime(200));
  expect(screen.getByText(/results for "haggis"/)).toBeOnTheScreen();
  expect(screen.queryByTestId('filter-button')).toBeNull();
});

test('A menu that a text has made short says so, and can be widened again', async () => {
  const dispatch = await openMenu(SKIPPED);
  await finds('Stew', 'Salad');
  await dispatch(setMyMenuSearchTerm('stew'));
  await finds('Stew');
  expect(screen.getByTestId('searched-text')).toHaveTextContent('stew');
  await fireEvent.press(screen.getByRole('button', { name: 'Clear search' }));
  // No search is answered between the press and this line, so the full menu has to come from what
  // was found before.
  expect(screen.getByText('Salad')).toBeOnTheScreen();
  expect(screen.queryByTestId('searched-text')).toBeNull();
});

// Both answers are in before the clock moves, so the delay seen here is the tab's own and not that
// of a search.
test('A later tab begins with 200 ms of the placeholder; the first is there at once', async () => {
  await openMenu(SKIPPED);
  await finds('Stew');
  await pressTab('Groceries');
  await finds('Bread');
  // Stopping at 199 and then adding 1 pins the limit from both sides: a shorter or a longer wait
  // would fail.
  await act(async () => jest.advanceTimersByTime(199));
  expect(screen.queryByText('Bread')).toBeNull();
  await act(async () => jest.advanceTimersByTime(1));
  expect(screen.getByText('Bread')).toBeOnTheScreen();

  // The clock stands still from here on, so going back to the first tab must show its dishes
  // without any wait.
  await pressTab('Meal kits');
  expect(screen.getByText('Stew')).toBeOnTheScreen();
});

test('The filters open with the clause of the tab alone, and the phone remembers the press', async () => {
  const dispatch = await openMenu(SKIPPED);
  await dispatch(
    addAppliedFilter({
      id: 'Milk',
      label: 'Milk',
      type: 'allergens',
      itemType: 'item',
      value: 'milk',
    }),
  );
  // Makes sure that the filter does narrow the menu's own search, or its absence from the link
  // below would prove nothing.
  expect(lastSearch().params.filters).toContain('Milk');
  await fireEvent.press(screen.getByRole('button', { name: 'Filter & Search, 1 filter applied' }));
  const opened = screen.getByText(/^Page MainTabs/);
  // The page prints its parameters as JSON, so the quotes inside the clause appear with a
  // backslash. The closing quote right after it shows that the allergen hasn't been added.
  expect(opened).toHaveTextContent(/"readyToCookFilter":"categories_hierarchy.L1:\\"3MKMain\\""/);
  expect(await AsyncStorage.getItem('hasClickedFilter')).toBe('true');
});

test('Without a plan no filter narrows the menu, and only a guest is invited', async () => {
  const dispatch = await openMenu(WITHOUT_A_PLAN);
  await dispatch(addAppliedFilter(UNDER_600));
  await finds('Stew');
  // A filter that counted would have started a second search. One search in all means that it was
  // ignored.
  expect(askedSearches).toHaveLength(1);
  expect(screen.getByText('Stew')).toBeOnTheScreen();
  expect(screen.queryByText('Skip for now')).toBeNull();

  // The same customer without a plan becomes a guest, and that alone brings the invitation.
  await dispatch(setUserAnonymous(true));
  expect(await screen.findByText('Skip for now')).toBeOnTheScreen();
});

test('The categories, whose products take a token, wait until somebody is signed in', async () => {
  const store = aStore();
  // Reads the actions that the store has recorded, so a request counts as soon as it is
  // dispatched, answered or not.
  const asked = () => store.actions.filter(({ type }) => type === 'categories/FETCHING');
  await render(
    <AppAround store={store}>
      <Screen name="Here">{() => <MyMenuScreen route={{ params: undefined }} />}</Screen>
    </AppAround>,
  );
  expect(asked()).toEqual([]);
  // This record has no id, only a first delivery date, and that date is the one the request has to
  // carry.
  await act(async () => store.dispatch(setUser({ id: null, earliest_delivery_date: WEEK })));
  expect(asked()).toMatchObject([{ deliveryDate: WEEK }]);
});

// The store still holds the guest's record although the customer is no longer anonymous. That must
// show the skeleton, then a way to try again once the load fails, and a menu only when her own
// record is there.
test('After signing in she is not shown the guest’s menu while her record is on its way', async () => {
  const store = aStore();
  store.dispatch(setUser(aGuest()));
  store.dispatch(setUserAnonymous(false));
  await render(
    <AppAround store={store}>
      <Screen name="Here">{() => <MyMenuScreen route={{ params: undefined }} />}</Screen>
    </AppAround>,
  );
  expect(screen.getByTestId('my-menu-screen-skeleton')).toBeOnTheScreen();
  await act(async () => store.dispatch(setUserError(new Error('off line'))));
  expect(screen.getByRole('button', { name: 'Try again' })).toBeOnTheScreen();
  await act(async () => store.dispatch(setUser(aUser())));
  expect(screen.getByTestId('my-menu-anonymous-screen')).toBeOnTheScreen();
});

test('A guest who has moved on is not kept where a late answer has taken the record back', async () => {
  const store = aStore();
  // Collects the postal code of each request for the user, in order. Other actions give an empty
  // list and so drop out.
  const places = () =>
    store.actions.flatMap((action) =>
      action.type === 'user/FETCHING' ? [action.fetch.params?.postal_code] : [],
    );
  store.dispatch(setUserAnonymous(true));
  store.dispatch(setLocation({ postal: 'V6B 1A1', region_code: 'BC', country_code: 'CA' }, false));
  // The chosen place is V6B 1A1 but the record says H4T 0A1, so the screen has to ask for the
  // record of the chosen place.
  store.dispatch(setUser(aGuest({ default_postal_code: 'H4T 0A1' })));
  await render(
    <AppAround store={store}>
      <Screen name="Here">{() => <MyMenuScreen route={{ params: undefined }} />}</Screen>
    </AppAround>,
  );
  expect(places()).toEqual(['V6B 1A1']);
  // First the right record arrives, then a late one with the old place. The last request must name
  // V6B 1A1 again, and three in all shows that the screen doesn't go on asking without end.
  await act(async () => store.dispatch(setUser(aGuest({ default_postal_code: 'V6B 1A1' }))));
  await act(async () => store.dispatch(setUser(aGuest({ default_postal_code: 'H4T 0A1' }))));
  expect(places().at(-1)).toBe('V6B 1A1');
  expect(places()).toHaveLength(3);
});

test('The week that a guest has chosen stays when their record lets the weeks begin with another day', async () => {
  // Months count from zero, so 3 is April: the clock stands at noon on April 25, 2024.
  jest.setSystemTime(new Date(2024, 3, 25, 12));
  const store = aStore();
  store.dispatch(setUserAnonymous(true));
  await render(
    <AppAround store={store}>
      <Screen name="Here">{() => <MyMenuScreen route={{ params: undefined }} />}</Screen>
    </AppAround>,
  );
  // Other selected tabs may be on the page, so the name of a month picks out the one among the
  // weeks.
  const chosen = () => screen.getByRole('tab', { selected: true, name: /Apr|May/ });
  expect(chosen()).toHaveAccessibleName(/Apr 25/);
  await fireEvent.press(screen.getByRole('tab', { name: /May 9/ }));
  // One made by the press would pass for theirs, and nobody would see that it has not come.
  expect(store.getState().userReducer.user).toBeUndefined();
  // The record moves the first day from April 25 to May 2. The chosen May 9 is in both rows of
  // weeks, so it has to stay selected.
  await act(async () => store.dispatch(setUser(aGuest({ earliest_delivery_date: '2024-05-02' }))));
  expect(chosen()).toHaveAccessibleName(/May 9/);
});

// The list reuses a card for another dish as it scrolls. The handler of the press must therefore
// keep the dish it was pressed for, even when the card has changed before the work is done.
test('A dish that is added on a busy phone as it scrolls away is not taken for the next one', async () => {
  let scrollTo: (dish: string) => void = jest.fn();
  function Menu() {
    const [name, setName] = useState('Stew');
    // Hands the setter out of the component, so the test can swap the dish from outside.
    scrollTo = setName;
    const products = [aProduct({ sku: name, name })];
    return <MemoizedProductCardList sections={[{ products }]} listKey="menu" />;
  }
  const { answerAll, service } = await showWithCarts(<Menu />, {});
  // Both steps share one act, so React renders only after the second. The handler is called
  // directly because fireEvent would let a render in between them.
  await act(() => {
    screen.getByRole('button', { name: 'Add to Cart: Stew' }).props.onClick({});
    scrollTo('Salad');
  });
  expect(screen.getByText('Salad')).toBeOnTheScreen();
  await answerAll();
  // The box holds the dish that was pressed. Had the reused card been read late, Salad would stand
  // here.
  expect(service.boxes[506]).toEqual({ Stew: 1 });
});

// The last two columns are the percentage reached and the number of notices expected. At 86 and at
// 0 percent something is missing and one notice shows; at 100 there is none.
test.each([
  ['is too small says what is missing', [aCartLine()], 86, 1],
  ['is empty says so, too', [], 0, 1],
  ['can be sent lacks nothing', [aCartLine()], 100, 0],
])('A box that %s', async (_, items, percent, notices) => {
  const carts = [aUserCart(WEEK, { status: 'ACTIVE' })];
  const dispatch = await openMenu({ membership: { code: 'flex' }, carts });
  // The same 6.03 serves each share below 100, as the notice repeats the cart's own figure and
  // doesn't work it out from the items.
  const progression = { percent, missing_for_fulfillment: percent < 100 ? 6.03 : 0 };
  const cart = aCart({ items, subtotal: '38.97', requirements: { progression } });
  await dispatch(setCart(cart, { deliveryDate: WEEK }));
  expect(screen.getByText(/^(What's in your box|Your box is empty)$/)).toBeOnTheScreen();
  expect(screen.queryAllByText('Add $6.03 more to your order!')).toHaveLength(notices);
});

// The whole list of calls is compared, so a second toast would fail the test. The caller gives
// only a text, which leaves 'success' and 'top' to be filled in.
test('What the caller has to tell is shown once', async () => {
  const shown = jest.fn();
  // The mock takes the place of what draws the toasts, so they are recorded and not shown.
  drawToasts(shown);
  await openMenu(SKIPPED, { toast: { show: true, text: 'Plan changed' } });
  expect(shown.mock.calls).toEqual([
    [
      expect.objectContaining({
        type: 'success',
        position: 'top',
        props: { text: 'Plan changed' },
      }),
    ],
  ]);
});
