/*
 * Keeps the support settings beside the state of their request. Fetching and failing leave earlier
 * settings in place, while a success builds the state anew and so drops an old error.
 */
import { createReducer, STATES, type Failure, type RequestState } from '../contract';

declare module '../contract' {
  interface RootState {
    accountReducer: AccountState;
  }
}

/** The service's settings for support. */
export interface AccountState {
  /**
   * Absent until the first request.
   */
  state?: RequestState;
  support?: unknown;
  error?: Failure;
}

export const accountReducer = createReducer<AccountState>(
  {},
  {
    'account/support/FETCHING': (state) => ({ ...state, state: STATES.FETCHING }),
    'account/support/SET': (_, { support }) => ({ state: STATES.SUCCESS, support }),
    'account/support/ERROR': (state, { error }) => ({ ...state, state: STATES.ERROR, error }),
  },
);
