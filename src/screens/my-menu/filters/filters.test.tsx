/*
 * Drives the whole filter screen as a user would, with a real store but with the product search,
 * the network and the clock under the test's control. Each test opens the screen, lets answers
 * arrive when it chooses, and then compares the pills, the boxes and the store. The search mock
 * records each search in askedSearches, and a test answers one through lastSearch. As the timers
 * are fake, time passes when a test moves it on.
 */
import { act, fireEvent, screen, userEvent, within } from '@testing-library/react-native';

import { searchCache } from '@/services/search';
import { cmsError, setContentfulContent } from '@/state/cms/actions';
import type { AppAction } from '@/state/contract';
import { setMyMenuSearchTerm, setSearchKey } from '@/state/search/actions';
import { selectFilterCount, selectMyMenuSearchTerm } from '@/state/search/selectors';
import { setUser } from '@/state/user/actions';
import { fetchMiddleware } from '@/store/fetchMiddleware';
import { plansArrive } from '@/testing/aPlan';
import { aProductHit, aProtein } from '@/testing/aProduct';
import { aSubscriber } from '@/testing/aUser';
import { openScreen } from '@/testing/openScreen';
import { askedSearches, lastSearch } from '@/testing/mockSearch';
import { FiltersScreen } from '../FiltersScreen';
import { SearchScreenInputWithAutocomplete } from './nameSearch/SearchScreenInputWithAutocomplete';

jest.mock('algoliasearch/lite', () => jest.requireActual('@/testing/mockSearch'));
jest.mock('@/hooks/delivery', () => ({
  ...jest.requireActual('@/hooks/delivery'),
  // The same day as the search key in open is stored for.
  useOwnOrSelectedDate: () => '2024-05-06',
}));

/**
 * Fake timers would leave the pauses of user-event waiting, so it moves the clock itself.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const press = (name: string) => user.press(screen.getByRole('button', { name }));
const box = (name: string) => screen.getByRole('checkbox', { name });
/**
 * Inside act, so that state set by a timer is drawn before the next line.
 */
const wait = (time: number) => act(async () => jest.advanceTimersByTime(time));
/**
 * The texts in the order on the screen, so comparing them checks the sorting too. Each element
 * must hold exactly one text that is not empty.
 */
const textsOf = (testID: string | RegExp) =>
  screen.queryAllByTestId(testID).map((each) => within(each).getByText(/./).props.children);
const pills = () => textsOf(/^applied-filter-/);

/**
 * Serves twice: dispatched as an action it fills the store, and its contentfulContent is the body
 * of a network reply.
 */
const proteinsArrive = setContentfulContent(
  {
    data: {
      proteinCollection: { items: [{ proteinType: 'fish', proteinTypeTitle: 'Fish', sku: 'F' }] },
    },
  },
  { contentType: 'proteinList', source: 'index' },
);

/**
 * Passed to the screen as a route parameter, and found again at the head of the filter that
 * suggestions are searched with.
 */
const MEALS = 'categories_hierarchy.L1:"3MKMain"';

/**
 * Further actions run after the user and the search key are set.
 */
const open = (...after: AppAction[]) =>
  openScreen('Cart', FiltersScreen, {
    after: [setUser(aSubscriber()), setSearchKey({ key: 'k' }, '2024-05-06'), ...after],
    params: { readyToCookFilter: MEALS },
    middlewares: [fetchMiddleware],
  });

/**
 * Answers the latest search with one product and with the allergens as facet counts, from which
 * the list of ingredients is made.
 */
const menuHas = (...allergens: string[]) =>
  act(async () =>
    lastSearch().finds(['Tacos'], {
      allergens: Object.fromEntries(allergens.map((name) => [name, 1])),
    }),
  );

/**
 * Set by the fetch mock when proteins are requested, so a test must cause that request before it
 * answers.
 */
let answerForProteins: (response: Response) => void;
const contentAnswers = (reply: object) =>
  act(async () =>
    answerForProteins(
      new Response(JSON.stringify(reply), { headers: { 'content-type': 'application/json' } }),
    ),
  );

beforeEach(() => {
  // Requests stay pending until a test answers them, and those for anything but proteins stay so
  // for good.
  global.fetch = (url) =>
    new Promise((answer) => {
      if (String(url).includes('proteinCollection')) answerForProteins = answer;
    });
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  // An answer kept from an earlier test would spare the search that the next one waits for.
  searchCache.clear();
  // Emptied in place, as the array is shared with the mock.
  askedSearches.length = 0;
});

