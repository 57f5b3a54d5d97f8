/** Why a sign-in or the load of the user record failed; the second is the key of its text. */
export const ERRORS = {
  INVALID_CREDENTIALS: 'invalidCredentials',
  GENERIC_SERVER_ERROR: 'errors.generic-error',
} as const;
