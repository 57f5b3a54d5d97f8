import { nameOfRead } from '@/state/ask';
import type { FetchAction, FetchRequest, StoreAccess } from '@/state/contract';

/** In milliseconds. */
const PAUSE = 1_000;

/**
 * For answers that lack a change which the service has made. Such a read is sent again after a second, once for all
 * that want the same. Other answers may have lacked the change too, so `readTheRest` is called when none does any more.
 */
export function createLateReads({ dispatch }: StoreAccess, readTheRest: () => void) {
  const waiting = new Map<string, { read: FetchAction; ends: FetchRequest['onEnd'][] }>();
  let rest: ReturnType<typeof setTimeout> | undefined;

  function sendAgain(name: string) {
    const late = waiting.get(name);
    if (!late) return;
    waiting.delete(name);
    const { read, ends } = late;
    const onEnd: FetchRequest['onEnd'] = (action) => ends.forEach((end) => end?.(action));
    dispatch({ ...read, fetch: { ...read.fetch, onEnd } });
  }

  return {
    repeat(read: FetchAction): void {
      const name = `${read.type} ${nameOfRead(read)}`;
      const { ends = [] } = waiting.get(name) ?? {};
      if (!waiting.has(name)) setTimeout(() => sendAgain(name), PAUSE);
      waiting.set(name, { read, ends: [...ends, read.fetch.onEnd] });
      clearTimeout(rest);
      rest = setTimeout(readTheRest, 2 * PAUSE);
    },

    forget(): void {
      clearTimeout(rest);
      const left = [...waiting.values()];
      waiting.clear();
      for (const { ends } of left) ends.forEach((end) => end?.());
    },
  };
}
