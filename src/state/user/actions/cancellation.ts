/*
 * Builds the request that cancels a user's subscription, and the two actions in which it can end.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';
import { isFlexSubscriber } from '../../delivery/subscriber';
import { inUserRecord } from '../inUserRecord';

declare module '../../contract' {
  interface Actions {
    'user/CANCEL_USER_SUBSCRIPTION_FETCHING': Fetching;
    'user/SET_CANCEL_USER_SUBSCRIPTION': {};
    'user/SET_CANCEL_USER_SUBSCRIPTIONE/ERROR': { error: Failure };
  }
}

/**
 * The request is marked as not idempotent, so its outcome can be looked up in the user record
 * instead: a user who is no longer a flex subscriber counts as cancelled. The content of the
 * answer doesn't matter, as any shape is accepted and the success action carries no data.
 */
export const cancelUserSubscription = ({
  userId,
  reason,
}: {
  userId: number;
  reason: string;
}): ActionOf<'user/CANCEL_USER_SUBSCRIPTION_FETCHING'> => ({
  type: 'user/CANCEL_USER_SUBSCRIPTION_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}/cancel`,
    verb: 'post',
    params: { reason },
    isIdempotent: false,
    reachesFar: true,
    expects: shape.anything,
    lookUp: inUserRecord((user) => !isFlexSubscriber(user)),
    nextAction: cancelUserSubscriptionSet,
    errorAction: cancelUserSubscriptionError,
  },
});

export const cancelUserSubscriptionSet = (): ActionOf<'user/SET_CANCEL_USER_SUBSCRIPTION'> => ({
  type: 'user/SET_CANCEL_USER_SUBSCRIPTION',
});

export const cancelUserSubscriptionError = (
  error: Failure,
): ActionOf<'user/SET_CANCEL_USER_SUBSCRIPTIONE/ERROR'> => ({
  type: 'user/SET_CANCEL_USER_SUBSCRIPTIONE/ERROR',
  error,
});
