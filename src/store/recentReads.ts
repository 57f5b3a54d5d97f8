import { nameOfRead } from '@/state/ask';
import { isRetry, type FetchAction, type StoreAccess } from '@/state/contract';
import { isFresh } from '@/utilities/isFresh';
import { isRead } from './requests';

const MINUTE = 60_000;

/**
 * Knows what was read within the last minute. A read that can wait is not sent before that is over: going
 * back and forth between two apps would read everything each time.
 */
export function createRecentReads({ dispatch }: StoreAccess) {
  /** The latest of each address. */
  const sent = new Map<string, { read: FetchAction; at: number }>();
  const waiting = new Map<string, ReturnType<typeof setTimeout>>();

  return {
    /** Whether it was put off. It is sent later, unless the same is read before that. */
    putsOff(action: FetchAction): boolean {
      if (!action.fetch.canWait || isRetry(action)) return false;
      const last = sent.get(action.fetch.url);
      if (!last || !isFresh(last.at, MINUTE)) return false;
      const name = nameOfRead(action);
      if (nameOfRead(last.read) !== name) return false;
      if (waiting.has(name)) return true;
      const send = () => {
        waiting.delete(name);
        if (sent.get(action.fetch.url) === last) dispatch(action);
      };
      waiting.set(name, setTimeout(send, last.at + MINUTE + 1 - Date.now()));
      return true;
    },

    begin(action: FetchAction): void {
      if (isRead(action.fetch)) sent.set(action.fetch.url, { read: action, at: Date.now() });
    },

    /** It has told nothing. */
    fail: (action: FetchAction): void => void sent.delete(action.fetch.url),

    /** The next reads of all that was read so far don't wait. */
    expire: (): void => sent.forEach((last) => void (last.at = 0)),

    forget(): void {
      waiting.forEach((timer) => clearTimeout(timer));
      waiting.clear();
      sent.clear();
    },
  };
}
