/*
 * Keeps how far a sign-up has come: the creation of the user record and the check for another
 * account. Each action replaces the whole object of its step, so a new attempt drops the user or
 * error of the one before. Both `signup/CLEAR` and `login/CLEAR` empty the slice.
 */
import { createReducer, STATES, type RequestState } from '../contract';
import type { ApiUser } from '../user/types';
import type { SignupErrorType } from './errors';

declare module '../contract' {
  interface RootState {
    signupReducer: SignupState;
  }
}

export interface SignupState {
  /** The last creation of a user record, or of the account before it. */
  createUser?: {
    /**
     * Stays FETCHING while the middleware finds out whether a creation without an answer has
     * happened, since it holds the error action back. `loadCustomer` reads this to avoid creating
     * a second record.
     */
    state: RequestState;
    user?: ApiUser;
    error?: unknown;
    errorType?: SignupErrorType;
  };
  /**
   * `dualAccount` is there only after a successful check; when it is missing, the answer is
   * unknown, not "no".
   */
  finalize?: { state: RequestState; dualAccount?: boolean };
  /** What the dual-account modal prices. Nothing asks for that check yet, and nothing fills these. */
  coupon?: {
    coupon?: string;
    /** Cents; the fees are dollars. */
    planPrice?: number;
    deliveryFee?: { price?: number };
    serviceFeePrice?: number;
  };
  selectedPlan?: { totalCost?: number };
}

const initialState: SignupState = {};

export const signupReducer = createReducer<SignupState>(initialState, {
  'signup/CREATE_USER/FETCHING': (state) => ({ ...state, createUser: { state: STATES.FETCHING } }),
  'signup/SET_USER_CREATED': (state, { user }) => ({
    ...state,
    createUser: { state: STATES.SUCCESS, user },
  }),
  'signup/SET_USER_CREATED_ERROR': (state, { error, errorType }) => ({
    ...state,
    createUser: { state: STATES.ERROR, error, errorType },
  }),
  'signup/CREATE_USER_RESET': (state) => ({ ...state, createUser: { state: STATES.DEFAULT } }),
  'signup/DUAL_ACCOUNT_VALIDATION_FETCHING': (state) => ({
    ...state,
    finalize: { state: STATES.FETCHING },
  }),
  'signup/DUAL_ACCOUNT_VALIDATION_SET': (state, { dualAccount }) => ({
    ...state,
    finalize: { state: STATES.SUCCESS, dualAccount },
  }),
  'signup/DUAL_ACCOUNT_VALIDATION_ERROR': (state) => ({
    ...state,
    finalize: { state: STATES.ERROR },
  }),
  'signup/CLEAR': () => initialState,
  'login/CLEAR': () => initialState,
});
