import { crashReporter } from '@/services/crashReporter';
import { identity } from '@/services/identity';
import { isApiResponse } from '@/state/apiErrors';
import {
  FETCH_SUFFIXES,
  type AppAction,
  type AppMiddleware,
  type Failure,
  type FetchAction,
  type FetchParams,
} from '@/state/contract';
import { followSession } from '@/state/login/followSession';
import { fetchLatest } from '@/state/user/fetchLatest';
import { toError } from '@/utilities/toError';
import { withTimeout } from '@/utilities/withTimeout';
import { createSender, type Sender } from './changes';
import { createFailedReads, firstTryOf } from './failedReads';
import { markSentWithIdentity, toFailure } from './failures';
import { createLateReads, type LateReads } from './lateReads';
import { createRecentReads } from './recentReads';
import { isRead, needsIdentity, readReply } from './requests';

const SERVER_ERRORS = { statuses: [502, 504, 408, 500], limit: 4 };
const AUTHORISATION_ERRORS = { statuses: [401, 403], limit: 1 };

export const isValidFetchAction = (action: AppAction): action is FetchAction =>
  String(action.type).includes(FETCH_SUFFIXES.FETCHING) &&
  'fetch' in action &&
  !!action.fetch?.url &&
  !!action.fetch.nextAction;

const isSuccess = ({ type }: AppAction): boolean =>
  !Object.values(FETCH_SUFFIXES).some((suffix) => type.includes(suffix));

export const checkForRequiredParams = (
  names: readonly string[] = [],
  params: FetchParams = {},
): boolean => names.every((name) => name in params);

const asRetry = (
  action: FetchAction,
  retries = action.fetch.retries,
  lastStatus?: number,
): FetchAction => ({
  ...action,
  isRetry: true,
  fetch: { ...action.fetch, retries, lastStatus, firstTry: firstTryOf(action) },
});

/** Returns the request for another try, or undefined if none should follow. Renews the token if need be. */
async function retryAction(
  action: FetchAction,
  status: number | undefined,
): Promise<FetchAction | undefined> {
  const { retries = 0, isIdempotent = true } = action.fetch;
  if (status === undefined) return undefined;
  // Failed reads are repeated on each new page. One try of each is enough for a service in trouble.
  const isWorthIt = isIdempotent && !action.hasFailedBefore;
  if (SERVER_ERRORS.statuses.includes(status) && isWorthIt && retries < SERVER_ERRORS.limit) {
    return asRetry(action, retries + 1, status);
  }
  if (AUTHORISATION_ERRORS.statuses.includes(status) && retries < AUTHORISATION_ERRORS.limit) {
    await withTimeout(identity.getIdToken(true));
    return asRetry(action, retries + 1, status);
  }
  return undefined;
}

function answeredWith(reply: unknown, action: FetchAction): AppAction {
  const { fetch: request, expiryOptions, eventOrigin } = action;
  const { nextActionParams = {} } = request;
  const built = checkForRequiredParams(request.requiredParams, request.params)
    ? request.nextAction(reply, nextActionParams)
    : request.errorAction({ hasRequiredParams: false }, nextActionParams);
  return { ...built, expiryOptions, eventOrigin };
}

async function failedWith(
  failure: Failure,
  action: FetchAction,
  isPersonal: boolean,
): Promise<AppAction> {
  const status = isApiResponse(failure) ? failure.response.status : undefined;
  try {
    const again = await retryAction(action, status);
    if (again) return again;
    if (isPersonal) markSentWithIdentity(failure);
  } catch {
    // The token could not be renewed. The service might accept a new one, so this failure signs nobody out.
  }
  const { fetch: request, hasFailedBefore } = action;
  return { ...request.errorAction(failure, request.nextActionParams ?? {}), hasFailedBefore };
}

interface Outcome {
  action: AppAction;
  /** Why the request has failed. Absent if another try follows at once. */
  failure?: Failure;
  /** The request carried the identity token of whoever was signed in. */
  isPersonal: boolean;
  /** The answer lacked a change that the service had made when it was asked. */
  isBehind: boolean;
}

