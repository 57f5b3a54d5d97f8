/*
 * Builds the actions that end a sign-up: a check for another account, then the call that
 * finalizes. Each request carries a `fetch` description that names the creators of its follow-up
 * actions. The sign-up middleware links the two: when the check answers that there is no other
 * account, it dispatches `fetchFinalizeSignup` with the same coupon, otherwise it opens a modal.
 * Once that call succeeds, it goes to the main screen.
 */
import { config } from '@/services/config';
import { shape } from '@/utilities/shapes';
import type { ActionOf, Failure } from '../../contract';

declare module '../../contract' {
  interface Actions {
    'signup/DUAL_ACCOUNT_VALIDATION_FETCHING': Fetching;
    'signup/DUAL_ACCOUNT_VALIDATION_SET': { dualAccount: boolean; coupon: string };
    'signup/DUAL_ACCOUNT_VALIDATION_ERROR': { error: Failure };
    'signup/FINALIZE_SIGNUP_FETCHING': Fetching;
    'signup/FINALIZE_SIGNUP_SET': {};
    'signup/FINALIZE_SIGNUP_ERROR': { error: Failure };
  }
}

/**
 * Asks whether the customer has an account already, for which a coupon of new clients is void.
 * @public
 */
export const fetchDualAccountValidation = (
  coupon: string,
): ActionOf<'signup/DUAL_ACCOUNT_VALIDATION_FETCHING'> => ({
  type: 'signup/DUAL_ACCOUNT_VALIDATION_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/signup/is-dual-account`,
    params: { coupon },
    expects: shape.record({ dualAccount: shape.flag }),
    nextAction: setDualAccountValidation,
    nextActionParams: coupon,
    errorAction: setDualAccountValidationError,
  },
});

/**
 * The coupon is not in the reply: it comes from `nextActionParams`, so that the finalizing call
 * can send the one that was checked.
 */
export const setDualAccountValidation = (
  { dualAccount }: { dualAccount: boolean },
  coupon: string,
): ActionOf<'signup/DUAL_ACCOUNT_VALIDATION_SET'> => ({
  type: 'signup/DUAL_ACCOUNT_VALIDATION_SET',
  dualAccount,
  coupon,
});

export const setDualAccountValidationError = (
  error: Failure,
): ActionOf<'signup/DUAL_ACCOUNT_VALIDATION_ERROR'> => ({
  type: 'signup/DUAL_ACCOUNT_VALIDATION_ERROR',
  error,
});

/**
 * Marked as not idempotent because sending it twice could finalize twice: after a 502 it ends in
 * the error action and is not repeated.
 */
export const fetchFinalizeSignup = (
  coupon?: string,
): ActionOf<'signup/FINALIZE_SIGNUP_FETCHING'> => ({
  type: 'signup/FINALIZE_SIGNUP_FETCHING',
  fetch: {
    url: `${config.apiBaseUrl}/signup/finalize`,
    verb: 'post',
    params: { coupon },
    expects: shape.anything,
    nextAction: setFinalizeSignup,
    errorAction: setFinalizeSignupError,
    isIdempotent: false,
  },
});

export const setFinalizeSignup = (): ActionOf<'signup/FINALIZE_SIGNUP_SET'> => ({
  type: 'signup/FINALIZE_SIGNUP_SET',
});

export const setFinalizeSignupError = (
  error: Failure,
): ActionOf<'signup/FINALIZE_SIGNUP_ERROR'> => ({ type: 'signup/FINALIZE_SIGNUP_ERROR', error });
