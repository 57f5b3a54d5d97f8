/*
 * Runs the throttled hook on a fake clock, to check which calls of a burst get through and when a
 * newer callback takes the place of the kept one.
 */
import { renderHook } from '@testing-library/react-native';
import { useThrottledCallback } from './useThrottledCallback';

// These timers replace `performance.now` too, which the hook reads, so advancing them moves its
// clock.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('runs the first of a burst, and the next one once the time is over', async () => {
  const goHome = jest.fn();
  const { result } = await renderHook(() => useThrottledCallback(goHome, { timeout: 2_000 }));
  // Waits count from the call before, so the calls fall at 0, 500, 1,999 and 2,000 ms. The third
  // is one too early; the limit itself is open.
  for (const [wait, name] of [
    [0, 'first'],
    [500, 'second'],
    [1_499, 'third'],
    [1, 'fourth'],
  ] as const) {
    jest.advanceTimersByTime(wait);
    result.current(name);
  }
  expect(goHome.mock.calls).toEqual([['first'], ['fourth']]);
});

test('keeps its first callback until one of its dependencies changes', async () => {
  const share = jest.fn();
  const { result, rerender } = await renderHook(
    ({ link, code }: { link: string; code: number }) =>
      useThrottledCallback(() => share(link, code), { timeout: 1_000, dependencies: [code] }),
    { initialProps: { link: 'a', code: 1 } },
  );
  const kept = result.current;
  await rerender({ link: 'b', code: 1 });
  expect(result.current).toBe(kept);
  // The kept callback still holds the first link, so this shares "a" although "b" has been drawn.
  result.current();
  // No time has passed, yet the next call runs: a changed dependency brings a new throttle, which
  // starts open.
  await rerender({ link: 'b', code: 2 });
  result.current();
  expect(share.mock.calls).toEqual([
    ['a', 1],
    ['b', 2],
  ]);
});