/** Performs the request and gives the action that follows from it. */
async function outcomeOf(
  action: FetchAction,
  send: Sender,
  lateReads: LateReads,
): Promise<Outcome> {
  const { fetch: request } = action;
  let isPersonal = false;
  let askedBy: string | undefined;
  let failure: Failure | undefined;
  let isBehind = false;
  const perform = async () => {
    try {
      const identityToken = needsIdentity(request)
        ? await withTimeout(identity.getIdToken())
        : undefined;
      isPersonal = !!identityToken;
      if (isPersonal) askedBy = identity.currentUser()?.uid;
      const askedAt = Date.now();
      const reply = readReply(request, await send(request, identityToken));
      isBehind = isRead(request) && lateReads.isBehind(request, reply, askedAt);
      return answeredWith(reply, action);
    } catch (thrown) {
      failure = toFailure(thrown);
      return failedWith(failure, action, isPersonal);
    }
  };

  const next = await perform();
  // Public requests don't ask the identity provider's client, because that would load it too early.
  const current = isPersonal ? identity.currentUser() : null;
  const isForSomebodyElse = !!current && current.uid !== askedBy;
  // Somebody may have signed in meanwhile. An answer for the guest must not replace the customer's.
  const isAskedAgain = isForSomebodyElse && isRead(request);
  if (isAskedAgain) return { action: asRetry(action), failure, isPersonal, isBehind: false };
  return { action: next, failure, isPersonal, isBehind };
}

/**
 * Lets a request action reach the reducers, then performs the request. Errors that the later stages throw are
 * caught here and go to the crash reporter.
 */
export const fetchMiddleware: AppMiddleware = (store) => {
  const { dispatch, getState } = store;
  /** Counts the customer's changes that have ended. */
  let changes = 0;
  const failedReads = createFailedReads(store);
  const recentReads = createRecentReads(store);

  function readTheRest() {
    recentReads.expire();
    dispatch(fetchLatest(getState()));
  }
  // Both know the changes of one customer.
  let lateReads = createLateReads(store, readTheRest);
  let send = createSender(lateReads.note);

  return (next) => (action) => {
    const report = (error: unknown) => crashReporter.recordError(toError(error), action.type);
    if (action.type === 'login/CLEAR') {
      recentReads.forget();
      lateReads.forget();
      lateReads = createLateReads(store, readTheRest);
      send = createSender(lateReads.note);
    }
    failedReads.hear(action);
    if (isValidFetchAction(action) && recentReads.putsOff(action)) {
      action.fetch.onEnd?.();
      return;
    }
    try {
      next(action);
    } catch (error) {
      report(error);
      if (isValidFetchAction(action)) action.fetch.onEnd?.();
      return;
    }
    if (!isValidFetchAction(action)) return;
    failedReads.begin(action);
    recentReads.begin(action);
    const hasSignedOut = followSession(store);
    const changesBefore = changes;
    const { onEnd, lookUp, isIdempotent = true, reachesFar } = action.fetch;
    const isChange = !isRead(action.fetch) && (!!lookUp || !isIdempotent);
    outcomeOf(action, send, lateReads)
      .then(({ action: outcome, failure, isPersonal, isBehind }) => {
        // The customer may have signed out. Their answers must not reach the next one.
        const isKept = action.fetch.outlivesSession && isSuccess(outcome);
        if (hasSignedOut() && isPersonal && !isKept) return onEnd?.();
        if (isChange) changes += 1;
        if (reachesFar && isSuccess(outcome)) lateReads.followUp();
        if (isBehind) return lateReads.repeat(asRetry(action));
        // A read that was sent before a change may show a skipped week as scheduled, so it is repeated.
        const isOutdated = isPersonal && isRead(action.fetch) && changes !== changesBefore;
        const following = isOutdated ? asRetry(action) : outcome;
        if (isValidFetchAction(following)) {
          // This is a retry or the second of two requests. Whoever awaits the first now awaits this one.
          dispatch({ ...following, fetch: { ...following.fetch, onEnd } });
          return;
        }
        if (failure) {
          failedReads.keep(action, failure);
          recentReads.fail(action);
        }
        dispatch(following);
        onEnd?.(following);
      })
      .catch((error: unknown) => {
        report(error);
        onEnd?.();
      });
  };
};