test('boxes, pills and count agree, and "Clear all" ends it all', async () => {
  const store = await open(proteinsArrive);
  await menuHas('Salmon', 'Cod', 'Milk');
  await press('Ingredients to avoid');
  await user.press(box('Milk'));
  // Ticks the group, which the next lines open to see that Cod is ticked with it.
  await user.press(box('Fish'));
  await press('Fish: choose one by one');
  expect(box('Cod')).toBeChecked();
  // Closes the section again, so that the box found as "Fish" below is the protein and not the
  // allergen group.
  await press('Ingredients to avoid');
  await user.press(screen.getByText('Protein'));
  await user.press(box('Fish'));
  await user.press(box('Included in your plan'));
  // The pills follow the sorting and not the order of the presses: Milk was ticked first and
  // stands last.
  expect(pills()).toEqual(['Fish', 'Included in your plan', 'Avoid Fish', 'Avoid Milk']);
  // Cod came with its group and is not counted by itself.
  expect(selectFilterCount(store.getState())).toBe(4);

  await press('Remove the filter Fish');
  // Needs the protein's box to be the one named Fish on the screen; the avoided group keeps its
  // pill.
  expect(box('Fish')).not.toBeChecked();
  expect(pills()).toEqual(['Included in your plan', 'Avoid Fish', 'Avoid Milk']);

  await user.type(screen.getByLabelText('Search products'), 'x');
  // Lets the 500 ms pass in which FilterButtons shows its loader after a change.
  await wait(500);
  await press('Clear all');
  expect(pills()).toEqual([]);
  // The button clears the search text as well as the filters.
  expect(screen.getByLabelText('Search products')).toHaveDisplayValue('');
});

test('"Tree nuts" ticked and taken away again leaves the almonds that were ticked before', async () => {
  await open();
  await menuHas('Almonds', 'Walnuts');
  await press('Ingredients to avoid');
  await press('Tree nuts: choose one by one');
  await user.press(box('Almonds'));
  await user.press(box('Tree nuts'));
  // While the group is ticked its pill stands for the almonds too.
  expect(pills()).toEqual(['Avoid Tree nuts']);
  await press('Remove the filter Avoid Tree nuts');
  // The earlier choice comes back by itself; the walnuts, ticked through the group alone, do not.
  expect(pills()).toEqual(['Avoid Almonds']);
  expect(box('Almonds')).toBeChecked();
  expect(box('Walnuts')).not.toBeChecked();
});

test('lists that could not be loaded say so, and can be had after all', async () => {
  const store = await open();
  await press('Ingredients to avoid');
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  // Fails the search that FilterSections started.
  await act(async () => lastSearch().fails(new Error('Off line')));
  expect(screen.getByText('We couldn’t load the ingredients')).toBeOnTheScreen();
  await press('Try again');
  await menuHas('Milk');
  expect(box('Milk')).toBeOnTheScreen();

  await user.press(screen.getByText('Protein'));
  // The failure of some other content is not theirs.
  await act(async () => void store.dispatch(cmsError({ message: 'Off line' })));
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  // A reply that arrives in good order but carries errors must count as a failure.
  await contentAnswers({ errors: [{ message: 'Out of order' }] });
  expect(await screen.findByText('We couldn’t load the proteins')).toBeOnTheScreen();
  await press('Try again');
  // Asking again takes the earlier error away, so the skeleton returns in place of the notice.
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  await contentAnswers(proteinsArrive.contentfulContent);
  expect(await screen.findByRole('checkbox', { name: 'Fish' })).toBeOnTheScreen();
});

// Each row holds the allergens on the menu, the groups that can be ticked, and the note on the
// rest. Lupin and Soy have no group here, so they are named in the note.
test.each([
  [[], [], /^No allergens are listed/],
  [['Lupin'], [], 'Not covered by this filter: Lupin'],
  [['Lupin', 'Milk', 'Soy'], ['Milk'], 'Not covered by this filter: Lupin, Soy'],
])('with %j on the menu %j can be avoided, and the rest is told', async (allergens, rows, told) => {
  await open();
  await press('Ingredients to avoid');
  await menuHas(...allergens);
  expect(textsOf(/^ingredients-avoid-group-/)).toEqual(rows);
  expect(screen.getByText(told)).toBeOnTheScreen();
  expect(screen.getByText(/always read the label/)).toBeOnTheScreen();
});

