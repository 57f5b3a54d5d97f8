/*
 * Covers both ways a fetch can fail: one leads to another try, the other reaches the caller.
 */
import { importWithRetry } from './importWithRetry';

test('a script that does not come is asked for again; one that throws is not', async () => {
  jest.useFakeTimers();
  const notFetched = Object.assign(new Error('Offline'), { name: 'AsyncRequireError' });
  const fetchCode = jest.fn().mockRejectedValueOnce(notFetched).mockResolvedValueOnce('code');
  const code = importWithRetry(fetchCode);
  // Matches the pause between tries; the async variant also lets the first rejection settle, so
  // that the timer exists.
  await jest.advanceTimersByTimeAsync(1_000);
  jest.useRealTimers();
  expect(await code).toBe('code');

  const mistake = new TypeError('x is not a function');
  await expect(importWithRetry(() => Promise.reject(mistake))).rejects.toBe(mistake);
});
