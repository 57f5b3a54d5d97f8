import { device } from '@/services/device';
import { isApiResponse } from '@/state/apiErrors';
import type { ActionType, AppAction, Failure, FetchAction, StoreAccess } from '@/state/contract';
import { isRead, needsIdentity } from './requests';

/** The steps of the sign-up count as pages, though they share a screen. */
const OPENS_PAGE: readonly ActionType[] = [
  'navigation/SET_SCREEN',
  'upsell/SET_CURRENT_STEP',
  'REPEAT_FAILED_READS',
];

/** Long enough for a tunnel or a restart of the service, and short enough for a person who waits. */
const PAUSE = 10_000;

const isAboutToken = (status?: number): boolean => status === 401 || status === 403;

/** The service understood the request and refused it. It would refuse it again. */
function isRefusal(failure: Failure, { fetch: { lastStatus } }: FetchAction): boolean {
  if (!isApiResponse(failure)) return 'hasRequiredParams' in failure;
  const { status } = failure.response;
  // A new token may help, unless the last try already had one.
  if (isAboutToken(status)) return isAboutToken(lastStatus);
  return status >= 400 && status < 500 && ![408, 429].includes(status);
}

const kindOf = ({ type, expiryOptions }: FetchAction): string => expiryOptions?.entityName ?? type;

/** The request as it was sent first. Each retry carries it along. */
export const firstTryOf = (action: FetchAction): FetchAction => action.fetch.firstTry ?? action;

/**
 * Keeps the reads that have failed and sends them again: when the person opens another page, comes back to the
 * app or has a network again, and once while they stay on a page. Otherwise one lost answer could hide an offer
 * until a restart. A newer read of the same kind replaces an older one.
 */
export function createFailedReads({ dispatch }: StoreAccess) {
  /** The latest read of each kind. The outcome of an older one is ignored. */
  const newest = new Map<string, FetchAction>();
  /** For each kind of read that has failed: the function that sends it again. */
  const failed = new Map<string, () => void>();
  /** The kinds that were already sent again on the current page. */
  const repeatedHere = new Set<string>();
  let isInSight = true;
  device.onAppStateChange((state) => {
    isInSight = state !== 'background';
  });

  /** Does nothing if the read was sent in the meantime. */
  function repeat(kind: string, send: () => void) {
    if (failed.get(kind) !== send) return;
    failed.delete(kind);
    send();
  }

  /** Waits a moment first, because the new page may send some of these reads itself. */
  function repeatSoon() {
    repeatedHere.clear();
    const before = [...failed];
    setTimeout(() => {
      for (const [kind, send] of before) repeat(kind, send);
    });
  }

  function hold(kind: string, send: () => void) {
    failed.set(kind, send);
    setTimeout(() => {
      // In the background nothing is sent. That follows when the person comes back to the app.
      if (!isInSight || repeatedHere.has(kind) || failed.get(kind) !== send) return;
      repeatedHere.add(kind);
      repeat(kind, send);
    }, PAUSE);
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
      if (action.type === 'KEEP_FAILED_READ') hold(action.name, () => action.repeat());
      if (OPENS_PAGE.some((type) => type === action.type)) repeatSoon();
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
      if (newest.get(kind) !== firstTry || isRefusal(failure, action)) return;
      // Cart requests count from 2, which is too late to renew the token. This one counts from 0 and may.
      const request = { ...firstTry.fetch, firstTry, retries: 0, onEnd: undefined };
      hold(kind, () =>
        dispatch({ ...firstTry, isRetry: true, hasFailedBefore: true, fetch: request }),
      );
    },
  };
}