// The note goes as soon as the plans are in the store, without reopening the screen.
test('the price says so while it cannot narrow the menu', async () => {
  const store = await open();
  expect(screen.getByText(/as soon as we have your plan’s price/)).toBeOnTheScreen();
  await act(async () => void store.dispatch(plansArrive()));
  expect(screen.queryByText(/as soon as we have your plan’s price/)).toBeNull();
});

describe('sliders', () => {
  /** On this track a point is four calories, and 100 points are 15 minutes. */
  async function openSlider(heading: string) {
    await open();
    await press(heading);
    const handle = (end: string) =>
      screen.getByRole('adjustable', { name: `${heading}, at ${end}` });
    // Tests have no real layout, so the track is told its width. The distances below rest on these
    // 300 points.
    await fireEvent(screen.getByTestId('slider-track'), 'layout', {
      nativeEvent: { layout: { width: 300 } },
    });
    // Calls the responder handlers directly. The start at 500 is arbitrary, as the distances are
    // counted from it.
    const touch = (end: string, event: string, distance: number) =>
      act(async () =>
        handle(end).parent?.props[`onResponder${event}`]({
          nativeEvent: { pageX: 500 + distance },
        }),
      );
    // The slider needs the whole sequence: the grant marks the start, the move shifts the handle,
    // the release stores the range.
    const drag = async (end: string, distance: number) => {
      await touch(end, 'Grant', 0);
      await touch(end, 'Move', distance);
      await touch(end, 'Release', distance);
    };
    return { handle, touch, drag };
  }

  test('calories: every kind of range has its words, and the whole scale is no filter', async () => {
    const { drag } = await openSlider('Calories per portion');
    // The drags build on each other. Moving the upper end by -148 points takes off 592 calories,
    // which lands on 600; 75 points lift the lower end to 300. The far pull of -400 stops at 350,
    // short of the other handle, and 999 stops at the top. With both ends back at the limits no
    // pill is left.
    for (const [end, distance, expected] of [
      ['most', -148, ['Under 600 calories']],
      ['least', 75, ['300 to 600 calories']],
      ['most', -400, ['300 to 350 calories']],
      ['most', 999, ['Over 300 calories']],
      ['least', -999, []],
    ] as const) {
      await drag(end, distance);
      expect(pills()).toEqual(expected);
    }
  });

  test('time: a touch stores the whole scale, a drag nothing until it ends', async () => {
    const { handle, touch, drag } = await openSlider('Prep time');
    // A touch without movement still ends in a stored range, and for time the whole scale is a
    // filter.
    await drag('least', 0);
    expect(pills()).toEqual(['0m - 45m']);

    await touch('most', 'Grant', 0);
    await touch('most', 'Move', -50);
    await touch('most', 'Move', -100);
    // 100 points are 15 minutes, so 45 becomes 30. The handle already tells this while the pill
    // still has the old range.
    expect(handle('most')).toHaveAccessibilityValue({ text: '30 minutes' });
    expect(pills()).toEqual(['0m - 45m']);
    // A gesture that is taken over by something else stores its range just as a release does.
    await touch('most', 'Terminate', -100);
    expect(pills()).toEqual(['0m - 30m']);

    // A screen reader's step moves the lower end from 0 to 5 minutes, and is stored at once.
    await fireEvent(handle('least'), 'accessibilityAction', {
      nativeEvent: { actionName: 'increment' },
    });
    await press('Remove the filter 5m - 30m');
    // Removing the pill sends the handles back to the ends of the scale.
    expect(handle('most')).toHaveAccessibilityValue({ now: 45 });
  });
});

