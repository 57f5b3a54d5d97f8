import { ERRORS } from '@/state/login/errors';

/** What the identity provider answers when address and password don't belong together. */
export const AUTH_ERROR_CODES = {
  USER_NOT_FOUND: 'auth/user-not-found',
  WRONG_CREDENTIALS: 'auth/wrong-password',
  /** Doesn't say which of the two it is, so that nobody learns who has an account. */
  INVALID_CREDENTIALS: 'auth/invalid-credential',
} as const;

/** Each begins the keys of two texts: of a title and a description. */
export type SignInAlert =
  'loginModal.errors.invalid-credentials' | 'loginModal.errors.generic-error';

export const GENERIC_ALERT: SignInAlert = 'loginModal.errors.generic-error';
const WRONG_CREDENTIALS: SignInAlert = 'loginModal.errors.invalid-credentials';

/** The provider's code of a failure ("auth/…"). */
export const codeOf = (failure: unknown): unknown =>
  typeof failure === 'object' && failure !== null && 'code' in failure ? failure.code : undefined;

export const alertForSignIn = (failure: unknown): SignInAlert =>
  Object.values<unknown>(AUTH_ERROR_CODES).includes(codeOf(failure))
    ? WRONG_CREDENTIALS
    : GENERIC_ALERT;

/** For an error of the user slice: the sign-in went well, but the customer could not be loaded. */
export const alertForUser = (error: unknown): SignInAlert =>
  error === ERRORS.INVALID_CREDENTIALS ? WRONG_CREDENTIALS : GENERIC_ALERT;
