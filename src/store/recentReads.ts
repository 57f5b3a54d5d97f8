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
  const sentAt = new Map<string, number>();
  const waiting = new Map<string, ReturnType<typeof setTimeout>>();

  return {
    /** Whether it was put off. It is sent later, unless the same is read before that. */
    putsOff(action: FetchAction): boolean {
      if (!action.fetch.canWait || isRetry(action)) return false;
      const name = nameOfRead(action);
      const since = sentAt.get(name);
      if (since === undefined || !isFresh(since, MINUTE)) return false;
      if (waiting.has(name)) return true;
      const send = () => {
        waiting.delete(name);
        if (sentAt.get(name) === since) dispatch(action);
      };
      waiting.set(name, setTimeout(send, since + MINUTE + 1 - Date.now()));
      return true;
    },

    begin(action: FetchAction): void {
      if (isRead(action.fetch)) sentAt.set(nameOfRead(action), Date.now());
    },

    /** It has told nothing. */
    fail: (action: FetchAction): void => void sentAt.delete(nameOfRead(action)),

    forget(): void {
      waiting.forEach((timer) => clearTimeout(timer));
      waiting.clear();
      sentAt.clear();
    },
  };
}
