import { crashReporter } from '../services/crashReporter';
import { identity } from '../services/identity';
import { isApiResponse } from '../state/apiErrors';
import {
  FETCH_SUFFIXES,
  type AppAction,
  type AppMiddleware,
  type FetchAction,
  type FetchParams,
  type FetchRequest,
} from '../state/contract';
import { toError } from '../state/toError';
import { markSentWithIdentity, toFailure } from './failures';
import { getRequestArgs, send } from './requests';

const SERVER_ERRORS = { statuses: [502, 504, 408, 500], limit: 4 };
const AUTHORISATION_ERRORS = { statuses: [401, 403], limit: 1 };

export const isValidFetchAction = (action: AppAction): action is FetchAction =>
  String(action.type).includes(FETCH_SUFFIXES.FETCHING) &&
  'fetch' in action &&
  !!action.fetch?.url &&
  !!action.fetch.nextAction;

export const checkForRequiredParams = (
  names: readonly string[] = [],
  params: FetchParams = {},
): boolean => names.every((name) => name in params);

const sendAgain = (action: FetchAction): FetchAction => ({
  ...action,
  fetch: { ...action.fetch, retries: (action.fetch.retries ?? 0) + 1 },
});

/** The same request again where its failure allows that, after renewing the token if need be. */
async function retryAction(
  action: FetchAction,
  status: number | undefined,
): Promise<FetchAction | undefined> {
  const { retries = 0, isRepeatable = true } = action.fetch;
  if (status === undefined) return undefined;
  if (SERVER_ERRORS.statuses.includes(status) && isRepeatable && retries < SERVER_ERRORS.limit) {
    return sendAgain(action);
  }
  if (AUTHORISATION_ERRORS.statuses.includes(status) && retries < AUTHORISATION_ERRORS.limit) {
    await identity.getIdToken(true);
    return sendAgain(action);
  }
  return undefined;
}

/** Requests to others than our own service bring an authorization of their own. */
const carriesIdentity = ({ headers = {} }: FetchRequest): boolean =>
  !Object.keys(headers).some((name) => name.toLowerCase() === 'authorization');

/** Performs the request and gives the action that follows from its outcome. */
async function outcomeOf(action: FetchAction): Promise<AppAction> {
  const { fetch: request, expiryOptions, eventOrigin } = action;
  const { nextActionParams = {} } = request;
  let identityToken: string | undefined;
  try {
    identityToken = await identity.getIdToken();
    const reply = await send(getRequestArgs(request, identityToken));
    const built = checkForRequiredParams(request.requiredParams, request.params)
      ? request.nextAction(reply, nextActionParams)
      : request.errorAction({ hasRequiredParams: false }, nextActionParams);
    return { ...built, expiryOptions, eventOrigin };
  } catch (thrown) {
    const failure = toFailure(thrown);
    if (identityToken && carriesIdentity(request)) markSentWithIdentity(failure);
    const status = isApiResponse(failure) ? failure.response.status : undefined;
    // A renewal that fails leaves the first failure as the outcome.
    const again = await retryAction(action, status).catch(() => undefined);
    return again ?? request.errorAction(failure, nextActionParams);
  }
}

/**
 * Lets a request action reach the reducers, then performs the request. What goes wrong behind this
 * stage ends here: nobody waits for it, so the crash reporter hears of it.
 */
export const fetchMiddleware: AppMiddleware = ({ dispatch }) => {
  /** Grows at every sign-out: answers for a customer who has left must not reach the next one. */
  let session = 0;

  return (next) => (action) => {
    const report = (error: unknown) => crashReporter.recordError(toError(error), action.type);
    if (action.type === 'login/CLEAR') session += 1;
    try {
      next(action);
    } catch (error) {
      report(error);
      return;
    }
    if (!isValidFetchAction(action)) return;
    const startedIn = session;
    outcomeOf(action)
      .then((outcome) => {
        if (startedIn === session || !carriesIdentity(action.fetch)) dispatch(outcome);
      })
      .catch(report);
  };
};
