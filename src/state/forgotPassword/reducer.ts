/*
 * Remembers how the last request for a password e-mail ended; each action replaces the whole
 * state, so no error outlives a success.
 */
import { createReducer, STATES, type RequestState } from '../contract';

declare module '../contract' {
  interface RootState {
    forgotPasswordReducer: ForgotPasswordState;
  }
}

/** What became of the last request for a password e-mail. */
interface ForgotPasswordState {
  /**
   * Absent until the first action; a reset makes it DEFAULT.
   */
  state?: RequestState;
  error?: string | null;
}

export const forgotPasswordReducer = createReducer<ForgotPasswordState>(
  {},
  {
    'forgotPassword/SET': () => ({ state: STATES.SUCCESS, error: null }),
    'forgotPassword/ERROR': (_, { error }) => ({ state: STATES.ERROR, error }),
    'forgotPassword/RESET': () => ({ state: STATES.DEFAULT, error: null }),
  },
);
