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

/** Long enough for a tunnel or a service that starts anew, and short enough for somebody who is waiting. */
const PAUSE = 10_000;

const isAboutToken = (status?: number): boolean => status === 401 || status === 403;

/** The service has understood what was asked, and said no. It would say so again. */
function isRefusal(failure: Failure, { fetch: { lastStatus } }: FetchAction): boolean {
  if (!isApiResponse(failure)) return 'hasRequiredParams' in failure;
  const { status } = failure.response;
  // The token may be to blame, unless it was renewed after the last try.
  if (isAboutToken(status)) return isAboutToken(lastStatus);
  return status >= 400 && status < 500 && ![408, 429].includes(status);
}

const kindOf = ({ type, expiryOptions }: FetchAction): string => expiryOptions?.entityName ?? type;

/** Every further try knows the first one. */
export const firstTryOf = (action: FetchAction): FetchAction => action.fetch.firstTry ?? action;

/**
 * Keeps the reads that have failed, each until it is sent again or a newer one of its kind is. They are
 * sent when the person opens another page or comes back to the app, and once while they stay on a page:
 * one lost answer must not hide an offer, or a way out, until a restart.
 */
export function createFailedReads({ dispatch }: StoreAccess) {
  /** Of each kind. What becomes of an older one does not matter any more. */
  const newest = new Map<string, FetchAction>();
  /** What sends each of them again. */
  const failed = new Map<string, () => void>();
  /** What was sent again while the page in front stayed open. */
  const repeatedHere = new Set<string>();
  let isInSight = true;
  device.onAppStateChange((state) => {
    isInSight = state !== 'background';
  });

  /** Unless it has been sent meanwhile. */
  function repeat(kind: string, send: () => void) {
    if (failed.get(kind) !== send) return;
    failed.delete(kind);
    send();
  }

  /** Except for those that the page sends by itself, which happens in a moment. */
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
      // Not in the background: it is sent when the person comes back to the app.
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
      // The first try of a cart renews no token: this one does.
      const request = { ...firstTry.fetch, firstTry, retries: 0, onEnd: undefined };
      hold(kind, () =>
        dispatch({ ...firstTry, isRetry: true, hasFailedBefore: true, fetch: request }),
      );
    },
  };
}
