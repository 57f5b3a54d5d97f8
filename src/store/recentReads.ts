import { nameOfRead } from '@/state/ask';
import { isRetry, type FetchAction, type StoreAccess } from '@/state/contract';
import { isFresh } from '@/utilities/isFresh';
import { isRead } from './requests';

const MINUTE = 60_000;

/**
 * Puts off reads that can wait, if the same was read within the last minute. Without this, everything would be
 * read again each time a person switches between two apps.
 */
export function createRecentReads({ dispatch }: StoreAccess) {
  /** The latest read of each address. */
  const sent = new Map<string, { read: FetchAction; at: number }>();
  const waiting = new Map<string, ReturnType<typeof setTimeout>>();

  return {
    /** Returns true if the read was put off. It is sent after the minute, unless the same is read before. */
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

    /** A read that has failed doesn't count as recent. */
    fail: (action: FetchAction): void => void sent.delete(action.fetch.url),

    /** From now on, nothing that was read so far counts as recent. */
    expire: (): void => sent.forEach((last) => void (last.at = 0)),

    forget(): void {
      waiting.forEach((timer) => clearTimeout(timer));
      waiting.clear();
      sent.clear();
    },
  };
}
