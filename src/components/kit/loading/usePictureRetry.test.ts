/*
 * Runs the hook on a fake clock, playing the picture's part by calling `onError`.
 */
import { act, renderHook } from '@testing-library/react-native';
import { usePictureRetry } from './usePictureRetry';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a picture that failed is asked for again, ever more seldom, and one day no more', async () => {
  const { result } = await renderHook(() => usePictureRetry('stew.webp'));
  // The pauses of the hook, in seconds: failures one to three each take the next.
  for (const seconds of [5, 15, 60]) {
    await act(() => result.current.onError());
    // One millisecond short of the pause it still counts as failed.
    await act(() => jest.advanceTimersByTime(seconds * 1_000 - 1));
    expect(result.current.hasFailed).toBe(true);
    await act(() => jest.advanceTimersByTime(1));
    expect(result.current.hasFailed).toBe(false);
  }
  await act(() => result.current.onError());
  // The fourth failure finds no pause, so no timer starts, even within an hour.
  await act(() => jest.advanceTimersByTime(3_600_000));
  expect(result.current.hasFailed).toBe(true);
});

test('the next picture in the same place starts afresh', async () => {
  const { result, rerender } = await renderHook(usePictureRetry, { initialProps: 'stew.webp' });
  await act(() => result.current.onError());
  // The kept failure names the other address, so its count reads as 0.
  await rerender('pie.webp');
  expect(result.current.hasFailed).toBe(false);
});
