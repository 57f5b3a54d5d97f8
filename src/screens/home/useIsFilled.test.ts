/*
 * Runs the hook on fake timers through its ways to become true: content at the start,
 * completeness, and the end of the wait.
 */
import { act, renderHook } from '@testing-library/react-native';

import { useIsFilled } from './useIsFilled';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Completeness starts as false, so only the content decides the first result.
 */
const show = (hasContent: boolean) =>
  renderHook(
    ({ content, complete }: { content: boolean; complete: boolean }) =>
      useIsFilled(content, complete),
    { initialProps: { content: hasContent, complete: false } },
  );

test('what was saved shows at once, and stays when it is read anew', async () => {
  const { result, rerender } = await show(true);
  expect(result.current).toBe(true);
  await rerender({ content: false, complete: false });
  expect(result.current).toBe(true);
});

test('after a sign-in the page waits for the rest, but not for long', async () => {
  const quick = await show(false);
  await quick.rerender({ content: true, complete: false });
  expect(quick.result.current).toBe(false);
  await quick.rerender({ content: true, complete: true });
  expect(quick.result.current).toBe(true);

  const slow = await show(false);
  await slow.rerender({ content: true, complete: false });
  // The wait is counted from the content's arrival, not from the first render, so the full 2,000
  // ms are needed here.
  await act(() => jest.advanceTimersByTime(2_000));
  expect(slow.result.current).toBe(true);
});
