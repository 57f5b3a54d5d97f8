import { useRef } from 'react';

/**
 * Leaves out a press that comes while `task` still runs, and gives nothing for it. Two presses can
 * come before the next drawing, so a busy button alone does not keep the second one away.
 */
export function useOneAtATime<Args extends readonly unknown[], Result>(
  task: (...args: Args) => Promise<Result>,
): (...args: Args) => Promise<Result | undefined> {
  const isUnderWay = useRef(false);
  return (...args) => {
    if (isUnderWay.current) return Promise.resolve(undefined);
    isUnderWay.current = true;
    return task(...args).finally(() => {
      isUnderWay.current = false;
    });
  };
}
