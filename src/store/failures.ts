import { isApiResponse } from '@/state/apiErrors';
import type { ApiError, Failure } from '@/state/contract';

/** The failures of requests that carried the identity token. Only these can mean that the token is invalid. */
const sentWithIdentity = new WeakSet<object>();

export const markSentWithIdentity = (failure: Failure): void => {
  sentWithIdentity.add(failure);
};

/** The request carried an identity token, and the service did not accept it. */
export const isIdentityRefused = (failure: unknown): boolean =>
  isApiResponse(failure) && failure.response.status === 401 && sentWithIdentity.has(failure);

/** Turns anything that was thrown into a failure. Failures of ours stay as they are. */
export const toFailure = (thrown: unknown): ApiError => {
  if (typeof thrown === 'object' && thrown !== null && 'message' in thrown) {
    return isApiResponse(thrown) ? thrown : { message: String(thrown.message) };
  }
  return { message: String(thrown) };
};
