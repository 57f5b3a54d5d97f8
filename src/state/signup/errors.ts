export const SIGNUP_ERRORS = {
  EMAIL_EXISTS: 'emailAlreadyExists',
  GENERIC_SERVER_ERROR: 'genericError',
} as const;
export type SignupErrorType = (typeof SIGNUP_ERRORS)[keyof typeof SIGNUP_ERRORS];

export const convertErrorToType = (error: unknown): SignupErrorType =>
  typeof error === 'object' &&
  error !== null &&
  'code' in error &&
  error.code === 'auth/email-already-in-use'
    ? SIGNUP_ERRORS.EMAIL_EXISTS
    : SIGNUP_ERRORS.GENERIC_SERVER_ERROR;
