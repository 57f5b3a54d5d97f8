import { useState } from 'react';

interface Options {
  /** Calls within this many milliseconds of the last one that ran are dropped. */
  timeout: number;
  /** What the callback must see afresh. Until one changes, the first callback keeps being called. */
  dependencies?: readonly unknown[];
}

const throttled = <Args extends unknown[]>(callback: (...args: Args) => void, timeout: number) => {
  let openAgainAt = 0;
  return (...args: Args): void => {
    // Not the time of day: people change their clocks.
    const now = performance.now();
    if (now < openAgainAt) return;
    openAgainAt = now + timeout;
    callback(...args);
  };
};

const areSame = (some: readonly unknown[], others: readonly unknown[]): boolean =>
  some.length === others.length && some.every((one, index) => Object.is(one, others[index]));

/** For press handlers that must not run twice: the first call runs at once, a burst after it never. */
export function useThrottledCallback<Args extends unknown[]>(
  callback: (...args: Args) => void,
  { timeout, dependencies = [] }: Options,
): (...args: Args) => void {
  const make = () => ({ run: throttled(callback, timeout), timeout, dependencies });
  const [kept, setKept] = useState(make);
  if (kept.timeout === timeout && areSame(kept.dependencies, dependencies)) return kept.run;
  const renewed = make();
  setKept(renewed);
  return renewed.run;
}