describe('suggestions', () => {
  const field = () => screen.getByLabelText('Search products');
  const suggestions = () => textsOf('suggestion-item-product');
  // Waits out the typing pause and returns the search that was asked, so a test can answer several
  // in an order of its own.
  const lookUp = async (text: string) => {
    await fireEvent(field(), 'focus');
    await fireEvent.changeText(field(), text);
    await wait(300);
    return lastSearch();
  };

  test('wait for two letters and a pause, and a chosen one is searched for', async () => {
    const store = await open();
    // Forgets the search made on opening, so that the suggestions' searches are counted alone.
    askedSearches.length = 0;
    await fireEvent(field(), 'focus');
    // One letter is too short even after the full pause, and "ta" is replaced 1 ms before its
    // pause ends, so just "tac" is asked for.
    for (const [text, pause] of [
      ['t', 300],
      ['ta', 299],
      ['tac', 300],
    ] as const) {
      await fireEvent.changeText(field(), text);
      await wait(pause);
    }
    expect(askedSearches.map(({ params }) => params.query)).toEqual(['tac']);
    await act(async () => lastSearch().finds(['Beef Tacos', 'Beef Tacos', 'Taco Salad']));
    // Two products with one name give one suggestion.
    expect(suggestions()).toEqual(['Beef Tacos', 'Taco Salad']);

    // The blur comes before the press, as with a real tap; the list must outlive it for a moment.
    await fireEvent(field(), 'blur');
    await press('Taco Salad');
    await wait(300);
    expect(selectMyMenuSearchTerm(store.getState())).toBe('Taco Salad');
    // A picked name closes the list and starts no new look-up, though it changes the text.
    expect([suggestions(), askedSearches.length]).toEqual([[], 1]);
  });

  test('an answer for a text that is no longer there is ignored', async () => {
    await open();
    const earlier = await lookUp('ch');
    const later = await lookUp('chick');
    await act(async () => later.finds(['Chicken']));
    // The answer to "ch" comes after that to "chick" and must not replace it.
    await act(async () => earlier.finds(['Cheese']));
    expect(suggestions()).toEqual(['Chicken']);

    const cleared = await lookUp('chicke');
    await press('Clear search');
    // Clearing leaves the search under way, but its answer no longer fits the empty text.
    await act(async () => cleared.finds(['Chicken']));
    expect(suggestions()).toEqual([]);
  });

  test('name only what the results will hold, and close when the search fails', async () => {
    await open();
    await menuHas('Milk');
    await press('Ingredients to avoid');
    await user.press(box('Milk'));
    const first = await lookUp('ch');
    // Both spellings are excluded, with and without the capital.
    expect(first.params.filters).toBe(`${MEALS} AND NOT allergens:"Milk" AND NOT allergens:"milk"`);
    // The first holds milk through its protein and the second has no entry for QC, so just the
    // last may be suggested.
    const hits = [
      aProductHit({ name: 'Cheesy chicken', proteins: [aProtein({ allergens: ['Milk'] })] }),
      aProductHit({ name: 'Chicken of another province', QC: undefined }),
      aProductHit({ name: 'Chicken' }),
    ];
    await act(async () => first.replies({ results: [{ hits }] }));
    expect(suggestions()).toEqual(['Chicken']);
    const second = await lookUp('che');
    await act(async () => second.fails(new Error('Off line')));
    // The names from the search before must go as well, not linger under a new text.
    expect(suggestions()).toEqual([]);
  });
});

test('the field of a page with a search of its own leaves the menu alone', async () => {
  const onQueryChange = jest.fn();
  const Page = () => (
    <SearchScreenInputWithAutocomplete date="2024-05-06" onQueryChange={onQueryChange} />
  );
  // The menu has a search text already, which the field of this page must not take over.
  const { getState } = await openScreen('Cart', Page, { after: [setMyMenuSearchTerm('tacos')] });
  // The page's own term, the menu's term, and then every text reported to onQueryChange so far.
  const texts = () => [
    getState().searchReducer.searchTerm,
    selectMyMenuSearchTerm(getState()),
    ...onQueryChange.mock.calls.flat(),
  ];
  const field = screen.getByLabelText('Search products');
  expect(field).toHaveDisplayValue('');
  await fireEvent.changeText(field, 'juice');
  // Typing alone reports nothing; the text counts when it is submitted.
  expect(texts()).toEqual([null, 'tacos']);
  await fireEvent(field, 'submitEditing');
  expect(texts()).toEqual(['juice', 'tacos', 'juice']);
  await press('Clear search');
  expect(field).toHaveDisplayValue('');
  // Clearing reports an empty text, so the page knows that its search is over.
  expect(texts()).toEqual([null, 'tacos', 'juice', '']);
  expect(screen.queryByRole('button', { name: 'Clear search' })).toBeNull();
});
