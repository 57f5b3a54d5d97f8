import { isApiResponse } from '@/state/apiErrors';
import type { ApiError, Failure } from '@/state/contract';

/** The failures of requests that carried the identity token: only those can say that it is void. */
const sentWithIdentity = new WeakSet<object>();

export const markSentWithIdentity = (failure: Failure): void => {
  sentWithIdentity.add(failure);
};

/** The service did not accept who we are, though we told it. */
export const isIdentityRefused = (failure: unknown): boolean =>
  isApiResponse(failure) && failure.response.status === 401 && sentWithIdentity.has(failure);

/** What was thrown, as a failure: our own records pass, errors keep their message. */
export const toFailure = (thrown: unknown): ApiError => {
  if (typeof thrown === 'object' && thrown !== null && 'message' in thrown) {
    return isApiResponse(thrown) ? thrown : { message: String(thrown.message) };
  }
  return { message: String(thrown) };
};
