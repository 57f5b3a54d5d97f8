import { useEffect, useState } from 'react';

import { whenIdle } from '@/utilities/whenIdle';

interface Waits {
  /** Off: ready right after the first drawing. */
  waitForInteractions?: boolean;
  /** The longest wait, in milliseconds; 0 sets no limit. */
  timeout?: number;
  onReady?: () => void;
}

/** Turns true, for good, once the app has a free moment: heavy content leaves the first frames alone. */
export function useAppReady({
  waitForInteractions = true,
  timeout = 2_000,
  onReady,
}: Waits = {}): boolean {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    const cancels: (() => void)[] = [];
    const stopWaiting = () => cancels.forEach((cancel) => cancel());
    const finish = () => {
      stopWaiting();
      setIsReady(true);
      onReady?.();
    };
    if (!waitForInteractions) finish();
    else cancels.push(whenIdle(finish), ...(timeout > 0 ? [after(timeout, finish)] : []));
    return stopWaiting;
  }, [waitForInteractions, timeout, onReady]);
  return isReady;
}

function after(milliseconds: number, task: () => void): () => void {
  const timer = setTimeout(task, milliseconds);
  return () => clearTimeout(timer);
}
