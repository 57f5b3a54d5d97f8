/*
 * Drives the search slice through a store: actions go in by `dispatch`, and the outcome is read by
 * the selectors, or from `searchReducer` itself where the whole slice matters. Each test that
 * needs a store makes its own, so no state passes between them. The check of replies needs none,
 * as it only calls the `expects` of a request.
 */
import { aStore } from '@/testing/aStore';
import {
  addAppliedFilter,
  clearAppliedFilters,
  fetchV3SearchKey,
  removeAppliedFilter,
  setMyMenuSearchTerm,
  setSearchKey,
  setSearchKeyError,
} from './actions';
import { selectAppliedFilters, selectFilterCount, selectSearchKey } from './selectors';

const MAY_6 = '2024-05-06';
const MAY_13 = '2024-05-13';

const avoidFish = {
  type: 'allergens',
  itemType: 'group',
  id: 'Fish',
  label: 'Fish',
  value: 'fish',
} as const;
/**
 * Shares its `id` with `avoidFish` but not its `type`; `isSameFilter` compares just these two, not
 * `value`.
 */
const likeFish = {
  type: 'proteins',
  proteinType: 'fish',
  id: 'Fish',
  label: 'Fish',
  value: 'b',
} as const;

test('each date has its key, which outlives a failure and ends with the sign-out', () => {
  const { dispatch, getState } = aStore();
  const fresh = getState().searchReducer;
  dispatch(setSearchKey({ key: 'second' }, MAY_13));
  // Where a reply has both, `data.searchKey` wins over `key`: 'first' is kept, not 'other'.
  dispatch(setSearchKey({ data: { searchKey: 'first' }, key: 'other' }, MAY_6));
  // A failure changes `keyStates` and `errorInfo` but leaves `keys` alone.
  dispatch(setSearchKeyError({ message: 'Off line' }, MAY_6));
  expect([MAY_6, MAY_13].map((date) => selectSearchKey(getState(), date))).toEqual([
    'first',
    'second',
  ]);

  // Fills more of the slice, so that the reset has something to undo.
  dispatch(addAppliedFilter(avoidFish));
  dispatch(setMyMenuSearchTerm('tacos'));
  dispatch({ type: 'search/SET_ORIGINAL_ALLERGENS', allergens: { fish: true } });
  expect(getState().searchReducer.originalAllergens).toEqual({ fish: true });
  dispatch({ type: 'login/CLEAR' });
  expect(getState().searchReducer).toEqual(fresh);
});

test.each([
  [{ data: { searchKey: 'k' } }, true],
  [{ key: 'k' }, true],
  [{}, false],
  [{ data: { searchKey: '' } }, false],
  [{ key: null }, false],
])('the reply %j counts as a key: %s', (reply, isKey) => {
  const { fetch } = fetchV3SearchKey({
    userAttributes: { deliveryDate: MAY_6, isOneTransitDay: 1 },
  });
  expect(fetch.expects(reply)).toBe(isKey);
});

test('a filter is applied once, and its namesake of another type is another filter', () => {
  const { dispatch, getState } = aStore();
  // The second `avoidFish` finds its like and leaves the state as it was: three dispatches, two
  // filters.
  for (const filter of [likeFish, avoidFish, avoidFish]) dispatch(addAppliedFilter(filter));
  expect(selectFilterCount(getState())).toBe(2);
  dispatch(removeAppliedFilter(likeFish));
  expect(selectAppliedFilters(getState())).toEqual([avoidFish]);

  dispatch(setSearchKey({ key: 'k' }, MAY_6));
  dispatch(clearAppliedFilters());
  expect(selectFilterCount(getState())).toBe(0);
  expect(selectSearchKey(getState(), MAY_6)).toBe('k');
});
