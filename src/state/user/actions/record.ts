import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import { isApiResponse } from '../../apiErrors';
import type { ActionOf, Failure, FetchParams } from '../../contract';
import { ERRORS } from '../../login/errors';
import { homeElsewhere } from '../address';
import { inUserRecord } from '../inUserRecord';
import { withWeeksInOrder } from '../loadedUser';
import { CONTACT_FIELDS } from '../profileFields';
import { userRecord } from '../shapes';
import type { ApiUser, ContactData } from '../types';

declare module '../../contract' {
  interface Actions {
    'user/FETCHING': Fetching;
    'user/SET': { user: ApiUser };
    /** Carries the key of a text, never the failure: a refused user request signs nobody out. */
    'user/ERROR': { error: string };
    'user/ANONYMOUS/SET': { userAnonymous: boolean };
    'user/CLEAR': {};
    'user/CLEAR_USER_ERROR': {};
    'user/RESET_ERROR': {};
    'user/SET_LOGGING_OUT': { isLoggingOut: boolean };
    'user/UPDATE/FETCHING': Fetching;
    'user/SET_UPDATE': { user: ContactData };
    'user/UPDATE_ERROR': { error: Failure };
    'user/EXTRA_USER_INFO/FETCHING': Fetching;
    'user/SET_EXTRA_USER_INFO': { additionalUserInfo: unknown };
    'user/SET_EXTRA_USER_INFO_ERROR/ERROR': { error: Failure };
  }
}

export interface RequestOptions {
  params?: FetchParams;
  headers?: Readonly<Record<string, string>>;
}

const requestUser = (
  { params, headers }: RequestOptions,
  nextAction: typeof setUser | typeof takeUser,
): ActionOf<'user/FETCHING'> => ({
  type: 'user/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user`,
    params,
    headers,
    ...userRecord,
    nextAction,
    errorAction: setUserError,
  },
});

/** The user record for `postal_code`. The identity token says whose. */
export const fetchUser = (options: RequestOptions = {}) => requestUser(options, takeUser);

/** The same for where the boxes go, whatever address the record then holds. */
export const fetchUserFor = (postalCode?: string) =>
  requestUser({ params: { postal_code: postalCode } }, setUser);

/**
 * Days, menu and kitchen of a record are those of the place that it was asked for. When a customer signs
 * in, the app still names that of the guest, or of whoever had the phone before, on whose days theirs may
 * not be served: such a record is not used, but asked for once more, for their home.
 */
export function takeUser(user: ApiUser): ActionOf<'user/SET'> | ActionOf<'user/FETCHING'> {
  const home = homeElsewhere(user);
  return home ? fetchUserFor(home) : setUser(user);
}

export const setUser = (user: ApiUser): ActionOf<'user/SET'> => ({
  type: 'user/SET',
  user: withWeeksInOrder(user),
});

/** Takes any failure: of the request, or of a social sign-in. */
export const setUserError = (failure: unknown): ActionOf<'user/ERROR'> => ({
  type: 'user/ERROR',
  error:
    isApiResponse(failure) && failure.response.status === 401
      ? ERRORS.INVALID_CREDENTIALS
      : ERRORS.GENERIC_SERVER_ERROR,
});

export const setUserAnonymous = (userAnonymous: boolean): ActionOf<'user/ANONYMOUS/SET'> => ({
  type: 'user/ANONYMOUS/SET',
  userAnonymous,
});

export const clearUser = (): ActionOf<'user/CLEAR'> => ({ type: 'user/CLEAR' });

export const clearUserError = (): ActionOf<'user/CLEAR_USER_ERROR'> => ({
  type: 'user/CLEAR_USER_ERROR',
});

export const resetErrorState = (): ActionOf<'user/RESET_ERROR'> => ({ type: 'user/RESET_ERROR' });

export const setLoggingOut = (isLoggingOut: boolean): ActionOf<'user/SET_LOGGING_OUT'> => ({
  type: 'user/SET_LOGGING_OUT',
  isLoggingOut,
});

const someTexts = Object.fromEntries(
  CONTACT_FIELDS.map(([, name]) => [name, shape.optional(shape.text)]),
);

export const updateUser = (
  userId: number,
  fields: ContactData,
): ActionOf<'user/UPDATE/FETCHING'> => ({
  type: 'user/UPDATE/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}`,
    verb: 'patch',
    params: fields,
    expects: shape.record({ ...someTexts, first_name: shape.text }),
    lookUp: inUserRecord(
      (user, saved: ContactData = fields) =>
        CONTACT_FIELDS.every(([, name]) => (user[name] ?? '') === (saved[name] ?? '')) && user,
    ),
    nextAction: setUpdatedUser,
    errorAction: setUpdatedUserError,
  },
});

export const setUpdatedUser = (user: ContactData): ActionOf<'user/SET_UPDATE'> => ({
  type: 'user/SET_UPDATE',
  user,
});

export const setUpdatedUserError = (error: Failure): ActionOf<'user/UPDATE_ERROR'> => ({
  type: 'user/UPDATE_ERROR',
  error,
});

export const fetchExtraUserInfo = (userId: number): ActionOf<'user/EXTRA_USER_INFO/FETCHING'> => ({
  type: 'user/EXTRA_USER_INFO/FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/user/${userId}/info`,
    none: {},
    expects: shape.anything,
    nextAction: setExtraUserInfo,
    errorAction: setExtraUserInfoError,
  },
});

export const setExtraUserInfo = (
  additionalUserInfo: unknown,
): ActionOf<'user/SET_EXTRA_USER_INFO'> => ({
  type: 'user/SET_EXTRA_USER_INFO',
  additionalUserInfo,
});

export const setExtraUserInfoError = (
  error: Failure,
): ActionOf<'user/SET_EXTRA_USER_INFO_ERROR/ERROR'> => ({
  type: 'user/SET_EXTRA_USER_INFO_ERROR/ERROR',
  error,
});
