import { getLanguageCode } from '@/i18n/language';
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf } from '../../contract';
import type { ApiUser } from '../../user/types';
import { convertErrorToType, type SignupErrorType } from '../errors';

declare module '../../contract' {
  interface Actions {
    'signup/CREATE_USER/FETCHING': Fetching & Creation;
    /** With everything else that the service answered. */
    'signup/SET_USER_CREATED': { user: ApiUser; provider?: string };
    'signup/SET_USER_CREATED_ERROR': {
      error: unknown;
      errorType: SignupErrorType;
      /** What was to be created, where it was a user record. */
      creation?: Creation;
    };
    'signup/CREATE_USER_RESET': {};
    'signup/CLEAR': {};
    /** No slice keeps it. */
    'signup/SET_SCREEN': { screen: string };
  }
}

interface UserDetails {
  /** The identity's own identifier. */
  firebase_id: string;
  email?: string | null;
  /** First three characters of the postal code. */
  fsa?: string;
}

export interface Creation {
  userDetails: UserDetails;
  /** How the customer signed in: "password", "google.com" … */
  provider?: string;
  /** How often it was tried before. */
  attempts: number;
  /** When that was done first. */
  since: number;
}

/**
 * Creates the user record of a new identity. A creation whose answer was lost may have happened, so it
 * is never simply sent again: the sign-up middleware finds out first.
 */
export const createUser = (
  userDetails: UserDetails,
  provider?: string,
  { attempts, since }: Pick<Creation, 'attempts' | 'since'> = { attempts: 0, since: Date.now() },
): ActionOf<'signup/CREATE_USER/FETCHING'> => {
  const creation = { userDetails, provider, attempts, since };
  return {
    type: 'signup/CREATE_USER/FETCHING',
    ...creation,
    fetch: {
      url: `${config.apiBaseUrl}/user`,
      verb: 'post',
      params: { ...userDetails, language: getLanguageCode() },
      expects: shape.record({ user: shape.record({ id: shape.id }) }),
      nextAction: setUserCreated,
      nextActionParams: creation,
      errorAction: setUserCreatedError,
      isIdempotent: false,
    },
  };
};

export const setUserCreated = (
  reply: { user: ApiUser },
  { provider }: { provider?: string },
): ActionOf<'signup/SET_USER_CREATED'> => ({
  ...reply,
  provider,
  type: 'signup/SET_USER_CREATED',
});

/** Also takes the identity service's refusal to create an account, or just a message. */
export const setUserCreatedError = (
  error: unknown,
  creation?: Creation,
): ActionOf<'signup/SET_USER_CREATED_ERROR'> => ({
  type: 'signup/SET_USER_CREATED_ERROR',
  error,
  errorType: convertErrorToType(error),
  creation,
});

export const createUserReset = (): ActionOf<'signup/CREATE_USER_RESET'> => ({
  type: 'signup/CREATE_USER_RESET',
});

/** @public */
export const clearSignup = (): ActionOf<'signup/CLEAR'> => ({ type: 'signup/CLEAR' });

/** @public */
export const signupSetScreen = (screen: string): ActionOf<'signup/SET_SCREEN'> => ({
  type: 'signup/SET_SCREEN',
  screen,
});
