import { isApiResponse } from '@/state/apiErrors';
import type { AppAction, Failure, FetchAction, StoreAccess } from '@/state/contract';
import { isRead, needsIdentity } from './requests';

/** The service has understood what was asked, and said no. It would say so again. */
function isRefusal(failure: Failure): boolean {
  if (!isApiResponse(failure)) return 'hasRequiredParams' in failure;
  const { status } = failure.response;
  return status >= 400 && status < 500 && ![401, 403, 408, 429].includes(status);
}

const kindOf = ({ type, expiryOptions }: FetchAction): string => expiryOptions?.entityName ?? type;

/** Every further try knows the first one. */
export const firstTryOf = (action: FetchAction): FetchAction => action.fetch.firstTry ?? action;

/**
 * Keeps the reads that have failed, each until it is sent again or a newer one of its kind is. They are
 * sent when the person opens another page or comes back to the app: one lost answer must not hide an
 * offer, or a way out, until a restart.
 */
export function createFailedReads({ dispatch }: StoreAccess) {
  /** Of each kind. What becomes of an older one does not matter any more. */
  const newest = new Map<string, FetchAction>();
  /** What sends each of them again. */
  const failed = new Map<string, () => void>();

  /** But for those that the page asks for by itself, which are on their way in a moment. */
  function repeatSoon() {
    const before = [...failed];
    setTimeout(() => {
      for (const [kind, repeat] of before) {
        if (failed.get(kind) !== repeat) continue;
        failed.delete(kind);
        repeat();
      }
    });
  }

  function forgetCustomer() {
    for (const [kind, { fetch: request }] of newest) {
      if (!needsIdentity(request)) continue;
      newest.delete(kind);
      failed.delete(kind);
    }
  }

  return {
    hear(action: AppAction): void {
      if (action.type === 'login/CLEAR') forgetCustomer();
      if (action.type === 'KEEP_FAILED_READ') failed.set(action.name, action.repeat);
      if (action.type === 'navigation/SET_SCREEN' || action.type === 'REPEAT_FAILED_READS') {
        repeatSoon();
      }
    },

    begin(action: FetchAction): void {
      const { firstTry, isAskedByHand } = action.fetch;
      if (!isRead(action.fetch) || isAskedByHand || firstTry) return;
      newest.set(kindOf(action), action);
      failed.delete(kindOf(action));
    },

    keep(action: FetchAction, failure: Failure): void {
      const kind = kindOf(action);
      const firstTry = firstTryOf(action);
      if (newest.get(kind) !== firstTry || isRefusal(failure)) return;
      const request = { ...firstTry.fetch, firstTry, onEnd: undefined };
      failed.set(kind, () =>
        dispatch({ ...firstTry, isRetry: true, hasFailedBefore: true, fetch: request }),
      );
    },
  };
}
