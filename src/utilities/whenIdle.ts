/**
 * Runs the task once the app has a free moment, and after `longestWait` milliseconds at the latest.
 * Gives a function that calls it off.
 */
export function whenIdle(task: () => void, longestWait?: number): () => void {
  // Safari has no idle tasks.
  if (typeof requestIdleCallback !== 'function') {
    const timer = setTimeout(task);
    return () => clearTimeout(timer);
  }
  const handle = requestIdleCallback(task, longestWait ? { timeout: longestWait } : undefined);
  return () => cancelIdleCallback(handle);
}
