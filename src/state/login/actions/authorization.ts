import type { ActionOf } from '../../contract';

declare module '../../contract' {
  interface Actions {
    /** A sign-in succeeded in the form: `provider` is the identity's, "password" or "google.com". */
    'login/SET': { provider?: string };
    /** Carries the key of the text that the form shows. */
    'login/ERROR': { errorCode: string };
    'login/RESET': {};
    'login/SET_AUTHORIZATION': { isAuthorized: boolean; params: { provider?: string } };
    /** The session is over: every slice drops what belongs to the customer. */
    'login/CLEAR': {};
    'login/SET_SIGNUP_TOKEN': { tokens: { accessToken: string | null } };
  }
}

export const setLogin = (provider?: string): ActionOf<'login/SET'> => ({
  type: 'login/SET',
  provider,
});

export const setTokenError = (errorCode: string): ActionOf<'login/ERROR'> => ({
  type: 'login/ERROR',
  errorCode,
});

export const resetState = (): ActionOf<'login/RESET'> => ({ type: 'login/RESET' });

export const setAuthorization = ({
  isAuthorized,
  ...params
}: {
  isAuthorized: boolean;
  provider?: string;
}): ActionOf<'login/SET_AUTHORIZATION'> => ({
  type: 'login/SET_AUTHORIZATION',
  isAuthorized,
  params,
});

export const clearToken = (): ActionOf<'login/CLEAR'> => ({ type: 'login/CLEAR' });

/** @public */
export const setSignupToken = (accessToken: string | null): ActionOf<'login/SET_SIGNUP_TOKEN'> => ({
  type: 'login/SET_SIGNUP_TOKEN',
  tokens: { accessToken },
});
