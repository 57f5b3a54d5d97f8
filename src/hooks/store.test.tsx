/*
 * Tests when `useAppSelector` runs its selector and when it keeps the value it gave before. The
 * helper `reading` mounts a hook on a new store and adds two actions that touch different slices:
 * `names` changes the user, `opens` the screen. Counting the calls of a selector then shows which
 * slices it is listening to.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider, shallowEqual } from 'react-redux';
import { createSelector } from 'reselect';
import type { RootState } from '@/state/contract';
import { setScreen } from '@/state/navigation/actions';
import { setUser } from '@/state/user/actions';
import { aStore } from '@/testing/aStore';
import { aUser } from '@/testing/aUser';
import { useAppSelector } from './store';

async function reading<Value>(useValue: () => Value) {
  const store = aStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  return {
    ...(await renderHook(useValue, { wrapper })),
    names: (first_name: string) => act(() => void store.dispatch(setUser(aUser({ first_name })))),
    opens: (screenName: string) =>
      act(() => void store.dispatch(setScreen({ screenName, previousScreenName: null }))),
  };
}

test('a selector runs for the slices that it reads, also those that it comes to later', async () => {
  const select = jest.fn(
    (state: RootState) =>
      state.navigationReducer.screenName === 'Profile' && state.userReducer.user?.first_name,
  );
  const { result, names, opens, unmount } = await reading(() => useAppSelector(select));
  select.mockClear();
  await names('Ann');
  // The screen isn't "Profile" yet, so `&&` stops before the user slice is looked into, and a
  // change of the user doesn't concern this selector.
  expect(select).not.toHaveBeenCalled();

  await opens('Profile');
  // On "Profile" the selector has read the user slice for the first time, which must add it to
  // those listened to, or "Kim" would not arrive.
  await names('Kim');
  expect(result.current).toBe('Kim');

  await unmount();
  select.mockClear();
  await names('Lee');
  expect(select).not.toHaveBeenCalled();
});

test('each user of a selector that remembers follows the store', async () => {
  const selectNames = createSelector(
    (state: RootState) => state.userReducer.user,
    (user) => [user?.first_name],
  );
  const useNames = () => useAppSelector(selectNames);
  const store = aStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>{children}</Provider>
  );
  const first = await renderHook(useNames, { wrapper });
  // Both hooks share one memoized selector. Given the same state object twice, it would return its
  // remembered result to the second without reading a slice, and that hook would listen to
  // nothing.
  const second = await renderHook(useNames, { wrapper });
  await first.unmount();
  await act(() => void store.dispatch(setUser(aUser({ first_name: 'Kim' }))));
  expect(second.result.current).toEqual(['Kim']);
});

test('an equal value stays the same object, under a new selector too', async () => {
  const { result, names, rerender } = await reading(() => {
    'use no memo';
    // The selector and its object are new at each drawing, and the directive keeps the React
    // compiler from caching them. Identity then rests on `shallowEqual` against the last value,
    // which has to outlive the selector it came from.
    return useAppSelector((state) => ({ name: state.userReducer.user?.first_name }), shallowEqual);
  });
  await names('Ann');
  const ann = result.current;
  await names('Ann');
  await rerender(undefined);
  expect(result.current).toBe(ann);
  await names('Kim');
  expect(result.current).toEqual({ name: 'Kim' });
});
