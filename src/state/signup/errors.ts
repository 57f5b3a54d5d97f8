/*
 * Sorts any failure into two types: Firebase's code for an address in use, and a generic one for
 * everything else.
 */
import { isRecord } from '@/utilities/records';

export const ERRORS = {
  EMAIL_EXISTS: 'emailAlreadyExists',
  GENERIC_SERVER_ERROR: 'genericError',
} as const;
export type SignupErrorType = (typeof ERRORS)[keyof typeof ERRORS];

export const convertErrorToType = (error: unknown): SignupErrorType =>
  isRecord(error) && error.code === 'auth/email-already-in-use'
    ? ERRORS.EMAIL_EXISTS
    : ERRORS.GENERIC_SERVER_ERROR;
