/*
 * Checks the three ways in which `useAppReady` can turn true, and that it reports this once and
 * not after unmounting. Fake timers stand for the passing of time, and a set of tasks stands for
 * the idle queue, which runs only when a test says so.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useAppReady } from './useAppReady';

const idleTasks = new Set<() => void>();
const becomeIdle = () => act(() => idleTasks.forEach((task) => task()));
const wait = (milliseconds: number) => act(() => void jest.advanceTimersByTime(milliseconds));

beforeEach(() => {
  jest.useFakeTimers();
  idleTasks.clear();
  Object.assign(globalThis, {
    // `add` returns the set, which is truthy, so the task itself becomes the handle that
    // `cancelIdleCallback` deletes.
    requestIdleCallback: (task: () => void) => idleTasks.add(task) && task,
    cancelIdleCallback: (task: () => void) => idleTasks.delete(task),
  });
});
afterEach(() => jest.useRealTimers());

test.each([
  ['at once when it is not to wait', { waitForInteractions: false }, async () => {}],
  ['at the first free moment', {}, becomeIdle],
  ['after two seconds on a phone that never has one', {}, () => wait(2_000)],
])('The app is ready %s, and says so once', async (_, waits, happen) => {
  // One mock for all renders: `onReady` is a dependency of the effect, and a new function would
  // start the wait again.
  const onReady = jest.fn();
  const { result } = await renderHook(() => useAppReady({ ...waits, onReady }));
  await happen();
  expect(result.current).toBe(true);
  // Both triggers get another chance here, so one left uncancelled would make a second call.
  await becomeIdle();
  await wait(5_000);
  expect(onReady).toHaveBeenCalledTimes(1);
});

test('Without a limit it waits on, and a component that has gone hears nothing', async () => {
  const onReady = jest.fn();
  const { result, unmount } = await renderHook(() => useAppReady({ timeout: 0, onReady }));
  await wait(60_000);
  expect(result.current).toBe(false);
  await unmount();
  await becomeIdle();
  expect(onReady).not.toHaveBeenCalled();
});
